/*
 * Checks the two ways to take assets from a folder instead of the network.
 * SimpleLocalRepositoryDownloader feeds a RuntimeAssetManager from a published folder with catalog
 * and packed files, while LocalAssetManager opens plain project files directly. The tests lay out
 * a temporary folder with Write, which goes to the real disk, whereas Machine.Disk is the test
 * machine's own.
 */
using Engine;

/// <summary>Assets that come from folders of this computer.</summary>
public sealed class SourceTests : AssetTest
{
    /// <summary>
    /// Made anew for each test, since xUnit creates a new instance of the class for every one.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public override void Dispose()
    {
        Directory.Delete(folder, recursive: true);
        base.Dispose();
    }

    [Fact]
    public void A_published_folder_stands_in_for_the_network_and_damaged_files_are_not_taken()
    {
        Host.Add("a", "b");
        Host.Add("b");
        Write(AssetHost.CatalogName, Host.Catalog);
        foreach (var (name, file) in Host.Files) Write($"Asset/{name}", file);
        var manager = new RuntimeAssetManager("data/catalog", "data/asset", new EncryptorResolver(Settings), AssetReferenceCounter.Instance,
            new SimpleLocalRepositoryDownloader(folder, AssetHost.CatalogName, Progress));
        // Has to come before the first load, as it brings the catalog from the folder.
        Driver.Finish(manager.UpdateVersion("any"));

        Assert.Equal("a", Load(manager, "a"));
        // Both a and the b it needs were fetched, and completion was reported once.
        Assert.Equal((2, 1f, 1), (Progress.Reports[^1].DownloadedCount, Progress.Reports[^1].Progress, Progress.Completed));
        Assert.Empty(Host.Requests);

        Machine.Disk.DeleteFolder("data/asset");
        // Zeros of the right length, so the damage shows in the content and not in the size.
        Write("Asset/f-b", new byte[Host.Files["f-b"].Length]);
        // Lets go of a and b, so that the next load has to fetch them again instead of using what
        // is open.
        manager.Unload("a");
        Assert.Throws<DownloadFailedException>(() => Load(manager, "a"));
        // The damaged file must not be left in the store, where a later load could find it.
        Assert.False(Machine.Disk.Exists("data/asset/f-b"));
    }

    [Fact]
    public void Plain_files_are_taken_as_they_lie_and_what_is_queued_during_a_wait_waits_for_the_next()
    {
        Write("Assets/AssetBundle/one.txt", "one"u8.ToArray());
        Write("Assets/AssetBundle/Scenes/Fair.prefab", """<Scene><Node name="tent" /></Scene>"""u8.ToArray());
        Write("RawAssets/two.bytes", [1, 2]);
        using var manager = new LocalAssetManager(
            [new() { LoadPath = "one_txt", AssetPath = "Assets/AssetBundle/one.txt" }, new() { LoadPath = "Scenes/Fair_prefab", AssetPath = "Assets/AssetBundle/Scenes/Fair.prefab" }],
            [new() { LoadPath = "two_bytes", AssetPath = "RawAssets/two.bytes" }], AssetReferenceCounter.Instance, folder);
        var heard = new List<string>();
        manager.LoadRaw("two_bytes", withData: true, raw => heard.Add($"{raw.Data!.Length} {raw.CatalogItem.Hash[0]}"));
        // Takes the orders queued so far. The one added in the next line, while this wait runs, is
        // first heard after a second Wait.
        var first = manager.Wait();
        manager.Load<TextFile>("one_txt", file => heard.Add(file!.Text));
        Driver.Finish(first);
        Assert.Equal(["2 r"], heard);
        Driver.Finish(manager.Wait());
        Assert.Equal(["2 r", "one"], heard);

        Driver.Finish(manager.LoadSceneImmediatelyAsync("Scenes/Fair_prefab", single: false));
        Assert.True(Driver.Shows("tent"));
        // Local files count as downloaded, so nothing is left without them; with them there are
        // two assets and one raw file.
        Assert.Empty(Driver.Finish(manager.GetAllCatalogItemsAsync(includeDownloadedFile: false, CancellationToken.None)));
        Assert.Equal(3, Driver.Finish(manager.GetAllCatalogItemsAsync(includeDownloadedFile: true, CancellationToken.None)).Length);
        Assert.Throws<NullAssetException>(() => Driver.Finish(manager.LoadImmediatelyAsync<TextFile>("none")));
    }

    [Fact]
    public void A_file_that_was_missing_is_found_as_soon_as_it_is_there()
    {
        // Creates the Assets folder, so that late.txt is the thing that is missing and not its
        // folder.
        Write("Assets/sprites.csv", []);
        var manager = new LocalAssetManager([new() { LoadPath = "late_txt", AssetPath = "Assets/late.txt" }], [], AssetReferenceCounter.Instance, folder);
        Assert.Throws<FileNotFoundException>(() => Driver.Finish(manager.LoadImmediatelyAsync<TextFile>("late_txt")));
        Write("Assets/late.txt", "late"u8.ToArray());
        // The same manager is asked again, so it must not remember the earlier failure.
        Assert.Equal("late", Driver.Finish(manager.LoadImmediatelyAsync<TextFile>("late_txt"))!.Text);
        manager.Dispose();
    }

    void Write(string path, byte[] bytes)
    {
        var file = Path.Combine(folder, path);
        // WriteAllBytes does not create missing folders, so they are made first.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, bytes);
    }
}
