/*
 * Reads, writes, copies and deletes whole files through Platform.Files, with text passing through
 * the byte methods. Missing files are an ordinary answer when loading or deleting, while other
 * failures reach the caller. Only emptying a folder goes through Try, which logs a failure and
 * carries on.
 */
using System.Text;

namespace Game;

/// <summary>Whole files in the program's own folders.</summary>
public static class FileAccessor
{
    public static string StoragePath => Platform.Files.DataFolder;
    public static string CachePath => Platform.Files.CacheFolder;

    /// <summary>
    /// Text is stored as UTF-16 without a byte order mark, and LoadString must decode it the same
    /// way.
    /// </summary>
    public static void SaveString(string filename, string text) => SaveBytes(filename, Encoding.Unicode.GetBytes(text));

    public static void SaveBytes(string filename, ReadOnlySpan<byte> bytes) => Platform.Files.Write(filename, bytes);

    /// <summary>Closes the stream.</summary>
    public static void SaveMemoryStream(string filename, MemoryStream stream)
    {
        // ToArray takes the whole content wherever the position stands, and the stream is closed
        // even if writing fails.
        using (stream) SaveBytes(filename, stream.ToArray());
    }

    public static string? LoadString(string filename) => LoadBytes(filename) is { } bytes ? Encoding.Unicode.GetString(bytes) : null;

    /// <summary>
    /// Null means there is no such file; an empty file gives an empty array.
    /// </summary>
    public static byte[]? LoadBytes(string filename) => Platform.Files.Exists(filename) ? Platform.Files.Read(filename) : null;

    /// <returns>Whether there was such a file.</returns>
    public static bool Delete(string filename)
    {
        if (!Platform.Files.Exists(filename)) return false;
        Platform.Files.Delete(filename);
        return true;
    }

    public static void DeleteCacheAll() => Empty(CachePath);

    /// <summary>The preferences, which hold the key to the account, stay.</summary>
    public static void DeleteSaveAll() => Empty(StoragePath);

    /// <summary>
    /// Copies recursively by swapping the path prefix: from "a" to "b", "a/x/f" becomes "b/x/f".
    /// Both arguments must therefore agree on whether they end in a separator. Existing files in
    /// the target that the source lacks are left alone.
    /// </summary>
    public static void CopyDirectory(string copySource, string copyTarget)
    {
        foreach (var file in Platform.Files.List(copySource).Where(static file => !file.Contains(".DS_Store")))
            SaveBytes(copyTarget + file[copySource.Length..], Platform.Files.Read(file));
        foreach (var folder in Platform.Files.ListFolders(copySource))
            CopyDirectory(folder, copyTarget + folder[copySource.Length..]);
    }

    /// <summary>For what may fail without harm to the rest: the log says why.</summary>
    public static void Try(Action act)
    {
        try
        {
            act();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning(failure.Message);
        }
    }

    /// <summary>
    /// Each deletion has its own Try, so one locked file doesn't keep the rest from going. The
    /// folder itself stays.
    /// </summary>
    static void Empty(string folder)
    {
        foreach (var file in Platform.Files.List(folder)) Try(() => Platform.Files.Delete(file));
        foreach (var inner in Platform.Files.ListFolders(folder)) Try(() => Platform.Files.DeleteFolder(inner));
    }
}
