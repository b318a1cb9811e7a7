using System.Collections.Concurrent;

namespace Engine;

/// <summary>Brings every await back to the loop's thread, into the awaits step of a frame.</summary>
sealed class LoopContext : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> posted = new();
    readonly int thread = Environment.CurrentManagedThreadId;

    /// <summary>Wakes a driver that waits for background work.</summary>
    public AutoResetEvent Arrived { get; } = new(false);
    public bool HasPosted => !posted.IsEmpty;

    public override void Post(SendOrPostCallback callback, object? state)
    {
        posted.Enqueue((callback, state));
        Arrived.Set();
    }

    public override void Send(SendOrPostCallback callback, object? state)
    {
        if (Environment.CurrentManagedThreadId == thread)
        {
            callback(state);
            return;
        }
        using var done = new ManualResetEventSlim();
        Post(_ =>
        {
            try { callback(state); }
            finally { done.Set(); }
        }, null);
        done.Wait();
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Runs all that has been posted, also by what it runs; false if there was nothing.</summary>
    public bool Run()
    {
        var any = false;
        while (posted.TryDequeue(out var work))
        {
            any = true;
            try { work.Callback(work.State); }
            catch (Exception e) { Log.Error(e.ToString()); }
        }
        return any;
    }
}
