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
            return await Enter(request with { Finding = await work.Do() });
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
            long commits;
            using (await store.EnterAsync())
            {
                Interlocked.Exchange(ref isSomebodyThere, false);
                while (waiting.TryDequeue(out var entry)) entries.Add(entry);
                if (entries.Count > 0) RunTogether(entries);
                commits = store.Commits;
            }

            // Who has only read waits too: nothing may be told that a power cut could still undo.
            await store.Flush(commits);
            foreach (var entry in entries) entry.Answer.TrySetResult(entry.Reply);
        }
        catch (IOException error)
        {
            foreach (var entry in entries) entry.Answer.TrySetResult(runner.Refuse(entry.Request, error));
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
            foreach (var entry in entries) entry.Reply = Run(entry);
            store.Commit();
        }
        catch (Exception error)
        {
            // A failure of the disk undoes them all, at the latest when they are committed.
            store.Rollback();
            if (entries is [var single]) single.Reply = runner.Refuse(single.Request, error);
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
    }
}
