namespace Engine;

/// <summary>Reads what stands inside an animator: clips with tracks and events, parameters, and changes from clip to clip.</summary>
sealed class ClipReader(ContentFinder content, List<string> errors)
{
    public static bool Reads(string element) => element is "Clip" or "Parameter" or "Go";

    public AnimatorPlan Read(TemplateElement animator) => new(
        [.. Inside(animator, "Clip").Select(ReadClip)],
        [.. Inside(animator, "Parameter").Select(x => (x.Name, Get(x, "type", ParameterKind.Float, Values.Name<ParameterKind>)))],
        [.. Inside(animator, "Go").Select(ReadChange)]);

    public Clip ReadClip(TemplateElement x)
    {
        var tracks = Inside(x, "Track").Select(ReadTrack).ToArray();
        var events = Inside(x, "Event").Select(e => new ClipEvent(Get(e, "at", 0, Values.Number), Get(e, "call", "", text => text))).OrderBy(e => e.At).ToArray();
        var end = tracks.SelectMany(track => track.Keys).Select(key => key.Time).Concat(events.Select(e => e.At)).DefaultIfEmpty().Max();
        return new(x.Name, Get(x, "length", end, Values.Number), Get(x, "loop", false, Values.Switch)) { Tracks = tracks, Events = events };
    }

    static IEnumerable<TemplateElement> Inside(TemplateElement x, string type) => x.Children.Where(child => child.Type == type);

    ClipChange ReadChange(TemplateElement x) =>
        new(Get(x, "from", null as string, text => text), Get(x, "to", "", text => text), Get(x, "on", null as string, text => text))
        {
            Above = Get(x, "above", null as float?, text => Values.Number(text)),
            Below = Get(x, "below", null as float?, text => Values.Number(text)),
            Is = Get(x, "is", null as float?, text => text switch { "yes" => 1, "no" => 0, _ => Values.Number(text) }),
        };

    Track ReadTrack(TemplateElement x)
    {
        var what = Get(x, "what", TrackKind.Position, Values.Name<TrackKind>);
        var ease = Get(x, "ease", Ease.Linear, text => new Ease(Values.Name<Easing>(text)));
        var keys = new List<Key>();
        foreach (var text in Values.Parts(x.Text))
        {
            try
            {
                keys.Add(ReadKey(text.Split(' ', StringSplitOptions.RemoveEmptyEntries), what, ease));
            }
            catch (FormatException e)
            {
                errors.Add($"{x.Origin}: the key \"{text}\" must hold {e.Message}.");
            }
        }
        return new(Get(x, "node", "", text => text), what, [.. keys]);
    }

    Key ReadKey(string[] words, TrackKind what, Ease ease)
    {
        var time = Values.Number(words[0]);
        if (words.Length > 2 && Enum.TryParse<Easing>(words[^1], out var named))
        {
            ease = new(named);
            words = words[..^1];
        }
        if (words.Length < 2) throw new FormatException("a time and a value");
        if (what == TrackKind.Sprite) return new(time, default, ease, (Sprite?)content.Value(typeof(Sprite), words[1]));
        return new(time, Value(words[1..], what), ease);
    }

    static Vector4 Value(string[] words, TrackKind what)
    {
        switch (what)
        {
            case TrackKind.Color:
                return Color.TryParse(words[0], out var color) ? new(color.R, color.G, color.B, color.A) : throw new FormatException("a time and a colour");
            case TrackKind.Visible:
                return new(Values.Switch(words[0]) ? 1 : 0);
            case TrackKind.Position or TrackKind.Scale:
                var vector = Values.Vector(string.Join(' ', words));
                return new(vector, 0, 0);
            default:
                return new(Values.Number(words[0]));
        }
    }

    T Get<T>(TemplateElement x, string name, T fallback, Func<string, T> parse)
    {
        if (!x.Attributes.TryGetValue(name, out var attribute)) return fallback;
        try
        {
            return parse(attribute.Value);
        }
        catch (FormatException e)
        {
            errors.Add($"{attribute.Origin}: {x}: {name}=\"{attribute.Value}\" must be {e.Message}.");
            return fallback;
        }
    }
}
