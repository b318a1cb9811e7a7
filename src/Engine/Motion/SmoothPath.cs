/*
 * Samples a curve into a table of places and running lengths once, in the constructor, so that At
 * only has to find the stretch holding the wanted length and blend between its two ends.
 */
namespace Engine;

/// <summary>A curve through points, measured so that an even share is an even way.</summary>
sealed class SmoothPath
{
    const int StepsBetween = 16;

    readonly Vector2[] places;
    readonly float[] lengths;

    public SmoothPath(Vector2[] points)
    {
        places = new Vector2[(points.Length - 1) * StepsBetween + 1];
        lengths = new float[places.Length];
        places[0] = points[0];
        for (var i = 1; i < places.Length; i++)
        {
            // With 3 points there are 33 places: i = 20 gives index 1 and share 0.25, and i = 32
            // gives index 2 and share 0, the last point itself.
            places[i] = Between(points, i / StepsBetween, i % StepsBetween / (float)StepsBetween);
            lengths[i] = lengths[i - 1] + Vector2.Distance(places[i - 1], places[i]);
        }
    }

    /// <summary>Beyond its ends the path goes straight on.</summary>
    public Vector2 At(float share)
    {
        if (share == 1 || places.Length == 1) return places[^1];
        var way = share * lengths[^1];
        var next = 1;
        while (next < places.Length - 1 && lengths[next] < way) next++;
        var step = lengths[next] - lengths[next - 1];
        // Places that coincide give a step of 0, which must not be divided by.
        return step > 0 ? Vector2.Lerp(places[next - 1], places[next], (way - lengths[next - 1]) / step) : places[next];
    }

    static Vector2 Between(Vector2[] points, int index, float share)
    {
        // Repeats the end points, so the outer stretches have neighbours too.
        Vector2 At(int i) => points[Math.Clamp(i, 0, points.Length - 1)];
        var (a, b, c, d) = (At(index - 1), At(index), At(index + 1), At(index + 2));
        return 0.5f * (2 * b + (c - a) * share + (2 * a - 5 * b + 4 * c - d) * share * share + (3 * (b - c) + d - a) * share * share * share);
    }
}
