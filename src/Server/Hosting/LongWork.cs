namespace Server.Hosting;

/// <summary>
/// Ends a request for work that would hold up all other players. The work is done outside the store's turn; then the
/// request runs anew and finds what it has come to.
/// </summary>
sealed class LongWork(Func<object> work) : Exception
{
    public Task<object> Do() => Task.Run(work);
}
