/*
 * Keeps the work items that R3 registers and advances each of them once per Run, dropping those
 * that return false or throw.
 */
namespace Engine;

/// <summary>Turns R3's every-frame streams in the updates step.</summary>
sealed class FrameStreams : FrameProvider
{
    readonly List<IFrameRunnerWorkItem?> items = [];

    public override long GetFrameCount() => Loop.Current.FrameCount;

    public override void Register(IFrameRunnerWorkItem callback) => items.Add(callback);

    public void Run()
    {
        // Items registered during the pass wait for the next one.
        var count = items.Count;
        for (var i = 0; i < count; i++)
        {
            try
            {
                if (items[i] is { } item && item.MoveNext(GetFrameCount())) continue;
            }
            catch (Exception e)
            {
                Log.Error(e.ToString());
            }
            // Emptied, not removed, so that the indices hold until the pass ends.
            items[i] = null;
        }
        items.RemoveAll(static item => item is null);
    }
}
