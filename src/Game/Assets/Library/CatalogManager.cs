/*
 * Holds the catalog items by load path, together with the catalog's version. The constructor reads
 * the encrypted file from disk, and UpdateCatalog later replaces file, items and version together;
 * both send the parsed catalog through Index, which refuses it whole if one entry breaks a rule.
 * The GetCatalogItems methods choose starting items and leave the rest to Expand, which uses
 * InOrderOfNeed to count how often each dependency is needed.
 */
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

    /// <summary>
    /// Any difference counts, not just a higher version, and so does having no version yet.
    /// </summary>
    public bool ShouldUpdateVersion(string version) =>
        string.IsNullOrEmpty(Version) || !string.Equals(Version, version, StringComparison.Ordinal);

    /// <summary>Takes over a served catalog. One that cannot be used leaves everything as it was.</summary>
    public void UpdateCatalog(byte[] encryptedCatalogBytes, string version)
    {
        var catalog = Catalog.FromJson(encryptor.Decrypt(encryptedCatalogBytes));
        // Set before the catalog is written, so that LoadStored reads back the version asked for.
        catalog.Version = version;
        var items = Index(catalog);
        // Parsing, checking and writing all come before the assignment, so an exception in any of
        // them leaves the old items and version in memory.
        Platform.Files.Write(path, encryptor.Encrypt(catalog.ToJson()));
        (cache, Version) = (items, version);
    }

    public bool ExistsInCatalog(string loadPath) => cache.ContainsKey(loadPath);

    public CatalogItem GetCatalogItemWithoutDependencies(string loadPath)
    {
        if (!cache.TryGetValue(loadPath, out var item)) Throw.NullAsset(loadPath);
        return item;
    }

    /// <summary>Adds an item and all it needs, each as often as there are ways to it.</summary>
    public void GetCatalogItems(string loadPath, Dictionary<CatalogItem, int> output) =>
        Expand([GetCatalogItemWithoutDependencies(loadPath)], output);

    /// <summary>
    /// An item of this step that another one of the step also needs is counted for both: if A and B
    /// are in it and A needs B, B gets 2.
    /// </summary>
    public void GetCatalogItems(int downloadStep, Dictionary<CatalogItem, int> output) =>
        Expand([.. cache.Values.Where(item => item.DownloadStep == downloadStep)], output);

    /// <summary>The items and all they need, each once and behind what it needs itself.</summary>
    public List<CatalogItem> InOrderOfNeed(IReadOnlyCollection<CatalogItem> items)
    {
        var order = new List<CatalogItem>(items.Count);
        var seen = new HashSet<CatalogItem>();
        // Walks depth first with its own stack instead of recursion, so a long chain of
        // dependencies costs no call stack.
        var open = new Stack<(CatalogItem Item, bool IsServed)>(items.Select(static item => (item, false)));
        while (open.TryPop(out var next))
        {
            if (next.IsServed) order.Add(next.Item);
            // An item reached a second time is dropped here, which also ends the walk if
            // dependencies form a circle.
            if (next.IsServed || !seen.Add(next.Item)) continue;
            // Goes below its dependencies on the stack and so comes out after them. If A needs B,
            // the order is B, A.
            open.Push((next.Item, true));
            foreach (var dependency in next.Item.Dependencies ?? []) open.Push((GetCatalogItemWithoutDependencies(dependency), false));
        }
        return order;
    }

    /// <summary>The ways are not walked one by one: there may be more than anybody could.</summary>
    void Expand(IReadOnlyCollection<CatalogItem> items, Dictionary<CatalogItem, int> output)
    {
        var ways = items.ToDictionary(static item => item, static _ => 1);
        // Reversed, an item comes before what it needs, so its number of ways is final when it is
        // passed on. If A needs B and C, and both need D, then A, B and C get 1 and D gets 2.
        foreach (var item in Enumerable.Reverse(InOrderOfNeed(items)))
        {
            // Adds to what is there, so one output can collect several calls.
            output[item] = output.GetValueOrDefault(item) + ways[item];
            foreach (var dependency in item.Dependencies ?? [])
            {
                var needed = GetCatalogItemWithoutDependencies(dependency);
                ways[needed] = ways.GetValueOrDefault(needed) + ways[item];
            }
        }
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
            // The fields are still untouched here: no items and no version, so ShouldUpdateVersion
            // asks for a new catalog.
            Log.Warning($"The stored download catalog cannot be used: {failure.Message}");
        }
    }

    static Dictionary<string, CatalogItem> Index(Catalog catalog)
    {
        if (catalog.Items is null) throw new InvalidDataException("The catalog has no \"Items\".");

        var items = new Dictionary<string, CatalogItem>(catalog.Items.Count, StringComparer.Ordinal);
        // Ignores case, unlike the load paths: on some file systems two names that differ only in
        // case are the same file.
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

    /// <summary>
    /// Without separators a name cannot lead into another folder, and the ban on a leading dot also
    /// rules out "..". Null, empty and more than 128 characters fail too.
    /// </summary>
    static bool IsPlainFileName(string name) =>
        name is { Length: > 0 and <= 128 } && name[0] != '.'
        && name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '_' or '-');
}
