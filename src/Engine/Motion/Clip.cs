namespace Engine;

/// <summary>What a track of a clip moves.</summary>
public enum TrackKind { X, Y, Position, Scale, ScaleX, ScaleY, Rotation, Alpha, Color, Sprite, Visible }

/// <summary>A value of a track at a time; the easing leads to it.</summary>
/// <param name="Value">Places and scales use X and Y, single numbers X, colours all four, switches 0 and 1.</param>
public readonly record struct Key(float Time, Vector4 Value, Ease Ease, Sprite? Sprite = null)
{
    /// <summary>The value at a time; the first and last hold before and after.</summary>
    internal static Vector4 At(Key[] keys, float time)
    {
        var next = 0;
        while (next < keys.Length && keys[next].Time <= time) next++;
        if (next == 0) return keys[0].Value;
        ref readonly var last = ref keys[next - 1];
        if (next == keys.Length) return last.Value;
        ref readonly var to = ref keys[next];
        return last.Value + (to.Value - last.Value) * to.Ease.At((time - last.Time) / (to.Time - last.Time));
    }
}

/// <summary>The keys of one property of one node inside an animator.</summary>
public sealed record Track(string Node, TrackKind What, Key[] Keys);

/// <summary>Calls a method without arguments on the animator's node or the nearest above.</summary>
public readonly record struct ClipEvent(float At, string Call);

/// <summary>Named tracks of keys with events, in the order of their times.</summary>
public sealed record Clip(string Name, float Length, bool Loop)
{
    public Track[] Tracks { get; init; } = [];
    public ClipEvent[] Events { get; init; } = [];
}

public enum ParameterKind { Float, Int, Bool, Trigger }

/// <summary>When an animator goes from clip to clip: at the clip's end, or on a trigger or parameter.</summary>
/// <param name="From">Null: from any clip.</param>
/// <param name="On">Null: when the clip has ended.</param>
public sealed record ClipChange(string? From, string To, string? On)
{
    public float? Above { get; init; }
    public float? Below { get; init; }
    public float? Is { get; init; }
}

/// <summary>All that a template says about one animator.</summary>
public sealed record AnimatorPlan(Clip[] Clips, (string Name, ParameterKind Kind)[] Parameters, ClipChange[] Changes);
