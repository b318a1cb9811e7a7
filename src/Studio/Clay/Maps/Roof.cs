using static Studio.Clay.F8;
using static Studio.Clay.Forms;

namespace Studio.Clay.Maps;

/// <summary>Hipped roofs, from straight ones to those whose corners swing up.</summary>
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

    /// <summary>Rows of tiles that run down from the ridge.</summary>
    public static Paint Tiles(Glaze tiles, float ridge = 0)
    {
        Glaze gap = new(tiles.Shade, tiles.Shade, tiles.Plain, 0);
        return (p, _) => Glaze.Mix(tiles, gap, Step(0.3f, 0.9f, MathF.Sin((MathF.Abs(p.X) - ridge > MathF.Abs(p.Z) ? p.Z : p.X) * 0.9f)));
    }
}
