using System.Globalization;

namespace Engine;

/// <summary>How the pictures of one folder sit on their nodes: the lines of its <c>sprites.csv</c>.</summary>
public static class SpriteList
{
    public const string FileName = "sprites.csv";

    public static Dictionary<string, SpriteShape> Read(string file)
    {
        var all = new Dictionary<string, SpriteShape>();
        Read(file, all);
        return all;
    }

    internal static void Read(string file, Dictionary<string, SpriteShape> into)
    {
        if (!File.Exists(file)) return;
        var number = 0;
        foreach (var line in File.ReadLines(file))
        {
            number++;
            if (line.Length == 0 || line.StartsWith("name,", StringComparison.Ordinal)) continue;
            var (name, shape) = Parse(line.Split(',')) ?? throw new TemplateException(new(file, number),
                "expected a name, pixels per unit, four borders, four margins and the pivot's two shares.");
            into.TryAdd(name, shape);
        }
    }

    static (string, SpriteShape)? Parse(string[] cells)
    {
        if (cells.Length != 12) return null;
        Span<float> n = stackalloc float[11];
        for (var i = 0; i < n.Length; i++)
            if (!float.TryParse(cells[i + 1], NumberStyles.Float, CultureInfo.InvariantCulture, out n[i])) return null;
        return (cells[0], new()
        {
            PixelsPerUnit = n[0],
            Border = new(n[1], n[2], n[3], n[4]),
            Margin = new(n[5], n[6], n[7], n[8]),
            Pivot = new(n[9], n[10]),
        });
    }
}
