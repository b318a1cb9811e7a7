using System.Collections.Concurrent;
using System.Globalization;

namespace Studio.Build;

/// <summary>
/// Keeps everything that was ever made, by what it was made from, so that a build makes only what is new. Files are
/// named after their content and never change. Several may be open on the same folder.
/// </summary>
public sealed class Store : IDisposable
{
    readonly string folder, index;
    readonly ConcurrentDictionary<string, Blob> made = [], added = [];
    readonly ConcurrentDictionary<string, byte> used = [];

    public Store(string folder)
    {
        this.folder = folder;
        index = Path.Combine(folder, "index.txt");
        Directory.CreateDirectory(folder);
        using var taken = MachineLock.Wait(index);
        if (!File.Exists(index)) return;
        foreach (var line in File.ReadLines(index))
            if (line.Split(' ') is [var key, var md5, var size] && long.TryParse(size, CultureInfo.InvariantCulture, out var length))
                made[key] = new(md5, length);
    }

    public static Store Open(string root) => new(Path.Combine(root, "artifacts", "obj", "content"));

    /// <summary>How many files this build had to make.</summary>
    public int Made => added.Count;

    /// <param name="key">Stands for everything that decides the bytes.</param>
    public Blob GetOrMake(string key, Func<byte[]> make)
    {
        key = RuntimeUtility.TextToMd5(key);
        used[key] = 0;
        if (made.TryGetValue(key, out var blob) && File.Exists(PathOf(blob))) return blob;
        return made[key] = added[key] = Add(make());
    }

    /// <summary>Where the file lies; it must never be written to.</summary>
    public string PathOf(Blob blob) => Path.Combine(folder, blob.Md5[..2], blob.Md5);

    /// <summary>The list of what an output folder holds.</summary>
    public string ListOf(string output) => Path.Combine(folder, $"{RuntimeUtility.TextToMd5(output)}.txt");

    public byte[] Read(Blob blob)
    {
        // On Windows whoever stores the same content may still hold the file by its new name.
        using var file = new FileStream(PathOf(blob), FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        var bytes = new byte[blob.Size];
        file.ReadExactly(bytes);
        return bytes;
    }

    /// <summary>Forgets what the build did not use, once the store holds far more than it needs.</summary>
    public void Clean()
    {
        if (made.Count < 3 * used.Count + 1000) return;
        foreach (var key in made.Keys)
            if (!used.ContainsKey(key)) made.TryRemove(key, out _);
        using (MachineLock.Wait(index)) File.WriteAllLines(index, Lines(made));
        var living = made.Values.Select(blob => blob.Md5).ToHashSet();
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            if (Path.GetFileName(file) is { Length: 32 } name && !living.Contains(name)) File.Delete(file);
    }

    public void Dispose()
    {
        if (added.IsEmpty) return;
        using var taken = MachineLock.Wait(index);
        File.AppendAllLines(index, Lines(added));
    }

    static IEnumerable<string> Lines(IEnumerable<KeyValuePair<string, Blob>> files) => files.Select(file => $"{file.Key} {file.Value.Md5} {file.Value.Size}");

    Blob Add(byte[] bytes)
    {
        var blob = new Blob(RuntimeUtility.BytesToMd5(bytes), bytes.Length);
        var path = PathOf(blob);
        if (File.Exists(path)) return blob;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var draft = $"{path}.{Guid.NewGuid():N}.new";
        File.WriteAllBytes(draft, bytes);
        try
        {
            File.Move(draft, path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException && File.Exists(path))
        {
            File.Delete(draft); // somebody came first, with the same content
        }
        return blob;
    }
}
