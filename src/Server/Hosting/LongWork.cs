namespace Server.Hosting;

/// <summary>
/// Ends a request for work that would hold up all other players. The work is done outside the store's turn; then the
/// request runs anew and finds what it has come to.
/// </summary>
sealed class LongWork(Func<object> work) : Exception
{
    /// <summary>However many ask at the same time, half of the machine is left to the others.</summary>
    static readonly SemaphoreSlim Room = new(Math.Max(1, Environment.ProcessorCount / 2));

    public async Task<object> Do(CancellationToken gone)
    {
        await Room.WaitAsync(gone);
        try
        {
            return await Task.Run(work);
        }
        finally
        {
            Room.Release();
        }
    }
}
