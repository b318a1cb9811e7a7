/*
 * Checks the header that shows hearts, stones and stars. The constructor stores the player's
 * values first and then initialises a copy of the header, which shows them without a further
 * frame. The tests let time pass or merge in a reply, and read the texts again.
 */
using Engine;

public sealed class HeaderTests : ShellTest
{
    readonly Header header;

    public HeaderTests()
    {
        Open("Template");
        header = Resources.Template<Header>("Widgets/Header")!.Copy(GameManager.Instance.ParentLayer);
        // The machine's clock begins at nine o'clock of the server's time.
        UserDataCache.Instance.UserData.SuUserParam = new()
        {
            Stamina = 2, StaminaLastUpdatedAt = "2026-04-01 08:50:00", StoneFree = 1200, StonePurchase = 34, Star = 7, TutorialStep = 9999,
        };
        header.Initialize(Header.HeaderType.Puzzle);
    }

    string Shown(string node) => header.Find<Text>(node)!.Value;

    /// <summary>
    /// A heart takes 15 minutes. The last one came at 08:50 and the clock starts at nine, so just
    /// under 5 minutes remain. Five minutes later there are 3 hearts and the count starts again
    /// below 15. An hour in the background brings the rest, but only up to 5, where the timer
    /// disappears. The stones are 1200 + 34.
    /// </summary>
    [Fact]
    public void Hearts_come_back_by_themselves()
    {
        Assert.Equal(("2", "1,234", "7"), (Shown("heartText"), Shown("diaText"), Shown("frameStarText")));
        Assert.StartsWith("あと04:5", Shown("timerText"));

        Driver.Run(seconds: 5 * 60);
        Assert.Equal("3", Shown("heartText"));
        Assert.StartsWith("あと14:5", Shown("timerText"));

        Driver.Minimise(seconds: 3600);
        Assert.Equal("5", Shown("heartText"));
        Assert.False(header.Find("timerText")!.Visible);
    }

    [Fact]
    public void It_follows_every_reply()
    {
        // The reply replaces the player's values as a whole: it names no stones, so 0 is shown and
        // not the earlier 1,234.
        UserDataCache.Instance.UserData.UpdateIncremental(new() { SuUserParam = new() { Stamina = 5, Star = 8 } }, UtilDateTime.Now);

        Assert.Equal(("5", "0", "8"), (Shown("heartText"), Shown("diaText"), Shown("frameStarText")));
    }
}
