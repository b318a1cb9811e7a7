using System.Numerics;
using Engine;

public sealed class ExplanationTests : PuzzleTest
{
    static bool IsRead(string name) => UtilPreferences.Instance.GetBool(name, false);

    /// <summary>Closing the program half-way through counts as not read.</summary>
    [Fact]
    public void A_feature_is_explained_until_its_pages_have_been_read_once()
    {
        Explain(SubTutorial.ENDLESS_EXPLAIN_ID, "ひとつめ", "ふたつめ");
        Open("Home");
        var first = SubTutorialManager.Show(PreferencesDefine.SUB_TUTORIAL_ENDLESS);
        Driver.Until(() => Driver.Shows("ひとつめ"));
        Turn("ふたつめ");
        Driver.Key("Escape");
        Assert.False(first.IsCompleted || IsRead(PreferencesDefine.SUB_TUTORIAL_ENDLESS));

        Turn(next: null);
        Driver.Finish(first);
        Assert.True(SubTutorialManager.Show(PreferencesDefine.SUB_TUTORIAL_ENDLESS).IsCompletedSuccessfully);
    }

    [Fact]
    public void Each_new_gimmick_is_explained_before_the_clock_starts()
    {
        Lay(Apart(8), GimmickType.PelloWind, GimmickType.FoodBox);
        Explain(SubTutorial.PELLOWIND_EXPLAIN_ID, "ことり");
        Explain(SubTutorial.BOX_EXPLAIN_ID, "はこ");
        UtilPreferences.Instance.SetInt(PreferencesDefine.PLAY_STAGE_ID, 1);
        Open("Puzzle");
        Driver.Until(() => Driver.Shows("ことり"));
        Turn("はこ");
        Driver.Run(seconds: 5);
        Assert.Equal(60, Options.Time);

        Turn(next: null);
        Driver.Until(() => IsOpen);
    }

    /// <summary>Turns a page, which takes no second tap before it is seen.</summary>
    void Turn(string? next)
    {
        Driver.Run(seconds: 0.6f);
        Driver.Tap(Vector2.Zero);
        Driver.Tap(Vector2.Zero);
        Driver.Run(seconds: 0.6f);
        Assert.True(next is null ? !Driver.Shows("tapSign") : Driver.Shows(next));
    }

    static void Explain(int explainId, params string[] pages)
    {
        var database = DatabaseManager.Instance.Current;
        DatabaseManager.Instance.Preload(database.ToImmutableBuilder().ReplaceAll(
        [
            .. database.TutorialExplainMasterTable.All,
            .. pages.Select((text, i) => new TutorialExplainMaster { SecId = explainId * 10 + i, ExplainId = explainId, PageIndex = i, Description = text })
        ]).Build());
    }
}
