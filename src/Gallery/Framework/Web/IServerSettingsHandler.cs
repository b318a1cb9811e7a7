namespace Gallery;

/// <summary>Says which server is asked, and who one is there.</summary>
public interface IServerSettingsHandler
{
    string ServerUrl { get; }
    string Uuid { get; }

    /// <param name="uuid">Who one was at the server that is left.</param>
    void SwitchDebugServerUrl(int index, string uuid = "");
    IReadOnlyList<ServerSettings.Item> GetDebugItems();
    string GetUuid(int index);

    /// <summary>Keeps the choice for the next start.</summary>
    void Save();
}
