namespace Game;

/// <summary>The result of an event's run, from which the way leads back to the event.</summary>
public sealed class EventPuzzleResultDialog : PuzzleResultDialog
{
    EventStageSelectData data = null!;

    /// <summary>Ends when the player goes home. The player's tokens already hold what this run has won.</summary>
    /// <param name="before">The stage as it was chosen for this run.</param>
    public static Task Ask(PuzzleStage stage, PuzzleOutcome outcome, EventStageSelectData before) =>
        DialogManager.Instance.ShowDialog<EventPuzzleResultDialog>("Events/Prefab/Dialog/EventResultDialog", dialog =>
        {
            dialog.data = before with
            {
                BestScore = outcome.HighScore, IsStarClear1 = outcome.Held.First, IsStarClear2 = outcome.Held.Second, IsStarClear3 = outcome.Held.Third
            };
            dialog.SetResult(stage, outcome, before.TokenId);
        });

    protected override Task Next() => SceneCustomBase.Go(SceneName.EVENT_TOP, new EventTopSceneData(data.EventId));

    protected override Task Retry() => EventType01StageStartDialog.Ask(data);

    protected override (string Title, string SubTitle) TitlesOf(PuzzleStage stage) => (data.StageName, data.EventMaster.Name ?? "");
}
