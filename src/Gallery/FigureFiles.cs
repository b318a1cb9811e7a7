/*
 * Finds the folder of one character on disk, lists its costumes and builds figure data from the
 * files of one. Costumes is empty without a folder, so callers look there before they call Read.
 */
namespace Gallery;

/// <summary>Reads figures where Studio has written them, beside what is built into the program: the gallery needs no download.</summary>
sealed class FigureFiles(int character)
{
    /// <summary>
    /// The first content folder beside which the character's directory exists is taken; null if
    /// there is none.
    /// </summary>
    readonly string? folder = Loop.Current.Machine.ContentFolders
        .Select(built => Path.Combine(built, "..", "Assets", "AssetBundle", "Characters", $"{character}", "ModelsType1"))
        .FirstOrDefault(Directory.Exists);

    /// <summary>
    /// Ordinal order keeps the first costume the same on each machine.
    /// </summary>
    public IReadOnlyList<string> Costumes => folder is null
        ? []
        : [.. Directory.GetDirectories(Path.Combine(folder, "Skin")).Select(path => Path.GetFileName(path)).Order(StringComparer.Ordinal)];

    /// <summary>
    /// Needs a name from Costumes: the folder is taken to exist here, and a missing file makes the
    /// read throw.
    /// </summary>
    public FigureData Read(string costume)
    {
        var skin = Path.Combine(folder!, "Skin", costume);
        return FigureData.Create(
            Text(Path.Combine(folder!, $"type1_{character}.json")),
            Text(Path.Combine(skin, "skin.atlas.txt")),
            Picture.Decode(File.ReadAllBytes(Path.Combine(skin, "skin.png"))));
    }

    static TextFile Text(string path) => new(Path.GetFileName(path), File.ReadAllBytes(path));
}
