/*
 * Each wait is an Item whose task the waiter holds, with a condition that IsDue checks. Run
 * completes the due ones in the loop's awaits step, which repeats it until nothing more goes on;
 * Cancel ends those of one owner. Completing an item can run the waiter's code at once, and that
 * may add or cancel waits, so slots are emptied first and removed only at the end of Run.
 */
namespace Engine;

/// <summary>All waits that are not over yet.</summary>
sealed class Waiting
{
    /// <summary>Sums of frame times miss round numbers by less than this.</summary>
    public const double Tolerance = 1e-4;

    sealed class Item(Waits owner) : TaskCompletionSource
    {
        public Waits Owner => owner;
        public long Frame { get; set; }
        public double? Time { get; init; }
        public double? RealTime { get; init; }
        public Motion? Motion { get; init; }
        public Task? Work { get; init; }
        public Func<bool>? Test { get; init; }
    }

    readonly List<Item> items = [];

    public int Count => items.Count;

    public Task Frames(Waits owner, int count) => Add(new(owner) { Frame = Engine.Time.FrameCount + count });
    public Task Seconds(Waits owner, float seconds) => Add(new(owner) { Time = Engine.Time.Now + seconds });
    public Task RealSeconds(Waits owner, float seconds) => Add(new(owner) { RealTime = Engine.Time.RealNow + seconds });
    public Task End(Waits owner, Motion motion) => Add(new(owner) { Motion = motion });
    public Task End(Waits owner, Task task) => Add(new(owner) { Work = task });
    /// <summary>
    /// Frame is one ahead, so the first test comes in the next frame.
    /// </summary>
    public Task Until(Waits owner, Func<bool> test) => Add(new(owner) { Test = test, Frame = Engine.Time.FrameCount + 1 });

    /// <summary>Ends all waits of one life.</summary>
    public void Cancel(Waits owner)
    {
        for (var i = 0; i < items.Count; i++)
        {
            if (items[i] is not { } item || item.Owner != owner) continue;
            items[i] = null!;
            item.SetCanceled(owner.Gone);
        }
    }

    /// <summary>Goes on with what is due; false if nothing was.</summary>
    public bool Run()
    {
        var any = false;
        // Waits added during the pass are left to the next one, which may still be in this frame.
        var count = items.Count;
        for (var i = 0; i < count; i++)
        {
            if (items[i] is not { } item) continue;
            try
            {
                if (!IsDue(item)) continue;
            }
            catch (Exception e)
            {
                // A test that throws ends its wait, and the exception goes to whoever awaits it.
                items[i] = null!;
                item.SetException(e);
                continue;
            }
            any = true;
            items[i] = null!;
            item.SetResult();
        }
        items.RemoveAll(static item => item is null);
        return any;
    }

    Task Add(Item item)
    {
        items.Add(item);
        return item.Task;
    }

    static bool IsDue(Item item)
    {
        // Timed waits keep Frame at 0 and pass here; Frames with a count of 2, called in frame 10,
        // holds until frame 12.
        if (item.Frame > Engine.Time.FrameCount) return false;
        if (item.Time is { } time) return time <= Engine.Time.Now + Tolerance;
        if (item.RealTime is { } realTime) return realTime <= Engine.Time.RealNow + Tolerance;
        if (item.Motion is not null) return !item.Motion.IsRunning;
        // Failed or cancelled work counts as completed too; the wait itself then ends without an
        // error.
        if (item.Work is not null) return item.Work.IsCompleted;
        if (item.Test is null || item.Test()) return true;
        // Puts the next test off by a frame, so it runs once a frame however often Run is
        // repeated.
        item.Frame = Engine.Time.FrameCount + 1;
        return false;
    }
}
