namespace Engine;

/// <summary>The program's own folders. A path begins with one of them: <c>$"{files.DataFolder}/name"</c>. Works on any thread.</summary>
public interface IFiles
{
    /// <summary>What must persist.</summary>
    string DataFolder { get; }
    /// <summary>What may be deleted at any time.</summary>
    string CacheFolder { get; }
    long FreeBytes { get; }
    bool Exists(string path);
    long Size(string path);
    byte[] Read(string path);
    /// <summary>Writes beside the old file, then renames.</summary>
    void Write(string path, ReadOnlySpan<byte> bytes);
    Stream Create(string path);
    void Move(string from, string to);
    void Delete(string path);
    void DeleteFolder(string path);
    /// <summary>The files directly in a folder, with their whole paths; none when it is missing.</summary>
    IReadOnlyList<string> List(string folder);
    /// <summary>The folders directly in a folder, likewise.</summary>
    IReadOnlyList<string> ListFolders(string folder);
}
