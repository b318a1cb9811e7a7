using System.Text.Json;

namespace Gallery;

/// <summary>Goes over from one server to another. The choice lies in a file, the user ids, each the key to an account, in the vault.</summary>
public sealed class DebugServerSettingsHandler : IServerSettingsHandler
{
    const string Name = $"Brisolen.{nameof(DebugServerSettingsHandler)}";

    readonly ServerSettings settings;
    int index;

    public DebugServerSettingsHandler(ServerSettings settings)
    {
        this.settings = settings;
        index = Read();
        if (index >= settings.DebugItems.Count) index = 0;
    }

    public string ServerUrl => (settings.DebugItems.ElementAtOrDefault(index) ?? settings.Release).ServerUrl;
    public string Uuid => GetUuid(index);

    static string Place => $"{BrisolenPath.AbsoluteCache}/{Name}";

    public void SwitchDebugServerUrl(int index, string uuid = "")
    {
        if (SecretOf(this.index) is { } secret) Platform.Vault.Set(secret, uuid.Length > 0 ? uuid : null);
        this.index = Math.Max(0, Math.Min(index, settings.DebugItems.Count - 1));
    }

    public IReadOnlyList<ServerSettings.Item> GetDebugItems() => [.. settings.DebugItems];

    public string GetUuid(int index) => SecretOf(index) is { } secret ? Platform.Vault.Get(secret) ?? "" : "";

    public void Save() => FileAccessor.SaveBytes(Place, JsonSerializer.SerializeToUtf8Bytes(new Data(index), AssetJson.Options));

    static int Read()
    {
        try
        {
            return FileAccessor.LoadBytes(Place) is { } bytes ? Math.Max(0, JsonSerializer.Deserialize<Data>(bytes, AssetJson.Options)?.Index ?? 0) : 0;
        }
        catch (JsonException failure)
        {
            Log.Warning($"{Place}: {failure.Message}");
            return 0;
        }
    }

    /// <summary>By address, so that an id stays with its server when the list changes.</summary>
    string? SecretOf(int index) => settings.DebugItems.ElementAtOrDefault(index) is { } item ? $"{Name} {item.ServerUrl}" : null;

    sealed record Data(int Index);
}
