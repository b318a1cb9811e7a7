namespace Networks;

/// <summary>The one connection to the game server. Requests take turns.</summary>
public sealed class NetWorkManager
{
    static readonly PerLoop<NetWorkManager> instance = new(() => new());

    public static NetWorkManager Instance => instance.Value;

    public NetworkInfo NetworkInfo { get; } = new(ServerSettings.Current.Address);

    /// <summary>What carries the requests; tests put a server of their own here.</summary>
    public IHttp Transport { get; set; } = Platform.Http;

    /// <summary>Asked before a request queues; what it answers never reaches the server. Null: the server answers everything.</summary>
    public LocalAnswer? LocalRequest { get; set; }

    /// <summary>One request at a time, in the order in which they came.</summary>
    internal Gate Queue { get; } = new();
}
