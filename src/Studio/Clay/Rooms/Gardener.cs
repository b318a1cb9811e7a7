/*
 * Adds single plants to a model that the caller owns. Each plant stands with its foot at the given
 * place, and its forms are melted together with Join, the larger its size the softer. The seed
 * feeds every Random draw, so one seed gives one plant; callers pass different seeds to get
 * variety. Colours come from the caller, except for bark and the fronds of palms.
 */
using static Studio.Clay.Forms;
using static Studio.Clay.Rooms.Materials;

namespace Studio.Clay.Rooms;

/// <summary>Trees and bushes for gardens, maps and the title.</summary>
static class Gardener
{
    public static readonly Glaze[] Autumn = [Glaze.Of(0xA8324A, 0xE8604C, 0xFF9A6B, 0), Glaze.Of(0xC2502F, 0xF58B3C, 0xFFC069, 0), Glaze.Of(0xC77A2A, 0xF7B944, 0xFFE083, 0)];
    public static readonly Glaze[] Summer = [Glaze.Of(0x2F7A5A, 0x63B06A, 0xA9D98A, 0), Glaze.Of(0x3F8A55, 0x86C267, 0xC4E48C, 0), Glaze.Of(0x1F6259, 0x43947A, 0x85C79C, 0)];
    public static readonly Glaze[] Spring = [Glaze.Of(0x4C9A6A, 0x86C97C, 0xC8EFA0, 0), Glaze.Of(0x5BAA62, 0xA4D97E, 0xDDF5A8, 0), Glaze.Of(0x3E8A72, 0x6DB98A, 0xAEE0A8, 0)];

    /// <summary>A round crown of many balls; at size 1 it is 250 high.</summary>
    public static void Tree(Model model, Vector3 at, float size, Glaze crown, int seed)
    {
        var balls = new List<Form> { Ball(at + V(0, 188, 0) * size, 64 * size) };
        for (var i = 0; i < 13; i++)
        {
            // Steps of 2.4 radians, close to the golden angle, keep balls from lining up. They
            // climb from 142 to about 231, and the radius shrinks from 70 near height 150 to about
            // 35 at the top. The offsets 20 and 40 keep the draws for height and size apart from
            // those for the angle.
            float angle = i * 2.4f + Random(seed, i) * 0.8f, high = 142 + 92 * (i + Random(seed, i + 20)) / 13.5f, radius = 70 - (high - 150) * (high - 150) * 0.0055f;
            balls.Add(Ball(at + V(MathF.Sin(angle) * radius, high, MathF.Cos(angle) * radius) * size, (27 + 11 * Random(seed, i + 40)) * size));
        }
        Glaze pale = new(crown.Plain, crown.Light, crown.Light, 0);
        model.Add(Join(13 * size, [.. balls]), (p, _) => Glaze.Mix(crown, pale, 0.5f * Step(0.1f, 0.9f, MathF.Sin(p.X * 0.05f + seed) * MathF.Sin(p.Y * 0.06f) + 0.3f)));
        model.Add(Limb(at, at + V(0, 140, 0) * size, 13 * size, 9 * size), Bark);
    }

    /// <summary>A slender tree like a flame.</summary>
    public static void Cypress(Model model, Vector3 at, float size, Glaze crown, int seed)
    {
        var parts = new List<Form>();
        // The eggs stand 40 apart and reach 40 up and down, so neighbours overlap by half, and
        // they narrow from 29 to 13.
        for (var i = 0; i < 5; i++) parts.Add(Egg(at + V((Random(seed, i) - 0.5f) * 8, 48 + i * 40, (Random(seed, i + 9) - 0.5f) * 8) * size, V(29 - i * 4, 40, 29 - i * 4) * size));
        model.Add(Join(14 * size, [.. parts]), crown);
        model.Add(Limb(at, at + V(0, 30, 0) * size, 7 * size, 7 * size), Bark);
    }

    /// <summary>A palm with hanging fronds.</summary>
    public static void Palm(Model model, Vector3 at, float size, int seed)
    {
        var top = at + V(16 + 10 * Random(seed, 1), 190, 6) * size;
        var middle = at + V(4, 96, 0) * size;
        // Both limbs are 8 thick where they meet, so the bend shows no step. Dividing by size
        // gives small and large palms the same number of rings.
        model.Add(Join(4 * size, Limb(at, middle, 11 * size, 8 * size), Limb(middle, top, 8 * size, 6.5f * size)), (p, _) => Glaze.Mix(Bark, Oak, 0.5f + 0.5f * MathF.Sin((p.Y - at.Y) * 0.6f / size)));
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8 + seed);
            var bow = top + V(sin * 42, 14, cos * 42) * size;
            var tip = top + V(sin * 78, -26 - 10 * Random(seed, i), cos * 78) * size;
            model.Add(Join(5 * size, Limb(top, bow, 5 * size, 10 * size), Limb(bow, tip, 10 * size, 2.5f * size)), Summer[i % 3]);
        }
    }

    public static void Bush(Model model, Vector3 at, float radius, Glaze leaves, Glaze bloom, int seed)
    {
        var bush = Join(6, Egg(at + V(0, radius * 0.5f, 0), V(radius, radius * 0.8f, radius)), Ball(at + V(radius * 0.6f, radius * 0.35f, radius * 0.2f), radius * 0.6f), Ball(at + V(-radius * 0.3f, radius * 0.35f, radius * 0.6f), radius * 0.6f));
        var smooth = bush.At;
        // The surface is pushed in and out by up to 1.5, so the radius grows by 2 to go on
        // enclosing it.
        model.Add(bush with { At = p => smooth(p) - F8.Sin(p.X / 3) * F8.Sin(p.Y / 3 + 1) * F8.Sin(p.Z / 3 + 2) * 1.5f, Radius = bush.Radius + 2 }, (p, _) =>
        {
            var cell = p / 8.5f;
            var corner = new Vector3(MathF.Floor(cell.X), MathF.Floor(cell.Y), MathF.Floor(cell.Z));
            // A blossom sits in the middle of a cube 8.5 wide and shows only where the leaves'
            // surface cuts through it.
            return Random(corner.X + corner.Y * 3, corner.Z + seed) > 0.6f ? Glaze.Mix(leaves, bloom, Step(0.42f, 0.34f, (cell - corner - new Vector3(0.5f)).Length())) : leaves;
        });
    }
}
