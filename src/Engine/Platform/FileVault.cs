using System.Text.Json;

namespace Engine;

/// <summary>Keeps secrets in a file of their own that only this user can read.</summary>
sealed class FileVault(IFiles files) : IVault
{
    const string Place = FilePaths.Settings + "/vault";

    Dictionary<string, string>? secrets;

    public string? Get(string name) => Secrets.GetValueOrDefault(name);

    public void Set(string name, string? secret)
    {
        if (Get(name) == secret) return;
        var changed = new Dictionary<string, string>(Secrets);
        if (secret is null) changed.Remove(name);
        else changed[name] = secret;
        // Nobody may rely on a secret that a full disk has not taken.
        files.Write(Place, JsonSerializer.SerializeToUtf8Bytes(changed));
        secrets = changed;
    }

    Dictionary<string, string> Secrets => secrets ??= Read();

    Dictionary<string, string> Read()
    {
        if (!files.Exists(Place)) return [];
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(files.Read(Place)) ?? [];
        }
        catch (JsonException)
        {
            Log.Error("The file of secrets cannot be read and is set aside.");
            files.Move(Place, Place + ".broken");
            return [];
        }
    }
}
