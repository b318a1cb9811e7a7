/*
 * Models the free-standing furnishings of a room, from lamps and screens to vehicles, instruments
 * and ornaments, out of simple solids in clay. A kind string picks the branch, and a kind that no
 * branch names ends in the method's last, general shape. Sizes come from the shared fields tall,
 * wide and deep: y is the height above the floor, while wide and deep are half extents along z and
 * x. Solids go into the shared model, either through Add with one glaze or through model.Add with
 * a function that picks the glaze point by point. Ornament passes its food kinds on to Treats.
 */
using static Studio.Clay.F8;
using static Studio.Clay.Forms;
using static Studio.Clay.Rooms.Materials;

namespace Studio.Clay.Rooms;

sealed partial class Carpenter
{
    /// <summary>
    /// Neon and candle return early, so every other kind gets the shaded lamp below; "lantern"
    /// differs from the rest only in the glaze of its shade.
    /// </summary>
    void Lamp(string kind)
    {
        if (kind == "neon")
        {
            Add(Drum(V(0, 3, 0), 15, 6, 2), trim.Accent);
            Add(Limb(V(0, 4, 0), V(0, tall - 30, 0), 2.6f, 2.6f), trim.Accent);
            // The shaft runs along z and both barbs start at its end at z = 14, so the arrow
            // points towards positive z. The barbs reach 16 down but only 14 up.
            var arrow = Join(0, Limb(V(0, tall, -14), V(0, tall, 14), 3, 3), Limb(V(0, tall, 14), V(0, tall - 16, 2), 3, 3), Limb(V(0, tall, 14), V(0, tall + 14, 2), 3, 3));
            Add(Egg(V(-4, tall, 0), V(3, 24, 24)), trim.Body);
            Add(arrow, Glow);
            return;
        }
        if (kind == "candle")
        {
            Add(Drum(V(0, 3, 0), 13, 6, 2), trim.Accent);
            Add(Limb(V(0, 4, 0), V(0, tall * 0.7f, 0), 2.4f, 2.4f), trim.Accent);
            foreach (var side in (int[])[-1, 0, 1])
            {
                // With tall at 100 the middle arm ends at 80 and the outer ones at 72. A candle is
                // 14 high and centred 7 above that end, so it stands on it; the flame starts 13.6
                // above and thus dips into the candle's top.
                var top = V(0, tall * (side == 0 ? 0.8f : 0.72f), side * 14);
                Add(Limb(V(0, tall * 0.6f, 0), top, 1.6f, 1.6f), trim.Accent);
                Add(Drum(top + V(0, 7, 0), 2.8f, 14, 1), China);
                Add(Egg(top + V(0, 18, 0), V(2.4f, 4.4f, 2.4f)), Glow);
            }
            return;
        }
        Add(Drum(V(0, 3, 0), 13, 6, 2), trim.Accent);
        Add(Limb(V(0, 4, 0), V(0, tall - 20, 0), 2.2f, 2.2f), trim.Accent);
        var shade = Egg(V(0, tall - 8, 0), V(15, 17, 15));
        // The plain egg's field is held here so that the ribbed one can be built on top of it.
        var field = shade.At;
        // Taking a wave off the field pushes the surface in and out by about half a unit, which
        // gives ribs some 4.2 apart (a full turn divided by 1.5). The paint changes 12 above and
        // below the shade's middle, setting its two ends apart from the belly.
        model.Add(shade with { At = p => field(p) - Cos(p.Y * 1.5f) * 0.5f }, (p, _) => Glaze.Mix(kind == "lantern" ? Glaze.Of(0xE2483E, 0xFF7A55, 0xFFB98A, 0.1f) : Glow, trim.Cloth, MathF.Abs(p.Y - tall + 8) > 12 ? 1 : 0));
        foreach (var side in (int[])[-1, 1]) Add(Drum(V(0, tall - 8 + side * 17, 0), 7, 3.4f, 1), trim.Accent);
    }

    /// <summary>
    /// A sine moved on by a quarter turn is a cosine. Shape fields need it in this number type,
    /// while the paint functions work on plain floats with MathF.
    /// </summary>
    static F8 Cos(F8 angle) => Sin(angle + MathF.PI / 2);

    void Screen(string kind)
    {
        if (kind == "mirror")
        {
            Add(Egg(V(0, tall * 0.55f, 0), V(4, tall * 0.5f, wide * 0.85f)), trim.Accent);
            // The glass reaches 5.5 forward and the frame only 4, so it shows in front; being
            // smaller in height and width, it leaves a rim of the frame around it.
            Add(Egg(V(2.5f, tall * 0.55f, 0), V(3, tall * 0.43f, wide * 0.68f)), Glass);
            Add(Box(V(0, 3, 0), V(20, 6, 26), 2), trim.Body);
            return;
        }
        // Counts the gaps, not the posts: a wide of 40 gives 3 gaps and so 4 posts, at -40, -13.3,
        // 13.3 and 40. The minimum of 2 keeps the division below from meeting zero on a narrow
        // fence.
        var posts = Math.Max(2, (int)(wide / 12));
        if (kind == "fence")
        {
            for (var i = 0; i <= posts; i++) Add(Limb(V(0, 0, -wide + i * 2 * wide / posts), V(0, tall * 0.7f, -wide + i * 2 * wide / posts), 3.4f, 3.4f), trim.Body);
            foreach (var y in (float[])[tall * 0.25f, tall * 0.52f]) Add(Limb(V(0, y, -wide), V(0, y, wide), 2.4f, 2.4f), trim.Top);
            return;
        }
        // The two glazes meet along a wave about y = 18 that swings between 12 and 24 and repeats
        // every 52 units of z.
        model.Add(Box(V(0, tall / 2 + 3, 0), V(3, tall - 4, 2 * wide - 4), 1), (p, _) => Glaze.Mix(Paper, trim.Cloth, Step(0.5f, -0.5f, p.Y - 18 - 6 * MathF.Sin(p.Z * 0.12f))));
        // Five uprights make four panels. With wide at 42 they stand at -40, -20, 0, 20 and 40,
        // the thick ones at the ends and in the middle.
        for (var i = 0; i <= 4; i++) Add(Box(V(0, tall / 2 + 3, -wide + 2 + i * (wide - 2) / 2), V(6, tall, i % 2 == 0 ? 4 : 2), 1), trim.Body);
        // The exact comparison holds because the middle entry comes from the very same product;
        // change one and the other must follow, or the middle rail turns thick.
        foreach (var y in (float[])[4, tall * 0.55f, tall + 2]) Add(Box(V(0, y, 0), V(6, y == tall * 0.55f ? 2 : 4, 2 * wide), 1), trim.Body);
    }

    void Sign(string kind)
    {
        var high = kind == "banner" || tall > 110;
        // y is the middle of the board and half its half height. A low sign of 100 has its board
        // from 23 to 87, a high one of 120 from about 31 to 118. The width stops at 19 to each
        // side, however wide the place is.
        float y = high ? tall * 0.62f : tall * 0.55f, half = high ? tall * 0.36f : tall * 0.32f, side = Math.Min(wide, 19);
        if (kind == "easel")
            foreach (var leg in (int[])[-1, 1]) Add(Limb(V(4, 0, leg * 16), V(-4, tall, leg * 3), 2.2f, 2), trim.Body);
        else if (kind == "tv") Add(Box(V(-4, tall * 0.15f, 0), V(26, tall * 0.3f, 34), 2), trim.Top);
        else
        {
            Add(Drum(V(0, 2.5f, 0), 13, 5, 2), trim.Accent);
            Add(Limb(V(0, 2, 0), V(0, y + half, 0), 2.4f, 2.4f), trim.Accent);
        }
        Add(Box(V(2, y, 0), V(kind == "tv" ? 20 : 4, half * 2, side * 2), kind == "tv" ? 6 : 2), kind == "banner" ? trim.Cloth : trim.Body);
        // The panel's middle must follow the depth of the box behind it: the television's front
        // lies at x = 12, the board's at 4, and the panel stands out from either. It is 8 smaller
        // both ways, which leaves a border of 4.
        model.Add(Box(V(kind == "tv" ? 12 : 4.5f, y, 0), V(2, half * 2 - 8, side * 2 - 8), 1), (p, _) => kind == "tv"
            ? Glaze.Mix(Indigo, Mint, Step(-6, 10, p.Y - y + p.Z * 0.4f))
            : Glaze.Mix(Paper, trim.Cloth, Step(6.4f, 5.8f, MathF.Abs(MathF.Sqrt((p.Y - y) * (p.Y - y) + p.Z * p.Z) - 3)))); // a ring: the house's dish, never a letter
    }

    void Umbrella()
    {
        Add(Drum(V(0, 4, 0), 16, 8, 3), Stone);
        Add(Limb(V(0, 4, 0), V(0, tall, 0), 2.6f, 2.2f), trim.Accent);
        var radius = Math.Min(Math.Max(deep, wide), 44);
        // Keep holds on to the part where its field is negative, here all above tall - 22, so only
        // the dome of the egg remains. Four sine waves around the pole give eight wedges of 45
        // degrees in alternating glazes.
        model.Add(Egg(V(0, tall - 24, 0), V(radius, 30, radius)).Keep(p => tall - 22 - p.Y, 1.5f), (p, _) => MathF.Sin(MathF.Atan2(p.X, p.Z) * 4) > 0 ? trim.Cloth : Paper);
        Add(Ball(V(0, tall + 8, 0), 3.4f), trim.Accent);
    }

    /// <summary>
    /// The pond fills the whole oval of deep and wide; well and fountain share a round basin that
    /// takes the smaller of the two, so it never leaves the place.
    /// </summary>
    void Waterwork(string kind)
    {
        var radius = Math.Min(deep, wide);
        if (kind == "pond")
        {
            model.Add(Egg(V(0, 0, 0), V(deep, 3, wide)), (p, _) => Glaze.Mix(Water, China, 0.4f * Step(0.93f, 1, MathF.Sin(p.X * 0.2f + MathF.Sin(p.Z * 0.1f)))));
            for (var i = 0; i < 15; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 15);
                // The stones sit at 0.95 of the oval's half extents, so they cover the edge of the
                // water.
                Add(Egg(V(sin * deep * 0.95f, 2, cos * wide * 0.95f), V(9 + 4 * Random(i, 1), 6, 9 + 4 * Random(i, 2))), Stone);
            }
            Add(Drum(V(radius * 0.3f, 3.4f, -radius * 0.2f), 10, 2, 0.8f), Leaf);
            // Body and tail overlap around z = -1, which lets them melt into one fish. Its place
            // is fixed and does not scale with the pond.
            Add(Join(2, Egg(V(-10, 4, 8), V(4, 2, 10)), Egg(V(-10, 4, -3), V(6, 1.6f, 4))), Mustard);
            return;
        }
        var stone = trim.Top == Marble ? Marble : Stone;
        // The cutter spans 7 to 23 in height against the basin's 0 to 18, so it leaves a floor 7
        // thick and an open top. The wall is 7 thick too, so the radius has to be larger than
        // that.
        Add(Drum(V(0, 9, 0), radius, 18, 4).Cut(Drum(V(0, 15, 0), radius - 7, 16, 2).At, 1), stone);
        // One unit wider than the hollow, so that the water's edge is buried in the wall and no
        // gap shows.
        Add(Drum(V(0, 11, 0), radius - 6, 4, 1), Water);
        if (kind == "well")
        {
            foreach (var side in (int[])[-1, 1]) Add(Limb(V(0, 10, side * (radius - 5)), V(0, 70, side * (radius - 5)), 3, 3), trim.Body);
            Add(Box(V(0, 78, 0), V(44, 5, 2 * radius + 8), 2), trim.Cloth);
            Add(Drum(V(0, 48, 0), 7, 11, 2), trim.Top);
            return;
        }
        Add(Limb(V(0, 8, 0), V(0, 52, 0), 8, 5), stone);
        Add(Drum(V(0, 50, 0), radius * 0.5f, 7, 3), stone);
        Add(Drum(V(0, 53, 0), radius * 0.42f, 3, 1), Water);
        Add(Limb(V(0, 52, 0), V(0, 74, 0), 4, 2.4f), stone);
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            // Each jet goes out to 12 from the middle, then falls to 19; both limbs share the
            // point at 78, so they join without a break.
            Add(Join(1, Limb(V(0, 76, 0), V(sin * 12, 78, cos * 12), 2, 2), Limb(V(sin * 12, 78, cos * 12), V(sin * 19, 56, cos * 19), 2, 2.6f)), Water);
        }
    }

    void Vehicle(string kind)
    {
        if (kind is "surf" or "skate")
        {
            if (kind == "surf") model.Add(Egg(V(0, tall * 0.5f, 0), V(3, tall * 0.5f, 13)), (p, _) => MathF.Abs(p.Z) < 2.5f ? Paper : trim.Cloth);
            else
            {
                Add(Box(V(0, 8, 0), V(14, 3.4f, 40), 1.6f), trim.Cloth);
                foreach (var z in (float[])[-12, 12]) Add(Limb(V(-7, 4, z), V(7, 4, z), 3.6f, 3.6f), China);
            }
            return;
        }
        if (kind == "bicycle")
        {
            // A ring lies flat until turned. It is made at the origin, turned upright about its
            // own middle and only then moved; the hub at 17 sets the tyre of 15 plus 2.2 on the
            // floor.
            foreach (var side in (int[])[-1, 1]) Add(Ring(default, 15, 2.2f).Turn(default, 0, 0, MathF.PI / 2).Move(0, 17, side * 22), Charcoal);
            Add(Join(0, Limb(V(0, 17, -22), V(0, 34, -8), 2, 2), Limb(V(0, 34, -8), V(0, 36, 14), 2, 2), Limb(V(0, 36, 14), V(0, 17, 22), 2, 2), Limb(V(0, 34, -8), V(0, 18, 2), 2, 2), Limb(V(0, 18, 2), V(0, 36, 14), 2, 2)), trim.Cloth);
            Add(Limb(V(-9, 44, 16), V(9, 44, 16), 1.8f, 1.8f), trim.Accent);
            Add(Egg(V(0, 38, -9), V(5, 3, 8)), Walnut);
            Add(Box(V(0, 34, 26), V(18, 13, 14), 3), trim.Top);
            return;
        }
        if (kind == "boat")
        {
            // Only the lower half of the egg is kept, which makes the hull with its rim at 20.
            var hull = Egg(V(0, 20, 0), V(deep * 0.8f, 20, wide)).Keep(p => p.Y - 20, 1.5f);
            // The hollow reaches down to 7, so the hull keeps a solid bottom. Its glaze changes at
            // a height of 14, inside as well as outside.
            model.Add(hull.Cut(Egg(V(0, 22, 0), V(deep * 0.62f, 15, wide * 0.85f)).At, 1), (p, _) => p.Y > 14 ? trim.Cloth : trim.Top);
            foreach (var z in (float[])[-wide * 0.35f, wide * 0.35f]) Add(Box(V(0, 16, z), V(deep * 1.2f, 3, 9), 1.2f), trim.Body);
            return;
        }
        Add(Box(V(0, 18, 0), V(1.6f * deep, 20, 2 * wide - 4), 8), trim.Cloth);
        Add(Box(V(0, 34, -wide * 0.08f), V(1.3f * deep, 22, wide * 1.05f), 8), trim.Cloth);
        // Slightly wider than the cabin but shorter, so the glass comes through on the two sides
        // only and stays hidden at front and back.
        Add(Box(V(0, 36, -wide * 0.08f), V(1.36f * deep, 13, wide * 0.86f), 3), Glass);
        foreach (var side in (int[])[-1, 1])
            foreach (var end in (int[])[-1, 1])
            {
                Add(Drum(default, 10, 8, 3).Turn(default, 0, 0, MathF.PI / 2).Move(side * 0.78f * deep, 10, end * wide * 0.58f), Charcoal);
                // The hub is 1.5 thicker than the tyre, so it stands out by 0.75 on either face.
                Add(Drum(default, 5, 9.5f, 2).Turn(default, 0, 0, MathF.PI / 2).Move(side * 0.78f * deep, 10, end * wide * 0.58f), China);
            }
        foreach (var side in (int[])[-1, 1]) Add(Ball(V(side * deep * 0.5f, 20, wide - 4), 4), Glow);
    }

    void Instrument(string kind)
    {
        switch (kind)
        {
            case "piano":
                Piano();
                break;
            case "accordion":
                // The folds are 3 thick and 4 apart, which leaves the creases. The outermost ones
                // reach 11.5 and so run into the end boxes, which begin at 11.
                for (var i = 0; i < 6; i++) Add(Box(V(0, 14, -10 + i * 4), V(20, 24, 3), 1.2f), i % 2 == 0 ? trim.Cloth : Paper);
                foreach (var side in (int[])[-1, 1]) Add(Box(V(0, 14, side * 15), V(23, 27, 8), 3), trim.Body);
                break;
            case "guitar":
                Add(Join(5, Egg(V(0, 15, 0), V(5, 14, 14)), Egg(V(0, 32, 0), V(5, 10, 10))), trim.Top);
                Add(Egg(V(4, 22, 0), V(2, 5, 5)), Charcoal);
                Add(Limb(V(2, 36, 0), V(2, 72, 0), 2.4f, 2), Walnut);
                Add(Box(V(2, 76, 0), V(3, 11, 8), 1.2f), trim.Body);
                break;
            case "drum":
                Add(Drum(V(0, 30, 0), 30, 36, 6), trim.Cloth);
                Add(Drum(V(0, 48, 0), 28, 4, 1.5f), Paper);
                Add(Ring(V(0, 47, 0), 29, 2.4f), trim.Accent);
                Legs(20, 20, 14, 3.4f, trim.Body);
                foreach (var side in (int[])[-1, 1]) Add(Limb(V(-12, 52, side * 5), V(14, 52, side * 11), 1.8f, 2.4f), trim.Top);
                break;
            default:
                Add(Box(V(0, 12, 0), V(30, 22, 30), 3), trim.Body);
                Add(Drum(V(0, 25, 0), 12, 3, 1), Charcoal);
                // The horn widens from 4 to 15. The cutter is a thinner cone that begins further
                // in and ends beyond the mouth, so it opens the wide end and leaves a wall.
                Add(Join(1, Limb(V(-8, 24, 0), V(-10, 42, 0), 2, 3), Limb(V(-10, 42, 0), V(8, 58, 0), 4, 15)).Cut(Limb(V(-6, 46, 0), V(14, 63, 0), 2, 14).At, 1), Gold);
                break;
        }
    }

    void Outdoors(string kind)
    {
        var stone = trim.Top == Marble ? Marble : Stone;
        switch (kind)
        {
            case "column":
                // The plinths are 34 wide, so these limits keep them within the half width. Below
                // a wide of 19 the loop does not run and there is no column at all.
                for (var z = -wide + 20; z <= wide - 18; z += Unit)
                {
                    Add(Box(V(0, 4, z), V(34, 8, 34), 2), stone);
                    model.Add(Limb(V(0, 8, z), V(0, tall - 12, z), 13, 11), (p, _) => Glaze.Mix(stone, Stone, 0.5f * Step(0.2f, 0.8f, MathF.Sin(MathF.Atan2(p.X, p.Z - z) * 12))));
                    Add(Box(V(0, tall - 6, z), V(32, 9, 32), 3), stone);
                }
                break;
            case "arch":
                RoseArch();
                break;
            case "bridge":
                // The deck follows y = 16 - 14 z² / wide², from 16 in the middle to 2 at the ends.
                // Measured straight up, a slope seems further away than it is, so the field is
                // scaled by 0.8 to keep the march from overshooting; that covers slopes up to
                // 0.75, which means a wide of about 37 or more.
                var deck = new Form(p => Max(Abs(p.Y - (16 - p.Z * p.Z * (14 / (wide * wide)))) - 3, Max(Abs(p.X) - deep + 6, Abs(p.Z) - wide)) * 0.8f, V(0, 10, 0), wide + deep);
                model.Add(deck, (p, _) => Planks(p.X, p.Z, 9, 300, trim.Top));
                foreach (var side in (int[])[-1, 1])
                    for (var i = -2; i <= 2; i++)
                    {
                        // The deck's curve again in plain floats, so that the posts stand on it.
                        // With wide at 45 the post at z = 20 starts at about 13.2. The curve is
                        // written out once more for the handrail, and all three must change
                        // together.
                        float z = i * (wide - 5) / 2, y = 16 - z * z * 14 / (wide * wide);
                        Add(Limb(V(side * (deep - 7), y, z), V(side * (deep - 7), y + 22, z), 2.6f, 2.6f), trim.Cloth);
                        // Five posts have four rails between them, so the last post starts none.
                        // The 37 is the deck's 16 plus the rail's 21.
                        if (i < 2) Add(Limb(V(side * (deep - 7), y + 21, z), V(side * (deep - 7), 37 - MathF.Pow((i + 1) * (wide - 5) / 2, 2) * 14 / (wide * wide), (i + 1) * (wide - 5) / 2), 2.4f, 2.4f), trim.Cloth);
                    }
                break;
            case "stone":
                Add(Drum(V(0, 5, 0), 18, 11, 4), Stone);
                Add(Limb(V(0, 8, 0), V(0, 40, 0), 9, 7), Stone);
                Add(Drum(V(0, 45, 0), 16, 8, 3), Stone);
                // On a side face the smaller of |x| and |z| is the distance from the face's middle
                // line, so each of the four sides gets a lit window 13 square. At (10, 60, 3) the
                // measure is 3 and glows; the top, 10 above the middle, stays stone.
                model.Add(Box(V(0, 58, 0), V(20, 20, 20), 2.5f), (p, _) => MathF.Max(MathF.Min(MathF.Abs(p.X), MathF.Abs(p.Z)), MathF.Abs(p.Y - 58)) < 6.5f ? Glow : Stone);
                Add(Join(3, Drum(V(0, 71, 0), 23, 5, 2), Limb(V(0, 72, 0), V(0, 84, 0), 13, 3)), Stone);
                break;
            case "hoop":
                Add(Drum(V(0, 4, 0), 17, 8, 3), Charcoal);
                Add(Limb(V(0, 4, 0), V(0, tall - 20, 0), 3.4f, 3), trim.Accent);
                Add(Box(V(4, tall - 12, 0), V(4, 30, 40), 2), China);
                Add(Ring(V(17, tall - 22, 0), 10, 1.8f), Red);
                break;
            case "mailbox":
                Add(Limb(V(0, 0, 0), V(0, 34, 0), 4, 4), trim.Accent);
                Add(Box(V(0, 48, 0), V(32, 30, 26), 10), trim.Cloth);
                Add(Box(V(16, 52, 0), V(3, 4, 15), 1), Charcoal);
                break;
            case "hydrant":
                Add(Drum(V(0, 3, 0), 12, 6, 2), trim.Cloth);
                Add(Join(2, Limb(V(0, 4, 0), V(0, 26, 0), 8.5f, 8.5f), Limb(V(0, 18, -13), V(0, 18, 13), 4.4f, 4.4f)), trim.Cloth);
                Add(Drum(V(0, 27, 0), 10, 3, 1), trim.Accent);
                Add(Ball(V(0, 34, 0), 4), trim.Accent);
                break;
            default:
                Add(Box(V(0, tall * 0.42f, 0), V(30, tall * 0.8f, 32), 6), trim.Cloth);
                Add(Egg(V(0, tall * 0.9f, 0), V(13, 13, 13)), China);
                Add(Box(V(15, tall * 0.55f, 0), V(3, 18, 22), 2), Paper);
                Add(Limb(V(6, tall * 0.5f, 17), V(12, 20, 20), 2, 2), Charcoal);
                break;
        }
    }

    /// <summary>Small things that stand about.</summary>
    void Ornament(string kind)
    {
        switch (kind)
        {
            case "clock":
                Add(Box(V(0, tall * 0.4f, 0), V(22, tall * 0.8f, 24), 3), trim.Body);
                Add(Drum(default, 16, 16, 4).Turn(default, 0, 0, MathF.PI / 2).Move(0, tall * 0.84f, 0), trim.Body);
                Add(Drum(default, 12.5f, 18, 1).Turn(default, 0, 0, MathF.PI / 2).Move(0, tall * 0.84f, 0), Paper);
                Add(Join(0, Limb(V(10, tall * 0.84f, 0), V(10, tall * 0.84f + 8, 0), 1.2f, 1), Limb(V(10, tall * 0.84f, 0), V(10, tall * 0.84f - 2, 6), 1.2f, 1)), Charcoal);
                break;
            case "basket" or "sack" or "crate":
                if (kind == "crate") model.Add(Box(V(0, 13, 0), V(32, 26, 34), 2), (p, _) => Planks(p.Z, p.Y, 8.6f, 200, trim.Top));
                else if (kind == "sack") Sack();
                else Pot(17, 17, trim.Top);
                // Fruit for basket and crate; the sack stays closed. Steps of 2.4 radians come
                // close to the golden angle and spread the balls without rows, at two heights 4
                // apart.
                for (var i = 0; i < 6 && kind != "sack"; i++)
                {
                    var (sin, cos) = MathF.SinCos(i * 2.4f);
                    Add(Ball(V(sin * 8, (kind == "crate" ? 26 : 19) + i % 2 * 4, cos * 8), 7), i % 3 == 0 ? Mustard : i % 3 == 1 ? Red : Green);
                }
                break;
            case "barrel":
                // The tall egg is cut to the heights 1 to 47, where its radius has shrunk from 21
                // to about 18, hence the bulge. The hoops lie at 11 and 37, and the factor 20
                // turns the angle into a length around the barrel.
                model.Add(Egg(V(0, 24, 0), V(21, 44, 21)).Keep(p => Abs(p.Y - 24) - 23, 2), (p, _) => MathF.Abs(MathF.Abs(p.Y - 24) - 13) < 2.4f ? trim.Accent : Planks(p.Y, MathF.Atan2(p.X, p.Z) * 20, 7, 300, trim.Top));
                Add(Ball(V(21, 18, 0), 3), trim.Cloth);
                break;
            case "kettle":
                Add(Drum(V(0, 8, 0), 14, 16, 3), trim.Body);
                Add(Egg(V(0, 26, 0), V(14, 12, 14)), Charcoal);
                Add(Limb(V(10, 26, 0), V(20, 34, 0), 3, 2), Charcoal);
                Add(Ball(V(0, 39, 0), 2.6f), Gold);
                break;
            case "cakestand" or "ham" or "popcorn" or "gumball" or "bottle":
                Treats(kind);
                break;
            case "globe":
                SnowGlobe();
                break;
            case "balloon":
                for (var i = 0; i < 4; i++)
                {
                    // Each balloon hangs 13 below the one before, and its string ends in its
                    // middle, out of sight.
                    var at = V(MathF.Sin(i * 1.7f) * 11, tall - 10 - i * 13, MathF.Cos(i * 1.7f) * 13);
                    Add(Limb(V(0, 6, 0), at, 0.8f, 0.8f), Paper);
                    Add(Egg(at, V(12, 14, 12)), i == 0 ? trim.Cloth : i == 1 ? Mustard : i == 2 ? Mint : Rose);
                }
                Add(Box(V(0, 5, 0), V(13, 10, 13), 2), trim.Accent);
                break;
            // The guarded case must stay ahead of the plain one, which would otherwise take every
            // statue.
            case "statue" when isRustic:
                MarbleStatue();
                break;
            case "statue":
                LuckyCat(tall / 60);
                break;
            default:
                Doll();
                break;
        }
    }

    void Treats(string kind)
    {
        Add(Drum(V(0, 12, 0), 15, 24, 3), trim.Body);
        if (kind == "cakestand")
            foreach (var (y, radius) in new[] { (30, 17f), (44, 12f), (57, 7f) })
            {
                Add(Drum(V(0, y, 0), radius, 2.4f, 1), China);
                // The cake rests on its plate, from 1 to 9 above the plate's middle, and 3 of the
                // plate's edge stay free.
                Add(Drum(V(0, y + 5, 0), radius - 3, 8, 2.6f), y == 44 ? Paper : Rose);
            }
        else if (kind == "ham") Add(Join(4, Egg(V(0, 38, 0), V(13, 10, 17)), Limb(V(0, 42, 14), V(0, 48, 24), 4, 2.6f)), Terracotta);
        else if (kind == "bottle")
            for (var i = 0; i < 3; i++) Add(Join(2, Limb(V(0, 25, (i - 1) * 10), V(0, 36, (i - 1) * 10), 4.4f, 4.4f), Limb(V(0, 36, (i - 1) * 10), V(0, 48, (i - 1) * 10), 2, 1.8f)), i == 1 ? Green : trim.Cloth);
        else
        {
            Add(Ball(V(0, 42, 0), 18), Glass);
            for (var i = 0; i < 14; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                // The balls lie 12 from the axis and are 7.2 thick, so they come through the
                // globe's 18 and show on its outside. With a reach below 10.8 those at middle
                // height would vanish inside.
                Add(Ball(V(sin * 12, 34 + i * 1.4f, cos * 12), 7.2f), kind == "popcorn" ? Paper : i % 4 == 0 ? Red : i % 4 == 1 ? Mustard : i % 4 == 2 ? Mint : Rose);
            }
            Add(Drum(V(0, 61, 0), 9, 5, 2), trim.Accent);
        }
    }
}
