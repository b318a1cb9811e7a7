using static Studio.Clay.F8;
using static Studio.Clay.Forms;

namespace Studio.Clay.Maps;

/// <summary>Hipped roofs whose corners may swing up, steep ones with a flat top, and gables.</summary>
static class Roof
{
    /// <param name="y">The height of the eaves.</param>
    /// <param name="swing">How far the corners rise.</param>
    public static Form Over(float y, float halfX, float halfZ, float high, float swing)
    {
        var ridge = halfX - halfZ;
        return new(p =>
        {
            F8 x = Max(Abs(p.X) - ridge, 0), z = Abs(p.Z), edge = Max(x, z), corner = Min(Min(x, z) / halfZ, 1), share = Clamp(edge / halfZ, 0, 1);
            return Max(Abs(p.Y - y - (1 - share) * (1 - share) * high - corner * corner * corner * swing) - 2.6f, edge - halfZ) * 0.55f;
        }, V(0, y + high / 2, 0), halfX * 1.5f + 4);
    }

    /// <summary>Steep on all sides and flat on top.</summary>
    public static Form Steep(float y, float halfX, float halfZ, float high) => new(
        p => Max(Max(Max(Abs(p.X) - halfX, Abs(p.Z) - halfZ) + Max(p.Y - y, 0) * 0.38f, p.Y - y - high), y - p.Y) * 0.9f - 1.4f,
        V(0, y + high / 2, 0), halfX * 1.4f + high / 2);

    /// <summary>Two slopes that meet in a ridge along the house.</summary>
    public static Form Gable(float y, float halfX, float halfZ, float high) => new(
        p => Max(Max((p.Y - y - high + Abs(p.Z) * (high / halfZ)) * 0.75f, Abs(p.X) - halfX), y - p.Y) * 0.9f - 1.4f,
        V(0, y + high / 2, 0), halfX * 1.4f + high / 2);

    /// <summary>Rows of shingles, one above the other; the ends of a gable are wall.</summary>
    public static Paint Shingles(Glaze tiles, Glaze wall)
    {
        Glaze gap = new(tiles.Shade, tiles.Shade, tiles.Plain, 0);
        return (p, n) => MathF.Abs(n.X) > 0.95f ? wall : Glaze.Mix(tiles, gap, 0.7f * Step(0.6f, 0.95f, MathF.Sin(p.Y * 1.3f)));
    }

    /// <summary>Rows of tiles that run down from the ridge.</summary>
    public static Paint Tiles(Glaze tiles, float ridge = 0)
    {
        Glaze gap = new(tiles.Shade, tiles.Shade, tiles.Plain, 0);
        return (p, _) => Glaze.Mix(tiles, gap, Step(0.3f, 0.9f, MathF.Sin((MathF.Abs(p.X) - ridge > MathF.Abs(p.Z) ? p.Z : p.X) * 0.9f)));
    }
}
