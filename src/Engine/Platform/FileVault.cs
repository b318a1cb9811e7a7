using System.Text.Json;

namespace Engine;

/// <summary>
/// Keeps secrets in a file of their own that only this user can read, and in a second one: the key to the preferences is among them,
/// and with it the player's account.
/// </summary>
sealed class FileVault(IFiles files) : IVault
{
    static readonly string[] Places = [FilePaths.Settings + "/vault", FilePaths.Settings + "/vault.second"];

    Dictionary<string, string>? secrets;

    public string? Get(string name) => Secrets.GetValueOrDefault(name);

    public void Set(string name, string? secret)
    {
        if (Get(name) == secret) return;
        var changed = new Dictionary<string, string>(Secrets);
        if (secret is null) changed.Remove(name);
        else changed[name] = secret;
        // Nobody may rely on a secret that a full disk has not taken.
        foreach (var place in Places) files.Write(place, JsonSerializer.SerializeToUtf8Bytes(changed));
        secrets = changed;
    }

    Dictionary<string, string> Secrets => secrets ??= Read();

    Dictionary<string, string> Read() => Places.Select(Read).FirstOrDefault(static found => found is not null) ?? [];

    Dictionary<string, string>? Read(string place)
    {
        if (!files.Exists(place)) return null;
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(files.Read(place));
        }
        catch (JsonException)
        {
            Log.Error($"The file {place} cannot be read and is set aside.");
            files.Move(place, place + ".broken");
            return null;
        }
    }
}
