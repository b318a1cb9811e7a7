/*
 * Runs the server from a terminal, or changes one player's fan club status in the stored data. Run
 * picks the way by the first argument and turns expected mistakes into a message and an exit code.
 * Serve checks the options, starts the server and holds it until a signal or a failure. The code
 * is 0 for a good end, 1 for an unknown fan club id or a failed disk, and 2 for a mistake caught
 * in Run.
 */
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Microsoft.Data.Sqlite;
using Server.Hosting;
using Server.Play;
using Server.Storage;

namespace Server;

/// <summary>The server as a program of its own.</summary>
static class CommandLine
{
    /// <summary>
    /// Serves twice: Read takes the arguments by it, and Usage prints it.
    /// </summary>
    static readonly StartOptions Options = new()
    {
        ["data"] = ("FOLDER", "where the players and the signing key are kept"),
        ["urls"] = ("URL", "where to listen, http://*:5000 for all networks; without it only this machine reaches the server, at a free port"),
        ["address"] = ("URL", "where players are sent, if not the address by which they come"),
        ["tutorial"] = ("STEP", "where new players begin: 9999 past the tutorial, or one of its steps"),
        ["content"] = ("FOLDER", "the built content, if it does not lie beside the program"),
    };

    static string Usage => $"""
        Server --data FOLDER [options]
        Server fan-club link|end ID --data FOLDER

        {Options}
        """;

    public static async Task<int> Run(string[] arguments)
    {
        if (arguments is ["--help"])
        {
            Console.WriteLine(Usage);
            return 0;
        }

        try
        {
            // A lone "fan-club" leaves an empty rest, which ChangeFanClub refuses with the usage.
            return arguments is ["fan-club", .. var change] ? await ChangeFanClub(change) : await Serve(Options.Read(arguments));
        }
        catch (Exception mistake) when (mistake is
            FormatException or SocketException or IOException or UnauthorizedAccessException or SqliteException or InvalidDataException)
        {
            Console.Error.WriteLine(mistake.Message);
            return 2;
        }
    }

    static async Task<int> Serve(Dictionary<string, string> options)
    {
        var data = options.GetValueOrDefault("data") ?? throw new FormatException($"--data is missing.\n\n{Usage}");
        var address = options.GetValueOrDefault("address");
        // The pattern covers both schemes, so a relative address or one with ftp is refused.
        if (address is not null && !(Uri.TryCreate(address, UriKind.Absolute, out var url) && url.Scheme is "http" or "https"))
            throw new FormatException($"{address} is no address for players, such as https://example.org.");

        // All of this is read before the port opens, so a bad option ends the program before any
        // player can connect.
        var settings = new ServerSettings
        {
            DataFolder = data,
            ContentFolder = Content.Find(options.GetValueOrDefault("content")),
            FirstStep = Tutorial.ReadStep(options.GetValueOrDefault("tutorial") ?? "0"),
            PublicAddress = address,
            SigningKey = SigningKey.Read(data),
        };
        // Set only when given, so that the default of ServerSettings stays otherwise.
        if (options.GetValueOrDefault("urls") is { } urls) settings = settings with { Urls = urls };

        await using var server = GameServer.Start(settings);
        // The port is already bound here, so even a free port chosen by the system is printed with
        // its real number.
        Console.WriteLine(server.Address);
        return await WaitForEnd(server);
    }

    /// <summary>Stands for the outside service that knows the fan club's members.</summary>
    static async Task<int> ChangeFanClub(string[] arguments)
    {
        // Exactly four arguments in this order fit: "--data" before the id is refused.
        if (arguments is not [("link" or "end") and var change, var id, "--data", var folder])
            throw new FormatException($"This is not how the fan club is changed.\n\n{Usage}");
        if (!File.Exists(Path.Combine(folder, Store.FileName))) throw new FormatException($"No players are kept in {folder}.");

        using var store = Store.Open(folder);
        store.Begin();
        var player = store.Find("SELECT id FROM player WHERE fan_club_id = ?1", row => row.GetInt64(0), id);
        if (player != 0) store.SendFanClubStatus(player, new() { CooperateId = id, Status = (change == "link").ToInt() });
        store.Commit();
        // "Done" must not be printed before the change has been flushed.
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
        // If the wait itself has failed, this throws the error on to Run instead of returning 1.
        await failure;
        return 1;

        void End(PosixSignalContext signal)
        {
            // Keeps the system from ending the process at once, so that Serve can still dispose of
            // the server.
            signal.Cancel = true;
            // A second signal finds the task already ended, where SetResult would throw.
            end.TrySetResult();
        }
    }
}
