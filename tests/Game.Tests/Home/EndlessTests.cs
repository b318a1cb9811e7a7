/*
 * Checks the way from home to the endless courses: the list's texts and order, then one course's
 * dialog, then back home. The constructor adds two courses to the database HomeTest has built, and
 * the test sets the player's data before it opens home.
 */
using Engine;

public sealed class EndlessTests : HomeTest
{
    /// <summary>
    /// The course with the higher id is handed over first, yet はらぺこ, 901, is expected on top.
    /// Tokens run 3000, 1000, 2000 times 1 or 2, so the least stands at the second stage and
    /// "1,000~" cannot come from the first.
    /// </summary>
    public EndlessTests() => DatabaseManager.Instance.Preload(DatabaseManager.Instance.Current.ToImmutableBuilder()
        .ReplaceAll<EndlessMaster>([Course(902, "まんぷく"), Course(901, "はらぺこ")])
        .ReplaceAll<EndlessStageMaster>(
        [
            .. from course in new[] { 901, 902 } from order in new[] { 1, 2, 3 }
               select new EndlessStageMaster { Id = course * 10 + order, StageId = course, StageOrder = order, Token = (course - 900) * new[] { 3000, 1000, 2000 }[order - 1] },
        ])
        .Build());

    [Fact]
    public void Home_leads_to_every_course_and_each_to_its_start()
    {
        Player.SuUserParam!.CanPlayEndless = 1;
        Player.SuEndless = [new() { StageId = 902, HighScore = 12345, IsClearStar2 = 1 }];
        Player.SuToken = [new() { TokenId = 10000001, Quantity = 1_234_567_890 }];
        Open("Home");
        Press("puzzleButton");
        Driver.Until(() => Driver.Shows("tokenCountText"));
        // The quantity of 1,234,567,890 is shown capped at nine digits.
        Assert.Equal("999,999,999", Driver.Find<Text>("tokenCountText").Value);

        // Sorted by height, so the texts read from top to bottom.
        var cells = Scenes.AllOf<EndlessStageSelectScrollerCellView>().OrderByDescending(cell => cell.Node.WorldPosition.Y).ToArray();
        string[] Texts(string node) => [.. cells.Select(cell => cell.Find<Text>(node)!.Value)];
        Assert.Equal(["はらぺこ", "まんぷく"], Texts("stageName"));
        Assert.Equal(["0", "12,345"], Texts("bestScore"));
        Assert.Equal(["1,000~", "2,000~"], Texts("getToken"));

        Press("まんぷく");
        Assert.Equal("12,345", Dialogs.CurrentShowDialog!.Find<Text>("scoreText")!.Value);
        Press("closeButton");
        Driver.Key("Escape");
        Driver.Until(() => Driver.Shows("puzzleButton"));
    }

    static EndlessMaster Course(int id, string name) => new() { StageId = id, Name = name, Task1Id = 1, Task2Id = 1, Task3Id = 1, PuzzleLimitTime = 60 };
}
