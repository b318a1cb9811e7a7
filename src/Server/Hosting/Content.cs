using System.Collections.Frozen;
using System.Globalization;
using System.Text.Json;
using Microsoft.AspNetCore.Http;

namespace Server.Hosting;

/// <summary>
/// The built content as it was published last: the files to download and, from the same version, the master data.
/// </summary>
sealed class Content
{
    const string VersionFile = "version.txt";

    readonly FrozenDictionary<string, string> files;
    readonly Task<MemoryDatabase> masterData;

    Content(string folder, ServerSettings settings)
    {
        var host = Path.Combine(folder, "host");
        files = ListFiles(host);
        Version = ReadVersion(host);
        masterData = settings.MasterData is { } given ? Task.FromResult(given) : Task.Run(() => ReadMasterData(folder));
    }

    /// <summary>The published asset version; 0 while there is none.</summary>
    public int Version { get; }

    /// <summary>Read in the background: the first requests of a session do without it.</summary>
    public MemoryDatabase MasterData => masterData.GetAwaiter().GetResult();

    /// <summary>The given folder, or that which was published or built together with this program.</summary>
    /// <exception cref="FormatException">Nothing is published there: no player could enter.</exception>
    public static string Find(string? given)
    {
        string[] folders = given is null ? [.. new[] { "content", "../../../content" }.Select(place => Path.GetFullPath(place, AppContext.BaseDirectory))] : [given];
        return Array.Find(folders, folder => ReadVersion(Path.Combine(folder, "host")) > 0 && File.Exists(Path.Combine(folder, "builtin", AssetSettings.Path)))
            ?? throw new FormatException($"There is no content in {folders[0]}: publish the server anew, or tell by --content where it lies.");
    }

    public static Content Read(ServerSettings settings) => new(settings.ContentFolder, settings);

    /// <summary>This content, or the next if another version that can be read has been published since.</summary>
    public Content Renew(ServerSettings settings)
    {
        try
        {
            var version = ReadVersion(Path.Combine(settings.ContentFolder, "host"));
            if (version == 0 || version == Version) return this;

            var next = Read(settings);
            Log.Write($"Asset version {next.Version} with {next.MasterData.StageMasterTable.Count} stages is taken up");
            return next;
        }
        catch (Exception error) when (error is IOException or JsonException or WireException or KeyNotFoundException)
        {
            Log.Write($"The published version cannot be read: {error.Message}");
            return this;
        }
    }

    /// <summary>Sends one of the files found when the content was read; no path is made from what a client asks.</summary>
    public async Task Send(HttpContext context, string path)
    {
        if (!files.TryGetValue(path, out var file) || !File.Exists(file))
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }

        context.Response.ContentType = Path.GetExtension(file) switch
        {
            ".html" => "text/html; charset=utf-8",
            ".css" => "text/css; charset=utf-8",
            ".png" => "image/png",
            ".webp" => "image/webp",
            _ => "application/octet-stream",
        };
        context.Response.ContentLength = new FileInfo(file).Length;
        if (HttpMethods.IsGet(context.Request.Method)) await context.Response.SendFileAsync(file, context.RequestAborted);
    }

    public static string[] ReadWords(ServerSettings settings, string name)
    {
        var file = Path.Combine(settings.ContentFolder, "server", name);
        return File.Exists(file) ? [.. File.ReadLines(file).Select(line => line.Trim()).Where(line => line != "")] : [];
    }

    static int ReadVersion(string host)
    {
        var file = Path.Combine(host, VersionFile);
        return File.Exists(file) && int.TryParse(File.ReadAllText(file), CultureInfo.InvariantCulture, out var version) ? version : 0;
    }

    /// <summary>Pages answer without their ending too.</summary>
    static FrozenDictionary<string, string> ListFiles(string host)
    {
        Dictionary<string, string> files = [];
        if (!Directory.Exists(host)) return files.ToFrozenDictionary();

        foreach (var file in Directory.EnumerateFiles(host, "*", SearchOption.AllDirectories))
        {
            var address = Path.GetRelativePath(host, file).Replace('\\', '/');
            files[address] = file;
            if (address.EndsWith(".html", StringComparison.Ordinal)) files.TryAdd(address[..^".html".Length], file);
        }

        return files.ToFrozenDictionary();
    }

    MemoryDatabase ReadMasterData(string folder)
    {
        var settingsFile = Path.Combine(folder, "builtin", AssetSettings.Path);
        if (Version == 0 || !File.Exists(settingsFile))
        {
            Log.Write($"Nothing is published in {folder}: no player can enter");
            return MemoryDatabase.Empty;
        }

        var settings = AssetSettings.FromJson(File.ReadAllBytes(settingsFile));
        var tree = $"asset/{Version}/Android/";
        var catalog = Catalog.FromJson(File.ReadAllBytes(files[tree + settings.CatalogFileName]));
        var item = catalog.Items.Find(item => item.LoadPath == AssetDefine.MASTER_LOAD_PATH)
            ?? throw new JsonException("The published catalog lists no master data");
        var file = files[$"{tree}{RuntimeConst.EncryptedAssetDirectoryName}/{item.FileName}"];
        return new MemoryDatabase(new EncryptorResolver(settings).GetEncryptor(item.EncryptionType).Decrypt(File.ReadAllBytes(file)));
    }
}
