using System.Runtime.InteropServices;

namespace Studio.Build;

/// <summary>A folder of the output. It is written beside the old one and takes its place when it is whole.</summary>
public sealed partial class FileTree(string folder)
{
    readonly SortedDictionary<string, Blob> files = new(StringComparer.Ordinal);

    public void Add(string path, Blob blob)
    {
        lock (files) files.Add(path, blob);
    }

    /// <summary>Replaces the folder; does nothing when it already holds exactly these files.</summary>
    public void Write(Store store)
    {
        string next = $"{folder}.next", last = $"{folder}.last", list = store.ListOf(folder);
        var content = string.Concat(files.Select(file => $"{file.Value.Md5} {file.Key}\n"));
        if (Directory.Exists(folder) && File.Exists(list) && File.ReadAllText(list) == content) return;

        DeleteFolder(next);
        foreach (var sub in files.Keys.Select(path => Path.GetDirectoryName(path)!).Distinct())
            Directory.CreateDirectory(Path.Combine(next, sub));
        Parallel.ForEach(files, file => Link(store.PathOf(file.Value), Path.Combine(next, file.Key)));
        File.Delete(list);
        DeleteFolder(last);
        if (Directory.Exists(folder)) Directory.Move(folder, last);
        Directory.Move(next, folder);
        File.WriteAllText(list, content);
        DeleteFolder(last);
    }

    static void DeleteFolder(string path)
    {
        if (Directory.Exists(path)) Directory.Delete(path, recursive: true);
    }

    /// <summary>A second name for the same file costs neither time nor room; where that cannot be, it is copied.</summary>
    static void Link(string file, string name)
    {
        if (OperatingSystem.IsWindows() ? CreateHardLink(name, file, 0) : link(file, name) == 0) return;
        File.Copy(file, name, overwrite: true);
    }

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int link(string file, string name);

    [LibraryImport("kernel32", EntryPoint = "CreateHardLinkW", StringMarshalling = StringMarshalling.Utf16)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool CreateHardLink(string name, string file, nint security);
}
