/*
 * Checks the login bonus cards: which gifts a card lists, in what order cards and notices come,
 * and that none outlives home. The constructor adds four campaigns to the database and serves a
 * single card prefab from its own AssetHost. Grant scripts the home answer that hands out
 * campaigns, and Shown and CardCount tell what is on screen. Since a gift's quantity is made of
 * campaign and day, one text is enough to know which card is up.
 */
using Engine;

public sealed class LoginBonusTests : HomeTest
{
    /// <summary>
    /// A card with one gift slot and short clips, so the tests need not wait long. Tests read the
    /// slot's countTexts.
    /// </summary>
    const string Card = """
        <Node component="LoginBonusPerformer" edges="0">
          <Animator name="animator">
            <Node name="baseObject" visible="no">
              <Use template="Widgets/ItemIcon" name="itemIcons" />
              <Text name="countTexts" />
            </Node>
            <Clip name="login_bonus_in" length="0.5" />
            <Clip name="login_bonus_loop" length="1" loop="yes" />
            <Clip name="login_bonus_out" length="0.2" />
          </Animator>
        </Node>
        """;

    readonly AssetHost host = new();

    /// <summary>Campaign 1 has seven days, 2 has two, 3 has no card and 4 no gifts. A gift's quantity tells its campaign and day.</summary>
    public LoginBonusTests()
    {
        // Campaign 2 has the lower Priority number and comes before 1. Campaign 3 names animation
        // 9, which the host does not have.
        DatabaseManager.Instance.Preload(DatabaseManager.Instance.Current.ToImmutableBuilder()
            .ReplaceAll<LoginBonusMaster>([
                new() { LoginBonusId = 1, Priority = 2, AnimationId = 1 }, new() { LoginBonusId = 2, Priority = 1, AnimationId = 1 },
                new() { LoginBonusId = 3, AnimationId = 9 }, new() { LoginBonusId = 4, AnimationId = 1 }])
            .ReplaceAll(Rewards(1, 7).Concat(Rewards(2, 2)).Concat(Rewards(3, 4)))
            .Build());
        host.Add("LoginBonus/animations/1/animation_1_prefab", true, System.Text.Encoding.UTF8.GetBytes(Card));
        host.Files[AssetManager.Settings.CatalogFileName] = host.Catalog;
        AssetManager.Instance.Initialize(() => new Progress(), host.Address, 1);
        Driver.Finish(AssetManager.GetAssetManager().UpdateVersion("1"));
    }

    /// <summary>
    /// Looks in the GameManager's ParentLayer, so it can still be asked after home has been left.
    /// </summary>
    static int CardCount => GameManager.Instance.ParentLayer.All<LoginBonusView>().Count();

    /// <summary>
    /// Null while no count is visible, which also covers the time when no card is there.
    /// </summary>
    string? Shown => Driver.Shows("countTexts") ? Driver.Find<Text>("countTexts").Value : null;

    /// <summary>
    /// A card lists the days from today to the last, and goes round again until there are at least
    /// four. Day 1 of seven gives all seven, day 6 gives 6 7 and then 1 2, and day 9 is past the
    /// end and gives 1 2 3 4.
    /// </summary>
    [Theory]
    [InlineData(1, 1, "1 2 3 4 5 6 7")]
    [InlineData(1, 4, "4 5 6 7")]
    [InlineData(1, 6, "6 7 1 2")]
    [InlineData(1, 9, "1 2 3 4")]
    [InlineData(2, 2, "2 1 2 1")]
    public void Today_comes_first_and_after_the_last_day_a_campaign_begins_again(int campaign, int day, string days) =>
        Assert.Equal(days, string.Join(' ', LoginBonusView.GetRewards(new() { LoginBonusId = campaign, Days = day }).Select(reward => reward.Days)));

    [Fact]
    public void Cards_come_by_priority_then_the_notices_and_neither_on_the_next_visit()
    {
        // Of the five only 1 and 2 can become cards: 99 is not in the database, 3 has no card and
        // 4 no gifts. They are granted with 1 first, yet 21, campaign 2 on day 1, must show first.
        Grant(1, 3, 99, 4, 2);
        Open("Home");
        Driver.Run(seconds: 1.5f);
        Assert.Equal(("21", 2), (Shown, CardCount));

        // The tap that answers a question is not meant for the card below.
        Driver.Key("Escape");
        Driver.Run(seconds: 1.5f);
        Assert.Equal("11", Shown);
        Press("cancelButton");
        Driver.Run(seconds: 1);
        // The cancelled question must leave the second card where it was.
        Assert.Equal("11", Shown);

        Driver.Tap(System.Numerics.Vector2.Zero);
        Driver.Until(() => Dialogs.CurrentShowDialog is WebViewDialog);
        // The notices open only after the last card is gone.
        Assert.Equal(0, CardCount);
        Press("closeButton");
        Driver.Run(seconds: 1);

        // The second visit is granted nothing. Its request must also say is_login_bonus 0, as the
        // next bonus is due only tomorrow.
        Server["home"] = () => ScriptedServer.Good(new HomeResponse { Action = new() });
        SceneCustomBase.Go(SceneName.HOME).Forget();
        // Longer than the first card took to appear, so a late one would be caught.
        Driver.Run(seconds: 4);
        Assert.Equal(("Home", false, null), (SceneCustomBase.Present, Dialogs.IsOpen, Shown));
        Assert.Contains("\"is_login_bonus\":0", Server.Requests[^1].Body);
    }

    [Fact]
    public void Cards_end_with_home()
    {
        Grant(1, 2);
        Open("Home");
        Driver.Run(seconds: 1);
        // Leaves while a card is still up, without tapping it.
        SceneCustomBase.Go(SceneName.TITLE).Forget();
        Reach("Title");
        Assert.Equal(0, CardCount);
    }

    public override void Dispose()
    {
        base.Dispose();
        host.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Day 3 of campaign 1 has id 103 and quantity 13. The quantity stays readable only up to nine
    /// days.
    /// </summary>
    static IEnumerable<LoginBonusRewardMaster> Rewards(int campaign, int days) => Enumerable.Range(1, days)
        .Select(day => new LoginBonusRewardMaster { Id = campaign * 100 + day, LoginBonusId = campaign, Days = day, RewardObjectType = 1, RewardObjectId = 1, RewardQuantity = campaign * 10 + day });

    /// <summary>
    /// Takes ids as they come, also those without a campaign in the database. Every campaign is on
    /// day 1, and the next bonus is due at the coming midnight.
    /// </summary>
    void Grant(params int[] campaigns) => Server["home"] = () => ScriptedServer.Good(new HomeResponse
    {
        Action = new()
        {
            LoginBonus = [.. campaigns.Select(id => new LoginBonus { LoginBonusId = id, Days = 1 })],
            NextLoginBonusDate = Dates.Write(UtilDateTime.Now.Date.AddDays(1)),
        },
    });
}
