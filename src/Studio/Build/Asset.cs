using System.Text;
using System.Text.RegularExpressions;

namespace Studio.Build;

/// <summary>A file of the asset tree, ready to be made.</summary>
/// <param name="Path">Below the asset folder, "Foods/food_10100001.png".</param>
/// <param name="Key">Stands for everything that decides the bytes.</param>
public sealed partial record Asset(string Path, string Key, Func<byte[]> Make)
{
    /// <summary>For pictures: how they sit on their nodes.</summary>
    public SpriteShape Shape { get; init; } = SpriteShape.Plain;

    /// <summary>The load paths that must be there when this file is opened, direct ones only.</summary>
    public IReadOnlyList<string> Dependencies { get; init; } = [];

    /// <summary>A text file: its content is its own key, and its "@" names are what it depends on.</summary>
    public static Asset FromText(string path, string text) => new(path, text, () => Encoding.UTF8.GetBytes(text))
    {
        Dependencies = [.. References.Matches(text).Select(match => match.Groups[1].Value).Distinct().Order(StringComparer.Ordinal)],
    };

    /// <summary>A source file as it lies, or what lies ready-made under <c>rendered</c>.</summary>
    public static Asset FromFile(Workspace workspace, string file, string path)
    {
        var bytes = File.ReadAllBytes(workspace.PathOf(file));
        return System.IO.Path.GetExtension(path) is ".prefab" or ".anim" or ".controller" or ".asset"
            ? FromText(path, Encoding.UTF8.GetString(bytes))
            : new(path, RuntimeUtility.BytesToMd5(bytes), () => bytes);
    }

    [GeneratedRegex("""@([^"<>,\s]+)""")]
    static partial Regex References { get; }
}
