namespace Engine;

public enum HttpOutcome { Reply, NoConnection, TimeOut, Aborted }

public sealed record HttpRequest(string Url)
{
    public byte[]? Body { get; init; }
    public IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();

    /// <summary>Seconds of real time.</summary>
    public float Limit { get; init; } = 30;

    /// <summary>The limit counts from the last byte received.</summary>
    public bool LimitIsIdle { get; init; }

    /// <summary>Saves the body of a good reply there instead of keeping it; nothing stays there when it breaks off.</summary>
    public string? ToFile { get; init; }

    /// <summary>A longer body counts as a broken connection.</summary>
    public long MaxBytes { get; init; } = long.MaxValue;
    public Action<float>? Progress { get; init; }
    public Action<long>? Received { get; init; }
}

public sealed record HttpReply(HttpOutcome Outcome, int Status = 0)
{
    public byte[] Body { get; init; } = [];
    public IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();
}

/// <summary>GET without a body, POST with one.</summary>
public interface IHttp
{
    Task<HttpReply> Send(HttpRequest request, CancellationToken abort = default);
}
