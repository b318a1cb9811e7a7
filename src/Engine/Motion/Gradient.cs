/*
 * Blends linearly between the two keys around a time, holds the end colours outside them and is
 * white without keys. Keys must be in rising order of time.
 */
namespace Engine;

/// <summary>Colours over time. In templates: "0 #FFFFFF, 1 #FF8800".</summary>
public sealed record Gradient((float Time, Color Color)[] Keys)
{
    public Color At(float time)
    {
        if (Keys.Length == 0) return Color.White;
        if (time <= Keys[0].Time) return Keys[0].Color;
        if (time >= Keys[^1].Time) return Keys[^1].Color;
        // The checks above ensure that a later key exists and that the two times differ, so the
        // division is never by zero.
        var next = 1;
        while (Keys[next].Time < time) next++;
        var (from, to) = (Keys[next - 1], Keys[next]);
        return Color.Lerp(from.Color, to.Color, (time - from.Time) / (to.Time - from.Time));
    }
}
