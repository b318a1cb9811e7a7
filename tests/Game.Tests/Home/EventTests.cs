/*
 * Checks event pages: which story stamps count as new, when a visit is remembered, what a first
 * visit tells, and what happens when an event ends or cannot be shown. The constructor puts events
 * 9, 101 and 210 into the database and serves page prefabs from its own AssetHost. Most screen
 * tests script the token list's answer and then go through Visit, which starts from home.
 */
using System.Text;
using Engine;

/// <summary>Event 210 has a story for the first visit and three stamps, 101 has none.</summary>
public sealed class EventTests : HomeTest
{
    const string TokenList = "event/token_list", OfHome = "stageSelectButton";

    /// <summary>On the card lie, in order, the stories 30, 40, 41 and 50.</summary>
    static readonly EventStoryPointMaster[] Points = [Point(1, 100, 50), Point(2, 0, 10), Point(3, 10, 30), Point(4, 20, 40), Point(5, 20, 41)];

    readonly AssetHost host = new();

    public EventTests()
    {
        DatabaseManager.Instance.Preload(DatabaseManager.Instance.Current.ToImmutableBuilder()
            .ReplaceAll([Event(101), Event(210), Event(9, displayEndAt: "2026-01-01 00:00:00")])
            .ReplaceAll(Points)
            .ReplaceAll<TokenMaster>([new() { TokenId = 10000001, Type = 1 }])
            .Build());
        // Event 9 gets no page, which one case of the test for missing pages relies on.
        foreach (var id in (int[])[101, 210])
            host.Add($"Events/{id}/Top/EventTopPresenter_prefab", true, Encoding.UTF8.GetBytes("""<Use template="Events/Top" puzzle="yes" />"""));
        // The catalog is taken once both pages are added, and UpdateVersion is finished before a
        // test can open an event.
        host.Files[AssetManager.Settings.CatalogFileName] = host.Catalog;
        AssetManager.Instance.Initialize(() => new Progress(), host.Address, 1);
        Driver.Finish(AssetManager.GetAssetManager().UpdateVersion("1"));
        Answer(0);
    }

    [Theory]
    [InlineData(new int[0], false, new int[0])]
    [InlineData(new[] { 10 }, false, new int[0])]
    [InlineData(new[] { 10, 41, 30 }, true, new[] { 0, 2 })]
    [InlineData(new[] { 50, 40 }, true, new[] { 1, 3 })]
    [InlineData(new[] { 999 }, true, new int[0])]
    public void New_stamps_are_those_whose_stories_have_opened(int[] opened, bool isNew, int[] places)
    {
        // Story 10 needs quantity 0 and is the opening story, so it never counts as a new stamp.
        // The others are placed by quantity: 30, 40, 41, 50 at 0 to 3, so opened 10, 41, 30 gives
        // 0 and 2. An unknown story such as 999 still sets IsAchievePoint but has no place.
        var data = new EventType01Data(Event(210), Points, new() { OpenStories = opened });
        Assert.Equal((isNew, 10), (data.IsAchievePoint, data.OpeningStoryId));
        Assert.Equal(places, data.AchievePointIndexList);
    }

    [Fact]
    public void A_visit_is_remembered_as_long_as_the_event_is_shown()
    {
        // Events 210 and 9 are kept with the same past day. Only 9 counts as a first visit again,
        // as its DisplayEndAt is 2026-01-01 and that of 210 is 2026-06-01.
        EventVisits.Keep(210, UtilDateTime.Now.AddDays(-1));
        EventVisits.Keep(9, UtilDateTime.Now.AddDays(-1));
        EventVisits.Keep(101, UtilDateTime.Now.AddDays(1));
        Assert.Equal((false, true, false), (EventVisits.IsFirst(210), EventVisits.IsFirst(9), EventVisits.IsFirst(101)));
    }

    /// <summary>What a visit tells, in order; the next one is quiet.</summary>
    [Theory]
    [InlineData(new int[0], "遊び方")]
    [InlineData(new[] { 30 }, "イベントストーリー解放", "遊び方")]
    public void The_first_visit_tells_what_is_new_and_how_to_play(int[] opened, params string[] told)
    {
        Answer(12, opened);
        Visit(210);
        foreach (var title in told)
        {
            Driver.Until(() => Driver.Shows(title));
            Press(title == "遊び方" ? "closeButton" : "OK");
        }
        Assert.Equal("12", Driver.Find<Text>("totalToken").Value);
        Driver.Key("Escape");
        Driver.Until(() => Driver.Shows(OfHome));

        // The same points but no opened stories, so the second visit has nothing new to tell.
        Answer(12);
        Visit(210);
        // A second passes so that a dialog would have had time to open before its absence is
        // checked.
        Driver.Run(seconds: 1);
        Assert.False(Dialogs.IsOpen);
        // One request for each visit.
        Assert.Equal(2, Sent(TokenList));
    }

    [Fact]
    public void An_event_that_ends_under_the_player_s_eyes_says_so()
    {
        // With the visit already kept, no first-visit dialog lies over the puzzle button.
        EventVisits.Keep(101, UtilDateTime.Now.AddDays(1));
        Visit(101);
        Assert.Equal("PUZZLE", Driver.Find<CustomButton>("puzzleButton").Label!.Value);
        // Both the answer and the clock move to 2026-05-02, after EndAt but before DisplayEndAt.
        // The page therefore stays, while its button is turned off and renamed.
        Server[TokenList] = () => ScriptedServer.Good(new EventTokenListResponse { Action = new(), Common = new() { DateTime = "2026-05-02 00:00:00" } });
        UtilDateTime.SetServerDateDiff(new DateTime(2026, 5, 2));
        Press("puzzleButton");
        Assert.True(Driver.Shows("イベントは終了しました"));
        Press("OK");
        Driver.Until(() => Driver.Shows("puzzleButton") && Driver.Find<CustomButton>("puzzleButton") is { Interactable: false, Label.Value: "イベント終了" });
    }

    /// <summary>Nobody stays on an empty page.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData(9)]
    [InlineData(101)]
    public void Without_its_page_or_its_data_an_event_leads_home(int? eventId)
    {
        // Three ways to fail: null brings no scene data, 9 has no page, and 101 has its page but
        // is refused the token list. All of them must end in a dialog with OK and then home.
        Server[TokenList] = () => ScriptedServer.Refusal<EventTokenListResponse>(9);
        Open("Home");
        SceneCustomBase.Go(SceneName.EVENT_TOP, eventId is { } id ? new EventTopSceneData(id) : null).Forget();
        Press("OK");
        Driver.Until(() => Driver.Shows(OfHome));
    }

    public override void Dispose()
    {
        base.Dispose();
        host.Dispose();
    }

    /// <summary>
    /// Replaces the scripted answer, so it can be called again between two visits.
    /// </summary>
    void Answer(int points, params int[] opened) =>
        Server[TokenList] = () => ScriptedServer.Good(new EventTokenListResponse { Action = new() { Point = points, OpenStories = opened } });

    void Visit(int eventId)
    {
        // After the first visit Escape has already led home, and home is not opened twice.
        if (!Driver.Shows(OfHome)) Open("Home");
        Driver.Run(seconds: 1);
        // Go is not awaited, so the arrival is seen by the event's name.
        SceneCustomBase.Go(SceneName.EVENT_TOP, new EventTopSceneData(eventId)).Forget();
        Driver.Until(() => Driver.Shows("eventName"));
    }

    /// <summary>
    /// Play ends a month before the display does, which leaves a span in which an event is visible
    /// but over.
    /// </summary>
    static EventMaster Event(int id, string displayEndAt = "2026-06-01 00:00:00") => new()
    {
        EventId = id, Name = $"イベント{id}", EventType = 1, TokenId = 10000001,
        StartAt = "2026-01-01 00:00:00", EndAt = "2026-05-01 00:00:00", DisplayEndAt = displayEndAt
    };

    static EventStoryPointMaster Point(int id, int quantity, int story) => new() { Id = id, EventId = 210, Quantity = quantity, StoryId = story };
}
