/*
 * Builds the living things, from flower pots and boxes to the rose arch and the tree, by adding
 * simple forms with their glazes to the carpenter's one model. Plant and Bush only choose: they
 * look at the trim and at isRustic and pass on to one species. Pot, LeafAt, Bumpy and Over are the
 * shared tools, giving a vessel, a leaf, a rough skin and a spread of places. Measures count from
 * the floor at y = 0 around the middle of the footprint. Functions that shape a form calculate
 * with F8, those that colour a point with MathF.
 */
using static Studio.Clay.F8;
using static Studio.Clay.Forms;
using static Studio.Clay.Rooms.Materials;

namespace Studio.Clay.Rooms;

sealed partial class Carpenter
{
    void Pot(float radius, float high, Glaze glaze)
    {
        // The wall leans outwards by 0.2 for each unit of height: Pot(16, 24) has a radius of 12
        // at the floor and 16.8 at the top, the same sum that places the ring below. Taking off 1
        // swells the outline by about that much. The slope makes the value grow slightly faster
        // than the true distance, and 0.95 makes up for it.
        model.Add(new Form(p => Max(Sqrt(p.X * p.X + p.Z * p.Z) - (p.Y * 0.2f + radius * 0.75f), Abs(p.Y - high / 2) - high / 2) * 0.95f - 1, V(0, high / 2, 0), radius + high * 0.7f), glaze);
        model.Add(Ring(V(0, high, 0), radius * 0.75f + high * 0.2f, 2.4f), glaze);
        model.Add(Drum(V(0, high - 0.5f, 0), radius * 0.75f + high * 0.2f - 1, 3, 1), Walnut);
    }

    /// <summary>
    /// Lies along z around the origin and is turned there, so the caller has to move it into place
    /// afterwards. Its half length is 0.55 of the length, the share by which Shrub shifts it
    /// outwards, which keeps the inner tip at the stem.
    /// </summary>
    static Form LeafAt(float angle, float rise, float length, float thick) => Egg(default, V(thick, 2, length * 0.55f)).Turn(default, rise, angle, 0);

    /// <summary>Everybody keeps what grows in his country.</summary>
    void Plant()
    {
        // The order decides: a steel accent gives a cactus even where isRustic is set.
        if (trim.Accent == Steel) Cactus();
        else if (isRustic || trim.Top == Marble) Shrub();
        else Bonsai();
    }

    /// <summary>An olive, or a rose.</summary>
    void Shrub()
    {
        Pot(16, 24, trim.Cloth);
        Add(Limb(V(0, 22, 0), V(0, tall + 22, 0), 2.2f, 1.4f), Leaf);
        for (var i = 0; i < 11; i++)
        {
            // A turn of 2.4 radians is close to the golden angle, so leaves following each other
            // do not line up. They shorten from 26 to 17 on the way up.
            float angle = i * 2.4f, length = 26 - i * 0.9f;
            var (sin, cos) = MathF.SinCos(angle);
            var at = V(sin * length * 0.55f, 34 + i * (tall - 12) / 11, cos * length * 0.55f);
            Add(LeafAt(angle, -0.55f - 0.03f * i, length, 6.6f).Move(at), Leaf);
            if (!isRustic && i % 3 != 1) Add(Bumpy(Ball(at + V(sin * 7, 7, cos * 7), 6.2f), 1.7f, 1.6f), i % 2 == 0 ? Rose : Red);
        }
    }

    void Vase()
    {
        Pot(13, 18, trim.Cloth);
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.26f);
            var bloom = V(sin * 13, 44 + i * 5, cos * 13);
            model.Add(Limb(V(0, 17, 0), bloom, 1.2f, 1.2f), Leaf);
            model.Add(Join(1.5f, Ball(bloom, 5), Ball(bloom + V(4, 1, 2), 3.6f), Ball(bloom + V(-3, 1, -3), 3.6f)), i % 2 == 0 ? Rose : Mustard);
        }
    }

    void FlowerBox()
    {
        model.Add(Box(V(0, 9, 0), V(28, 18, 2 * wide - 2), 3), (p, _) => Planks(p.Z, p.Y, 9, 300, trim.Body));
        // One clump every 18 units, kept off both ends. With wide = 43.5 they stand at -28.5,
        // -10.5, 7.5 and 25.5. Below, z is added to the angle so that the flowers of each clump
        // are turned differently.
        for (var z = -wide + 15; z <= wide - 14; z += 18)
        {
            model.Add(Join(6, Egg(V(0, 26, z), V(14, 11, 13)), Ball(V(6, 25, z + 5), 9), Ball(V(-5, 29, z - 4), 9)), Leaf);
            for (var i = 0; i < 5; i++) model.Add(Ball(V(MathF.Sin(i * 2.4f + z) * 10, 35 + i % 2 * 3, z + MathF.Cos(i * 2.4f + z) * 9), 3), i % 2 == 0 ? Rose : trim.Cloth);
        }
    }

    /// <summary>A flowering bush in a pot: a hydrangea in France, lavender in Italy, an azalea in Japan.</summary>
    void Bush()
    {
        if (trim.Top == Marble) Hydrangea();
        else if (isRustic) Lavender();
        else Azalea();
    }

    /// <summary>Places on the upper part of a ball, evenly strewn.</summary>
    static IEnumerable<Vector3> Over(Vector3 middle, float radius, int count, float lowest = -0.2f)
    {
        for (var i = 0; i < count; i++)
        {
            // Equal steps in height cut a ball into bands of equal area, which is what makes the
            // spread even. The half step keeps places off both limits: nine from lowest 0 run from
            // 0.056 to 0.944. Lowest must not go under -1, or the square root below gets a
            // negative number.
            var up = float.Lerp(lowest, 1, (i + 0.5f) / count);
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            yield return middle + V(sin * MathF.Sqrt(1 - up * up), up, cos * MathF.Sqrt(1 - up * up)) * radius;
        }
    }

    static Form Bumpy(Form form, float size, float high)
    {
        var smooth = form.At;
        // The product of the sines stays within -1 and 1, so the skin moves by at most high, and
        // Radius grows by as much to hold it. The waves follow the place of the point, not the
        // form, so equal balls in different places get different bumps. The factor 0.8 offsets
        // part of the added steepness.
        return form with { At = p => (smooth(p) - Sin(p.X / size) * Sin(p.Y / size + 1) * Sin(p.Z / size + 2) * high) * 0.8f, Radius = form.Radius + high };
    }

    void Hydrangea()
    {
        Pot(15, 15, China);
        Add(Egg(V(0, 22, 0), V(18, 10, 18)), Leaf);
        Glaze[] blooms = [Glaze.Of(0x3F5FB4, 0x7A9CEB, 0xBCD2FF), Lilac, Rose];
        var number = 0;
        foreach (var at in Over(V(0, 27, 0), 17, 9, 0)) Add(Bumpy(Ball(at, 10.5f), 1.5f, 1.3f), blooms[number++ % 3]);
    }

    void Lavender()
    {
        Pot(14, 16, Terracotta);
        var flower = Glaze.Of(0x5A3FA0, 0x8C6CD8, 0xC0A8F8);
        foreach (var at in Over(V(0, 12, 0), 34, 17, 0.72f))
        {
            // Directions fan out from a point 8 below the ball's middle, so the spikes stand
            // steeper than its radii would. Each flower begins 2 before the stem's end to leave no
            // gap.
            var way = Vector3.Normalize(at - V(0, 4, 0));
            Add(Limb(V(0, 15, 0), at, 1.4f, 1.2f), Leaf);
            Add(Bumpy(Limb(at - way * 2, at + way * 13, 4, 2), 1, 1.2f), flower);
        }
    }

    void Azalea()
    {
        Pot(14, 13, trim.Accent == Gold ? Indigo : Walnut);
        Add(Bumpy(Egg(V(0, 28, 0), V(18, 15, 18)), 2, 1.5f), Leaf);
        var number = 0;
        foreach (var at in Over(V(0, 27, 0), 17, 26)) Add(Bumpy(Ball(at, 4.6f), 1.2f, 1), number++ % 4 == 0 ? Glaze.Mix(Rose, China, 0.6f) : Rose);
    }

    /// <summary>An old little pine: a bent trunk and clouds of needles in a flat tray.</summary>
    void Bonsai()
    {
        Add(Box(V(0, 6, 0), V(30, 10, 38), 3), Indigo);
        Add(Egg(V(0, 10, 0), V(13, 4, 17)), Leaf);
        // Only the trunk's tip follows tall; both side branches end at fixed heights, 38 and 32.
        // The three clouds below sit just over these ends and must be moved with them.
        Add(Join(3, Limb(V(0, 8, 6), V(2, 24, 9), 5.5f, 4.4f), Limb(V(2, 24, 9), V(0, 38, -3), 4.4f, 3.4f), Limb(V(0, 38, -3), V(0, tall - 14, 2), 3.4f, 2), Limb(V(0, 34, 0), V(2, 38, -14), 2.6f, 1.8f), Limb(V(2, 26, 9), V(4, 32, 18), 2.6f, 1.8f)), Bark);
        foreach (var (at, size) in new[] { (V(0, tall - 8, 2), 14f), (V(3, 42, -16), 11), (V(5, 36, 19), 9.5f) })
            Add(Bumpy(Join(4, Egg(at, V(size, size * 0.5f, size)), Egg(at + V(2, size * 0.3f, -2), V(size, size * 0.5f, size) * 0.7f)), 2, 1.2f), Leaf);
    }

    void Cactus()
    {
        Pot(16, 20, China);
        var high = tall + 6;
        var body = Join(3, Limb(V(0, 18, 0), V(0, high, 0), 10.5f, 9.5f),
            Limb(V(0, high * 0.5f, 0), V(0, high * 0.5f, 19), 5.4f, 5.8f), Limb(V(0, high * 0.5f, 19), V(0, high * 0.8f, 20), 5.8f, 5.2f),
            Limb(V(0, high * 0.62f, 0), V(0, high * 0.62f, -17), 5, 5.2f), Limb(V(0, high * 0.62f, -17), V(0, high * 0.88f, -18), 5.2f, 4.6f));
        // The angle around the upright axis times 8 gives eight pale stripes, which run over trunk
        // and arms alike.
        model.Add(body, (p, _) => Glaze.Mix(Leaf, Glaze.Mix(Leaf, Paper, 0.6f), Step(0.75f, 1, MathF.Sin(MathF.Atan2(p.X, p.Z) * 8))));
        foreach (var at in Over(V(0, high + 9, 0), 4.4f, 6, 0)) Add(Ball(at, 3.4f), Rose);
    }

    /// <summary>Two white rails over the guests' heads, covered with leaves and roses.</summary>
    void RoseArch()
    {
        // The path goes up one post, over a half circle and down the other. With wide = 89 and
        // tall = 124, radius is 79, straight 37 and length about 322; share 0.5 then lands on the
        // crown at 37 + 79 = 116, which is tall - 8.
        float radius = wide - 10, straight = tall - radius - 8, length = 2 * straight + MathF.PI * radius;
        Vector3 Along(float share, float x)
        {
            var way = share * length;
            if (way < straight) return V(x, way, -radius);
            if (way > length - straight) return V(x, length - way, radius);
            var (sin, cos) = MathF.SinCos((way - straight) / radius);
            return V(x, straight + sin * radius, -cos * radius);
        }
        foreach (var x in (float[])[-11, 11]) Add(Join(0, [.. Enumerable.Range(0, 24).Select(i => Limb(Along(i / 24f, x), Along((i + 1) / 24f, x), 2.6f, 2.6f))]), China);
        const int Tufts = 15;
        for (var i = 0; i < Tufts; i++)
        {
            var middle = (i + 0.5f) / Tufts;
            Add(Bumpy(Join(4, [.. Enumerable.Range(0, 6).Select(k => Ball(Along(middle + (Random(i, k) - 0.5f) / Tufts, 24 * Random(k, i) - 12), 6 + 3.4f * Random(i + 7, k)))]), 2, 1), Leaf);
        }
        for (var i = 0; i < 38; i++)
        {
            var at = Along((i + 0.5f) / 38, 0);
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // On the posts the height is taken from the place itself, so the direction is level;
            // on the bow it points away from the circle's middle. The roses wind around the path
            // by means of it.
            var outwards = Vector3.Normalize(at - V(0, MathF.Min(at.Y, straight), 0));
            Add(Ball(at + V(cos * 13, 0, 0) + outwards * (sin * 11), 4.8f), i % 3 == 0 ? Glaze.Mix(Rose, China, 0.65f) : i % 3 == 1 ? Rose : Red);
        }
    }

    void Tree()
    {
        Glaze[] crowns = [Glaze.Of(0xB3384A, 0xEE6A4C, 0xFFA873, 0), Glaze.Of(0x2F7A5A, 0x63B06A, 0xA9D98A, 0), Glaze.Of(0xD9688E, 0xFFB4CC, 0xFFE2EC, 0), Glaze.Of(0xC77A2A, 0xF7B944, 0xFFE083, 0)];
        // The cloth picks the crown's colour only for the three wooden bodies; otherwise it is the
        // second one.
        var crown = trim.Body == Oak || trim.Body == Walnut || trim.Body == Honey ? crowns[trim.Cloth == Red || trim.Cloth == Indigo ? 0 : trim.Cloth == Rose ? 2 : trim.Cloth == Mustard ? 3 : 1] : crowns[1];
        float size = tall / 150, radius = Math.Min(deep, wide) * 0.62f + 8;
        Pot(Math.Min(17, deep), 20, trim.Accent == Steel ? China : trim.Accent);
        model.Add(Join(3, Limb(V(0, 18, 0), V(-4, tall * 0.5f, 2), 4.5f, 3.4f), Limb(V(-4, tall * 0.5f, 2), V(3, tall * 0.8f, 0), 3.4f, 2.4f)), Bark);
        var balls = new List<Form> { Ball(V(0, tall * 0.86f, 0), radius) };
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // The eight balls climb from 0.7 to about 0.93 of tall, since size cancels the fixed
            // 150, while their spread follows the footprint.
            balls.Add(Ball(V(sin * radius * 0.75f, tall * 0.7f + i * 5 * size, cos * radius * 0.75f), radius * 0.55f));
        }
        model.Add(Join(7, [.. balls]), crown);
        if (!isRustic) return;
        foreach (var at in Over(V(0, tall * 0.84f, 0), radius * 1.12f, 22, -0.5f)) Add(Egg(at, V(5, 6.4f, 5)), Glaze.Of(0xE0982A, 0xFFDC4A, 0xFFF4A0, 0.4f));
    }
}
