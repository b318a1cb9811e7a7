using System.Collections.Concurrent;
using Studio.Checks;
using Studio.Drawing;
using Studio.Sounds;

namespace Studio.Build;

/// <summary>Turns the sources into everything that game and server load.</summary>
public sealed class Builder(Workspace workspace, Action<string>? progress = null)
{
    readonly Store store = workspace.Store;
    readonly AssetSettings settings = AssetSettings.FromJson(File.ReadAllBytes(workspace.PathOf(AssetSettings.Path)));

    /// <summary>False when the sources have faults; then the old output stays as it is.</summary>
    public bool Run()
    {
        var listing = Task.Run(() => BuiltInPictures.All().ToLookup(recipe => Path.HasExtension(recipe.Name)));
        var master = workspace.Master.Build();
        AllChecks.Run(workspace);
        var recipes = listing.Result;
        var plan = new AssetPlan(workspace, [.. recipes[true]]);
        if (workspace.Problems.Any) return false;

        var assets = new FileTree(Path.Combine(workspace.Output, "Assets", "AssetBundle"));
        var publisher = new Publisher(workspace, settings);
        var shapes = new ConcurrentDictionary<string, SpriteShape>();
        var done = 0;
        Parallel.ForEach(AssetPlan.Addresses, path =>
        {
            Try(path, () =>
            {
                var asset = plan.Asset(path);
                var blob = store.GetOrMake($"{path} {asset.Key}", asset.Make);
                assets.Add(path, blob);
                if (asset.Shape != SpriteShape.Plain) shapes[$"{AssetDefine.ASSET_BUNDLE_PATH}/{path}"] = asset.Shape;
                publisher.Add(asset, blob);
            });
            var count = Interlocked.Increment(ref done);
            if (count % 20 == 0) progress?.Invoke($"{count}/{AssetPlan.Addresses.Count}");
        });
        publisher.CheckDependencies();
        var builtIn = BuiltInTree([.. recipes[false]]);
        if (workspace.Problems.Any) return false;

        var file = AddMaster(master, publisher);
        Tree("server", "words").Write(store);
        WritePages(recipes[true]);
        IconTree(recipes[false].Single(recipe => recipe.Name == "app/icon")).Write(store);
        builtIn.Write(store);
        assets.Write(store);
        File.WriteAllText(Path.Combine(workspace.Output, "Assets", SpriteList.FileName), ListOf(shapes));
        file.Write(store);
        publisher.Publish();
        store.Clean();
        return true;
    }

    /// <summary>Makes one file. What its source lacks is reported, and the others are made all the same.</summary>
    void Try(string path, Action make)
    {
        try
        {
            make();
        }
        catch (SourceException e)
        {
            workspace.Problems.Add(e.Origin, e.Message);
        }
        catch (FileNotFoundException e)
        {
            workspace.Problems.Add(new(path), e.Message);
        }
    }

    FileTree AddMaster(MemoryDatabase master, Publisher publisher)
    {
        var bytes = master.ToDatabaseBuilder().Build();
        var blob = store.GetOrMake($"master {RuntimeUtility.BytesToMd5(bytes)}", () => bytes);
        publisher.AddMaster(blob);
        var tree = new FileTree(Path.Combine(workspace.Output, AssetDefine.RAW_ASSET_PATH));
        tree.Add(AssetDefine.MASTER_FILE_NAME, blob);
        return tree;
    }

    /// <summary>Only what the program ships with.</summary>
    public bool RunBuiltIn()
    {
        var tree = BuiltInTree([.. BuiltInPictures.All().Where(recipe => !Path.HasExtension(recipe.Name))]);
        if (workspace.Problems.Any) return false;
        tree.Write(store);
        return true;
    }

    FileTree BuiltInTree(IReadOnlyList<Recipe> recipes)
    {
        var tree = new FileTree(Path.Combine(workspace.Output, "builtin"));
        Parallel.ForEach(recipes, recipe => Try(recipe.Name, () =>
        {
            var asset = Painter.ToAsset(recipe);
            tree.Add($"{recipe.Name}.webp", store.GetOrMake($"{recipe.Name} {asset.Key}", asset.Make));
        }));
        AddText(SpriteList.FileName, ListOf(recipes.Select(recipe => KeyValuePair.Create(recipe.Name, recipe.Shape))));
        foreach (var sound in SoundBook.BuiltIn(workspace)) tree.Add(sound.Path, store.GetOrMake($"{sound.Path} {sound.Key}", sound.Make));
        foreach (var folder in new[] { "templates", "fonts", "settings", "_Brisolen" })
            foreach (var file in workspace.Files(folder))
                tree.Add(file, Copy(file));
        return tree;

        void AddText(string path, string text) =>
            tree.Add(path, store.GetOrMake($"{path} {text}", () => System.Text.Encoding.UTF8.GetBytes(text)));
    }

    /// <summary>For the file managers of systems on which a program brings its own icon.</summary>
    FileTree IconTree(Recipe sign)
    {
        var tree = new FileTree(Path.Combine(workspace.Output, "icon"));
        var key = Painter.ToAsset(sign).Key;
        tree.Add("Tovrik.ico", store.GetOrMake($"Tovrik.ico {key}", () => ProgramIcon.ForWindows(sign)));
        tree.Add("Tovrik.icns", store.GetOrMake($"Tovrik.icns {key}", () => ProgramIcon.ForMac(sign)));
        return tree;
    }

    static string ListOf(IEnumerable<KeyValuePair<string, SpriteShape>> shapes) => string.Concat(
        shapes.OrderBy(picture => picture.Key, StringComparer.Ordinal).Select(picture => BuiltInPictures.Line(picture.Key, picture.Value))
            .Prepend(BuiltInPictures.Heading).Select(line => line + "\n"));

    /// <summary>The pages stand beside the published files, so each folder of theirs is replaced by itself. Recipes named after it go into it too.</summary>
    void WritePages(IEnumerable<Recipe> recipes)
    {
        var host = Path.Combine(workspace.Output, "host");
        Directory.CreateDirectory(host);
        foreach (var top in workspace.Files("pages").GroupBy(file => file.Split('/')[1]))
            if (Path.HasExtension(top.Key)) File.Copy(workspace.PathOf(top.Single()), Path.Combine(host, top.Key), overwrite: true);
            else
            {
                var tree = Tree(Path.Combine("host", top.Key), $"pages/{top.Key}");
                foreach (var asset in recipes.Where(recipe => recipe.Name.StartsWith($"{top.Key}/", StringComparison.Ordinal)).Select(Painter.ToAsset))
                    tree.Add(asset.Path[(top.Key.Length + 1)..], store.GetOrMake($"{asset.Path} {asset.Key}", asset.Make));
                tree.Write(store);
            }
    }

    /// <summary>A source folder as it lies.</summary>
    FileTree Tree(string output, string folder)
    {
        var tree = new FileTree(Path.Combine(workspace.Output, output));
        foreach (var file in workspace.Files(folder)) tree.Add(file[(folder.Length + 1)..], Copy(file));
        return tree;
    }

    Blob Copy(string file)
    {
        var bytes = File.ReadAllBytes(workspace.PathOf(file));
        return store.GetOrMake($"copy {RuntimeUtility.BytesToMd5(bytes)}", () => bytes);
    }
}
