/*
 * Counts free places and queues the callers that find none. Enter returns a Place; disposing it
 * lets in the first of the queue, or frees the place if nobody waits.
 */
namespace Engine;

/// <summary>Lets n callers in at a time, first come first served. Disposing it fails those who wait or come later.</summary>
public sealed class Gate(int places = 1) : IDisposable
{
    readonly LinkedList<TaskCompletionSource<IDisposable>> queue = new();
    int free = places;
    bool isClosed;

    public async Task<IDisposable> Enter(CancellationToken gone = default)
    {
        ObjectDisposedException.ThrowIf(isClosed, this);
        gone.ThrowIfCancellationRequested();
        if (free > 0)
        {
            free--;
            return new Place(this);
        }
        // Keeps the waiter's code from running inside the Leave or Dispose that completes its
        // turn.
        var turn = new TaskCompletionSource<IDisposable>(TaskCreationOptions.RunContinuationsAsynchronously);
        queue.AddLast(turn);
        using var registration = gone.Register(() =>
        {
            // False if the turn has already been served; it then keeps its place.
            if (turn.TrySetCanceled(gone)) queue.Remove(turn);
        });
        return await turn.Task;
    }

    public void Dispose()
    {
        isClosed = true;
        foreach (var turn in queue) turn.TrySetException(new ObjectDisposedException(nameof(Gate)));
        queue.Clear();
    }

    void Leave()
    {
        if (queue.First is not { } next)
        {
            free++;
            return;
        }
        queue.RemoveFirst();
        // The place passes on without touching free: with one place it stays 0 while B follows A,
        // so no newcomer slips in between.
        next.Value.SetResult(new Place(this));
    }

    sealed class Place(Gate gate) : IDisposable
    {
        Gate? gate = gate;

        public void Dispose()
        {
            // A second Dispose finds null and gives nothing back.
            gate?.Leave();
            gate = null;
        }
    }
}
