namespace Gallery;

/// <summary>The server that the framework's accesses go to.</summary>
public sealed class RequestServerInfo
{
    static readonly string Place = BrisolenPath.ToResources(nameof(ServerSettings));
    static readonly PerLoop<RequestServerInfo> Shared = new(static () => new(Resources.Get<ServerSettings>(Place)
        ?? throw new BrisolenException($"サーバーのアクセス先情報がありません。content/{Place}.json に設定してください。")));

    string? serverUrl;

    RequestServerInfo(ServerSettings settings) => SettingsHandler = new ReleaseServerSettingsHandler(settings);

    /// <exception cref="BrisolenException">The settings are missing; the next call tries again.</exception>
    public static RequestServerInfo Instance => Shared.Value;

    public IServerSettingsHandler SettingsHandler { get; }

    public string ServerUrl => serverUrl ?? SettingsHandler.ServerUrl;

    /// <param name="url">Null: the settings decide again.</param>
    public void SetServerUrl(string? url) => serverUrl = url;
}
