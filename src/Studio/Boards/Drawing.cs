using Studio.Build;

namespace Studio.Boards;

/// <summary>A text drawing out of a file that holds many: a line with its name, then the picture, then an empty line.</summary>
readonly record struct Drawing(Origin Origin, string Name, string[] Rows)
{
    /// <summary>The lines of every drawing: each stands for two rows of cells.</summary>
    public const int Height = 12;

    public static IEnumerable<Drawing> ReadAll(Workspace workspace, string file)
    {
        var lines = File.ReadAllLines(workspace.PathOf(file));
        for (var i = 0; i < lines.Length; i++)
        {
            if (lines[i] == "" || lines[i].StartsWith("# ", StringComparison.Ordinal)) continue;
            string[] rows = [.. lines.Skip(i + 1).TakeWhile(line => line != "")];
            var origin = new Origin(file, i + 1);
            if (rows.Length != Height) workspace.Problems.Add(origin, $"a drawing has {Height} lines");
            else yield return new(origin, lines[i], rows);
            i += rows.Length;
        }
    }
}
