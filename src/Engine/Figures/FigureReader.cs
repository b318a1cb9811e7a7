using System.Text.Json;

namespace Engine;

/// <summary>Reads the description of a figure.</summary>
sealed class FigureReader(JsonElement root)
{
    readonly Dictionary<string, int> bones = [], slots = [];

    public FigureBone[] ReadBones()
    {
        var read = new List<FigureBone>();
        foreach (var bone in root.GetProperty("bones").EnumerateArray())
        {
            var name = Text(bone, "name");
            var parent = Text(bone, "parent");
            var scale = bone.TryGetProperty("scale", out var value) ? Pair(value) : Vector2.One;
            read.Add(new(name, parent == "" ? -1 : Index(bones, parent, "bone"), Place(bone), Number(bone, "turn"), scale));
            bones.Add(name, bones.Count);
        }
        return [.. read];
    }

    public FigureSlot[] ReadSlots()
    {
        var read = new List<FigureSlot>();
        foreach (var slot in root.GetProperty("slots").EnumerateArray())
        {
            var name = Text(slot, "name");
            read.Add(new(name, Index(bones, Text(slot, "bone"), "bone"), Text(slot, "region"), Place(slot), Number(slot, "turn")));
            slots.Add(name, slots.Count);
        }
        return [.. read];
    }

    public IEnumerable<FigureAnimation> ReadAnimations(FigureData data)
    {
        foreach (var animation in root.GetProperty("animations").EnumerateObject())
        {
            var boneTracks = new List<BoneTrack>();
            foreach (var (target, what, value) in Tracks(animation.Value, "bones"))
                boneTracks.Add(new(Index(bones, target, "bone"), Kind(what), Keys(value, Pair)));
            var regionTracks = new List<RegionTrack>();
            var alphaTracks = new List<AlphaTrack>();
            foreach (var (target, what, value) in Tracks(animation.Value, "slots"))
            {
                var slot = Index(slots, target, "slot");
                if (what == "alpha") alphaTracks.Add(new(slot, Keys(value, Pair)));
                else if (what == "region") regionTracks.Add(new(slot, Regions(value, data)));
                else throw new FormatException($"a slot has no \"{what}\", only region and alpha.");
            }
            yield return new(animation.Name, Number(animation.Value, "length"), [.. boneTracks], [.. regionTracks], [.. alphaTracks]);
        }
    }

    static IEnumerable<(string Target, string What, JsonElement Value)> Tracks(JsonElement animation, string group)
    {
        if (!animation.TryGetProperty(group, out var targets)) yield break;
        foreach (var target in targets.EnumerateObject())
            foreach (var track in target.Value.EnumerateObject())
                yield return (target.Name, track.Name, track.Value);
    }

    static BoneMotion Kind(string what) => what switch
    {
        "move" => BoneMotion.Move,
        "turn" => BoneMotion.Turn,
        "scale" => BoneMotion.Scale,
        _ => throw new FormatException($"a bone has no \"{what}\", only move, turn and scale."),
    };

    /// <summary>Keys are [time, value, easing]; a bare value is one key.</summary>
    static bool IsKeys(JsonElement value) =>
        value.ValueKind == JsonValueKind.Array && value.GetArrayLength() > 0 && value[0].ValueKind == JsonValueKind.Array;

    static Key[] Keys(JsonElement value, Func<JsonElement, Vector2> read) => IsKeys(value)
        ? [.. value.EnumerateArray().Select(key => new Key(key[0].GetSingle(), new(read(key[1]), 0, 0), EaseOf(key)))]
        : [new(0, new(read(value), 0, 0), default)];

    static (float, FigureRegion?)[] Regions(JsonElement value, FigureData data) => IsKeys(value)
        ? [.. value.EnumerateArray().Select(key => (key[0].GetSingle(), data.Region(key[1].GetString()!)))]
        : [(0, data.Region(value.GetString()!))];

    static Ease EaseOf(JsonElement key)
    {
        if (key.GetArrayLength() < 3) return Ease.InOutSine;
        var name = key[2].GetString()!;
        return Enum.TryParse<Easing>(name, out var easing) ? new(easing) : throw new FormatException($"there is no easing \"{name}\".");
    }

    static int Index(Dictionary<string, int> known, string name, string what) =>
        known.TryGetValue(name, out var index) ? index : throw new FormatException($"there is no {what} \"{name}\" before it is used.");

    static string Text(JsonElement x, string name) => x.TryGetProperty(name, out var value) ? value.GetString()! : "";
    static float Number(JsonElement x, string name) => x.TryGetProperty(name, out var value) ? value.GetSingle() : 0;
    static Vector2 Place(JsonElement x) => new(Number(x, "x"), Number(x, "y"));

    static Vector2 Pair(JsonElement x) => x.ValueKind == JsonValueKind.Array ? new(x[0].GetSingle(), x[1].GetSingle()) : new(x.GetSingle());
}
