using System.Text.Json;

namespace Desktop;

/// <summary>A game server that the program can use.</summary>
/// <param name="Address">Null: the one inside the program.</param>
/// <param name="Key">Signs new accounts there.</param>
public sealed record ServerPlace(string Name, string? Address, string? Key)
{
    public bool IsBuiltIn => Address is null;

    /// <summary>The part of a profile that belongs to the account on this server: each knows the player by an account of its own.</summary>
    public string AccountIn(string profile) => Address is null
        ? profile
        : Path.Combine(profile, "servers", string.Concat(new Uri(Address).Authority.Select(letter => char.IsLetterOrDigit(letter) || letter is '.' or '-' ? letter : '_')));

    /// <summary>Only the name: the key is a secret.</summary>
    public override string ToString() => Name;

    /// <exception cref="FormatException">It cannot be reached like this.</exception>
    public void Check()
    {
        if (Address is null) return;
        if (!(Uri.TryCreate(Address, UriKind.Absolute, out var address) && address.Scheme is "http" or "https"))
            throw new FormatException($"{Address} is no address of a server, such as http://localhost:5000.");
        if (Key is null) throw new FormatException($"The server {Address} needs its key.");
    }

    /// <summary>Reads <c>{ "name": { "address": "http://…", "key": "…" } }</c>.</summary>
    public static IEnumerable<ServerPlace> Read(JsonElement servers) =>
        from server in servers.EnumerateObject()
        select new ServerPlace(server.Name, server.Value.GetProperty("address").GetString()!, server.Value.GetProperty("key").GetString());
}
