namespace Game;

/// <summary>The download catalog in memory and on disk.</summary>
public sealed class CatalogManager
{
    readonly string path;
    readonly IEncryptor encryptor;
    Dictionary<string, CatalogItem> cache = [];

    public CatalogManager(string path, IEncryptor encryptor)
    {
        this.path = path;
        this.encryptor = encryptor;
        LoadStored();
    }

    public string? Version { get; private set; }
    public bool HasVersion => Version is not null;
    public IReadOnlyCollection<CatalogItem> Items => cache.Values;

    public bool ShouldUpdateVersion(string version) =>
        string.IsNullOrEmpty(Version) || !string.Equals(Version, version, StringComparison.Ordinal);

    /// <summary>Takes over a served catalog. One that cannot be used leaves everything as it was.</summary>
    public void UpdateCatalog(byte[] encryptedCatalogBytes, string version)
    {
        var catalog = Catalog.FromJson(encryptor.Decrypt(encryptedCatalogBytes));
        catalog.Version = version;
        var items = Index(catalog);
        Platform.Files.Write(path, encryptor.Encrypt(catalog.ToJson()));
        (cache, Version) = (items, version);
    }

    public bool ExistsInCatalog(string loadPath) => cache.ContainsKey(loadPath);

    public CatalogItem GetCatalogItemWithoutDependencies(string loadPath)
    {
        if (!cache.TryGetValue(loadPath, out var item)) Throw.NullAsset(loadPath);
        return item;
    }

    /// <summary>Adds an item and all it needs, each as often as it is reached.</summary>
    public void GetCatalogItems(string loadPath, Dictionary<CatalogItem, int> output) => Expand(loadPath, output, []);

    public void GetCatalogItems(int downloadStep, Dictionary<CatalogItem, int> output)
    {
        foreach (var item in cache.Values)
            if (item.DownloadStep == downloadStep)
                GetCatalogItems(item.LoadPath, output);
    }

    void Expand(string loadPath, Dictionary<CatalogItem, int> output, HashSet<CatalogItem> way)
    {
        var item = GetCatalogItemWithoutDependencies(loadPath);
        if (!way.Add(item)) return;
        output[item] = output.GetValueOrDefault(item) + 1;
        foreach (var dependency in item.Dependencies ?? []) Expand(dependency, output, way);
        way.Remove(item);
    }

    void LoadStored()
    {
        if (!Platform.Files.Exists(path)) return;
        try
        {
            var catalog = Catalog.FromJson(encryptor.Decrypt(Platform.Files.Read(path)));
            (cache, Version) = (Index(catalog), catalog.Version);
        }
        catch (Exception failure)
        {
            Log.Warning($"The stored download catalog cannot be used: {failure.Message}");
        }
    }

    static Dictionary<string, CatalogItem> Index(Catalog catalog)
    {
        if (catalog.Items is null) throw new InvalidDataException("The catalog has no \"Items\".");

        var items = new Dictionary<string, CatalogItem>(catalog.Items.Count, StringComparer.Ordinal);
        var files = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        foreach (var item in catalog.Items)
        {
            if (!items.TryAdd(item.LoadPath, item))
                throw new InvalidDataException($"The catalog repeats the load path '{item.LoadPath}'.");
            if (!IsPlainFileName(item.FileName))
                throw new InvalidDataException($"'{item.FileName}' of '{item.LoadPath}' is no plain file name.");
            if (!files.Add(item.FileName))
                throw new InvalidDataException($"The file '{item.FileName}' stands twice in the catalog.");
            if (item.Size < 0)
                throw new InvalidDataException($"'{item.LoadPath}' has the size {item.Size}.");
        }
        return items;
    }

    static bool IsPlainFileName(string name) =>
        name is { Length: > 0 and <= 128 } && name[0] != '.'
        && name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '_' or '-');
}
