using System.Diagnostics;

namespace Server.Tests;

/// <summary>The server as a program of its own, which a test can kill.</summary>
sealed class ServerProgram : IDisposable
{
    public const string Key = "key of the program";

    readonly Process process;

    ServerProgram(Process process)
    {
        this.process = process;
        Address = process.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The server does not start");
    }

    public string Address { get; }

    public bool HasEnded => process.HasExited;

    /// <summary>Starts the program of this build, or of another one in the given folder.</summary>
    /// <param name="key">Null lets it make one.</param>
    public static ServerProgram Start(string dataFolder, string? contentFolder = null, string? build = null, string? key = Key)
    {
        Directory.CreateDirectory(dataFolder);
        if (key is not null) File.WriteAllText(Path.Combine(dataFolder, "signing-key.txt"), key);
        string[] content = contentFolder is null ? [] : ["--content", contentFolder];
        return new(Process.Start(new ProcessStartInfo(ProgramOf(build), ["--data", dataFolder, .. content]) { RedirectStandardOutput = true })!);
    }

    /// <summary>Lets the program of this build end by itself, and returns its code with all that it has said.</summary>
    public static (int Code, string Output) Run(params string[] arguments)
    {
        using var process = Process.Start(new ProcessStartInfo(ProgramOf(), arguments) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        var output = process.StandardOutput.ReadToEnd() + process.StandardError.ReadToEnd();
        process.WaitForExit();
        return (process.ExitCode, output);
    }

    /// <summary>Writes content that consists of master data alone.</summary>
    public static void Publish(string contentFolder, MemoryDatabase masterData)
    {
        var settings = new AssetSettings("catalog.json", new('0', 48), new('k', 16), new('v', 16));
        var catalog = new Catalog { Items = [new() { LoadPath = AssetDefine.MASTER_LOAD_PATH, FileName = AssetDefine.MASTER_FILE_NAME }] };
        Write(Path.Combine("builtin", AssetSettings.Path), System.Text.Json.JsonSerializer.SerializeToUtf8Bytes(settings));
        Write("host/version.txt", "1"u8);
        Write($"host/asset/1/Android/{settings.CatalogFileName}", catalog.ToJson());
        Write(
            $"host/asset/1/Android/{RuntimeConst.EncryptedAssetDirectoryName}/{AssetDefine.MASTER_FILE_NAME}",
            masterData.ToDatabaseBuilder().Build());

        void Write(string path, ReadOnlySpan<byte> bytes)
        {
            var file = Path.Combine(contentFolder, path);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, bytes);
        }
    }

    static string ProgramOf(string? build = null) => Path.Combine(build ?? AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Server.exe" : "Server");

    public void Kill() => process.Kill();

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }
}
