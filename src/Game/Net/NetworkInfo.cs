namespace Game;

/// <summary>The hosts and the token of the present connection.</summary>
public sealed class NetworkInfo(string address)
{
    /// <summary>The server's environment, by which it chooses the hosts.</summary>
    public string ServerName => "prod";
    public string ConnectionHost { get; private set; } = address;
    public string ResourceHost { get; private set; } = address;

    /// <summary>Names the player in every request after the login.</summary>
    public string AuthToken { get; set; } = "";

    public bool IsLogin => !string.IsNullOrEmpty(AuthToken);

    /// <summary>Takes over the hosts that are named; an empty or odd one leaves the old one in place.</summary>
    public void SetHostUrl(string? connectionHost, string? resourceHost)
    {
        if (IsHost(connectionHost)) ConnectionHost = connectionHost!.TrimEnd('/');
        if (IsHost(resourceHost)) ResourceHost = resourceHost!.TrimEnd('/');
    }

    public string ToLog() =>
        $"DisplayServerName:{NetWorkManager.Instance.DefaultServerName()} ServerName:{ServerName} ConnectionHost:{ConnectionHost}";

    static bool IsHost(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps);
}
