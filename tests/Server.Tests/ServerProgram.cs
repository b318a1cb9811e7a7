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
    public static ServerProgram Start(string dataFolder, string contentFolder, string? build = null)
    {
        Directory.CreateDirectory(dataFolder);
        File.WriteAllText(Path.Combine(dataFolder, "signing-key.txt"), Key);
        var program = Path.Combine(build ?? AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Server.exe" : "Server");
        return new(Process.Start(new ProcessStartInfo(program, ["--data", dataFolder, "--content", contentFolder]) { RedirectStandardOutput = true })!);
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

    public void Kill() => process.Kill();

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }
}
