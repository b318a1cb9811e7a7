/*
 * Guards the order of layers among the folders of the game's code by reading the sources as text.
 * ReadSources strips comments and texts, each Source then finds the types it declares and the
 * names it uses, and MayKnow judges every use by the rows of Layers. All faults are gathered into
 * one message, so a single run shows them all.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

/// <summary>The areas of the game's code lie in layers, so that a hundred screens do not all know each other.</summary>
public sealed partial class LayerTests
{
    /// <summary>An area knows those of the rows above its own. Beside it are only those that share its text.</summary>
    static readonly string[][] Layers =
    [
        ["Shell Net Assets"],
        ["Shop"],
        ["Stories Tutorials"],
        ["Stages"],
        ["Puzzle", "Restaurant", "Events", "Friends", "Account", "Sample"],
        ["Home"],
        ["Start"],
    ];

    [Fact]
    public void Every_area_knows_only_the_layers_below_it()
    {
        var sources = ReadSources();
        // A partial type may be declared in several files of an area, and Distinct makes one entry
        // of it. The same name in two areas makes ToDictionary throw.
        var areas = sources.SelectMany(source => source.Types, (source, type) => (type, source.Area)).Distinct().ToDictionary();

        var faults = from source in sources
                     from type in source.Uses(areas)
                     where !MayKnow(source.Area, areas[type])
                     select $"{source.File} uses {type} of {areas[type]}";

        Assert.True(!faults.Any(), string.Join('\n', faults));
    }

    static bool MayKnow(string user, string used)
    {
        var (row, other) = (RowOf(user), RowOf(used));
        // A smaller row lies lower. Home may use Puzzle, but Puzzle may not use Restaurant: they
        // share a row, yet not a text, as Shell and Net do.
        return other < row || other == row && Layers[row].Any(areas => areas.Contains(user) && areas.Contains(used));
    }

    static int RowOf(string area)
    {
        var row = Array.FindIndex(Layers, row => row.Any(areas => areas.Split(' ').Contains(area)));
        // A new folder makes the test fail until it is given a place in Layers.
        return row >= 0 ? row : throw new InvalidOperationException($"The folder {area} has no layer yet.");
    }

    static Source[] ReadSources([CallerFilePath] string here = "")
    {
        // The compiler fills in the path of this source, so the test needs the sources where they
        // were when it was built.
        var game = Path.GetFullPath("../../src/Game", Path.GetDirectoryName(here)!);
        // The replacement keeps the first group, which holds interpolated texts, as their braces
        // may name types. Comments and plain texts vanish, so a type merely mentioned there is no
        // use.
        return
        [
            .. from file in Directory.EnumerateFiles(game, "*.cs", SearchOption.AllDirectories)
               select new Source(Path.GetRelativePath(game, file).Replace('\\', '/'), Remark.Replace(File.ReadAllText(file), "$1"))
        ];
    }

    /// <summary>Comments and texts; the first group keeps those in which code may stand.</summary>
    [GeneratedRegex("""//.*|(\$"(?:\\.|[^"\\\n])*")|"(?:\\.|[^"\\\n])*["]""")]
    private static partial Regex Remark { get; }

    /// <summary>
    /// Matches only at the start of a line, so nested, indented types are not collected.
    /// </summary>
    [GeneratedRegex(@"^(?:[a-z]+ )*(?:class|struct|interface|enum|record)(?: struct)? (\w+)", RegexOptions.Multiline)]
    private static partial Regex Declaration { get; }

    /// <summary>
    /// A name after a dot is skipped: of Foo.Bar only Foo counts, so members do not pass for types.
    /// </summary>
    [GeneratedRegex(@"(?<![\w.])[A-Z]\w*")]
    private static partial Regex Name { get; }

    sealed record Source(string File, string Text)
    {
        /// <summary>
        /// Home/HomeModel.cs belongs to Home. ReadSources has turned backslashes into slashes for
        /// this.
        /// </summary>
        public string Area => File.Split('/')[0];

        public IEnumerable<string> Types => Declaration.Matches(Text).Select(match => match.Groups[1].Value);

        public IEnumerable<string> Uses(IReadOnlyDictionary<string, string> types) =>
            Name.Matches(Text).Select(match => match.Value).Distinct().Where(types.ContainsKey);
    }
}
