using SkiaSharp;

namespace Engine;

/// <summary>All colour effects of a graphic folded into one: a factor and an addition for each channel.</summary>
readonly record struct Effect(Vector4 Factor, Vector3 Addition)
{
    public static readonly Effect None = new(Vector4.One, Vector3.Zero);

    /// <summary>Leaves colours as they are; alpha is applied apart.</summary>
    public bool KeepsColors => Factor is { X: 1, Y: 1, Z: 1 } && Addition == Vector3.Zero;

    public static Effect Of(Color color, Color tint, float brightness, Color mask, float maskAmount)
    {
        var kept = 1 - maskAmount;
        return new(
            new(color.R * tint.R * kept, color.G * tint.G * kept, color.B * tint.B * kept, color.A * tint.A),
            new Vector3(brightness * kept) + new Vector3(mask.R, mask.G, mask.B) * maskAmount);
    }

    public static Effect Lerp(Effect from, Effect to, float share) =>
        new(Vector4.Lerp(from.Factor, to.Factor, share), Vector3.Lerp(from.Addition, to.Addition, share));

    public Effect Then(Effect next) => new(Factor * next.Factor, Addition * next.Factor.AsVector3() + next.Addition);

    public Color Apply(Color color) => new(
        color.R * Factor.X + Addition.X, color.G * Factor.Y + Addition.Y, color.B * Factor.Z + Addition.Z, color.A * Factor.W);

    public SKColorFilter ToFilter() => SKColorFilter.CreateColorMatrix([
        Factor.X, 0, 0, 0, Addition.X,
        0, Factor.Y, 0, 0, Addition.Y,
        0, 0, Factor.Z, 0, Addition.Z,
        0, 0, 0, 1, 0]);
}
