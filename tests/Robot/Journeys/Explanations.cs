/*
 * Opens each listed stage twice through a scene change: the first visit has to show a sign, which
 * is read to its end, and the second has to reach a usable menu button without one, or the journey
 * throws.
 */
namespace Robot.Journeys;

/// <summary>Meets each gimmick for the first time, reads about it, and meets it again: <c>explanations --pictures out</c>.</summary>
sealed class Explanations : Journey
{
    static readonly int[] Stages = [10200016, 10200020, 10200021, 10200026];

    public override void Run(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        new Start().Run(driver, new([]));
        foreach (var stage in Stages)
        {
            Open(stage);
            player.Wait("tapSign");
            player.Read();
            driver.Until(() => driver.Find<CustomButton>("menuButton").Interactable);
            player.Save($"{stage}");
            Open(stage);
            // Either outcome ends the wait, so a sign that comes back is caught by the next line
            // and reported with its stage.
            driver.Until(() => driver.Shows("tapSign") || driver.Find<CustomButton>("menuButton").Interactable);
            if (driver.Shows("tapSign")) throw new InvalidOperationException($"Stage {stage} explains itself again.");
        }

        void Open(int stage)
        {
            UtilPreferences.Instance.SetInt(PreferencesDefine.PLAY_STAGE_ID, stage);
            GameManager.Instance.SystemMain.ChangeScene(SceneName.PUZZLE, new PuzzleStageData(PuzzleGameType.Normal), FadeType.NormalFade);
            driver.Run(seconds: 3);
        }
    }
}
