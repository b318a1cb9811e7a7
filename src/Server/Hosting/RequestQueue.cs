using System.Collections.Concurrent;
using Server.Storage;

namespace Server.Hosting;

/// <summary>
/// Lets requests that come while the store is busy share its next transaction, so that one flush of the disk serves
/// them all. Each is answered only after the common commit.
/// </summary>
sealed class RequestQueue(Store store, RequestRunner runner)
{
    readonly ConcurrentQueue<Entry> waiting = new();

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
        _ = RunWaiting();
        return entry.Answer.Task;
    }

    /// <summary>Runs all that wait by now. Whoever comes to the store after that finds nothing left to do.</summary>
    async Task RunWaiting()
    {
        using var turn = await store.EnterAsync();
        List<Entry> entries = [];
        while (waiting.TryDequeue(out var entry)) entries.Add(entry);
        if (entries.Count == 0) return;

        try
        {
            RunTogether(entries);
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
            var replies = entries.ConvertAll(Run);
            store.Commit();
            for (var i = 0; i < replies.Count; i++) entries[i].Answer.TrySetResult(replies[i]);
        }
        catch (Exception error)
        {
            // A failure of the disk undoes them all, at the latest when they are committed.
            store.Rollback();
            if (entries is [var single]) single.Answer.TrySetResult(runner.Refuse(single.Request, error));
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

    sealed record Entry(GameRequest Request, TaskCompletionSource<byte[]> Answer);
}
