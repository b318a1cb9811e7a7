namespace Engine;

/// <summary>Values over time, smooth between its keys and never beyond them. In templates: "0 0, 0.4 1.3, 1 1".</summary>
public sealed record Curve(Vector2[] Keys)
{
    public float At(float time)
    {
        if (Keys.Length == 0) return 0;
        if (time <= Keys[0].X) return Keys[0].Y;
        if (time >= Keys[^1].X) return Keys[^1].Y;
        var next = 1;
        while (Keys[next].X < time) next++;
        var (from, to) = (Keys[next - 1], Keys[next]);
        float length = to.X - from.X, share = (time - from.X) / length, rest = 1 - share;
        return rest * rest * ((1 + 2 * share) * from.Y + share * length * Slope(next - 1))
            + share * share * ((1 + 2 * rest) * to.Y - rest * length * Slope(next));
    }

    /// <summary>Level at a peak or valley, else between the slopes on both sides.</summary>
    float Slope(int key)
    {
        if (key == 0) return Rise(0);
        if (key == Keys.Length - 1) return Rise(key - 1);
        float before = Rise(key - 1), after = Rise(key);
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);
    }

    float Rise(int key) => (Keys[key + 1].Y - Keys[key].Y) / (Keys[key + 1].X - Keys[key].X);
}
