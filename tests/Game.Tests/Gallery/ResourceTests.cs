/*
 * Checks downloading, caching, reference counts of bundles and the master data tables against a
 * host kept in memory. The class is itself the IHttp of its machine: Publish stores a file under
 * an address and returns the matching AssetData, and Send answers requests from the same
 * dictionary. The constructor puts itself on the line before it builds the driver and initializes
 * UResources. Asynchronous work moves on only while the driver runs frames, mostly through
 * driver.Finish.
 */
using System.Text;
using System.Text.Json;
using Engine;
using Gallery;

/// <summary>What the framework fetches, keeps and counts.</summary>
public sealed class ResourceTests : IHttp, IDisposable
{
    readonly TestMachine machine = new();
    readonly Driver driver;
    readonly Dictionary<string, byte[]> host = [];

    public ResourceTests()
    {
        machine.Line = this;
        driver = new(machine, typeof(UResources).Assembly);
        UResources.Initialize("http://host/");
    }

    public void Dispose() => driver.Dispose();

    [Fact]
    public void A_bundle_counts_what_it_needs_and_gives_all_back_when_something_fails()
    {
        // All three bundles need "shared"; "bad" also needs "unknown", which is never published,
        // so its load has to fail halfway.
        var manifest = new AssetBundleManifest { Bundles = { ["a"] = new("1", ["shared"]), ["b"] = new("1", ["shared"]), ["bad"] = new("1", ["shared", "unknown"]) } };
        Assert.True(driver.Finish(UResources.LoadManifest(Publish("manifest", "_Brisolen/AssetBundleManifest.asset", JsonSerializer.Serialize(manifest), AssetData.Type.AssetBundleManifest))));
        AssetData a = Text("a"), b = Text("b"), bad = Text("bad");
        UResources.RegisterAssetData([a, b, bad, Text("shared")]);
        Assert.True(driver.Finish(UResources.DownloadAndCacheAssetList([a, b, bad, Text("shared")])));

        var first = UResources.LoadAssetBundle(a);
        var again = UResources.LoadAssetBundle(a);
        driver.Finish(Task.WhenAll(first, again, UResources.LoadAssetBundle(b)));
        // Two loads of the same bundle that overlap count twice. "shared" counts once for each
        // load of a bundle that needs it: two for "a" and one for "b".
        Assert.Equal((2, 3), (CountOf("a"), CountOf("shared")));

        Assert.Null(driver.Finish(UResources.Load<TextFile>("text/bad")));
        // The failed load had to return its hold on "shared", otherwise the count would now be 4.
        Assert.Equal((0, 3), (CountOf("bad"), CountOf("shared")));

        UResources.UnloadAssetBundle("a");
        Assert.Equal("b", driver.Finish(UResources.Load<TextFile>("text/b", unloadAssetBundle: true))!.Text);
        // One unload took "a" from 2 to 1 and "shared" from 3 to 2. The load of "b" released
        // itself after reading, so it leaves no trace in the counts.
        Assert.Equal((1, 1, 2), (CountOf("a"), CountOf("b"), CountOf("shared")));
        UResources.UnloadAssetBundle("a");
        UResources.UnloadAssetBundle("b");
        Assert.Equal((0, 0, 0), (CountOf("a"), CountOf("b"), CountOf("shared")));
    }

    [Fact]
    public void A_false_hash_holds_the_list_until_it_is_resumed()
    {
        AssetData first = Text("1"), second = Text("2"), third = Text("3");
        // The true hash is put aside, since the download must succeed with it after the resume.
        var right = second.DownloadFileInfo;
        second.DownloadFileInfo = right with { Hash = "false" };
        var events = new List<string>();
        var download = UResources.DownloadAndCacheAssetList([first, second, third], new()
        {
            OnNotify = (type, _, args) => events.Add($"{type} {args?.DownloadCount} {args?.TotalCount}"),
            OnError = (type, asset, _) =>
            {
                events.Add($"{type} {asset!.BundleName}");
                return true;
            },
        });
        driver.Run(seconds: 1);
        Assert.False(download.IsCompleted);
        // The check returns what is missing from the cache: the first file was stored before the
        // failure, the other two were not.
        Assert.Equal([second, third], driver.Finish(UResources.CheckCachedAssetList([first, second, third])));

        second.DownloadFileInfo = right;
        UResources.ResumeDownloadAndCacheAssetList();
        Assert.True(driver.Finish(download));
        // After the resume the count goes on from 1, and the first file is not fetched again.
        // "Complete" ends in two blanks because it comes without args and both counts print as
        // nothing.
        Assert.Equal(["DownloadStart 0 3", "DownloadOne 1 3", "DownloadError 2", "DownloadOne 2 3", "DownloadOne 3 3", "Complete  "], events);
    }

    [Fact]
    public void A_file_that_two_assets_share_is_kept_for_both()
    {
        AssetData first = Text("shared"), second = Text("shared");
        // Both assets download the same file, but the second is kept under a name of its own; an
        // empty list from the check means that both are found.
        second.FileName = "twin";
        Assert.True(driver.Finish(UResources.DownloadAndCacheAssetList([first, second])));
        Assert.Empty(driver.Finish(UResources.CheckCachedAssetList([first, second])));
    }

    [Fact]
    public void Clearing_leaves_the_files_of_the_game_and_no_list_reaches_them()
    {
        AssetData kept = Text("kept"), dropped = Text("dropped"), outside = Text("outside");
        // This name climbs out of the cache to a file of the game. The download must be refused,
        // and the single byte written there must survive the clearing too.
        outside.FileName = "../../asset/game";
        machine.Disk.Write("data/asset/game", [1]);
        Assert.True(driver.Finish(UResources.DownloadAndCacheAssetList([kept, dropped])));
        Assert.False(driver.Finish(UResources.DownloadAndCacheAssetList([outside])));
        // Ten free bytes are too few for another file, so the list ends with false instead of an
        // exception.
        machine.Disk.FreeBytes = 10;
        Assert.False(driver.Finish(UResources.DownloadAndCacheAssetList([Text("large")])));

        driver.Finish(UResources.ClearUnusedCache([kept]));

        Assert.Equal([dropped], driver.Finish(UResources.CheckCachedAssetList([kept, dropped])));
        Assert.Equal([1], machine.Disk.Read("data/asset/game"));
    }

    [Fact]
    public void Tables_are_read_from_the_profile_and_one_broken_file_empties_its_own_table_alone()
    {
        var tables = MasterDataManager.Instance;
        tables.AddTable("good", new JsonData<int>());
        tables.AddTable("bad", new JsonData<int>());
        machine.Disk.Write(MasterDataManager.GetPath("good", ".json"), """{ "list": [1, 2] }"""u8);
        machine.Disk.Write(MasterDataManager.GetPath("bad", ".json"), """{ "list": [3] }"""u8);
        tables.LoadAllTable();
        // Both tables were read correctly before this file is broken, so the test shows that a
        // failed reload empties the table rather than keeping the old 3.
        machine.Disk.Write(MasterDataManager.GetPath("bad", ".json"), "{"u8);

        Assert.False(tables.LoadTable("bad"));
        Assert.Equal([1, 2], tables.GetTableForList<int>("good"));
        Assert.Empty(tables.GetTableForList<int>("bad"));

        // The files go as well as the tables in memory, so a later load finds nothing.
        tables.DeleteAllTable();
        Assert.Empty(machine.Disk.List("data/Master"));
        Assert.False(tables.LoadTable("good"));
    }

    /// <summary>
    /// A bundle that is not loaded counts as 0, so the tests need not tell it from one without
    /// users.
    /// </summary>
    static int CountOf(string name) => UResources.GetLoadedAssetBundle(name)?.RefCount ?? 0;

    AssetData Text(string name) => Publish(name, $"_Brisolen/{name}.txt", name);

    /// <summary>
    /// Size and both hashes are computed from the stored bytes, so an asset passes the checks
    /// unless a test alters it. The content is listed as "text/" and the name, the path that Load
    /// is given.
    /// </summary>
    AssetData Publish(string name, string assetName, string text, AssetData.Type type = AssetData.Type.CompressedAssetBundle)
    {
        var file = host[$"http://host/{name}"] = AssetFile.Write(assetName, Encoding.UTF8.GetBytes(text));
        var hash = SystemUtility.ComputeHashMD5(file);
        return new()
        {
            AssetType = type,
            BundleName = name,
            FileName = name,
            Hash = hash,
            Size = file.Length,
            ContentsList = [new($"text/{name}", assetName)],
            DownloadFileInfo = new(name, hash),
        };
    }

    async Task<HttpReply> IHttp.Send(HttpRequest request, CancellationToken abort)
    {
        // The wait of one frame keeps requests open long enough for loads to overlap. An address
        // that was not published makes the lookup throw.
        await new Waits(abort).Frame();
        return new(HttpOutcome.Reply, 200) { Body = host[request.Url] };
    }
}
