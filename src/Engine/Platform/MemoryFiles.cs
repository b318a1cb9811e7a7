using System.Collections.Concurrent;

namespace Engine;

/// <summary>A disk in memory, for tests.</summary>
public sealed class MemoryFiles : IFiles
{
    readonly ConcurrentDictionary<string, byte[]> files = new();

    public string DataFolder => FilePaths.Data;
    public string CacheFolder => FilePaths.Cache;
    public long FreeBytes { get; set; } = 1L << 40;

    public bool Exists(string path) => files.ContainsKey(FilePaths.Check(path));

    public long Size(string path) => Find(path).Length;

    public byte[] Read(string path) => [.. Find(path)];

    public void Write(string path, ReadOnlySpan<byte> bytes) => files[FilePaths.Check(path)] = bytes.ToArray();

    public Stream Create(string path)
    {
        files[FilePaths.Check(path)] = [];
        return new NewFile(bytes => files[path] = bytes.Length <= FreeBytes ? bytes : throw new IOException("The disk is full."));
    }

    public void Move(string from, string to)
    {
        files[FilePaths.Check(to)] = Find(from);
        files.TryRemove(from, out _);
    }

    public void Delete(string path) => files.TryRemove(FilePaths.Check(path), out _);

    public void DeleteFolder(string path)
    {
        foreach (var file in Below(path)) Delete(file);
    }

    public IReadOnlyList<string> List(string folder) =>
        [.. Below(folder).Where(path => path.LastIndexOf('/') == folder.Length).Order(StringComparer.Ordinal)];

    public IReadOnlyList<string> ListFolders(string folder) =>
    [
        .. Below(folder).Select(path => (path, end: path.IndexOf('/', folder.Length + 1))).Where(static found => found.end >= 0)
            .Select(static found => found.path[..found.end]).Distinct().Order(StringComparer.Ordinal),
    ];

    IEnumerable<string> Below(string folder)
    {
        var start = FilePaths.Check(folder) + "/";
        return files.Keys.Where(path => path.StartsWith(start, StringComparison.Ordinal));
    }

    byte[] Find(string path) =>
        files.GetValueOrDefault(FilePaths.Check(path)) ?? throw new FileNotFoundException($"There is no file {path}.", path);

    sealed class NewFile(Action<byte[]> save) : MemoryStream
    {
        protected override void Dispose(bool disposing)
        {
            if (CanWrite) save(ToArray());
            base.Dispose(disposing);
        }
    }
}
