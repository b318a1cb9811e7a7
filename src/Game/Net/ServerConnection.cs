namespace Game;

/// <summary>The server that the game is connected to, as the program was started.</summary>
/// <param name="Address">Serves both requests and files until it names other hosts itself.</param>
/// <param name="SigningKey">32 letters and digits that the server knows too; new accounts are signed with it.</param>
/// <param name="StorePage">Where a newer version of the program can be had, if there is such a place.</param>
/// <param name="IsBuiltIn">It runs inside this program: nothing comes over a network.</param>
public sealed record ServerConnection(string Address, string SigningKey, string? StorePage = null, bool IsBuiltIn = false)
{
    /// <summary>The server with which the program was started.</summary>
    public const string FirstName = "vok-prod";

    static readonly PerLoop<ServerConnection> current = new(static () =>
        throw new InvalidOperationException("The program must say which server it uses before the first scene."));

    public static ServerConnection Current { get => current.Value; set => current.Value = value; }

    /// <summary>All servers that the program knows, beginning with that of its start.</summary>
    public IReadOnlyList<string> Names { get; init; } = [FirstName];

    /// <summary>Only the name: the key is a secret.</summary>
    public override string ToString() => nameof(ServerConnection);
}
