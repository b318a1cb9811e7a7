using System.Collections.Concurrent;
using Server.Storage;

namespace Server.Hosting;

/// <summary>
/// Lets requests that come while the store is busy share its next transaction. The disk flushes it while the next one
/// already runs, and each request is answered only after that.
/// </summary>
sealed class RequestQueue(Store store, RequestRunner runner)
{
    readonly ConcurrentQueue<Entry> waiting = new();

    /// <summary>
    /// Endpoints that wrote something the last time. Their requests run after the others, which then need not wait for
    /// what these write.
    /// </summary>
    readonly HashSet<EndpointRunner> writers = [];

    /// <summary>Somebody stands at the store for all that wait. If each came there, each would find just a few.</summary>
    bool isSomebodyThere;

    public async Task<byte[]> Answer(GameRequest request)
    {
        try
        {
            return await Enter(request);
        }
        catch (LongWork work)
        {
            return await Enter(request with { Finding = await work.Do(request.Caller.Gone) });
        }
    }

    Task<byte[]> Enter(GameRequest request)
    {
        var entry = new Entry(request, new(TaskCreationOptions.RunContinuationsAsynchronously));
        waiting.Enqueue(entry);
        if (!Interlocked.Exchange(ref isSomebodyThere, true)) _ = RunWaiting();
        return entry.Answer.Task;
    }

    /// <summary>Runs all that wait by now. Whoever comes after that goes to the store anew.</summary>
    async Task RunWaiting()
    {
        List<Entry> entries = [];
        try
        {
            using (await store.EnterAsync())
            {
                Interlocked.Exchange(ref isSomebodyThere, false);
                while (waiting.TryDequeue(out var entry)) entries.Add(entry);
                entries = [.. entries.OrderBy(entry => writers.Contains(entry.Request.Endpoint))];
                if (entries.Count > 0) RunTogether(entries);
            }

            // Who has only read waits for what was written before: nothing may be told that a power cut could still undo.
            foreach (var entry in entries)
            {
                await store.Flush(entry.Commits);
                entry.Answer.TrySetResult(entry.Reply);
            }
        }
        catch (IOException error)
        {
            foreach (var entry in entries.Where(entry => !entry.Answer.Task.IsCompleted))
                entry.Answer.TrySetResult(runner.Refuse(entry.Request, error));
        }
        catch (Exception error)
        {
            // Nobody must wait for ever, whatever has gone wrong.
            foreach (var entry in entries) entry.Answer.TrySetException(error);
        }
    }

    void RunTogether(List<Entry> entries)
    {
        try
        {
            store.Begin();
            foreach (var entry in entries)
            {
                // Who has gone asks again, if at all: what has not begun by then must hold up nobody else.
                if (entry.Request.Caller.Gone.IsCancellationRequested)
                {
                    entry.Answer.TrySetCanceled();
                    continue;
                }

                (entry.Reply, entry.Commits) = (Run(entry), store.CommitsSeen);
                _ = store.HasPartChanged ? writers.Add(entry.Request.Endpoint) : writers.Remove(entry.Request.Endpoint);
            }

            store.Commit();
        }
        catch (Exception error) when (!store.Failed.IsCompleted)
        {
            // A failure of the disk undoes them all, at the latest when they are committed.
            store.Rollback();
            if (entries is [var single]) (single.Reply, single.Commits) = (runner.Refuse(single.Request, error), store.CommitsSeen);
            else foreach (var entry in entries) RunTogether([entry]);
        }
    }

    byte[] Run(Entry entry)
    {
        try
        {
            return runner.Run(entry.Request);
        }
        catch (LongWork work)
        {
            entry.Answer.TrySetException(work);
            return [];
        }
    }

    sealed record Entry(GameRequest Request, TaskCompletionSource<byte[]> Answer)
    {
        public byte[] Reply { get; set; } = [];

        /// <summary>How many commits the reply tells of.</summary>
        public long Commits { get; set; }
    }
}
