using System.Net.Sockets;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Server.Play;
using Server.Storage;

namespace Server;

/// <summary>The server as a program of its own.</summary>
static class CommandLine
{
    const string Usage = """
        Server --data <folder> --content <folder> [--urls <address>] [--address <address that players use>]
               [--tutorial <step at which new players begin, 9999 past the tutorial>]
        Server fan-club link|end <id> --data <folder>
        """;

    public static async Task<int> Run(string[] arguments)
    {
        try
        {
            return await Start(arguments);
        }
        catch (Exception mistake) when (mistake is FormatException or SocketException or IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine(mistake.Message);
            return 2;
        }
    }

    static async Task<int> Start(string[] arguments)
    {
        if (arguments is ["fan-club", ("link" or "end") and var change, var id, "--data", var store])
            return await ChangeFanClub(store, id, change == "link");
        if (Value(arguments, "--data") is not { } data || Value(arguments, "--content") is not { } content)
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }

        var settings = new ServerSettings
        {
            DataFolder = data,
            ContentFolder = content,
            SigningKey = ReadSigningKey(data),
            PublicAddress = Value(arguments, "--address"),
            FirstStep = Tutorial.ReadStep(Value(arguments, "--tutorial") ?? "0"),
        };
        if (Value(arguments, "--urls") is { } urls) settings = settings with { Urls = urls };

        await using var server = GameServer.Start(settings);
        Console.WriteLine(server.Address);
        return await WaitForEnd(server);
    }

    /// <summary>Stands for the outside service that knows the fan club's members.</summary>
    static async Task<int> ChangeFanClub(string folder, string id, bool isMember)
    {
        using var store = Store.Open(folder);
        store.Begin();
        var player = store.Find("SELECT id FROM player WHERE fan_club_id = ?1", row => row.GetInt64(0), id);
        if (player != 0) store.SendFanClubStatus(player, new() { CooperateId = id, Status = isMember.ToInt() });
        store.Commit();
        await store.Flush(store.Commits);
        Console.WriteLine(player == 0 ? $"No player has the id {id}" : "Done");
        return player == 0 ? 1 : 0;
    }

    /// <summary>Ends well when it is told to, and with a fault when the disk has failed: then a service starts the program anew.</summary>
    static async Task<int> WaitForEnd(GameServer server)
    {
        var end = new TaskCompletionSource();
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        var failure = server.WaitForFailure();
        if (await Task.WhenAny(end.Task, failure) != failure) return 0;
        await failure;
        return 1;

        void End(PosixSignalContext signal)
        {
            signal.Cancel = true;
            end.TrySetResult();
        }
    }

    /// <summary>The key lies beside the store; players' programs get it as a setting.</summary>
    static string ReadSigningKey(string folder)
    {
        var file = Path.Combine(folder, "signing-key.txt");
        if (File.Exists(file)) return File.ReadAllText(file).Trim();

        Directory.CreateDirectory(folder);
        var key = RandomNumberGenerator.GetHexString(64, lowercase: true);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var writer = new StreamWriter(file, options);
        writer.Write(key);
        return key;
    }

    static string? Value(string[] arguments, string name)
    {
        var index = Array.IndexOf(arguments, name);
        return index >= 0 && index + 1 < arguments.Length ? arguments[index + 1] : null;
    }
}
