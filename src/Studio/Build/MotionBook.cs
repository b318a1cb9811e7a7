using System.Text.RegularExpressions;
using Studio.Recipes;

namespace Studio.Build;

/// <summary>
/// Templates, clips and controllers of the asset tree that nobody has written by hand: idle furniture, clouds, effects and
/// cards. They play by themselves; the screens that use them bring their own components.
/// </summary>
sealed partial class MotionBook : IAssetBook
{
    /// <summary>Seconds between the pictures of a clip.</summary>
    const float Step = 0.18f;

    /// <summary>What a draught stirs, and what moves to its own music; all other furniture stands still.</summary>
    static readonly HashSet<string> Swaying = ["awning", "balloon", "banner", "bush", "flowerbox", "lantern", "plant", "tree", "umbrella", "vase"];
    static readonly HashSet<string> Musical = ["accordion", "arcade", "gramophone", "jukebox"];

    static readonly Dictionary<string, string> Shapes = Things.Rows("furniture").ToDictionary(row => row["id"], row => row["shape"]);

    static readonly ILookup<string, string> Folders = AssetPlan.Addresses.ToLookup(path => path[..path.LastIndexOf('/')]);

    public IEnumerable<Asset> Assets(Workspace workspace)
    {
        foreach (var path in AssetPlan.Addresses)
            if (Path.GetExtension(path) is ".prefab" or ".anim" or ".controller" && Write(path) is { } text)
                yield return Asset.FromText(path, text);
            else if (path.EndsWith(".mat", StringComparison.Ordinal)) yield return Asset.FromText(path, "{}");
            else if (path.EndsWith("skin_Atlas.asset", StringComparison.Ordinal)) yield return Asset.FromText(path, "{}");
    }

    static string? Write(string path)
    {
        var folder = path[..path.LastIndexOf('/')];
        var (pictures, clip) = path.Split('/') switch
        {
            ["Restaurant", "Furnitures", var piece, ..] => (Frames(folder), Movement(piece)),
            ["Country", _, "Cloud", ..] => (Folders[folder], "idle"),
            ["Stories", "Onomatopoeia", ..] => (Folders[folder], "in"),
            ["LoginBonus", ..] => (["Items/large_1_1.png"], "in"),
            ["Events", ..] => (EventPictures(path), "idle"),
            _ => ([], "idle"),
        };
        string[] frames = [.. pictures.Where(picture => picture.EndsWith(".png", StringComparison.Ordinal))
            .OrderBy(Number).ThenBy(picture => picture, StringComparer.Ordinal).Select(picture => $"@{AssetTargetInfo.ToLoadPath(picture)}")];
        return Path.GetExtension(path) == ".anim" ? Clip(frames, clip) : Template(frames, clip, inWorld: path.StartsWith("Restaurant/", StringComparison.Ordinal));
    }

    /// <summary>An idle set moves the furniture's own picture; it lies beside the set's folder.</summary>
    static IEnumerable<string> Frames(string folder)
    {
        var set = folder.EndsWith("/animation", StringComparison.Ordinal) ? folder[..^"/animation".Length] : folder;
        return Folders[set[..set.LastIndexOf('/')]];
    }

    static string Movement(string folder)
    {
        var shape = Shapes.GetValueOrDefault(folder[(folder.IndexOf('_') + 1)..], "");
        return Swaying.Contains(shape) ? "sway" : Musical.Contains(shape) ? "dance" : "still";
    }

    static IEnumerable<string> EventPictures(string path)
    {
        var top = path[..(path.IndexOf("/Top", StringComparison.Ordinal) + 4)];
        return Folders[$"{top}/Effect/Textures"].Concat(Folders[top]).Where(picture => picture.EndsWith(".png", StringComparison.Ordinal)).Take(1);
    }

    static int Number(string path) => int.TryParse(LastNumber.Match(path).Value, out var number) ? number : 0;

    static string Template(string[] frames, string clip, bool inWorld)
    {
        var image = inWorld ? "WorldImage" : "Image";
        var picture = frames.Length == 0 ? "" : $"""<{image} name="picture" sprite="{frames[0]}" />""";
        return $"""
            <Animator name="animator">
              {picture}
              {Clip(frames, clip).ReplaceLineEndings("\n  ")}
            </Animator>
            """;
    }

    static string Clip(string[] frames, string name) => name switch
    {
        "in" => Clip(name, 0.4f, "no", Track("scale", "0 0, 0.25 1.15 OutQuad, 0.4 1 InOutSine"), Turns(frames)),
        // The frames of furniture are moments of a sway, which is smoother as a movement of the first one.
        "sway" => Clip("Idle", 4.8f, "yes", Track("rotation", "0 -0.8, 2.4 0.8 InOutSine, 4.8 -0.8 InOutSine")),
        "dance" => Clip("Idle", 1.2f, "yes", Track("scaleY", "0 1, 0.6 1.02 InOutSine, 1.2 1 InOutSine")),
        "still" => Clip("Idle", 1, "yes"),
        _ => Clip(name, Math.Max(1.8f, frames.Length * Step), "yes", Track("scale", "0 1, 0.9 1.03 InOutSine, 1.8 1 InOutSine"), Turns(frames)),
    };

    static string Clip(string name, float length, string loop, params string[] tracks) => FormattableString.Invariant($"""
        <Clip name="{name}" length="{length}" loop="{loop}">
          {string.Join("\n  ", tracks.Where(track => track != ""))}
        </Clip>
        """);

    static string Track(string what, string keys) => $"""<Track node="picture" what="{what}">{keys}</Track>""";

    /// <summary>One picture after the other.</summary>
    static string Turns(string[] frames) => frames.Length < 2 ? "" : Track("sprite", string.Join(", ", frames.Select((frame, i) => FormattableString.Invariant($"{i * Step} {frame}"))));

    [GeneratedRegex(@"\d+(?=\.png$)")]
    static partial Regex LastNumber { get; }
}
