namespace Server.Hosting;

/// <summary>Who asks: with which token, and from where.</summary>
/// <param name="Gone">Ends when nobody waits for the answer any more.</param>
readonly record struct Caller(string? Token, string Address, CancellationToken Gone);

/// <summary>A request as it came in, on its way to an answer.</summary>
/// <param name="ReplyKey">Names the kept reply: the same for the same body sent again, and for no other.</param>
sealed record GameRequest(Caller Caller, string Path, EndpointRunner Endpoint, RequestBase Body, string ReplyKey)
{
    /// <summary>What <see cref="LongWork"/> has come to.</summary>
    public object? Finding { get; init; }
}
