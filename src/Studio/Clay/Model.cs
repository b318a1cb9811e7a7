namespace Studio.Clay;

/// <summary>What a glaze depends on: the place and the way the surface looks there.</summary>
public delegate Glaze Paint(Vector3 place, Vector3 normal);

/// <summary>A shape with its colour, on a layer.</summary>
public sealed record Part(string Layer, Form Form, Glaze Glaze, Paint? Pattern);

/// <summary>Whether a layer is drawn, covers others without being drawn, or only throws shade.</summary>
public enum Sight { Seen, Hole, Ghost }

/// <summary>A pile of painted shapes, lit as one thing.</summary>
public sealed class Model
{
    public List<Part> Parts { get; } = [];

    /// <summary>How far corners darken each other.</summary>
    public float CornerReach { get; init; } = 9;
    public float ShadowSharpness { get; init; } = 5;
    public float ShadowReach { get; init; } = 60;

    /// <summary>The height of a floor that darkens what stands on it.</summary>
    public float Floor { get; init; } = float.NegativeInfinity;

    /// <summary>How finely the surface is felt for its direction.</summary>
    public float Fine { get; init; } = 0.06f;

    public Model Add(string layer, Form form, Glaze glaze)
    {
        Parts.Add(new(layer, form, glaze, null));
        return this;
    }

    public Model Add(string layer, Form form, Paint pattern)
    {
        Parts.Add(new(layer, form, default, pattern));
        return this;
    }

    public Model Add(Form form, Glaze glaze) => Add("", form, glaze);
    public Model Add(Form form, Paint pattern) => Add("", form, pattern);

    /// <summary>The same settings with only some of the parts.</summary>
    public Model Only(Func<Part, bool> which)
    {
        var model = new Model { CornerReach = CornerReach, ShadowSharpness = ShadowSharpness, ShadowReach = ShadowReach, Floor = Floor, Fine = Fine };
        model.Parts.AddRange(Parts.Where(which));
        return model;
    }

    /// <summary>Puts in all parts of another model, moved.</summary>
    public Model Add(Model other, Vector3 at, float turn = 0)
    {
        foreach (var part in other.Parts)
            Parts.Add(part with
            {
                Form = part.Form.TurnY(turn).Move(at),
                Pattern = part.Pattern is { } pattern ? (place, normal) => pattern(Back(place - at, turn), Back(normal, turn)) : null,
            });
        return this;
    }

    static Vector3 Back(Vector3 v, float turn) => ((V8)v).TurnY(-turn)[0];
}
