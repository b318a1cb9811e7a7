using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Engine;

/// <summary>A download host on this machine with a small catalog of text files.</summary>
sealed class AssetHost : IDisposable
{
    public const string CatalogName = "c0";

    readonly HttpListener listener = new();
    int open;

    public AssetHost()
    {
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            Address = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}";
        }
        listener.Prefixes.Add(Address + "/");
        listener.Start();
        _ = Serve();
    }

    public string Address { get; }
    public ConcurrentDictionary<string, byte[]> Files { get; } = new();
    public ConcurrentQueue<string> Requests { get; } = new();

    /// <summary>What happens to a file in place of being served whole.</summary>
    public ConcurrentDictionary<string, Trouble> Troubles { get; } = new();

    public int MostAtOnce { get; private set; }

    /// <summary>Answers wait until so many requests have been open at once.</summary>
    public int HoldUntil { get; set; }

    public List<CatalogItem> Items { get; } = [];

    public byte[] Catalog => new Catalog { Items = Items, Version = "1" }.ToJson();

    public CatalogItem Add(string loadPath, params string[] dependencies) => Add(loadPath, true, Encoding.UTF8.GetBytes(loadPath), dependencies);

    public CatalogItem Add(string loadPath, bool isBundle, byte[] content, params string[] dependencies)
    {
        var ending = loadPath.LastIndexOf('_');
        var assetPath = loadPath[(ending + 1)..] is "asset" or "prefab" ? $"Assets/{loadPath[..ending]}.{loadPath[(ending + 1)..]}" : $"Assets/{loadPath}.txt";
        return Add(loadPath, assetPath, isBundle, content, dependencies);
    }

    /// <summary>A real picture: what is only called one is a text.</summary>
    public void AddPicture(string loadPath, byte[] png) => Add(loadPath, $"Assets/{loadPath}.png", isBundle: true, png);

    CatalogItem Add(string loadPath, string assetPath, bool isBundle, byte[] content, params string[] dependencies)
    {
        var bytes = isBundle ? AssetFile.Write(assetPath, content) : content;
        var item = new CatalogItem
        {
            LoadPath = loadPath,
            AssetPath = assetPath,
            FileName = "f-" + loadPath.Replace('/', '-'),
            IsAssetBundle = isBundle,
            Size = bytes.Length,
            Hash = RuntimeUtility.BytesToMd5(bytes),
            Dependencies = [.. dependencies],
        };
        Items.Add(item);
        Files[item.FileName] = bytes;
        return item;
    }

    public int Count(string loadPath) => Requests.Count(name => name == "f-" + loadPath);

    public void Dispose() => listener.Close();

    async Task Serve()
    {
        while (listener.IsListening)
        {
            try
            {
                _ = Answer(await listener.GetContextAsync());
            }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException)
            {
                return;
            }
        }
    }

    async Task Answer(HttpListenerContext context)
    {
        var name = context.Request.Url!.Segments[^1];
        Requests.Enqueue(name);
        lock (listener) MostAtOnce = Math.Max(MostAtOnce, ++open);
        do await Task.Delay(5);
        while (MostAtOnce < HoldUntil);
        // The client may send its next request as soon as it has the answer.
        lock (listener) open--;
        var trouble = Troubles.GetValueOrDefault(name);
        var bytes = name == CatalogName ? Catalog : Files.GetValueOrDefault(name);
        context.Response.StatusCode = bytes is null || trouble == Trouble.Missing ? 404 : 200;
        if (trouble == Trouble.OtherPage) bytes = Encoding.UTF8.GetBytes("<html>Sorry</html>");
        if (trouble == Trouble.CutOff)
        {
            context.Response.ContentLength64 = bytes!.Length;
            await context.Response.OutputStream.WriteAsync(bytes.AsMemory(0, bytes.Length / 2));
            context.Response.Abort();
        }
        else
        {
            context.Response.ContentLength64 = bytes?.Length ?? 0;
            if (bytes is not null && context.Response.StatusCode == 200) await context.Response.OutputStream.WriteAsync(bytes);
            else context.Response.ContentLength64 = 0;
            context.Response.Close();
        }
    }
}

enum Trouble { None, Missing, CutOff, OtherPage }
