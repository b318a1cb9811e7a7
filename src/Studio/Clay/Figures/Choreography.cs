using System.Globalization;
using System.Text;

namespace Studio.Clay.Figures;

/// <summary>
/// Writes the description that all figures share: bones, slots and animations. Units are those of the figure (the face is 100 wide),
/// y up. Paws are placed, and the arms turn to reach them.
/// </summary>
abstract class Choreography
{
    const double Upper = 12.25, Lower = 13.4; // from shoulder to elbow, from elbow to paw

    readonly Dictionary<string, (double X, double Y)> places = [];
    readonly List<string> bones = [], slots = [], animations = [];
    readonly Dictionary<string, Dictionary<string, string>> boneTracks = [], slotTracks = [];
    readonly Viewpoint view;

    /// <summary>How long the animation under work lasts.</summary>
    protected double Length { get; set; }

    /// <param name="yaw">From where the front pieces are seen, in degrees.</param>
    /// <param name="scale">Canvas units for a figure unit.</param>
    protected Choreography(float yaw, double scale)
    {
        view = FigureSheet.View(yaw, 1, 0, 0);
        AddBones(scale);
        AddSlots();
    }

    protected string Text()
    {
        animations.Sort(StringComparer.Ordinal);
        return $"{{\n\"bones\": [\n  {string.Join(",\n  ", bones)}\n],\n\"slots\": [\n  {string.Join(",\n  ", slots)}\n],\n\"animations\": {{\n{string.Join(",\n", animations)}\n}}\n}}\n";
    }

    /// <summary>Where a bone stands before anything moves.</summary>
    public (double X, double Y) Stand(string bone) => places[bone];

    void AddBones(double scale)
    {
        Bone("root", null, 0, 0, scale);
        Bone("floor", "root");
        Bone("leg_l", "root", new(-9.5f, 15, 0));
        Bone("leg_r", "root", new(9.5f, 15, 0));
        Bone("body", "root", 0, 13.7);
        Bone("torso", "body", 0, 13.7);
        Bone("lap_l", "body", new(-9.5f, 15, 0));
        Bone("lap_r", "body", new(9.5f, 15, 0));
        Bone("tail", "body", new(0, 14.7f, -19));
        foreach (var (side, sign) in new[] { ("l", -1), ("r", 1) })
        {
            Bone($"arm_{side}", "body", new(sign * 15.5f, 41, 0));
            var (x, y) = places[$"arm_{side}"];
            Bone($"hand_{side}", $"arm_{side}", x, y - Upper);
            Bone($"tool_{side}", $"hand_{side}", x, y - Upper - Lower, 0); // things have no size until an animation needs them
        }
        Bone("head", "body", 0, 46.1);
        Bone("hat", "head", 0, 110);
        Bone("pan", "body", -16, 35, 0);
        Bone("food", "pan", -16, 37);
        Bone("Cuisine_front", "body", -14.6, 21.5);
        Bone("Cuisine_back", "body", -30, 28);
        Bone("all_ef", "root", 0, 140);
    }

    void AddSlots()
    {
        Slot("shadow", "floor", "shadow");
        Slot("tail", "tail", "tail");
        Slot("pan_far", "pan");
        Slot("food_far", "food");
        Slot("SE_far", "root");
        Slot("arm_r_far", "arm_r");
        Slot("hand_r_far", "hand_r");
        Slot("tray_far", "Cuisine_back"); // seen from behind, the dish follows here
        Slot("SE_body", "root");
        Slot("hips", "body", "hips");
        Slot("leg_l", "leg_l", "leg_l");
        Slot("leg_r", "leg_r", "leg_r");
        Slot("arm_l_far", "arm_l", "arm_l");
        Slot("tool_l_far", "tool_l", "sticks");
        Slot("hand_l_far", "hand_l", "hand_l");
        Slot("torso", "torso", "torso");
        Slot("lap_l", "lap_l");
        Slot("lap_r", "lap_r");
        Slot("arm_l", "arm_l");
        Slot("arm_r", "arm_r", "arm_r");
        Slot("neck", "torso", "neck");
        Slot("tool_l", "tool_l", "turner");
        Slot("hand_l", "hand_l");
        Slot("head", "head", "head");
        Slot("eyes", "head");
        Slot("mouth", "head");
        Slot("hat", "hat", "hat");
        Slot("tail_near", "tail");
        Slot("tray", "Cuisine_front"); // seen from the front, the dish follows here
        Slot("SE_near", "root");
        Slot("arm_r_top", "arm_r");
        Slot("pan", "pan", "pan");
        Slot("food", "food", "food");
        Slot("tool_r", "tool_r", "sticks");
        Slot("bite", "tool_r");
        Slot("hand_r", "hand_r", "hand_r");
        Slot("hand_l_top", "hand_l");
    }

    void Bone(string name, string parent, Vector3 joint)
    {
        var seen = view.Project(joint);
        Bone(name, parent, Math.Round(seen.X, 1), Math.Round(-seen.Y, 1));
    }

    void Bone(string name, string? parent, double x = 0, double y = 0, double scale = 1)
    {
        places[name] = (x, y);
        var (parentX, parentY) = parent == null ? default : places[parent];
        var bone = new StringBuilder($"{{\"name\": \"{name}\"");
        if (parent != null) bone.Append($", \"parent\": \"{parent}\"");
        if (Number(x - parentX) != "0") bone.Append($", \"x\": {Number(x - parentX)}");
        if (Number(y - parentY) != "0") bone.Append($", \"y\": {Number(y - parentY)}");
        if (scale != 1) bone.Append($", \"scale\": {Number(scale)}");
        bones.Add(bone.Append('}').ToString());
    }

    void Slot(string name, string bone, string? region = null) =>
        slots.Add($"{{\"name\": \"{name}\", \"bone\": \"{bone}\"{(region == null ? "" : $", \"region\": \"{region}\"")}}}");

    // ---- tracks

    protected void Move(string bone, params Key[] keys) => Set(boneTracks, bone, "move", keys);
    protected void Turn(string bone, params Key[] keys) => Set(boneTracks, bone, "turn", keys);
    protected void Scale(string bone, params Key[] keys) => Set(boneTracks, bone, "scale", keys);
    protected void Show(string slot, params Key[] keys) => Set(slotTracks, slot, "region", keys);

    static void Set(Dictionary<string, Dictionary<string, string>> tracks, string name, string what, Key[] keys)
    {
        if (!tracks.TryGetValue(name, out var properties)) tracks[name] = properties = [];
        properties[what] = keys.Length == 1 ? Value(keys[0].Value) : $"[{string.Join(", ", keys.Select(Text))}]";
    }

    static string Text(Key key) => $"[{(Math.Round(key.Time, 3) + 0).ToString(CultureInfo.InvariantCulture)}, {Value(key.Value)}{(key.Ease == null ? "" : $", \"{key.Ease}\"")}]";

    static string Value(object value) => value switch
    {
        double number => Number(number),
        ValueTuple<double, double>(var x, var y) => $"[{Number(x)}, {Number(y)}]",
        _ => $"\"{value}\"",
    };

    static string Number(double value) => (Math.Round(value, 2) + 0).ToString("0.##", CultureInfo.InvariantCulture);

    /// <summary>
    /// Turns shoulder and elbow so that the paw is where it should be. The elbow points outwards; below a raised paw that is up into the
    /// chin, so those who face us let it hang.
    /// </summary>
    protected void Arm(string side, params Paw[] paws)
    {
        const double Degrees = 180 / Math.PI;
        var (shoulderX, shoulderY) = places[$"arm_{side}"];
        var outwards = side == "r" ? 1 : -1;
        List<Key> arm = [], hand = [], tool = [];
        foreach (var paw in paws)
        {
            double x = paw.X - shoulderX, y = paw.Y - shoulderY, far = Math.Min(Math.Sqrt(x * x + y * y), Upper + Lower - 0.05);
            var bend = view.Yaw == 0 && y > 0 ? -outwards : outwards;
            var shoulder = (Math.Atan2(x, -y) + bend * Math.Acos((Upper * Upper + far * far - Lower * Lower) / (2 * Upper * far))) * Degrees;
            var elbow = bend * (Math.Acos((Upper * Upper + Lower * Lower - far * far) / (2 * Upper * Lower)) - Math.PI) * Degrees;
            arm.Add(new(paw.Time, Math.Round(shoulder, 1), paw.Ease));
            hand.Add(new(paw.Time, Math.Round(elbow, 1), paw.Ease));
            tool.Add(new(paw.Time, Math.Round(paw.Tool - shoulder - elbow, 1), paw.Ease));
        }
        Turn($"arm_{side}", [.. arm]);
        Turn($"hand_{side}", [.. hand]);
        if (paws.Any(paw => paw.Tool != 0)) Turn($"tool_{side}", [.. tool]);
    }

    protected Key[] Swing(double period, double from, double to, double when = 0) => Halves(period, from, to, when);
    protected Key[] Swing(double period, (double, double) from, (double, double) to, double when = 0) => Halves(period, from, to, when);

    /// <summary>Swings there and back in the period, beginning at the given time. The keys reach past both ends of the animation, so that the loop has no seam.</summary>
    Key[] Halves(double period, object from, object to, double when)
    {
        var keys = new List<Key>();
        var half = (int)Math.Floor(-when / (period / 2));
        double time;
        do
        {
            time = when + half * period / 2;
            keys.Add(new(time, half++ % 2 == 0 ? from : to));
        }
        while (time < Length - 1e-6);
        return [.. keys];
    }

    /// <summary>A path that repeats with the animation, begun later.</summary>
    protected Key[] Cycle(double later, IEnumerable<Key> path)
    {
        Key[] once = [.. path.SkipLast(1)];
        Key[] all = [.. Enumerable.Range(-1, 4).SelectMany(round => once.Select(key => key with { Time = key.Time + round * Length + later }))];
        return all[Array.FindLastIndex(all, key => key.Time <= 1e-6)..(Array.FindIndex(all, key => key.Time >= Length - 1e-6) + 1)];
    }

    /// <summary>Ends the animation under work.</summary>
    protected void Done(string name)
    {
        animations.Add($"  \"{name}\": {{\"length\": {Number(Length)},\n    \"bones\": {{\n      {Lines(boneTracks)}\n    }},\n    \"slots\": {{\n      {Lines(slotTracks)}\n    }}}}");
        boneTracks.Clear();
        slotTracks.Clear();

        static string Lines(Dictionary<string, Dictionary<string, string>> tracks) =>
            string.Join(",\n      ", tracks.Select(track => $"\"{track.Key}\": {{{string.Join(", ", track.Value.Select(property => $"\"{property.Key}\": {property.Value}"))}}}"));
    }
}
