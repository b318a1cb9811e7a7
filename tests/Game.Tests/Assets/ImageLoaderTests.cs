/*
 * Checks how ImageLoader hands downloaded pictures to Image components that may be asked for
 * something else in the meantime. Add publishes one tiny PNG under several names and readies the
 * asset manager, so it has to run before the first CacheLoad. Loads finish while the driver runs
 * frames, which is why the tests wait for a sprite or a count.
 */
using Engine;

public sealed class ImageLoaderTests : AssetTest
{
    readonly ImageLoader loader = new();

    [Fact]
    public void Icons_of_one_picture_load_it_once_and_all_get_it()
    {
        Add("red", "blue");
        Image[] images = [NewImage(), NewImage(), NewImage()];
        var shown = 0;
        // Completion is reported once per image, so three requests for one picture bring this to 3
        // while its reference count stays 1.
        loader.OnComplete.Subscribe(_ => shown++);
        foreach (var image in images) loader.CacheLoad("red", image);
        Driver.Until(() => shown == 3);

        Assert.All(images, image => Assert.Same(images[0].Sprite, image.Sprite));
        Assert.Equal(1, AssetReferenceCounter.Instance.Counter["red"]);
        Assert.All(images, image => Assert.Equal(0, image.Node.Rotation));
    }

    [Fact]
    public void A_reused_cell_never_shows_the_picture_it_was_asked_for_before()
    {
        Add("red", "blue");
        var (cell, other) = (NewImage(), NewImage());
        // Blue is loaded in advance, so that the later request for it is answered within the call.
        loader.CacheLoad("blue", other);
        Driver.Until(() => other.Sprite is not null);

        loader.CacheLoad("red", cell);
        loader.CacheLoad("red", other);
        loader.CacheLoad("blue", cell);
        Assert.Equal("blue", cell.Sprite!.Name);
        // Red arrives now, after the cell has turned to blue, and may change the other image but
        // not the cell.
        Driver.Until(() => other.Sprite!.Name == "red");
        Assert.Equal("blue", cell.Sprite.Name);
    }

    [Fact]
    public void A_missing_picture_leaves_the_placeholder()
    {
        Add("red");
        var (wait, image) = (new Sprite("wait", Picture.Decode(Png)), NewImage());
        loader.SetLoadingWaitSprite(wait);
        loader.CacheLoad("nowhere", image);
        Driver.Run(seconds: 1);
        Assert.Same(wait, image.Sprite);
    }

    static byte[] Png => Convert.FromBase64String("iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==");

    static Image NewImage() => new Node("icon").Add<Image>();

    void Add(params string[] names)
    {
        foreach (var name in names)
        {
            var bytes = AssetFile.Write($"Assets/{name}.png", Png);
            // Size and hash describe the bytes that the host serves, as AssetFile.Write returned
            // them, not the bare PNG.
            Host.Items.Add(new()
            {
                LoadPath = name, AssetPath = $"Assets/{name}.png", FileName = name, IsAssetBundle = true,
                Size = bytes.Length, Hash = RuntimeUtility.BytesToMd5(bytes),
            });
            Host.Files[name] = bytes;
        }
        AssetManager.Instance.Initialize(() => Progress, Host.Address, 1);
        Machine.Files.Write(PathDefine.RuntimeConstEncryptedCatalogFileNamePath, Host.Catalog);
        // Called again now that the catalog is written, so the manager starts with it in place.
        AssetManager.Instance.Initialize(() => Progress, Host.Address, 1);
    }
}
