/*
 * Publishes small text assets into a temporary output folder and reads the result back as files.
 * The first test follows version names, file names and folders over several publications; the
 * second follows one asset from the catalog to its decrypted text. The host folder's version.txt
 * names the current version, and that name leads to the version's folder and its catalog.
 */
using Engine;
using Studio.Build;

public sealed class PublisherTests
{
    /// <summary>
    /// Publishing and reading back must use the same settings, since they give the catalog's file
    /// name and the encryptor that opens the files.
    /// </summary>
    static readonly AssetSettings Settings = new("catalog", "010203", "0123456789abcdef", "fedcba9876543210");

    [Fact]
    public void A_new_version_comes_with_new_content_only_and_the_one_before_stays()
    {
        using var repository = new Repository();
        var host = Path.Combine(repository.Workspace.Output, "host");

        string first = Publish("red", "apple"), again = Publish("red", "apple");
        Assert.Equal(first, again);
        var before = Read(first);

        var second = Publish("green", "apple");
        var after = Read(second);
        Assert.NotEqual(first, second);
        Assert.NotEqual(before["Foods/a_png"].FileName, after["Foods/a_png"].FileName);
        Assert.Equal(before["Foods/b_png"].FileName, after["Foods/b_png"].FileName);
        Assert.True(Directory.Exists(Path.Combine(host, "asset", first)));

        // The third version pushes out the first: only now is its folder gone, while after the
        // second it still had to be there.
        Publish("blue", "apple");
        Assert.False(Directory.Exists(Path.Combine(host, "asset", first)));

        string Publish(params string[] contents)
        {
            // A new publisher each time, so nothing is carried over in its memory from one version
            // to the next.
            var publisher = new Publisher(repository.Workspace, Settings);
            foreach (var (name, content) in new[] { "a", "b" }.Zip(contents))
            {
                var asset = Asset.FromText($"Foods/{name}.png", content);
                // The key holds the content but not the name, so "a" and "b" must not be given the
                // same content: the second would get the bytes made for the first.
                publisher.Add(asset, repository.Store.GetOrMake($"test {content}", asset.Make));
            }
            publisher.Publish();
            return File.ReadAllText(Path.Combine(host, "version.txt"));
        }

        Dictionary<string, CatalogItem> Read(string version) =>
            Catalog.FromJson(File.ReadAllBytes(Path.Combine(host, "asset", version, "Android", Settings.CatalogFileName))).Items.ToDictionary(item => item.LoadPath);
    }

    [Fact]
    public void Published_files_match_the_catalog_and_open()
    {
        using var repository = new Repository();
        var workspace = repository.Workspace;
        var publisher = new Publisher(workspace, Settings);
        var asset = Asset.FromText("Stories/a.txt", "needs @Foods/b_png");
        // The store outlives the test run and finds bytes by this key alone, so a changed text
        // needs a changed key.
        publisher.Add(asset, repository.Store.GetOrMake("test text", asset.Make));
        publisher.Publish();

        var folder = Path.Combine(workspace.Output, "host", "asset", File.ReadAllText(Path.Combine(workspace.Output, "host", "version.txt")), "Android");
        var item = Catalog.FromJson(File.ReadAllBytes(Path.Combine(folder, Settings.CatalogFileName))).Items.Single();
        var file = File.ReadAllBytes(Path.Combine(folder, "Asset", item.FileName));
        Assert.Equal((item.Size, item.Hash), (file.Length, RuntimeUtility.BytesToMd5(file)));
        // The dependency comes from the "@" reference in the text, and it is listed although
        // Foods/b_png itself is not published here.
        Assert.Equal(["Foods/b_png"], item.Dependencies);

        var opened = AssetFile.Open(new EncryptorResolver(Settings).GetEncryptor(item.EncryptionType).Decrypt(file));
        Assert.Equal("needs @Foods/b_png", opened.Load<TextFile>(item.AssetPath)?.Text);
    }
}
