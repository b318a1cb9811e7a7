/*
 * Builds routes in two stages: the tween calls the outer function once at its start with the
 * target's value, then the inner one with each eased share. What the outer stage prepares, such as
 * the path in Through, is made once per tween.
 */
namespace Engine;

/// <summary>Ways that are not straight: each begins where its target stands.</summary>
static class Routes
{
    public static Func<Vector4, Func<float, Vector4>> Jump(Vector2 to, float height, int jumps) => from => share =>
    {
        var inJump = share < 1 ? share * jumps % 1 : 1;
        // A parabola that peaks at height: with two jumps, a share of 0.25 is half way through the
        // first, and 4 * 0.5 * 0.5 = 1.
        return new(Vector2.Lerp(new(from.X, from.Y), to, share) + new Vector2(0, 4 * height * inJump * (1 - inJump)), 0, 0);
    };

    public static Func<Vector4, Func<float, Vector4>> Through(Vector2[] points) => from =>
    {
        var path = new SmoothPath([new(from.X, from.Y), .. points]);
        return share => new(path.At(share), 0, 0);
    };

    public static Func<Vector4, Func<float, Vector4>> ShakePlace(float strength, int swings) => from => share =>
    {
        // The golden angle never repeats a direction soon.
        var (sin, cos) = MathF.SinCos(MathF.Floor(share * swings) * 2.4f);
        return from + new Vector4(cos, sin, 0, 0) * Swing(share, swings) * strength;
    };

    public static Func<Vector4, Func<float, Vector4>> ShakeTurn(float degrees, int swings) => from => share =>
        from + new Vector4(Swing(share, swings) * degrees, 0, 0, 0);

    public static Func<Vector4, Func<float, Vector4>> Along(Gradient gradient) => _ => share => ColorProperty.From(gradient.At(share));

    /// <summary>
    /// Full sine waves that fade evenly; exactly 0 at the end, so a shake rests at its start.
    /// </summary>
    static float Swing(float share, int swings) => share < 1 ? MathF.Sin(share * swings * MathF.Tau) * (1 - share) : 0;
}
