using System.Collections.Concurrent;
using Studio.Boards;
using Studio.Tables;

namespace Studio.Build;

/// <summary>The sources of one build and where its results go.</summary>
public sealed class Workspace
{
    readonly string content;
    readonly Lazy<Layouts> layouts;
    readonly Lazy<MasterRows> master;
    readonly ConcurrentDictionary<string, Table> tables = [];

    /// <param name="content">The folder of the sources.</param>
    /// <param name="output">The folder that the game and the server read.</param>
    /// <param name="store">Keeps what earlier builds have made.</param>
    public Workspace(string content, string output, Store store)
    {
        (this.content, Output, Store) = (content, output, store);
        layouts = new(() => new(this));
        master = new(() => MasterSources.Read(this));
    }

    /// <summary>The repository's own sources and output.</summary>
    public static Workspace Open(string root, Store store) => new(Path.Combine(root, "content"), Path.Combine(root, "artifacts", "content"), store);

    public string Output { get; }
    public Store Store { get; }
    public Layouts Layouts => layouts.Value;

    /// <summary>All master rows that the sources give.</summary>
    public MasterRows Master => master.Value;

    public Problems Problems { get; } = new();

    public Table Table(string file) => tables.GetOrAdd(file, name => Tables.Table.Read(content, name, Problems));

    /// <summary>All files of a source folder, by name; none if there is no such folder.</summary>
    public IEnumerable<string> Files(string folder, string pattern = "*")
    {
        var path = Path.Combine(content, folder);
        return Directory.Exists(path)
            ? Directory.EnumerateFiles(path, pattern, SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(content, file).Replace('\\', '/')).Order(StringComparer.Ordinal)
            : [];
    }

    public string PathOf(string file) => Path.Combine(content, file);
}
