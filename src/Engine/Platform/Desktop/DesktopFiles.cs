namespace Engine;

/// <summary>The program's folders below the player's profile; what it writes there only this user can read.</summary>
sealed class DesktopFiles : IFiles
{
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    readonly string profile;

    public DesktopFiles(string profile)
    {
        this.profile = profile;
        foreach (var folder in (string[])[FilePaths.Data, FilePaths.Cache]) RemoveLinks(new(Real(folder)));
    }

    public string DataFolder => FilePaths.Data;
    public string CacheFolder => FilePaths.Cache;

    public long FreeBytes
    {
        get
        {
            Directory.CreateDirectory(profile);
            return new DriveInfo(profile).AvailableFreeSpace;
        }
    }

    public bool Exists(string path) => File.Exists(Real(path));

    public long Size(string path) => new FileInfo(Real(path)).Length;

    public byte[] Read(string path) => File.ReadAllBytes(Real(path));

    public void Write(string path, ReadOnlySpan<byte> bytes)
    {
        var beside = path + ".new";
        using (var file = (FileStream)Create(beside))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }
        Move(beside, path);
    }

    public Stream Create(string path)
    {
        var real = Real(path);
        Directory.CreateDirectory(Path.GetDirectoryName(real)!);
        // A profile that somebody has handed on may hold a link here, to any file of the player.
        File.Delete(real);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = OwnerOnly;
        return new FileStream(real, options);
    }

    public void Move(string from, string to)
    {
        var real = Real(to);
        Directory.CreateDirectory(Path.GetDirectoryName(real)!);
        File.Move(Real(from), real, overwrite: true);
    }

    public void Delete(string path)
    {
        if (Exists(path)) File.Delete(Real(path));
    }

    public void DeleteFolder(string path)
    {
        if (Directory.Exists(Real(path))) Directory.Delete(Real(path), recursive: true);
    }

    public IReadOnlyList<string> List(string folder) => Below(folder, Directory.EnumerateFiles);

    public IReadOnlyList<string> ListFolders(string folder) => Below(folder, Directory.EnumerateDirectories);

    IReadOnlyList<string> Below(string folder, Func<string, IEnumerable<string>> find)
    {
        var real = Real(folder);
        if (!Directory.Exists(real)) return [];
        return [.. find(real).Select(path => $"{folder}/{Path.GetFileName(path)}").Order(StringComparer.Ordinal)];
    }

    /// <summary>
    /// What no download names is deleted in these folders. In a profile that somebody has handed on, a link could make it the player's
    /// own files.
    /// </summary>
    static void RemoveLinks(DirectoryInfo folder)
    {
        if (folder.LinkTarget is not null) folder.Delete();
        else if (folder.Exists)
            foreach (var inner in folder.EnumerateDirectories()) RemoveLinks(inner);
    }

    string Real(string path) => Path.Combine(profile, FilePaths.Check(path));
}
