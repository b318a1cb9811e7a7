/*
 * Shows an event stage before its run and asks the server to start it. SetStageData keeps the
 * selection, which Begin later needs for the request and for the data that the puzzle receives.
 */
namespace Game;

/// <summary>The last stop before an event's run.</summary>
public sealed class EventType01StageStartDialog : StageStartDialogBase
{
    [Wired] StageStartTokens tokenObject = null!;

    EventStageSelectData data = null!;

    /// <summary>Ends when the player closes the dialog; a start leads to the puzzle.</summary>
    public static Task Ask(EventStageSelectData data) => DialogManager.Instance.ShowDialog<EventType01StageStartDialog>(
        "Events/Prefab/Type01/Dialog/EventType01StageStartDialog", dialog => dialog.SetStageData(data));

    /// <summary>
    /// Null when the server's reply is missing, so no puzzle data is made without an accepted
    /// start.
    /// </summary>
    protected override async Task<PuzzleStageData?> Begin(PuzzleStage stage) =>
        await this.Send(new PuzzleEventEndlessStartRequest { EventId = data.EventId, StageId = stage.StageId }) is null
            ? null : new(PuzzleGameType.Event, data.EventId, data.EventType, data);

    void SetStageData(EventStageSelectData data)
    {
        this.data = data;
        SetTitle(data.StageName);
        // Without a readable stage only the title is set; stars, best score and tokens are left as
        // they were.
        if (PuzzleStage.Read(Masters.Current, PuzzleGameType.Event, data.StageId, data.EventId) is not { } stage) return;
        SetStage(stage, data.EventMaster.Name ?? "", new(data.IsStarClear1, data.IsStarClear2, data.IsStarClear3), data.BestScore, isGimmickKnown: true);
        tokenObject.Show(data.TokenId, stage, ImageLoader);
    }
}
