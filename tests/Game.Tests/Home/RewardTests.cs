/*
 * Checks the present box and the star rewards from the menu to the badge that remains afterwards.
 * Tests script the list and receive answers, go in through OpenFromMenu and follow the dialogs in
 * their order. Serve can be called again within a test to change what the server holds. The text
 * for the time left is checked by itself, against a fixed clock.
 */
using Engine;

/// <summary>The present box and the rewards for stars, opened from home's menu.</summary>
public sealed class RewardTests : HomeTest
{
    /// <summary>What the server answers for each present: taken, expired, refused or gone meanwhile.</summary>
    [Theory]
    [InlineData("t", "受け取り完了", false)]
    [InlineData("e", "受け取り期限切れ", false)]
    [InlineData("r", "受け取り上限", true)]
    [InlineData("er", "受け取り期限切れ 受け取り上限", true)]
    [InlineData("tr", "受け取り上限 受け取り完了", true)]
    [InlineData("ter", "受け取り期限切れ 受け取り上限 受け取り完了", true)]
    public void What_could_not_be_received_is_named_and_the_badge_follows_what_is_left(string fates, string titles, bool isLeft)
    {
        // Each letter of fates stands for one present, and its place gives the id: in "ter" 1 is
        // taken, 2 expired and 3 refused.
        var presents = fates.Select((_, i) => new UserPresent { Id = i + 1, RewardObjectType = 1, RewardQuantity = 1 }).ToArray();
        long[] Ids(char fate) => [.. presents.Select(present => present.Id).Where(id => fates[(int)id - 1] == fate)];
        Serve(presents.Length, presents);
        // Only refused presents stay in the box. Taken ones are in none of the lists, so the game
        // has to find them as those neither expired nor refused.
        Server["present/receive"] = () => ScriptedServer.Good(new PresentReceiveResponse
        {
            Action = new()
            {
                Count = Ids('r').Length, SuPresent = Array.FindAll(presents, present => Ids('r').Contains(present.Id)),
                TimeLimit = Ids('e'), PossessionLimit = Ids('r'),
            },
            UserData = new() { SuRestaurant = [new() { CountryId = 2, CountryLevel = 1, Fund = 1234 }] },
        });
        OpenFromMenu("プレゼント");
        Press("okButton");
        // The dialogs come in a fixed order, expired, refused, received, whatever the order of the
        // presents; one without presents is left out.
        foreach (var title in titles.Split(' '))
        {
            Driver.Until(() => Driver.Shows(title));
            Press("OK");
        }
        Driver.Run(seconds: 1);
        Assert.IsType<PresentDialog>(Dialogs.CurrentShowDialog);
        Assert.Equal(isLeft, !Driver.Shows("プレゼントはありません"));
        Press("cornerButton");
        // The coins come from the Fund in the answer's UserData, so home must have taken it over.
        Assert.Equal((isLeft, "1,234"), (Driver.Shows("menuButtonBadge"), Driver.Find<Text>("coinText").Value));
        // The box is updated from the receive answer, without asking for the list again.
        Assert.Equal((1, 1), (Sent("present/list"), Sent("present/receive")));
    }

    [Fact]
    public void The_page_number_moves_only_with_a_page_that_has_arrived()
    {
        // Only one present is sent, so the three pages must come from the count of 201.
        Serve(201, new UserPresent { Id = 1, RewardObjectType = 1 });
        OpenFromMenu("プレゼント");
        Assert.Equal("1 / 3", Driver.Find<Text>("pageText").Value);
        Press("nextButton");
        // From here the list is refused. Neither the next page nor the other sorting may show in
        // the texts until its data has come.
        Server["present/list"] = () => ScriptedServer.Refusal<PresentListResponse>(9);
        Press("nextButton");
        Press("OK");
        Press("sortButton");
        Press("OK");
        Assert.Equal(("2 / 3", "新しい順"), (Driver.Find<Text>("pageText").Value, Driver.Find<CustomButton>("sortButton").Label!.Value));
        Serve(201, new UserPresent { Id = 1, RewardObjectType = 1 });
        Press("nextButton");
        // On the last page the button to the next one is gone.
        Assert.Equal(("3 / 3", false), (Driver.Find<Text>("pageText").Value, Driver.Shows("nextButton")));
    }

    [Theory]
    [InlineData("", "期限なし")]
    [InlineData("2026-04-02 10:00:00", "あと1日")]
    [InlineData("2026-04-02 09:00:00", "あと24時間")]
    [InlineData("2026-04-01 10:01:00", "あと1時間")]
    [InlineData("2026-04-01 10:00:00", "あと60分")]
    [InlineData("2026-04-01 09:00:30", "あと0分")]
    [InlineData("2026-03-01 09:00:00", "あと0分")]
    public void The_time_left_is_told_in_its_largest_unit(string limit, string text)
    {
        // The clock stands at 9:00 on April 1. A larger unit is used only when more than one of it
        // is left: 25 hours are one day, but exactly 24 stay hours, and 61 minutes are one hour,
        // but 60 stay minutes. Parts are dropped, and a limit in the past gives 0 minutes.
        UtilDateTime.SetServerDateDiff(new DateTime(2026, 4, 1, 9, 0, 0));
        Assert.Equal(text, PresentListScrollerCellView.LimitText(limit));
    }

    /// <summary>The costume is welcomed by itself, then the rest is named.</summary>
    [Fact]
    public void One_tap_takes_all_that_the_stars_have_reached()
    {
        var masters = DatabaseManager.Instance;
        // The player has 30 stars and has received up to 10, so 20 and 30 are due and 40 is out of
        // reach. The costume lies at 20 and gets its own dialog before the prize list.
        masters.Preload(masters.Current.ToImmutableBuilder()
            .ReplaceAll<StarRewardMaster>([.. new[] { 10, 20, 30, 40 }.Select(star => new StarRewardMaster { Star = star, RewardObjectType = star == 20 ? (int)ObjectType.Costume : 1 })]).Build());
        Player.SuUserParam!.Star = 30;
        // Lights the badge on the menu button, which has to be gone at the end.
        Server["home"] = () => ScriptedServer.Good(new HomeResponse { Action = new() { HasStarReward = 1 } });
        Server["star/list"] = () => ScriptedServer.Good(new StarListResponse { Action = new() { Star = 10 } });
        Server["star/receive"] = () => ScriptedServer.Good(new StarReceiveResponse { Action = new() { Star = 30 } });
        OpenFromMenu("スターボーナス");
        Assert.Equal(["20", "30", "40"], Milestones());
        Press("getActiveButton");
        Driver.Until(() => Dialogs.CurrentShowDialog is NewArrivalDialog);
        Press("closeButton");
        Assert.IsType<PrizeDialog>(Dialogs.CurrentShowDialog);
        Press("okButton");
        Assert.Equal(["40"], Milestones());
        Assert.False(Driver.Find<CustomButton>("getActiveButton").Interactable);
        Press("cornerButton");
        Assert.False(Driver.Shows("menuButtonBadge"));
    }

    /// <summary>
    /// Rows that are hidden are left out. The sorting is by text, which is right only while all
    /// numbers have two digits.
    /// </summary>
    static IEnumerable<string> Milestones() =>
        Scenes.AllOf<StarRewardScrollerCellView>().Where(row => row.Node.IsShown).Select(row => row.Node.Find<Text>("messageText")!.Value).Order();

    /// <summary>
    /// The count is given apart from the presents, so a test can claim more pages than it sends.
    /// </summary>
    void Serve(int count, params UserPresent[] presents)
    {
        Server["home"] = () => ScriptedServer.Good(new HomeResponse { Action = new() { HasPresent = 1 } });
        Server["present/list"] = () => ScriptedServer.Good(new PresentListResponse { Action = new() { Count = count, SuPresent = presents } });
    }

    void OpenFromMenu(string entry)
    {
        Open("Home");
        Press("menuButton");
        Press(entry);
    }
}
