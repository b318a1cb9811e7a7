namespace Game;

/// <summary>The one connection to the game server. Requests take turns.</summary>
public sealed class NetWorkManager
{
    static readonly PerLoop<NetWorkManager> instance = new(() => new());

    public static NetWorkManager Instance => instance.Value;

    public NetworkInfo NetworkInfo { get; } = new(ServerConnection.Current.Address);

    /// <summary>What carries the requests; tests put a server of their own here.</summary>
    public IHttp Transport { get; set; } = Platform.Http;

    /// <summary>Asked before a request queues; what it answers never reaches the server. Null: the server answers everything.</summary>
    public LocalAnswer? LocalRequest { get; set; }

    public int ServerCount => ServerConnection.Current.Names.Count;

    /// <summary>The server at which the program is to begin anew once it has ended; null when it was only quit.</summary>
    public string? NextServer { get; private set; }

    /// <summary>Whoever has played at the next server is to be forgotten before it begins.</summary>
    public bool IsNextStartFirst { get; private set; }

    /// <summary>One request at a time, in the order in which they came.</summary>
    internal Gate Queue { get; } = new();

    public string DisplayServerName(int serverIndex) => ServerConnection.Current.Names[serverIndex];

    public string DefaultServerName() => DisplayServerName(0);

    /// <summary>
    /// Begins anew at a server of the list, with the account that lies there. The whole program does: what any part of it
    /// remembers belongs to the account before.
    /// </summary>
    /// <param name="isFirstStart">As somebody who has never played there, whatever account lies there.</param>
    public void ChangeConnectServer(string displayServerName, bool isFirstStart = false)
    {
        (NextServer, IsNextStartFirst) = (displayServerName, isFirstStart);
        Platform.Device.Quit();
    }
}
