/*
 * Builds the pieces of a restaurant front as separate models, each made anew by its method.
 * Kitchen makes the back wall and hands its model to Window and Shelves, which add to it in place,
 * measured from the wall's front face. Counter, Awning and Trees have fixed places, while Cloud,
 * FriedEgg and Steam are built around or near the origin. Tiles, the view in the window and the
 * planks are no shapes but colours, worked out from the point that is painted.
 */
using Studio.Clay.Rooms;
using static Studio.Clay.F8;
using static Studio.Clay.Forms;
using static Studio.Clay.Rooms.Materials;

namespace Studio.Clay.Start;

/// <summary>The front of the restaurant: a kitchen behind a counter, an awning, the morning outside. y = 0 is the counter's top.</summary>
static class Storefront
{
    static readonly Glaze
        Copper = Glaze.Of(0xA84A2E, 0xE8854A, 0xFFC08A, 0.7f), Cream = Glaze.Of(0xE2B98C, 0xFFF1D6, 0xFFFCF0, 0.1f), Amber = Glaze.Of(0xE8A23A, 0xFFCB5A, 0xFFE9A0, 0.4f),
        Brick = Glaze.Of(0xC9513F, 0xF2785A, 0xFFB08E, 0.4f), Sky = Glaze.Of(0x3A86BE, 0x7CC0EC, 0xBDE6FB, 0.4f);

    /// <summary>Two and a half pixels of the 750 wide screen to a clay unit.</summary>
    public static Viewpoint View(float scale) => new(0, 0.2f, 2.5f * scale, default, 375 * scale, 985 * scale);

    public static Model Kitchen()
    {
        const float Wall = -120;
        var model = new Model { CornerReach = 14, ShadowSharpness = 4, ShadowReach = 90, Fine = 0.2f };
        var plaster = Glaze.Of(0xE3A878, 0xFFE6BE, 0xFFF6DE, 0);
        Glaze[] tiles = [Mint, Glaze.Of(0x8FC4B4, 0xC9EAD9, 0xE9FBF0, 0.35f), Glaze.Of(0xD9AE86, 0xFFF0D8, 0xFFFCF2, 0.35f)];
        model.Add(Box(V(0, 80, Wall - 5), V(400, 320, 10), 1), (p, _) =>
        {
            if (p.Y > 60) return plaster;
            // Odd rows shift by half a tile of 14: y = 0 falls in row 14, unshifted, and y = 10 in
            // row 15, shifted by 7. Points of one tile share row and column, so they hand Random
            // the same two numbers.
            float row = MathF.Floor((p.Y + 200) / 14), along = p.X + (row % 2 == 0 ? 0 : 7), tint = Random(row, MathF.Floor(along / 14));
            return Glaze.Mix(Glaze.Of(0xC99A72, 0xEED2A8, 0xF8E4C4, 0), tiles[tint < 0.22f ? 0 : tint < 0.4f ? 1 : 2], Step(0.3f, 1.2f, Joint(along, p.Y + 200, 14)));
        });
        // Reaches from y = 59.5 to 64.5 and hides the seam at 60 between tiles and plaster.
        model.Add(Box(V(0, 62, Wall + 2), V(400, 5, 7), 2), Honey);
        Window(model, V(-92, 126, Wall), 74, 92);
        Shelves(model, Wall);
        return model;
    }

    static void Window(Model model, Vector3 at, float wide, float high)
    {
        model.Add(Box(at + V(0, 0, 0.5f), V(wide, high, 2), 1), (p, _) =>
        {
            var q = p - at;
            var view = Glaze.Mix(Glaze.Of(0xFFF3C8, 0xFFFBE2, 0xFFFFF4, 0), Glaze.Of(0xBFE8F2, 0xD4F3F6, 0xEFFCFA, 0), Step(-8, 42, q.Y + q.X * 0.35f));
            // The far hill covers what lies below a wave between q.Y = -21 and -7; the nearer one,
            // mixed in after it, hides its foot up to a line between -27 and -20.
            view = Glaze.Mix(view, Glaze.Of(0xB7DFA8, 0xCDECB4, 0xE4F7CC, 0), Step(1, -1, q.Y - 7 * MathF.Sin(q.X * 0.07f + 1.4f) + 14));
            return Glaze.Mix(view, Glaze.Of(0x83C37C, 0xA2D68C, 0xC6E9A8, 0), Step(1, -1, q.Y + 27 - 7 * MathF.Abs(MathF.Sin(q.X * 0.11f + 0.4f))));
        });
        foreach (var (x, thick) in new[] { (-wide / 2, 6f), (wide / 2, 6), (0, 4) }) model.Add(Box(at + V(x, 0, 3), V(thick, high + 6, 7), 2), Cream);
        foreach (var (y, thick) in new[] { (-high / 2, 6f), (high / 2, 6), (8, 4) }) model.Add(Box(at + V(0, y, 3), V(wide + 6, thick, 7), 2), Cream);
        model.Add(Box(at + V(0, -high / 2 - 4, 9), V(wide + 20, 5, 18), 2), Honey);
        foreach (var (x, pot) in new[] { (-20f, Brick), (18f, Mint) })
        {
            var foot = at + V(x, -high / 2 - 1.5f, 12);
            model.Add(Limb(foot + V(0, 3, 0), foot + V(0, 12, 0), 7, 9).Keep(p => foot.Y - p.Y, 1).Keep(p => p.Y - (foot.Y + 15), 1), pot);
            for (var i = 0; i < 9; i++)
            {
                // Each leaf turns 2.4 radians further, about 137.5 degrees, so that none stands
                // right above another; the same angle turns the leaf and places it, so it points
                // outwards.
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                model.Add(Egg(default, V(3.4f, 1.6f, 6)).Turn(default, -0.7f - 0.03f * i, i * 2.4f, 0).Move(foot + V(sin * 5, 17 + i * 1.5f, cos * 5)), Leaf);
            }
        }
    }

    static void Shelves(Model model, float wall)
    {
        foreach (var y in (float[])[112, 152])
        {
            model.Add(Box(V(92, y, wall + 10), V(104, 5, 20), 2), Oak);
            foreach (var x in (float[])[50, 134]) model.Add(Box(V(x, y - 6, wall + 7), V(3.5f, 9, 13), 1.4f), Walnut);
        }
        void Bowl(float x, float y, float radius, Glaze glaze)
        {
            var at = V(x, y, wall + 11);
            // The hollow starts 0.3 of the radius above the base and the rim is cut at one radius:
            // radius 10 gives a bowl 10 high with a floor 3 thick.
            model.Add(Egg(at + V(0, radius * 1.05f, 0), V(radius, radius * 1.05f, radius)).Keep(p => p.Y - (at.Y + radius), 0.8f).Cut(Egg(at + V(0, radius * 1.2f, 0), V(0.84f, 0.9f, 0.84f) * radius).At, 0.6f), glaze);
            model.Add(Drum(at + V(0, 1.2f, 0), radius * 0.55f, 3, 1), glaze);
        }
        void Jar(float x, float y, float radius, float high, Glaze glaze, Glaze lid)
        {
            model.Add(Drum(V(x, y + high / 2, wall + 11), radius, high, 3), glaze);
            model.Add(Drum(V(x, y + high + 1.6f, wall + 11), radius * 0.82f, 4.6f, 1.6f), lid);
        }
        const float Low = 114.6f, High = 154.6f;
        Jar(54, Low, 8.5f, 17, Amber, Oak);
        Jar(73, Low, 8.5f, 21, Brick, Oak);
        Bowl(95, Low, 11.5f, China);
        Bowl(95, Low + 7, 10.5f, Mint);
        Jar(119, Low, 9, 18, Mint, Oak);
        Bowl(56, High, 11, Red);
        Jar(78, High, 8, 15, China, Honey);
        Bowl(100, High, 11, Mustard);
        Jar(122, High, 8, 17, Sky, Honey);
        model.Add(Limb(V(42, 102, wall + 8), V(142, 102, wall + 8), 1.6f, 1.6f), Copper);
        foreach (var (x, radius) in new[] { (58f, 11f), (84, 13.5f), (113, 11.5f) })
        {
            model.Add(Limb(V(x, 101, wall + 10), V(x, 88, wall + 10), 1.8f, 2.2f), Walnut);
            // Placed by its upper edge, which lies at y = 86 whatever the radius and meets the
            // handle's round end.
            model.Add(Drum(default, radius, 8, 2).Turn(default, MathF.PI / 2, 0, 0).Move(x, 86 - radius, wall + 9), Copper);
        }
    }

    /// <summary>
    /// The upper box is centred 6 below zero and 12 high, which puts its top at y = 0. Planks gets
    /// x first for the top and y first for the front, so the two patterns run at right angles; the
    /// upper box's other faces stay plain.
    /// </summary>
    public static Model Counter() => new Model { CornerReach = 12, ShadowSharpness = 4, ShadowReach = 60, Fine = 0.2f }
        .Add(Box(V(0, -6, 15), V(420, 12, 112), 5), (p, n) => n.Y > 0.5f ? Planks(p.X, p.Z, 22, 190, Honey) : Honey)
        .Add(Box(V(0, -110, 20), V(420, 200, 78), 1), (p, _) => Planks(p.Y + 9000, p.X, 30, 90000, Oak))
        .Add(Box(V(0, -21, 57), V(420, 9, 8), 2.5f), Walnut);

    public static Model Awning()
    {
        const float Lift = 22, Thick = 2.4f;
        Glaze red = Glaze.Of(0xB93E36, 0xF2705A, 0xFF9C7E, 0.1f), cream = Glaze.Of(0xE3B184, 0xFFF3DC, 0xFFFFFA, 0.1f);
        var model = new Model { CornerReach = 10, ShadowSharpness = 4, ShadowReach = 60, Fine = 0.3f };
        foreach (var side in (int[])[-1, 1])
        {
            model.Add(Box(V(side * 143, 100, 34), V(17, 240, 17), 3), (p, _) => Planks(p.Y, p.X + 200, 60, 300, Honey));
            model.Add(Box(V(side * 143, 4, 34), V(23, 9, 23), 3), Oak);
        }
        model.Add(Box(V(0, 246 + Lift, 4), V(420, 13, 16), 3), Honey);
        for (var i = -6; i < 6; i++)
        {
            var at = V(i * 30 + 15, 200 + Lift, 4);
            // above, a quarter of a tube; below, a round lappet
            Form cloth = new(p =>
            {
                var q = p - at;
                // A cosine bulge: 1.6 in the middle of a strip and almost 0 at 15 to each side,
                // where the clamp stops the wave.
                var puff = Sin(Clamp(q.X, -15, 15) * 0.105f + MathF.PI / 2) * 1.6f;
                var z = q.Z - puff;
                // k0 is the scaled radius in an ellipse with half axes 40 and 56, and k1 uses
                // their fourth powers; k0 * (k0 - 1) / k1 then estimates the distance to the
                // ellipse. For y = 0 and z = 66, k0 is 1.179 and k1 is 0.02105, which gives 10,
                // just what 66 - 56 is.
                var k0 = Sqrt(q.Y * q.Y / 1600 + z * z / 3136);
                var k1 = Sqrt(q.Y * q.Y / 2560000 + z * z / 9834496);
                var above = q.Y > 0;
                // Above y = 0 the cloth follows the ellipse, below it the plane z = 56, which
                // touches the ellipse right there, so the two parts join without a kink.
                var face = Choose(above, Abs(k0 * (k0 - 1) / Max(k1, 1e-6f)), Abs(z - 56)) - Thick;
                var side = Choose(above, Max(Abs(q.X) - 14.7f, -q.Z - 1), Sqrt(q.X * q.X + q.Y * q.Y) - 14.7f);
                F8 a = side + Thick, b = face + Thick * 0.6f, x = Max(a, 0), y = Max(b, 0);
                // Joins both limits with edges rounded by Thick. The bulge and the ellipse make
                // the result only roughly a distance, and 0.85 keeps it on the short side.
                return (Min(Max(a, b), 0) + Sqrt(x * x + y * y) - Thick) * 0.85f;
            }, at + V(0, 12, 28), 52);
            // A negative odd i leaves -1, so the test against 0 keeps the colours alternating
            // across the middle.
            model.Add(cloth, i % 2 == 0 ? red : cream);
        }
        return model;
    }

    public static Model Trees()
    {
        var model = new Model { CornerReach = 22, ShadowReach = 200, Fine = 0.25f };
        // The last argument, x + 200, is a different positive number for each tree, from 50 to
        // 350.
        foreach (var (x, y, z, size, kind) in new[] { (-150f, 143f, -150f, 0.62f, 0), (-96, 124, -190, 0.55f, 1), (150, 146, -150, 0.62f, 1), (104, 130, -190, 0.55f, 2), (-34, 116, -230, 0.5f, 2), (34, 117, -230, 0.5f, 0) })
            Gardener.Tree(model, V(x, y, z), size, Gardener.Spring[kind], (int)(x + 200));
        return model;
    }

    /// <summary>A flat-bottomed cloud around the origin, about 80 wide.</summary>
    public static Model Cloud(Glaze glaze, int shape)
    {
        (float X, float Y, float Radius)[] balls = shape == 0
            ? [(0, 0, 17), (-20, -4, 12), (19, -3, 13), (34, -7, 8), (6, 8, 12)]
            : [(0, 0, 17), (-19, -4, 12), (20, -4, 12), (-33, -7, 7)];
        var model = new Model { CornerReach = 16, ShadowReach = 60, Fine = 0.3f };
        return model.Add(Join(7, [.. balls.Select(ball => Egg(V(ball.X, ball.Y, 0), V(1, 0.9f, 0.7f) * ball.Radius))]).Keep(p => (-9 - p.Y) * 0.8f, 8), glaze);
    }

    public static Model FriedEgg()
    {
        Glaze white = Glaze.Of(0xE3B8C4, 0xFFF8F0, 0xFFFFFF, 0.35f), crisp = Glaze.Of(0xC98A4A, 0xF2C27A, 0xFFE2A8, 0.2f);
        Form Blob(float x, float z, float radius) => Egg(V(x, 0, z), V(radius, 3.2f, radius * 0.95f));
        // The white browns only far from the middle and where the surface faces sideways or down,
        // by 0.55 at most.
        return new Model { CornerReach = 6, ShadowSharpness = 4, ShadowReach = 30, Fine = 0.2f }
            .Add(Join(6, Blob(0, 0, 15), Blob(12, 5, 9), Blob(-12, 6, 9.5f), Blob(-8, -10, 9), Blob(9, -10, 9)),
                (p, n) => Glaze.Mix(white, crisp, 0.55f * Step(13, 21, MathF.Sqrt(p.X * p.X + p.Z * p.Z)) * Step(0.2f, -0.4f, n.Y)))
            .Add(Egg(V(1, 2.4f, -1), V(8.2f, 6.2f, 8.2f)), Glaze.Of(0xE0702A, 0xFFAE2A, 0xFFD95A, 0.9f));
    }

    /// <summary>Three swaying wisps, thick in the middle.</summary>
    public static Model Steam()
    {
        var model = new Model { CornerReach = 5, ShadowSharpness = 4, ShadowReach = 20, Fine = 0.2f };
        foreach (var (x, high, low, phase) in new[] { (-15f, 26f, 3f, 0f), (0, 38, 0, 0.5f), (15, 24, 5, 1.1f) })
        {
            Vector3 Place(float t) => V(x + MathF.Sin(t * 5.6f + phase) * (2.2f + 2.2f * t), low + t * high, 0);
            // About 1.4 at the foot, 3.2 halfway and 0.7 at the tip. The sine's argument has to
            // stay between 0 and pi, because a fractional power of a negative number is no number.
            float Thick(float t) => 0.5f + 3.1f * MathF.Pow(MathF.Sin(MathF.PI * MathF.Min(1, 0.06f + t * 0.92f)), 0.8f) * (1.1f - 0.45f * t);
            model.Add(Join(1, [.. Enumerable.Range(0, 22).Select(i => Limb(Place(i / 22f), Place((i + 1) / 22f), Thick(i / 22f), Thick((i + 1) / 22f)))]), Glaze.Of(0xE4DCF2, 0xFBF9FF, 0xFFFFFF, 0));
        }
        return model;
    }
}
