using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;

namespace Engine;

/// <summary>Finds built-in content in a list of folders and keeps what has been read. Works on any thread.</summary>
sealed class ContentStore
{
    /// <summary>Inside each folder, where pictures and sounds may lie.</summary>
    static readonly string[] Shelves = ["", "art", "rendered", "sound"];
    static readonly string[] PictureEndings = [".webp", ".png", ".jpg"];
    static readonly string[] SoundEndings = [".ogg", ".wav"];

    readonly IReadOnlyList<string> folders;
    readonly Assembly game;
    readonly ConcurrentDictionary<(Type, string), Lazy<object?>> known = new();
    readonly ConcurrentDictionary<string, Lazy<TemplateFile?>> files = new();
    readonly ConcurrentDictionary<string, Lazy<TemplatePlan>> plans = new();
    readonly Lazy<Dictionary<string, SpriteShape>> shapes;

    public ContentStore(IReadOnlyList<string> folders, Assembly game)
    {
        this.folders = folders;
        this.game = game;
        shapes = new(ReadShapes);
    }

    /// <summary>The sources as they lie, then what Studio has built; an installed program's lies beside it, on a Mac among its resources.</summary>
    public static IReadOnlyList<string> FindFolders()
    {
        foreach (var place in (string[])["", "../Resources"])
            if (Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, place, "content", "builtin")) is var installed && Directory.Exists(installed)) return [installed];
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var sources = Path.Combine(folder.FullName, "content");
            // Build results have a folder of that name too.
            if (folder.Name != "artifacts" && Directory.Exists(sources))
                return [sources, Path.Combine(folder.FullName, "artifacts", "content", "builtin")];
        }
        return [];
    }

    /// <summary>Null and one log line when it is missing or of another type.</summary>
    public object? Get(Type type, string name) => known.GetOrAdd((type, name), key => new(() => Read(key.Item1, key.Item2))).Value;

    /// <summary>The files of the download that are open, by their asset paths.</summary>
    public ConcurrentDictionary<string, AssetFile> OpenFiles { get; } = new();

    /// <summary>Frees the pixels of pictures that are not in use. Those drawn last keep them: what was left lately is often come back to.</summary>
    /// <param name="room">In bytes: so much may be kept.</param>
    /// <returns>Whether there were any.</returns>
    public bool LetGo(HashSet<Picture> inUse, long room)
    {
        foreach (var picture in known.Values.Where(static read => read.IsValueCreated).Select(static read => read.Value as Picture)
            .Concat(OpenFiles.Values.Select(static file => file.Picture)).OfType<Picture>()
            .Where(picture => picture.CanLetGo && !inUse.Contains(picture)).OrderByDescending(static picture => picture.LastUse))
            if ((room -= picture.Width * picture.Height * 4) < 0) picture.LetGo();
        return room < 0;
    }

    public bool HasTemplate(string path) => Find($"templates/{path}.xml") is not null || Downloaded(path) is not null;

    /// <exception cref="TemplateException">It is missing or holds mistakes.</exception>
    public TemplatePlan Plan(string path)
    {
        if (Downloaded(path) is { } file) return file.Load<Template<Node>>(file.AssetPath)!.Plan;
        return plans.GetOrAdd(path, path => new(() => Compile(path, File(path)
            ?? throw new TemplateException([$"There is no template \"{path}\"."]), null))).Value;
    }

    /// <summary>A template that came with a download.</summary>
    /// <param name="find">What its "@" names mean.</param>
    public TemplatePlan Plan(string name, byte[] xml, Func<string, Type, object?> find) =>
        Compile(name, TemplateFile.Parse(name, new MemoryStream(xml)), find);

    /// <summary>A clip that came with a download.</summary>
    public Clip Clip(string name, byte[] xml, Func<string, Type, object?> find)
    {
        var errors = new List<string>();
        var root = new TemplateExpander(File, errors).Expand(TemplateFile.Parse(name, new MemoryStream(xml)));
        var clip = root is null ? null : new ClipReader(new(this, find), errors).ReadClip(root);
        return errors.Count == 0 && clip is not null ? clip : throw new TemplateException(errors);
    }

    /// <summary>The paths of all templates, scenes included.</summary>
    public IReadOnlyList<string> TemplateNames() =>
        [.. folders.Select(folder => Path.Combine(folder, "templates")).Where(Directory.Exists)
            .SelectMany(folder => Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories)
                .Select(file => Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/')))
            .Distinct().Order(StringComparer.Ordinal)];

    public TemplateFile? File(string path) => files.GetOrAdd(path, path => new(() =>
    {
        if (Find($"templates/{path}.xml") is not { } file) return null;
        using var stream = System.IO.File.OpenRead(file);
        return TemplateFile.Parse($"templates/{path}.xml", stream);
    })).Value;

    /// <summary>The file of that name in the first folder that has one; null if there is none.</summary>
    public string? Find(string name)
    {
        foreach (var folder in folders)
            if (Path.Combine(folder, name) is var path && System.IO.File.Exists(path)) return path;
        return null;
    }

    /// <summary>An open file may bring further scenes, which are known by name and by the path under which their file was loaded.</summary>
    AssetFile? Downloaded(string path)
    {
        const string scenes = "Scenes/", ending = "_prefab";
        if (!path.StartsWith(scenes, StringComparison.Ordinal)) return null;
        var end = path.EndsWith(ending, StringComparison.Ordinal) ? $"/{path[scenes.Length..^ending.Length]}.prefab" : $"{path}.prefab";
        foreach (var (name, file) in OpenFiles)
            if (name.EndsWith(end, StringComparison.Ordinal)) return file;
        return null;
    }

    TemplatePlan Compile(string name, TemplateFile file, Func<string, Type, object?>? find)
    {
        var errors = new List<string>();
        TemplatePlan? plan = null;
        if (new TemplateExpander(File, errors).Expand(file) is { } root)
            plan = new TemplateCompiler(name, ComponentTypes.Of(game), new(this, find), errors).Compile(root);
        return errors.Count == 0 && plan is not null ? plan : throw new TemplateException(errors);
    }

    object? Read(Type type, string name)
    {
        if (FileOf(type, name) is not { } file)
        {
            Log.Warning($"There is no {type.Name} \"{name}\".");
            return null;
        }
        try
        {
            return Read(type, name, file);
        }
        catch (Exception e) when (e is IOException or JsonException or InvalidDataException or FormatException)
        {
            Log.Error($"{file}: {e.Message}");
            return null;
        }
    }

    object? Read(Type type, string name, string file)
    {
        if (type == typeof(Sprite))
        {
            var shape = shapes.Value.GetValueOrDefault(name) ?? SpriteShape.Plain;
            return new Sprite(name, (Picture)Get(typeof(Picture), name)!)
            {
                PixelsPerUnit = shape.PixelsPerUnit,
                Border = shape.Border,
                Margin = shape.Margin,
                Pivot = shape.Pivot,
            };
        }
        if (type == typeof(Picture)) return Picture.Open(file, () => System.IO.File.ReadAllBytes(file));
        var bytes = System.IO.File.ReadAllBytes(file);
        if (type == typeof(AudioClip)) return AudioClip.Decode(name, bytes);
        if (type == typeof(TextFile)) return new TextFile(Path.GetFileName(file), bytes);
        return JsonSerializer.Deserialize(bytes, type, AssetJson.Options);
    }

    string? FileOf(Type type, string name)
    {
        if (type == typeof(Sprite) || type == typeof(Picture)) return Find(name, PictureEndings);
        if (type == typeof(AudioClip)) return Find(name, SoundEndings);
        return type == typeof(TextFile) ? Find(name) ?? Find(name, [".txt", ".json"]) : Find(name, [".json"]);
    }

    string? Find(string name, string[] endings)
    {
        foreach (var shelf in Shelves)
            foreach (var ending in endings)
                if (Find(Path.Combine(shelf, name + ending)) is { } file) return file;
        return null;
    }

    Dictionary<string, SpriteShape> ReadShapes()
    {
        var all = new Dictionary<string, SpriteShape>();
        foreach (var folder in folders)
            foreach (var shelf in Shelves) SpriteList.Read(Path.Combine(folder, shelf, SpriteList.FileName), all);
        return all;
    }
}
