/*
 * Debug rows that play the stamp animation for a chosen event without winning anything. Land loads
 * the event's performer, copies it onto the present screen, runs it and destroys the copy.
 */
namespace Game;

/// <summary>Lets any stamps land over the present screen.</summary>
public sealed class EventOptions
{
    const string Category = "イベント";

    [DebugRow("イベント", Category = Category)]
    public int EventId { get; set; } = 210401;

    [DebugRow("さいしょの スタンプ", Category = Category, Order = 1)]
    public int First { get; set; } = 1;

    [DebugRow("かず", Category = Category, Order = 2)]
    public int Count { get; set; } = 3;

    [DebugRow("おす", Category = Category, Order = 3)]
    public async Task Land()
    {
        DebugPanel.Toggle();
        if (await AssetDataLoad.LoadEventStampPerformer<EventStampPerformer>(EventId).OrNothing() is not { } template) return;
        var performer = template.Copy(SceneChange.Instance.Screen!.Node);
        // First counts from 1 but places from 0: First 1 and Count 3 give places 0, 1 and 2.
        // Initialize refuses places outside the card, and then nothing is played.
        if (performer.Initialize([.. Enumerable.Range(First - 1, Count)])) await performer.Run(onMasked: () => { });
        performer.Node.Destroy();
    }
}
