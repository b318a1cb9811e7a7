/*
 * Turns the addresses of the asset plan into sound assets. Assets gives an effect's address the
 * written effect or else a motif derived from its name, while music that has not been rendered is
 * left out. BuiltIn offers a fixed choice of written effects, the voices and one song, and makes
 * no motifs.
 */
using Studio.Build;

namespace Studio.Sounds;

/// <summary>All effects and the music. Effects that nobody has written yet are small motifs made from their numbers.</summary>
sealed class SoundBook : IAssetBook
{
    const string Effects = "Sound/SE/", Music = "Sound/BGM/";

    static readonly string[] Scale = ["C5", "D5", "E5", "G5", "A5", "C6", "D6", "E6"];

    public IEnumerable<Asset> Assets(Workspace workspace)
    {
        var orchestra = new Orchestra(workspace);
        var written = Effect.ReadAll(workspace, orchestra);
        foreach (var path in AssetPlan.Addresses)
            if (path.StartsWith(Effects, StringComparison.Ordinal))
            {
                var name = Path.GetFileNameWithoutExtension(path);
                yield return ToAsset(path, written.GetValueOrDefault(name) ?? Motif(name, orchestra));
            }
            else if (path.StartsWith(Music, StringComparison.Ordinal) && MusicFile(workspace, Path.GetFileName(path)) is { } file)
                yield return Asset.FromFile(workspace, file, path);
    }

    /// <summary>The sounds that play before anything has been downloaded, and the voices of the partners' skills.</summary>
    public static IEnumerable<Asset> BuiltIn(Workspace workspace)
    {
        var written = Effect.ReadAll(workspace, new(workspace));
        // Each name listed here must have been written, as no motif steps in.
        foreach (var name in new[] { "Se_button_negative01", "Se_button_negative02", "Se_button_negative03", "Se_button_positive01", "Se_button_positive02", "Se_button_positive03", "se001a", "se002b" }.Concat(written.Keys.Where(IsVoice)))
            yield return ToAsset($"{Effects}{name}.wav", written[name]);
        if (MusicFile(workspace, "bgm_10000001.ogg") is { } file)
            yield return Asset.FromFile(workspace, file, $"{Music}bgm_10000001.ogg");
    }

    static bool IsVoice(string name) => name.StartsWith("Se_skill_", StringComparison.Ordinal);

    static Asset ToAsset(string path, Effect effect) => new(path, effect.Key, effect.Render);

    static string? MusicFile(Workspace workspace, string name) =>
        workspace.Files("rendered/music").FirstOrDefault(file => Path.GetFileName(file) == name);

    static Effect Motif(string name, Orchestra orchestra)
    {
        // The same name gives the same seed in each run, unlike string.GetHashCode. The mask
        // clears the sign, since the sum can overflow and a negative remainder would be no index.
        var seed = name.Aggregate(7, (sum, letter) => sum * 31 + letter) & int.MaxValue;
        string[] things = ["marimba", "glass", "harp", "glockenspiel", "pizzicato"];
        // Seed 10 gives three notes: C6 at 0, C6 at 0.08 and D6 at 0.16 seconds.
        var notes = Enumerable.Range(0, 2 + seed % 3).Select(i => FormattableString.Invariant($"{Scale[(seed / (i + 2) + i * 2) % Scale.Length]}@{i * 0.08f}*0.6"));
        // The remainder of 5 keeps the wood to the lower notes of the scale, C5 to A5.
        return new(name, $"{things[seed % things.Length]} {string.Join(' ', notes)}; wood {Scale[seed % 5]}*0.4", orchestra);
    }
}
