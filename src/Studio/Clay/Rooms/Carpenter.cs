/*
 * Turns a shape name, a style and a size into the clay model of one piece of furniture. The static
 * Build makes a carpenter for that piece; the constructor works out the trim, isRustic and the
 * measures, and the inner Build picks the method for the shape. These methods return nothing but
 * add forms to the one model, which is handed back at the end. Heights count from the floor at y =
 * 0, x runs to the front and z to the side. A glaze is one value or a function of the point and,
 * where needed, of the way the surface faces.
 */
using static Studio.Clay.Forms;
using static Studio.Clay.Rooms.Materials;

namespace Studio.Clay.Rooms;

/// <summary>
/// Builds a piece of furniture around the middle of its footprint. Its front is +x. What a sitting guest has behind him lies on the
/// layer "back", what he has before him, seen from there, on the layer "seat".
/// </summary>
sealed partial class Carpenter
{
    /// <summary>The measure in which pieces are built: one of size 1 by 2 is that wide and twice as long.</summary>
    public const float Unit = 45.5f;

    /// <summary>How many cells of the floor a piece of that size takes.</summary>
    public static int Cells(int size) => (int)MathF.Round(size * Unit / FloorView.Cell);

    /// <summary>How high a table's top is.</summary>
    public const float TableHeight = 37, CounterHeight = 41, SeatHeight = 19;

    /// <summary>How high a piece is built.</summary>
    public static float HeightOf(int height) => 12 + height * 28;

    readonly Model model = new() { CornerReach = 16, ShadowReach = 90, Floor = 0, Fine = 0.12f };
    readonly Trim trim;

    /// <summary>Half of the footprint, front to back and side to side, and the height.</summary>
    readonly float deep, wide, tall;

    /// <summary>
    /// Set by the style's name alone, not by the trim. It swaps whole designs, such as a domed oven
    /// for a square one or a sack for a bale.
    /// </summary>
    readonly bool isRustic;

    Carpenter(string style, int width, int depth, int height)
    {
        trim = Trim.Of(style);
        isRustic = style.StartsWith("terracotta", StringComparison.Ordinal);
        // Width runs along x and becomes deep, while depth runs along z and becomes wide. A piece
        // of 1 by 2 gets deep = 20.75 and wide = 43.5. Taking off 2 on each side leaves a gap of 4
        // between neighbours.
        deep = width * Unit / 2 - 2;
        wide = depth * Unit / 2 - 2;
        tall = HeightOf(height);
    }

    /// <summary>
    /// Each call has a carpenter and a model of its own, so nothing carries over from one piece to
    /// the next.
    /// </summary>
    public static Model Build(string shape, string style, int width, int depth, int height)
    {
        var carpenter = new Carpenter(style, width, depth, height);
        carpenter.Build(shape);
        return carpenter.model;
    }

    void Build(string shape)
    {
        // Names have to match exactly, capitals included. One that is not listed raises no error
        // here but goes to Ornament, so a new shape needs its own case. Where a method builds
        // several kinds, it is given the name to tell them apart.
        switch (shape)
        {
            case "table": Table(); break;
            case "roundtable": RoundTable(); break;
            case "clothtable": ClothTable(); break;
            case "chair": Chair(arms: false); break;
            case "armchair": Chair(arms: true); break;
            case "stool": Stool(); break;
            case "bench": Bench(); break;
            case "cushion": Add(Box(V(0, 3.5f, 0), V(34, 7, 34), 3.4f), trim.Cloth); break;
            case "rug": Rug(); break;
            case "counter" or "bar": Counter(); break;
            case "stove" or "grill": Stove(); break;
            case "oven": Oven(); break;
            case "fridge" or "cabinet" or "arcade" or "jukebox": Cupboard(shape); break;
            case "shelf" or "showcase": Shelf(glass: shape == "showcase"); break;
            case "plant": Plant(); break;
            case "vase": Vase(); break;
            case "flowerbox": FlowerBox(); break;
            case "bush": Bush(); break;
            case "tree": Tree(); break;
            case "lamp" or "lantern" or "candle" or "neon": Lamp(shape); break;
            case "screen" or "fence" or "mirror": Screen(shape); break;
            case "sign" or "banner" or "easel" or "tv": Sign(shape); break;
            case "umbrella" or "awning": Umbrella(); break;
            case "fountain" or "pond" or "well": Waterwork(shape); break;
            case "car" or "boat" or "bicycle" or "skate" or "surf": Vehicle(shape); break;
            case "piano" or "accordion" or "guitar" or "drum" or "gramophone": Instrument(shape); break;
            case "column" or "arch" or "bridge" or "stone" or "hoop" or "mailbox" or "hydrant" or "pump": Outdoors(shape); break;
            default: Ornament(shape); break;
        }
    }

    /// <summary>
    /// Short for a part in one glaze. A part that is coloured point by point or belongs to a named
    /// layer has to go through model.Add.
    /// </summary>
    void Add(Form form, Glaze glaze) => model.Add(form, glaze);

    /// <summary>
    /// Places four legs at plus and minus x and z. They lean inwards by 4 percent and thicken by 15
    /// percent towards the top: for x = 14 the upper end is at 13.44. Callers choose high so that
    /// this end vanishes inside the seat or plate.
    /// </summary>
    void Legs(float x, float z, float high, float thick, Glaze glaze, string layer = "")
    {
        foreach (var side in (int[])[-1, 1])
            foreach (var end in (int[])[-1, 1])
                model.Add(layer, Limb(V(side * x, 0, end * z), V(side * x * 0.96f, high, end * z * 0.96f), thick, thick * 1.15f), glaze);
    }

    // ---- tables

    /// <summary>On a floor of marble a white table could hardly be seen.</summary>
    Glaze TableTop => trim.Top == Marble ? Glaze.Mix(Marble, trim.Cloth, 0.5f) : trim.Top;

    void Table()
    {
        Legs(deep - 8, wide - 8, TableHeight - 4, 3.6f, trim.Body);
        model.Add(Box(V(0, TableHeight - 3, 0), V(2 * deep, 6.5f, 2 * wide), 2.8f), (p, _) => Planks(p.X, p.Z, 14.4f, 400, TableTop));
        // The runner is slightly longer and thicker than the plate, so it shows on top and at both
        // ends. Its pale stripe lies between 6.8 and 8.6 from the middle. The two steps are never
        // above zero together, so their sum stays within 1.
        model.Add(Box(V(0, TableHeight - 2.7f, 0), V(2 * deep + 1.8f, 7.6f, 25), 1.5f), (p, _) => Glaze.Mix(Paper, trim.Cloth, Step(8.6f, 9.2f, MathF.Abs(p.Z)) + Step(6.8f, 6.2f, MathF.Abs(p.Z))));
    }

    void RoundTable()
    {
        var radius = Math.Min(deep, wide);
        Add(Drum(V(0, 2.5f, 0), radius * 0.55f, 5, 2), trim.Accent);
        Add(Limb(V(0, 4, 0), V(0, TableHeight - 6, 0), 5, 4), trim.Accent);
        Add(Drum(V(0, TableHeight - 3, 0), radius, 6.5f, 2.8f), TableTop);
        // The cloth's colour fills the middle up to half the radius, and a pale rim follows from
        // 0.53 to the edge at 0.62.
        model.Add(Drum(V(0, TableHeight - 2.2f, 0), radius * 0.62f, 6, 1.5f), (p, _) => Glaze.Mix(trim.Cloth, Paper, Step(radius * 0.5f, radius * 0.53f, MathF.Sqrt(p.X * p.X + p.Z * p.Z))));
    }

    /// <summary>A cloth in the pattern of the house: checks in Italy, a plain hem elsewhere.</summary>
    void ClothTable()
    {
        Legs(deep - 9, wide - 9, TableHeight - 4, 3.6f, trim.Body);
        model.Add(Box(V(0, TableHeight - 7, 0), V(2 * deep, 14, 2 * wide), 3), (p, n) =>
        {
            // Picks the two directions that lie in the face: z and x on top, z and y at front and
            // back, x and y at the sides. Without this the checks would smear into stripes on the
            // hanging cloth. Each direction adds half, which gives three tones: pale, mixed and
            // full where both bands cross.
            float a = n.Y > 0.5f || MathF.Abs(n.X) > 0.5f ? p.Z : p.X, b = n.Y > 0.5f ? p.X : p.Y;
            // The cloth hangs from 37 down to 23, so the coloured hem is its lowest 3 units.
            if (trim.Top == Marble) return p.Y < TableHeight - 11 ? trim.Cloth : Paper;
            return Glaze.Mix(Paper, trim.Cloth, 0.5f * (Step(-0.1f, 0.1f, MathF.Sin(a * 0.42f)) + Step(-0.1f, 0.1f, MathF.Sin(b * 0.42f))));
        });
        Add(Limb(V(0, TableHeight, 0), V(0, TableHeight + 8, 0), 3.4f, 2.4f), China);
        Add(Ball(V(0, TableHeight + 11, 0), 4.2f), trim.Cloth);
    }

    // ---- seats

    void Chair(bool arms)
    {
        const float Half = 17;
        Legs(14, 14, SeatHeight - 4, 2.8f, trim.Accent == Steel ? Steel : trim.Body, "seat");
        model.Add("seat", Box(V(0, SeatHeight - 4.5f, 0), V(2 * Half + 3, 5, 2 * Half + 3), 2.4f), trim.Body);
        model.Add("seat", Box(V(0, SeatHeight - 0.5f, 0), V(2 * Half - 1, 6, 2 * Half - 1), 3), trim.Cloth);
        foreach (var side in (int[])[-1, 1]) model.Add("back", Limb(V(-Half - 0.5f, SeatHeight - 4, side * 14.5f), V(-Half - 0.5f, 47, side * 14.5f), 2.4f, 2.4f), trim.Body);
        model.Add("back", Box(V(-Half - 0.5f, 43, 0), V(4.5f, 15, 2 * Half + 2), 2.2f), arms ? trim.Cloth : trim.Body);
        if (!arms) return;
        foreach (var side in (int[])[-1, 1])
        {
            // The arm at +z is the one nearer to the viewer, so it has a layer of its own. The far
            // arm stays with the seat.
            model.Add(side > 0 ? "arm" : "seat", Limb(V(-Half, 31, side * 18), V(13, 31, side * 18), 2.8f, 2.8f), trim.Body);
            model.Add(side > 0 ? "arm" : "seat", Limb(V(13, 31, side * 18), V(13, 16, side * 18), 2.4f, 2.4f), trim.Body);
        }
    }

    void Stool()
    {
        Legs(12, 12, SeatHeight - 4, 2.6f, trim.Accent, "seat");
        model.Add("seat", Drum(V(0, SeatHeight - 3.5f, 0), 18, 5, 2), trim.Body);
        model.Add("seat", Drum(V(0, SeatHeight, 0), 17.5f, 6, 3), trim.Cloth);
        model.Add("seat", Drum(V(0, SeatHeight - 5.5f, 0), 18.6f, 2.4f, 1), trim.Accent);
    }

    void Bench()
    {
        Legs(deep - 6, wide - 6, SeatHeight - 4, 3, trim.Accent);
        model.Add(Box(V(0, SeatHeight - 2, 0), V(2 * deep - 4, 6, 2 * wide), 2.6f), (p, _) => Planks(p.Z, p.X, 10, 300, trim.Top));
        Add(Box(V(-deep + 4, 40, 0), V(5, 14, 2 * wide), 2.4f), trim.Body);
        foreach (var side in (int[])[-1, 1])
        {
            Add(Limb(V(-deep + 4, 16, side * (wide - 7)), V(-deep + 4, 44, side * (wide - 7)), 2.6f, 2.6f), trim.Body);
            Add(Box(V(2, SeatHeight + 5, side * (wide * 0.52f)), V(24, 9, 24), 4.2f), trim.Cloth);
        }
    }

    void Rug() => model.Add(Box(V(0, 1.2f, 0), V(2 * deep, 2.4f, 2 * wide), 1.1f), (p, _) =>
    {
        // Distance to the nearest border. The product of the two steps below is 1 only between 6
        // and 10, which draws a pale frame: at 8 it is 1 * 1, at 3 and at 20 it is 0.
        var edge = MathF.Min(deep - MathF.Abs(p.X), wide - MathF.Abs(p.Z));
        // Where the product of the sines is negative the plain cloth remains, so the pale spots
        // sit in every other field of the pattern.
        var ground = Glaze.Mix(trim.Cloth, Paper, 0.25f * Step(0.2f, 0.5f, MathF.Sin(p.X * 0.3f) * MathF.Sin(p.Z * 0.3f)));
        return Glaze.Mix(ground, Paper, Step(5, 6, edge) * Step(11, 10, edge));
    });

    // ---- the kitchen

    void Counter()
    {
        // Subtracting the rounded value leaves the distance to the nearest multiple of 12, and the
        // last factor brings it back into clay units. At p.Z = 25 that is 1, between the groove's
        // edge at 0.4 and the full body colour from 1.4 on.
        model.Add(Box(V(-1, 17, 0), V(2 * deep - 6, 34, 2 * wide), 2), (p, _) => Glaze.Mix(trim.Accent, trim.Body, Step(0.4f, 1.4f, MathF.Abs(p.Z / 12 - MathF.Round(p.Z / 12)) * 12)));
        Add(Box(V(0, CounterHeight - 3.5f, 0), V(2 * deep, 7, 2 * wide + 2), 3), trim.Top);
        Add(Box(V(0, 3, 0), V(2 * deep - 4, 6, 2 * wide + 1), 1), trim.Accent);
    }

    void Stove()
    {
        var body = trim.Body == Steel ? Glaze.Of(0x8F8AA3, 0xD9DBE6, 0xF6F8FC, 0.3f) : trim.Body;
        Add(Box(V(0, 18.5f, 0), V(2 * deep, 37, 2 * wide), 3), body);
        Add(Box(V(0, CounterHeight - 2.5f, 0), V(2 * deep + 2, 5, 2 * wide + 2), 2), Steel);
        model.Add(Box(V(deep, 14.5f, 0), V(3, 19, wide * 1.3f), 2.5f), (p, _) => MathF.Abs(p.Z) < wide * 0.5f && MathF.Abs(p.Y - 14) < 6 ? Glaze.Of(0xD2552E, 0xFF9A3C, 0xFFD27A, 0.5f) : Charcoal);
        Add(Limb(V(deep + 4, 26.5f, -wide * 0.5f), V(deep + 4, 26.5f, wide * 0.5f), 1.5f, 1.5f), Steel);
        // The offsets -1.5, -0.5, 0.5 and 1.5 centre the four knobs on the door.
        for (var i = 0; i < 4; i++) Add(Egg(V(deep + 1, 32, (i - 1.5f) * wide * 0.4f), V(3, 3.3f, 3.3f)), Red);
        foreach (var side in (int[])[-1, 1])
        {
            Add(Drum(V(0, CounterHeight + 0.5f, side * wide * 0.48f), wide * 0.4f, 2.4f, 1), Charcoal);
            Add(Ring(V(0, CounterHeight + 2, side * wide * 0.48f), wide * 0.28f, 1.4f), Glaze.Of(0xE8602C, 0xFF9A3C, 0xFFD27A));
        }
        // The pot stands on the plate at -z, the one farther from the viewer, and so leaves the
        // other in sight. Its parts are placed from this point at its foot.
        var pot = V(0, CounterHeight + 2.5f, -wide * 0.48f);
        Add(Drum(pot + V(0, 9, 0), 14.5f, 18, 4), trim.Cloth);
        Add(Egg(pot + V(0, 18, 0), V(14, 6, 14)), Glaze.Mix(trim.Cloth, Paper, 0.35f));
        Add(Ball(pot + V(0, 26, 0), 3), Walnut);
    }

    void Oven()
    {
        // The egg would reach down to -10, so Keep cuts it off flat at 2.
        var dome = Egg(V(-4, 34, 0), V(deep, 44, wide)).Keep(p => 2 - p.Y, 2);
        if (!isRustic)
        {
            Add(Box(V(0, tall / 2, 0), V(2 * deep, tall, 2 * wide), 5), trim.Body);
            model.Add(Box(V(deep, tall * 0.45f, 0), V(3, tall * 0.5f, wide * 1.4f), 3), (p, _) => MathF.Abs(p.Z) < wide * 0.55f && MathF.Abs(p.Y - tall * 0.45f) < tall * 0.17f ? Glow : Charcoal);
            for (var i = 0; i < 3; i++) Add(Ball(V(deep + 1, tall - 8, (i - 1) * 14), 3.4f), trim.Accent);
            return;
        }
        // The angle times 30 gives a length around the dome, as on a circle of radius 30. The
        // shift of 4.5 is half of 9 and applies only where Odd holds, so the upright joints of
        // neighbouring courses do not meet.
        model.Add(dome, (p, _) => Glaze.Mix(Plaster, Terracotta, Step(0.5f, 1.2f, Joint(MathF.Atan2(p.X, p.Z) * 30 + (Odd(0, p.Y, 9) ? 4.5f : 0), p.Y, 9))));
        Add(Drum(V(-8, 84, 0), 8, 22, 2), Terracotta);
        // Only the part of the mouth that faces the front glows; its rim stays dark because the
        // surface turns away there.
        model.Add(Egg(V(deep * 0.72f, 20, 0), V(14, 17, 18)).Keep(p => 3 - p.Y, 1), (p, n) => n.X > 0.6f ? Glaze.Of(0xD2552E, 0xFFA63C, 0xFFE08A, 0) : Charcoal);
        Add(Box(V(deep * 0.8f, 3, 0), V(22, 6, 40), 2), Stone);
    }

    void Cupboard(string kind)
    {
        Add(Box(V(-2, tall / 2 + 2, 0), V(2 * deep - 6, tall, 2 * wide), kind == "fridge" ? 8 : 4), trim.Body);
        // One unit before the face of the case, which ends at deep - 5, so doors and screens set
        // here stand out from it.
        var front = deep - 4;
        if (kind == "fridge")
        {
            Add(Box(V(front - 1, tall * 0.62f, 0), V(4, 1.4f, 2 * wide + 0.4f), 0.6f), Charcoal);
            foreach (var y in (float[])[tall * 0.45f, tall * 0.78f]) Add(Limb(V(front + 3, y - 6, wide * 0.6f), V(front + 3, y + 6, wide * 0.6f), 2, 2), China);
        }
        if (kind == "cabinet")
        {
            model.Add(Box(V(front, tall * 0.52f, 0), V(3, tall * 0.78f, 2 * wide - 10), 1.5f), (p, _) => MathF.Abs(p.Z) < 1 ? trim.Accent : trim.Top);
            foreach (var side in (int[])[-1, 1]) Add(Ball(V(front + 3, tall * 0.52f, side * 5), 2.2f), trim.Accent);
        }
        if (kind is "arcade" or "jukebox")
        {
            // The drum is turned around the origin to face the front and then lifted to the top.
            // Its lower half disappears in the case and the upper half forms the round head, about
            // wide higher than tall.
            Add(Drum(V(-2, 0, 0), wide, 2 * deep - 8, 4).Turn(default, 0, 0, MathF.PI / 2).Move(0, tall, 0), trim.Accent);
            model.Add(Box(V(front, tall * 0.74f, 0), V(3, tall * 0.34f, 2 * wide - 10), 2), (p, _) => Glaze.Mix(Lilac, Glow, Step(0, 0.6f, MathF.Sin(p.Z * 0.5f) * MathF.Sin(p.Y * 0.4f))));
            for (var i = 0; i < 3; i++) Add(Ball(V(front + 2, tall * 0.42f, (i - 1) * 9), 3), i == 0 ? Red : i == 1 ? Mustard : Mint);
            Add(Box(V(front + 1, tall * 0.2f, 0), V(3, tall * 0.2f, 2 * wide - 14), 2), Charcoal);
        }
    }

    void Shelf(bool glass)
    {
        Add(Box(V(-deep + 5, tall / 2, 0), V(4, tall, 2 * wide), 1.5f), trim.Accent);
        foreach (var side in (int[])[-1, 1]) Add(Box(V(-2, tall / 2, side * (wide - 2)), V(2 * deep - 10, tall, 4), 1.5f), trim.Body);
        // One board for each full 30 of height, but at least three, which also keeps the divisor
        // below from being zero. With tall = 124 there are four, at 4, 43.3, 82.7 and 122.
        var boards = Math.Max(3, (int)(tall / 30));
        Glaze[] goods = [China, trim.Cloth, Mustard, Mint, Red, Indigo];
        for (var i = 0; i < boards; i++)
        {
            var y = 4 + i * (tall - 6) / (boards - 1);
            Add(Box(V(-2, y, 0), V(2 * deep - 8, 4, 2 * wide), 1.4f), trim.Top);
            // The top board closes the shelf and carries no goods.
            if (i == boards - 1) break;
            for (var z = -wide + 12; z < wide - 8; z += 15)
            {
                // For values from 0 to 1 the factor 5.99 stays below 6, so the index fits the six
                // goods; it has to change with their number. Swapping the arguments in the next
                // line gives a second value, so that shape does not depend on colour.
                var color = goods[(int)(Random(i, z) * 5.99f)];
                // The drum's lower end is at y + 2, exactly the upper side of a board 4 thick.
                if (Random(z, i) > 0.45f) Add(Drum(V(-1, y + 8, z), 5.6f, 12, 2.4f), color);
                else Add(Egg(V(-1, y + 7, z), V(6.4f, 6, 6.4f)), color);
            }
        }
        // The pane covers only the part from 0.05 to 0.55 of the height.
        if (glass) Add(Box(V(deep - 8, tall * 0.3f, 0), V(2, tall * 0.5f, 2 * wide), 1), Glass);
    }
}
