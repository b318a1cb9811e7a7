/*
 * Builds the real content into a test's output folder and opens each item of the published
 * catalog, to see that it loads as the type its path promises. The test takes settings, version
 * and catalog from the built files, then lets Read decrypt an item and Find load an asset from it.
 * Find is also handed to AssetFile.Open, as the way to reach assets in other files. TypeOf
 * supplies the expected type.
 */
using System.Collections.Concurrent;
using System.Reflection;
using Engine;
using Studio.Build;

public sealed class BuildTests
{
    [Fact]
    public void Everything_that_is_published_opens_as_what_its_name_says()
    {
        using var repository = new Repository();
        // Reads the content under Repository.Root but writes to the output of the test's own
        // repository.
        var workspace = new Workspace(Path.Combine(Repository.Root, "content"), repository.Workspace.Output, repository.Store);
        Assert.True(new Builder(workspace).Run(), string.Join('\n', workspace.Problems.Lines));

        string host = Path.Combine(workspace.Output, "host"), builtIn = Path.Combine(workspace.Output, "builtin");
        var settings = AssetSettings.FromJson(File.ReadAllBytes(Path.Combine(builtIn, AssetSettings.Path)));
        var folder = Path.Combine(host, "asset", File.ReadAllText(Path.Combine(host, "version.txt")), "Android");
        var catalog = Catalog.FromJson(File.ReadAllBytes(Path.Combine(folder, settings.CatalogFileName)));
        // There is one item more than the plan has addresses; the loop takes an item that is no
        // asset bundle for the master data.
        Assert.Equal(AssetPlan.Addresses.Count + 1, catalog.Items.Count);

        using var driver = new Driver(new TestMachine(), Assembly.Load("Game"));
        var encryptors = new EncryptorResolver(settings);
        var items = catalog.Items.ToDictionary(item => item.LoadPath);
        var files = new ConcurrentDictionary<string, AssetFile>();
        var faults = new List<string>();
        foreach (var item in catalog.Items)
            try
            {
                if (!item.IsAssetBundle) Assert.Equal(workspace.Master.Build().StageMasterTable.Count, new MemoryDatabase(Read(item)).StageMasterTable.Count);
                else if (Find(item.LoadPath, TypeOf(item.AssetPath)) is null) faults.Add($"{item.LoadPath}: nothing");
            }
            catch (Exception e) when (e is not Xunit.Sdk.XunitException)
            {
                // Faults are gathered so that one run shows several, but a failed assertion passes
                // the filter and ends the test at once.
                faults.Add($"{item.LoadPath}: {e.Message}");
            }
        Assert.True(faults.Count == 0, string.Join('\n', faults.Take(20)));

        byte[] Read(CatalogItem item) =>
            encryptors.GetEncryptor(item.EncryptionType).Decrypt(File.ReadAllBytes(Path.Combine(folder, RuntimeConst.EncryptedAssetDirectoryName, item.FileName)));

        // Opened files are kept by load path and reused. GetOrAdd runs its factory outside its
        // locks, so opening one file may call Find for another.
        object? Find(string loadPath, Type type) =>
            files.GetOrAdd(loadPath, path => AssetFile.Open(Read(items[path]), Find)).Load(items[loadPath].AssetPath, type);
    }

    /// <summary>
    /// The extension decides first and parts of the path only after it, so a .json file with
    /// "StageData" in its path still counts as text.
    /// </summary>
    static Type TypeOf(string path) => Path.GetExtension(path) switch
    {
        ".png" or ".jpg" => typeof(Sprite),
        ".ogg" or ".wav" => typeof(AudioClip),
        ".txt" or ".json" => typeof(TextFile),
        ".mat" => typeof(Material),
        ".anim" => typeof(Clip),
        ".prefab" or ".controller" => typeof(Template<Node>),
        _ when path.Contains("SkeletonData") => typeof(FigureData),
        _ when path.Contains("StageData") => typeof(Data.FieldInfo),
        _ when path.Contains("Scenario") => typeof(TalkData),
        _ => typeof(Dictionary<string, string>),
    };
}
