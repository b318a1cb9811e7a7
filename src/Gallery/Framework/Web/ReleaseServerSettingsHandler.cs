namespace Gallery;

/// <summary>Knows one server, and nothing else.</summary>
public sealed class ReleaseServerSettingsHandler(ServerSettings settings) : IServerSettingsHandler
{
    public string ServerUrl { get; } = settings.Release.ServerUrl;
    public string Uuid => "";

    public void SwitchDebugServerUrl(int index, string uuid = "") { }
    public IReadOnlyList<ServerSettings.Item> GetDebugItems() => [];
    public string GetUuid(int index) => "";
    public void Save() { }
}
