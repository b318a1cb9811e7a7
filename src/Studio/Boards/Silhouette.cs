using Studio.Build;

namespace Studio.Boards;

/// <summary>The outline of a board: 16 characters wide and 12 high, the right half a mirror of the left.</summary>
public sealed record Silhouette(string Name, string Title, string[] Rows)
{
    const string File = "stages/shapes.txt";
    const int HalfWidth = 8, Height = 12;

    public static Dictionary<string, Silhouette> ReadAll(Workspace workspace)
    {
        var all = new Dictionary<string, Silhouette>();
        string[] lines = System.IO.File.ReadAllLines(workspace.PathOf(File));
        for (int i = 0; i < lines.Length; i++)
        {
            if (lines[i] == "" || lines[i].StartsWith("# ", StringComparison.Ordinal)) continue;
            var origin = new Origin(File, i + 1);
            string[] rows = [.. lines.Skip(i + 1).TakeWhile(line => line != "")];
            if (rows.Length != Height || rows.Any(row => row.Length != HalfWidth || row.Trim('#', '.') != ""))
                workspace.Problems.Add(origin, $"a shape has {Height} lines of {HalfWidth} characters, # or .");
            else if (lines[i].Split(' ', 2) is not [var name, var title] || !all.TryAdd(name, new(name, title, rows)))
                workspace.Problems.Add(origin, "a shape needs a name of its own and a title");
            i += rows.Length;
        }
        return all;
    }

    /// <summary>Whether a cell of the board lies inside, when the shape is drawn at this size about the middle.</summary>
    public bool Covers(float x, float y, float scale)
    {
        const float middleX = 8, middleY = 12;
        float left = HalfWidth - Math.Abs(x + 0.5f - middleX) / scale;
        float down = ((y + 0.5f - middleY) / scale + middleY) / 2;
        int column = (int)MathF.Floor(left), row = Height - 1 - (int)MathF.Floor(down);
        return column >= 0 && row is >= 0 and < Height && Rows[row][Math.Min(column, HalfWidth - 1)] == '#';
    }
}
