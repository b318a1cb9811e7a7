using System.Text;
using System.Text.Json;
using Engine;

/// <summary>Stories over the list of stories: 2 can be played, 3 has no script, 4 no title card, and 5 no row.</summary>
public sealed class StoryTests : HomeTest
{
    const string Card = """
        <Node component="StoryStartPerformer" edges="0">
          <Panel name="firstPage" edges="0">
            <Animator name="bookAnimator"><Text name="headerText" /><Text name="titleText" /><Clip name="open" length="0.1" /><Go to="open" on="Open" /></Animator>
          </Panel>
        </Node>
        """;

    readonly AssetHost host = new();

    public StoryTests()
    {
        DatabaseManager.Instance.Preload(DatabaseManager.Instance.Current.ToImmutableBuilder()
            .ReplaceAll<CountryMaster>([new() { CountryId = 2, CountryType = 1, Name = "日本" }, new() { CountryId = 3, CountryType = 1, Name = "イタリア" }, new() { CountryId = 99, CountryType = 3, Name = "はじまりの小屋" }])
            .ReplaceAll<StoryMaster>([Row(2, 2), Row(3, 2), Row(4, 2, "missing"), Row(6, 3), Row(7, 3), Row(99, 99)])
            .ReplaceAll<EventStoryMaster>([new() { Id = 1, EventId = 8, StoryId = 81, Title = "たまご", PerformerFile = "card" }, new() { Id = 2, EventId = 9, StoryId = 91 }])
            .ReplaceAll<EventMaster>([new() { EventId = 8, Name = "たまごさがし" }])
            .ReplaceAll<RestaurantMaster>([new() { RestaurantId = 1, CountryId = 2, Level = 1, BgmFile = "first" }, new() { RestaurantId = 2, CountryId = 2, Level = 2, BgmFile = "second" }, new() { RestaurantId = 3, CountryId = 3, Level = 1 }])
            .ReplaceAll<MissionKeyMaster>([new() { MissionId = 1, CountryId = 2, Level = 2, StartStoryId = 3, EndStoryId = 4 }])
            .ReplaceAll<CharacterMaster>([new() { CharacterId = 1, PersonId = 1, Name = "トヴリク" }])
            .ReplaceAll<PersonMaster>([new() { PersonId = 1, Story = "E8604C" }])
            .Build());
        Add("Stories/Scenario/scenario_2_asset", JsonSerializer.Serialize(new TalkData { talks = [Line("いらっしゃい！"), Line("また きてね。", speaker: 404)] }, AssetJson.Options));
        Add("Stories/Scenario/scenario_4_asset", JsonSerializer.Serialize(new TalkData(), AssetJson.Options));
        Add("Stories/Performer/card/bg_png", "");
        Add("Stories/Performer/card/story_start_prefab", Card);
        host.Files[AssetManager.Settings.CatalogFileName] = host.Catalog;
        AssetManager.Instance.Initialize(() => new Progress(), host.Address, 1);
        Driver.Finish(AssetManager.GetAssetManager().UpdateVersion("1"));
        Answer([2, 3, 99], [81, 91]);
    }

    [Fact]
    public void A_tap_shows_the_whole_line_and_the_next_one_turns_to_the_following()
    {
        Open("TalkList");
        var story = TalkManager.Play(2);
        Tap(after: 0.7f);
        Assert.False(Driver.Shows("いらっしゃい！"));
        Tap(after: 1);
        foreach (var line in (string[])["いらっしゃい！", "また きてね。"])
        {
            Driver.Run(seconds: 0.3f);
            Assert.True(Driver.Shows(line));
            Tap(after: 0);
            Assert.True(Driver.Shows(line));
            Tap(after: 0.1f);
        }
        Driver.Finish(story);
        Assert.False(Driver.Shows("nextButton"));
    }

    /// <summary>The id, the seconds until Escape is pressed, and how many errors are logged.</summary>
    [Theory]
    [InlineData(3, 9, 1)]
    [InlineData(4, 9, 1)]
    [InlineData(5, 9, 1)]
    [InlineData(2, 0, 0)]
    [InlineData(2, 0.1f, 0)]
    [InlineData(2, 0.25f, 0)]
    [InlineData(2, 1, 0)]
    public void Every_story_ends_for_its_caller_and_leaves_the_list_as_it_was(int storyId, float escape, int errors)
    {
        Open("TalkList");
        Driver.Run(seconds: 1);
        var (logged, before) = (0, Driver.Counts.Nodes);
        Log.Written += Count;
        var story = TalkManager.Play(storyId);
        if (escape < 9)
        {
            Driver.Run(escape);
            Driver.Key("Escape");
        }
        Driver.Finish(story, atMost: 2);
        Driver.Frames(1);
        Log.Written -= Count;

        Assert.Equal((errors, before, "TalkList"), (logged, Driver.Counts.Nodes, SceneCustomBase.Present));
        Assert.Null(TalkManager.Instance);

        void Count(LogLevel level, string line) => logged += level == LogLevel.Error && line.StartsWith("Story ") ? 1 : 0;
    }

    [Fact]
    public void Elsewhere_the_back_key_leaves_a_story_alone_and_a_change_of_screens_ends_it()
    {
        Open("CourseMap");
        var story = TalkManager.Play(2);
        Driver.Run(seconds: 1);
        Driver.Key("Escape");
        Driver.Run(seconds: 1);
        Assert.Equal("CourseMap", SceneCustomBase.Present);
        Assert.NotNull(TalkManager.Instance);

        GameManager.Instance.SystemMain.ChangeScene(SceneName.BLANK, null, FadeType.NormalFade);
        Driver.Until(() => story.IsCompleted);
        Assert.True(story.IsCanceled);
        Assert.Null(TalkManager.Instance);
    }

    [Theory]
    [InlineData(81, true, BgmName.BGM_10000001)]
    [InlineData(99, false, BgmName.BGM_10100002)]
    [InlineData(2, false, "first")]
    [InlineData(4, false, "second")]
    [InlineData(6, false, BgmName.BGM_10000001)]
    public void A_story_is_told_to_the_music_of_its_restaurant(int storyId, bool isEvent, string bgm) =>
        Assert.Equal(bgm, StoryCover.Find(storyId, isEvent).Bgm);

    [Theory]
    [InlineData(new int[0], "", "", "")]
    [InlineData(new[] { 99, 404 }, "はじまりの小屋", "", "")]
    [InlineData(new[] { 3, 2, 7 }, "日本レストラン イタリアレストラン", "2 3", "7")]
    public void Courses_and_stories_are_listed_as_they_have_opened(int[] opened, string courses, string ofJapan, string ofItaly)
    {
        var model = new TalkListModel(new() { StoryIds = opened });
        Assert.Equal(courses, string.Join(' ', model.GetCourses(TalkListMain.TabType.NormalStory).Select(course => course.Title)));
        Assert.Equal((ofJapan, ofItaly), (Ids(2), Ids(3)));
        Assert.Empty(model.GetCourses(TalkListMain.TabType.EventStory));

        string Ids(int country) => string.Join(' ', model.GetStories(TalkListMain.TabType.NormalStory, country).Select(story => story.Id));
    }

    [Fact]
    public void The_event_top_leads_to_its_stories_and_the_back_key_leads_out_step_by_step()
    {
        Open("Template");
        GameManager.Instance.SystemMain.ChangeScene(SceneName.TALK_LIST, new TalkListData(TalkListMain.TabType.EventStory, 8), FadeType.None);
        Reach("TalkList");
        Assert.True(Driver.Shows("たまごさがし") && Driver.Shows("たまご"));
        Driver.Run(seconds: 1);
        Driver.Key("Escape");
        Driver.Run(seconds: 1);
        Assert.False(Driver.Shows("storySelect"));
        Driver.Key("Escape");
        Reach("Home");
    }

    [Fact]
    public void A_row_of_stories_goes_on_after_those_that_cannot_be_told()
    {
        Open("Talk");
        Driver.Until(() => Driver.Shows(StringDefine.Talk.DEBUG_TALK_COMPLETE_DIALOG_DETAIL), atMost: 60);
        Press("acceptButton");
        Reach("Home");
    }

    public override void Dispose()
    {
        base.Dispose();
        host.Dispose();
    }

    static StoryMaster Row(int id, int country, string card = "card") => new() { StoryId = id, CountryId = country, Title = $"お話{id}", PerformerFile = card };

    static CharacterTalk Line(string text, int speaker = 1) => new() { characterID = speaker, talkText = text };

    void Add(string path, string text) => host.Add(path, true, Encoding.UTF8.GetBytes(text));

    void Answer(int[] stories, int[] eventStories) =>
        Server["story/list"] = () => ScriptedServer.Good(new StoryListResponse { Action = new() { StoryIds = stories, EventStoryIds = eventStories } });

    void Tap(float after)
    {
        Driver.Run(after);
        Driver.Tap(System.Numerics.Vector2.Zero);
    }
}
