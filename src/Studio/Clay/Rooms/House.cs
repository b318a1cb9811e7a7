/*
 * Builds the floor with its deck and the two back walls into one model, with parts named "floor"
 * and "wall". Country chooses materials and the wall builder, Tier mostly the colours. AddWalls
 * runs the chosen builder twice, once for each wall, and the Wall it hands over turns places along
 * the wall into places in the room, so a builder describes a wall only once. Walls are divided
 * into equal bays; the last bay of the left wall holds the door. Painted light on the floor uses
 * the same bays, so windows, lamps and light must move together.
 */
using static Studio.Clay.F8;
using static Studio.Clay.Forms;
using static Studio.Clay.Rooms.Materials;

namespace Studio.Clay.Rooms;

/// <summary>
/// The shell of a restaurant: floor and deck, and the two walls behind. The far corner lies at the origin; x runs down to the right
/// on the screen, z down to the left.
/// </summary>
/// <param name="Country">2 Japan, 3 Italy, 4 France, 5 America, 99 the hut in the woods.</param>
/// <param name="Tier">0 to 4: every second level the house is rebuilt, larger and richer.</param>
/// <param name="Cells">How many floor cells a side is long.</param>
/// <param name="Kitchen">The cells that are tiled.</param>
sealed record House(int Country, int Tier, int Cells, RestaurantContentRect? Kitchen)
{
    /// <summary>
    /// Two measures meet here: places on the floor grid count in Unit, while heights and most
    /// roundings are plain clay units. Length and Side are the same length, the first in Unit, the
    /// second in clay.
    /// </summary>
    const float Unit = Carpenter.Unit, High = 226;

    /// <summary>How long a wall is, in the carpenters' measure.</summary>
    float Length => Cells * FloorView.Cell / Unit;

    float Side => Cells * FloorView.Cell;

    Model New() => new() { CornerReach = 26, ShadowReach = 240, Fine = 0.25f };

    /// <summary>A box between two places on the grid of the floor.</summary>
    static Form Slab(float x0, float z0, float x1, float z1, float low, float high, float round) =>
        Box(V((x0 + x1) / 2 * Unit, (low + high) / 2, (z0 + z1) / 2 * Unit), V((x1 - x0) * Unit, high - low, (z1 - z0) * Unit), round);

    // ---- the floor

    public Model Build()
    {
        var model = New();
        AddFloor(model);
        AddWalls(model);
        return model;
    }

    void AddFloor(Model model)
    {
        model.Add("floor", Slab(0, 0, Length, Length, -16, 0, 1), (p, n) => n.Y > 0.5f ? Ground(p.X, p.Z) : Edge);
        // one step lower, a deck along both open sides
        model.Add("floor", Slab(-0.3f, Length, Length + 0.95f, Length + 0.95f, -22, -9, 2), (p, _) => DeckAt(p.X, p.Z));
        // The two strips overlap in the near corner. This one is 0.2 lower, so their tops do not
        // lie in one plane there. X and z change places, so the pattern runs along this side as it
        // does along the other.
        model.Add("floor", Slab(Length, -0.3f, Length + 0.95f, Length + 0.95f, -22, -9.2f, 2), (p, _) => DeckAt(p.Z, p.X));
        // Feet from the garden's ground at -40 up to -20, which is 2 inside the deck, whose
        // underside is at -22.
        for (var place = 0.6f; place < Length + 1; place += 2.95f)
        {
            model.Add("floor", Slab(place, Length + 0.35f, place + 0.45f, Length + 0.8f, -40, -20, 3), Stone);
            model.Add("floor", Slab(Length + 0.35f, place, Length + 0.8f, place + 0.45f, -40, -20, 3), Stone);
        }
    }

    Glaze Edge => Country switch { 4 => Slate, 5 => Charcoal, 3 => Terracotta, _ => Walnut };

    Glaze DeckAt(float along, float across) => Country switch
    {
        3 => Glaze.Mix(Plaster, Terracotta, Step(0.5f, 1.6f, Joint(along, across, 22))),
        4 => Glaze.Mix(Stone, Marble, Step(0.4f, 1.4f, Joint(along, across, 30))),
        5 => Glaze.Mix(Stone, Glaze.Of(0x7A7A92, 0xB8B8C8, 0xE0E0EA, 0), Step(0.4f, 1.6f, Joint(along, across, 45))),
        _ => Planks(along, across, 15, 210, Oak),
    };

    /// <summary>Pale and quiet, so that faces stand out; the light is painted in, for nothing lies over the figures.</summary>
    Glaze Ground(float x, float z)
    {
        // The floor's cells count from the near corner, the house from the far one, so both axes
        // are turned round and swapped: a point half a cell short of Side in z has cell x 0.
        // Without a kitchen the comparison with true makes null count as no.
        var isKitchen = Kitchen?.Contains(new((int)((Side - z) / FloorView.Cell), (int)((Side - x) / FloorView.Cell))) == true;
        return Lit(isKitchen ? KitchenTiles(x, z) : Country switch
        {
            2 when Tier == 2 => Mats(x, z),
            2 => Planks(x, z, 22.1f, 265, Glaze.Mix(Honey, Paper, Tier switch { 0 => 0.22f, 1 => 0.08f, 3 => 0.3f, _ => 0.14f })),
            3 => Tiled(x, z, Tier % 2 == 0 ? 45.5f : 32.5f, Pale(Terracotta, 0.42f), Pale(Tier < 2 ? Terracotta : Mustard, Tier < 2 ? 0.58f : 0.66f)),
            4 => Tier < 2 ? Herringbone(x, z, Glaze.Mix(Honey, Marble, 0.4f)) : Tiled(x, z, 45.5f, Marble, Pale(Tier < 4 ? Slate : Lilac, 0.5f)),
            5 => Tiled(x, z, 45.5f, Pale(China, 0.5f), Pale(Tier switch { 0 => Red, 1 => Slate, 2 => Mint, 3 => Mustard, _ => Indigo }, Tier switch { 2 => 0.25f, 4 => 0.62f, _ => 0.5f })),
            _ => Planks(x, z, 34, 190, Glaze.Mix(Oak, Honey, 0.7f)),
        }, x, z);
    }

    static readonly Glaze Cream = Glaze.Of(0xE8CFB0, 0xFFF6E6, 0xFFFFF8, 0.05f), Sun = Glaze.Of(0xFFD890, 0xFFF2C8, 0xFFFFF0, 0);

    static Glaze Pale(Glaze glaze, float share) => Glaze.Mix(glaze, Cream, share);

    /// <summary>A warm pool below each lamp, larger in richer houses; the sun through the windows on the left; shade along the edges.</summary>
    Glaze Lit(Glaze floor, float x, float z)
    {
        // Edge is the distance to the nearest of the four sides. Light keeps the strongest source
        // and never adds them up, so overlapping pools do not burn out.
        float edge = MathF.Min(MathF.Min(x, z), Side - MathF.Max(x, z)), light = 0;
        for (var bay = 0; bay < Bays; bay++)
        {
            // Each bay has one pool by either wall, 26 out from it. From Tier 0 to 4 the reach
            // grows from 90 to 146 and the strength from 0.26 to 0.5.
            float lamp = (bay * Bay + 0.4f) * Unit, reach = 90 + 14 * Tier;
            light = MathF.Max(light, MathF.Max(Pool(x - 26, z - lamp, reach), Pool(x - lamp, z - 26, reach)) * (0.26f + 0.06f * Tier));
            // Comes after the pools on purpose: the last bay keeps its lamps and loses only the
            // patch of sun.
            if (bay == Bays - 1) continue; // the door
            // Taking off half of x slants the patch, so the sun seems to fall in at an angle.
            float inBay = z / Unit - bay * Bay - 0.5f * x / Unit, half = Bay / 2;
            // Positive inside either of two panes, which a bar 0.1 wide divides, between 60 and
            // 176 from the left wall. The patch ends 0.7 short of both ends of the bay.
            var pane = MathF.Min(half - 0.7f - MathF.Abs(inBay - half), MathF.Min(MathF.Abs(inBay - half) - 0.05f, MathF.Min(x - 60, 176 - x) / Unit));
            light = MathF.Max(light, 0.42f * Step(0, 0.08f, pane));
        }
        Glaze shade = new(floor.Shade, Vector3.Lerp(floor.Plain, floor.Shade, 0.6f), Vector3.Lerp(floor.Light, floor.Shade, 0.6f), 0);
        // Shade first, sun over it, so a lit patch stays bright where it reaches the dark edge.
        return Glaze.Mix(Glaze.Mix(floor, shade, 0.5f * Step(70, 0, edge)), Sun, light);
    }

    /// <summary>
    /// 1 in the middle, 0.75 at half the reach, 0 from the reach outwards; without the Max it would
    /// go negative there.
    /// </summary>
    static float Pool(float x, float z, float reach) => MathF.Max(0, 1 - (x * x + z * z) / (reach * reach));

    /// <summary>Straw mats with cloth borders, two and two.</summary>
    static Glaze Mats(float x, float z)
    {
        const float Wide = 65;
        // Squares of 130 alternate like a chessboard, and each holds two mats of 65 by 130 side by
        // side. Turned swaps the axes, so neighbouring squares lie crosswise.
        var turned = Odd(x, z, 2 * Wide);
        float along = turned ? z : x, across = turned ? x : z;
        // Distance to the nearest long edge of a mat: across = 70 lies 5 past the edge at 65 and
        // gives 5. Cloth shows below about 3.
        var border = MathF.Min(across / Wide - MathF.Floor(across / Wide), MathF.Ceiling(across / Wide) - across / Wide) * Wide;
        var straw = Glaze.Mix(Glaze.Of(0xB9A86A, 0xE9DFA8, 0xF8F2CC, 0), Cream, 0.25f + 0.12f * MathF.Sin(across * 2.2f));
        // The fixed second place, 32.5, is far from any joint, so Joint reports only the short
        // ends of the mats.
        return Glaze.Mix(Glaze.Mix(Green, Cream, 0.3f), straw, Step(2.2f, 3.4f, border) * Step(0.3f, 0.9f, Joint(along, 0.5f * Wide, 2 * Wide)));
    }

    Glaze KitchenTiles(float x, float z) => Country switch
    {
        3 => Tiled(x, z, 30.3f, Glaze.Of(0xC0A890, 0xFFF4DC, 0xFFFCF0, 0.1f), Glaze.Of(0x8FB8C0, 0xC8E6E6, 0xE4F8F6, 0.15f)),
        4 => Tiled(x, z, 22.75f, Glaze.Of(0xA8B0C8, 0xEEF2F8, 0xFFFFFF, 0.15f), Glaze.Of(0x9AA8C8, 0xCFDAEC, 0xE8EFF8, 0.15f)),
        5 => Tiled(x, z, 22.75f, Glaze.Of(0xA8A8B8, 0xF4F4F6, 0xFFFFFF, 0.2f), Glaze.Of(0xB4B4C4, 0xDEDEE6, 0xF4F4F8, 0.2f)),
        _ => Tiled(x, z, 45.5f, Glaze.Of(0xB79A8C, 0xF2E3CC, 0xFFF6E4, 0.05f), Glaze.Of(0x9FB3AC, 0xCFE0D2, 0xE6F2E6, 0.05f)),
    };

    /// <summary>
    /// The colour of the joints is the first tile's, dulled with stone; it gives way to the tile
    /// between 0.4 and 1.5 from the joint.
    /// </summary>
    static Glaze Tiled(float x, float z, float size, Glaze one, Glaze other) =>
        Glaze.Mix(Glaze.Mix(one, Stone, 0.5f), Odd(x, z, size) ? one : other, Step(0.4f, 1.5f, Joint(x, z, size)));

    static Glaze Herringbone(float x, float z, Glaze wood)
    {
        // Squares of 45.5 hold four boards of 11.4 each; swapping x and z lays the boards of every
        // second square crosswise, a little darker.
        var turned = Odd(x, z, 45.5f);
        return turned ? Planks(x, z, 11.4f, 45.5f, wood) : Planks(z, x, 11.4f, 45.5f, Glaze.Mix(wood, Oak, 0.15f));
    }

    // ---- the walls

    /// <summary>The left wall is the plane x = 0, the right one z = 0.</summary>
    void AddWalls(Model model)
    {
        // Each builder runs for the left wall and then for the right, so whatever belongs to the
        // house only once, such as the door, must ask IsRight.
        foreach (var right in (bool[])[false, true])
        {
            var wall = new Wall(model, right);
            switch (Country)
            {
                case 3: Italian(wall); break;
                case 4: French(wall); break;
                case 5: Diner(wall); break;
                case 99: Cabin(wall); break;
                default: Japanese(wall); break;
            }
        }
    }

    /// <summary>Writes the parts of both walls in the same words: along the wall, up, and out into the room; all but heights in cells.</summary>
    sealed class Wall(Model model, bool right)
    {
        public bool IsRight => right;

        /// <summary>
        /// Behind is a depth given as a positive number and turned negative here; before reaches
        /// into the room. On the right wall the length runs along x, on the left along z.
        /// </summary>
        public Form Box(float from, float to, float low, float high, float behind, float before, float round = 1.5f) =>
            right ? Slab(from, -behind, to, before, low, high, round) : Slab(-behind, from, before, to, low, high, round);

        /// <param name="pattern">Takes the place along the wall in clay units and the height.</param>
        public void Add(Form form, Func<float, float, Glaze> pattern) => model.Add("wall", form, (p, _) => pattern(right ? p.X : p.Z, p.Y));
        public void Add(Form form, Glaze glaze) => model.Add("wall", form, glaze);
        /// <summary>
        /// The result already lies on this wall. Forms built from it go straight to Add; sent
        /// through Hang as well, they would be swapped twice on the left wall.
        /// </summary>
        public Vector3 At(float along, float high, float before) => right ? V(along * Unit, high, before * Unit) : V(before * Unit, high, along * Unit);

        /// <summary>A form built along x before the plane z = 0, put on this wall.</summary>
        public Form Hang(Form form)
        {
            if (right) return form;
            // The left wall swaps x and z, a mirror image across the diagonal: the corner stays at
            // 0 and distances stay true, but a lopsided form shows mirrored. The centre must be
            // swapped too, or it would no longer lie in the form.
            var at = form.At;
            return new(p => at(new(p.Z, p.Y, p.X)), V(form.Center.Z, form.Center.Y, form.Center.X), form.Radius);
        }
    }

    /// <summary>
    /// Rounds to whole bays of about 4.6, which Bay then stretches to fit: a Length of 20 gives 4
    /// bays of 5. Length must be over 2.3, or there is no bay to divide by.
    /// </summary>
    int Bays => (int)MathF.Round(Length / 4.6f);
    float Bay => (float)Length / Bays;

    /// <summary>A sloping roof with round ribs.</summary>
    void Roof(Wall wall, Glaze tiles, float slope, float ribs)
    {
        var length = Side + 0.5f * Unit;
        var pivot = V(0, High + 9, -2);
        var slab = Box(V(Side / 2, High + 9, -2), V(length, 7, 50), 2.5f).Turn(pivot, slope, 0, 0);
        Form waves = new(p =>
        {
            // Turns the point back into the slab's own frame, so the ribs can be described as if
            // the roof lay flat. Pivot and slope must be those of the slab, or the ribs would
            // leave its surface.
            var q = (p - pivot).TurnX(-slope);
            // Folds x to the distance from the nearest rib, so one round bar repeats along the
            // roof. At ribs = 14 each is about 8 wide; its middle, 3.4 up, lies almost at the
            // slab's upper face.
            var x = q.X - F8.Floor(q.X / ribs + 0.5f) * ribs;
            var y = q.Y - 3.4f;
            return Max(Sqrt(x * x + y * y) - ribs * 0.29f, Max(Abs(q.Z) - 25, Abs(q.X - Side / 2) - length / 2)) * 0.9f;
        }, slab.Center, slab.Radius + 6);
        foreach (var form in (Form[])[slab, waves, Limb(V(-0.2f * Unit, High + 22, -24), V(Side + 0.2f * Unit, High + 22, -24), 6.5f, 6.5f)]) wall.Add(wall.Hang(form), tiles);
    }

    void Japanese(Wall wall)
    {
        var (post, panel) = Tier < 3 ? (Walnut, Oak) : (Glaze.Mix(Walnut, Red, 0.35f), Walnut);
        // The face of the wall is the plane itself, with its thickness behind. Starting at -0.3
        // makes the two walls overlap, which closes the corner.
        wall.Add(wall.Box(-0.3f, Length, -16, High, 0.3f, 0, 1), Plaster);
        wall.Add(wall.Box(0, Length, 0, 50, 0, 0.07f, 1), (along, high) => Planks(high, along, 14.7f, 500, panel));
        wall.Add(wall.Box(0, Length, 50, 57, 0, 0.14f, 2), post);
        wall.Add(wall.Box(0, Length, 168, 177, 0, 0.11f, 2), post);
        wall.Add(wall.Box(-0.3f, Length + 0.1f, High - 12, High, 0.3f, 0.18f, 2), post);
        // One post more than there are bays. The Min pushes the last one back, so it ends at
        // Length instead of standing past the wall.
        for (var bay = 0; bay <= Bays; bay++) wall.Add(wall.Box(Math.Min(bay * Bay, Length - 0.24f), Math.Min(bay * Bay + 0.24f, Length), 0, High, 0, 0.2f, 2), post);
        for (var bay = 0; bay < Bays; bay++)
        {
            // A post takes 0.24 of the bay's start, so 0.18 stays free beside the posts on both
            // sides.
            float from = bay * Bay + 0.42f, to = (bay + 1) * Bay - 0.18f;
            for (var pane = 0; pane < 3; pane++) wall.Add(wall.Box(from + pane * (to - from) / 3, from + (pane + 0.9f) * (to - from) / 3, 181, 206, 0, 0.03f, 1), Paper);
            // The door comes first; the other bays alternate. Adding 1 on the right wall makes the
            // two bays at the corner differ: screens on the left, a round window on the right.
            if (bay == Bays - 1 && !wall.IsRight) Curtain(wall, from + 0.2f, to - 0.2f);
            else if ((bay + (wall.IsRight ? 1 : 0)) % 2 == 0) Screens(wall, from, to);
            else RoundWindow(wall, (from + to) / 2);
            Lantern(wall, bay * Bay + 0.15f);
        }
        Roof(wall, RoofTile, 0.5f, 14);
        // Sits on the corner where both roofs meet, so only one of the two passes may add it. Its
        // place is equal in x and z and needs no Hang.
        if (wall.IsRight) wall.Add(Join(4, Egg(V(-19, High + 24, -19), V(12, 11, 12)), Ball(V(-19, High + 36, -19), 5.5f)), RoofTile);
    }

    static void Screens(Wall wall, float from, float to)
    {
        wall.Add(wall.Box(from, to, 60, 166, 0.02f, 0.05f, 1), Paper);
        const int Columns = 8;
        for (var i = 0; i <= Columns; i++)
        {
            // Bars 0, 4 and 8 are the thick ones, the two ends and the middle. Uprights stand out
            // 0.09 and the bars across 0.085, so their faces do not coincide.
            float place = from + (to - from) * i / Columns, half = i % (Columns / 2) == 0 ? 0.05f : 0.018f;
            wall.Add(wall.Box(place - half, place + half, 58, 168, 0, 0.09f, 0.6f), Oak);
        }
        for (var i = 0; i <= 4; i++) wall.Add(wall.Box(from, to, 62 + i * 26 - (i % 4 == 0 ? 3 : 1.1f), 62 + i * 26 + (i % 4 == 0 ? 3 : 1.1f), 0, 0.085f, 0.6f), Oak);
    }

    static void RoundWindow(Wall wall, float middle)
    {
        var at = V(middle * Unit, 112, 0);
        // Drum and ring lie flat when built, so a quarter turn stands them up before they move.
        // Along is counted in clay from the corner on either wall, so taking off at.X centres the
        // picture.
        wall.Add(wall.Hang(Drum(default, 47, 3, 1).Turn(default, MathF.PI / 2, 0, 0).Move(at)), (along, high) => GardenView(along - at.X, high - at.Y));
        wall.Add(wall.Hang(Ring(default, 48, 5.5f).Turn(default, MathF.PI / 2, 0, 0).Move(at)), Walnut);
        foreach (var d in (float[])[-16, 16])
        {
            // At 16 from the middle a circle of 47 is about 44 high, so the bars end just within
            // the pane.
            wall.Add(wall.Hang(Limb(at + V(d, -44, 1.5f), at + V(d, 44, 1.5f), 1.5f, 1.5f)), Walnut);
            wall.Add(wall.Hang(Limb(at + V(-44, d, 1.5f), at + V(44, d, 1.5f), 1.5f, 1.5f)), Walnut);
        }
    }

    static Glaze GardenView(float x, float y)
    {
        var view = Glaze.Mix(Glaze.Of(0xBFE3C0, 0xCFEFD0, 0xE6F9DE, 0), Glaze.Of(0xFFE9B0, 0xFFF3CC, 0xFFFBE6, 0), Step(-20, 40, y));
        var hills = MathF.Sin(x * 0.16f + 1) * 9 + MathF.Sin(x * 0.37f) * 5;
        // This Step rises with y, so the orange fills the top of the picture down to a wavy edge,
        // while the green below fills the bottom.
        view = Glaze.Mix(view, Glaze.Of(0xE8704C, 0xF58B5C, 0xFFB17A, 0), Step(16, 19, y + hills - 6));
        return Glaze.Mix(view, Glaze.Of(0x6FB56A, 0x86C777, 0xA9DB8E, 0), Step(-17, -20, y + hills * 0.5f));
    }

    static Glaze HillView(float x, float y)
    {
        var view = Glaze.Mix(Glaze.Of(0xFFF0C8, 0xFFF8E0, 0xFFFFF4, 0), Glaze.Of(0x8ACCE8, 0xB4E2F4, 0xE0F6FF, 0), Step(-6, 30, y));
        // The far hills stay between -3 and 7, the near ones between -17 and -7, so a strip of the
        // far ones shows everywhere.
        float far = 2 + 5 * MathF.Sin(x * 0.07f + 1), near = -12 + 5 * MathF.Sin(x * 0.1f + 3);
        view = Glaze.Mix(view, Glaze.Of(0x86B89A, 0xAAD8B0, 0xCCECC8, 0), Step(far + 0.6f, far - 0.6f, y));
        return Glaze.Mix(view, Glaze.Of(0x5FA060, 0x86C477, 0xB0E098, 0), Step(near + 0.6f, near - 0.6f, y));
    }

    void Curtain(Wall wall, float from, float to)
    {
        wall.Add(wall.Box(from, to, 0, 160, 0.03f, 0.17f, 1), (_, high) => Glaze.Mix(Glaze.Of(0xE9C98A, 0xFFE9B5, 0xFFF6D8, 0), Glaze.Of(0x9FC780, 0xC2DE95, 0xDDEEB5, 0), Step(95, 30, high)));
        foreach (var place in (float[])[from - 0.1f, to - 0.1f]) wall.Add(wall.Box(place, place + 0.2f, 0, 166, 0, 0.3f, 2), Oak);
        wall.Add(wall.Box(from - 0.3f, to + 0.3f, 156, 165, 0, 0.36f, 2), Oak);
        float middle = (from + to) / 2 * Unit, width = (to - from) / 3 * Unit;
        for (var i = 0; i < 3; i++)
        {
            var cloth = Box(V(middle + (i - 1) * width, 124, 0.28f * Unit), V(width - 1.5f, 62, 3), 1.4f);
            var flat = cloth.At;
            // The cloth hangs straight above 150 and swings fully below 100, where the folds reach
            // 2.2. This distorts the distance, hence the 0.8, and moves the surface, hence the
            // wider radius.
            wall.Add(wall.Hang(cloth with { At = p => flat(new(p.X, p.Y, p.Z + Sin(p.X * 0.32f) * Clamp((150 - p.Y) / 50, 0, 1) * 2.2f)) * 0.8f, Radius = cloth.Radius + 3 }), (along, high) =>
            {
                var ring = MathF.Sqrt((high - 122) * (high - 122) + (along - middle) * (along - middle));
                // A ring from 13 to 19 and a dot of 7 round the middle of all three cloths, so the
                // sign runs across the gaps. Ring and dot never overlap, so their sum stays within
                // 1.
                return Glaze.Mix(Red, Paper, Step(19.5f, 18.5f, ring) * Step(12.5f, 13.5f, ring) + Step(7.5f, 6.5f, ring));
            });
        }
    }

    static void Lantern(Wall wall, float along)
    {
        var at = wall.At(along + 0.3f, 176, 0.55f);
        var egg = Egg(at, V(12, 14.5f, 12));
        var smooth = egg.At;
        // Ripples of half a unit, one about every 4.2 up. The 1.57 puts a crest at the middle, so
        // top and bottom match. The place came from wall.At, so there is no Hang.
        wall.Add(egg with { At = p => smooth(p) - Sin((p.Y - at.Y) * 1.5f + 1.57f) * 0.5f }, Glaze.Of(0xE2483E, 0xFF7A55, 0xFFB98A, 0.1f));
        foreach (var side in (int[])[-1, 1]) wall.Add(Drum(at + V(0, side * 14.5f, 0), 6, 3.4f, 1), Walnut);
        wall.Add(Limb(at + V(0, 16, 0), at + V(0, 30, 0), 0.8f, 0.8f), Walnut);
    }

    /// <summary>Warm plaster over a foot of bricks, arched windows with shutters, a lemon between them.</summary>
    void Italian(Wall wall)
    {
        Glaze[] washes = [Glaze.Of(0xD99A5A, 0xFFDDA0, 0xFFF0CC, 0), Glaze.Of(0xD98A68, 0xFFC8A0, 0xFFE6CC, 0), Glaze.Of(0xD9A24A, 0xFFD880, 0xFFEEB8, 0), Glaze.Of(0xC98A7A, 0xF8C4B0, 0xFFE2D4, 0), Glaze.Of(0xCBA86A, 0xFFE6B4, 0xFFF6DC, 0)];
        var shutter = Tier % 2 == 0 ? Green : Glaze.Of(0x3A6A8A, 0x6AA4C0, 0xA8D4E4, 0.05f);
        // There is one wash for each Tier from 0 to 4; any other Tier fails at this lookup, as it
        // does in French and Diner.
        wall.Add(wall.Box(-0.3f, Length, -16, High, 0.3f, 0, 1), washes[Tier]);
        // Doubling the height turns square joints of 23 into bricks 23 long and 11.5 high. Odd
        // shifts every second course by 11.5, half a brick.
        wall.Add(wall.Box(0, Length, 0, 46, 0, 0.09f, 1), (along, high) => Glaze.Mix(Plaster, Terracotta, Step(0.4f, 1.3f, Joint(along + (Odd(0, high, 11.5f) ? 11.5f : 0), high * 2, 23))));
        wall.Add(wall.Box(0, Length, 45, 51, 0, 0.16f, 2), Plaster);
        wall.Add(wall.Box(-0.3f, Length + 0.1f, High - 14, High, 0.3f, 0.2f, 3), Plaster);
        for (var bay = 0; bay < Bays; bay++)
        {
            var middle = (bay + 0.5f) * Bay;
            if (bay == Bays - 1 && !wall.IsRight) Archway(wall, middle);
            else ArchedWindow(wall, middle, shutter);
            // Pots hang between two bays; at bay 0 that place would be the corner of the room.
            if (bay == 0) continue;
            var pot = wall.At(bay * Bay, 132, 0.22f);
            wall.Add(Join(2, Egg(pot, V(9, 8, 9)), Drum(pot + V(0, 6, 0), 9, 4, 1.5f)), Terracotta);
            for (var i = 0; i < 8; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                wall.Add(Ball(pot + V(sin * 9, 13 - i % 3 * 5, cos * 9), 5.5f), i % 4 == 0 ? Mustard : i % 4 == 2 ? Red : Leaf);
            }
        }
        Roof(wall, Glaze.Mix(Terracotta, Red, 0.2f), 0.42f, 17);
    }

    static void ArchedWindow(Wall wall, float middle, Glaze shutter)
    {
        var x = middle * Unit;
        Form Arch(float half, float high, float thick, float round) => new(p =>
        {
            // Over counts only what lies above high. Up to there the sides are straight, above it
            // they close in a half circle: half 32 over 128 ends at 160. The foot is cut off at
            // 78.
            F8 over = Max(p.Y - high, 0), side = p.X - x;
            var flat = Max(Sqrt(side * side + over * over) - half, 78 - p.Y);
            return Max(flat, Abs(p.Z) - thick) - round;
        }, V(x, 120, 0), 90);
        wall.Add(wall.Hang(Arch(32, 128, 1.2f, 0.4f)), (along, high) =>
        {
            var sky = Glaze.Mix(Glaze.Of(0xFFF0C8, 0xFFF8E0, 0xFFFFF4, 0), Glaze.Of(0x9AD4F0, 0xBCE6F8, 0xE4F8FF, 0), Step(100, 150, high));
            var hill = 96 + 8 * MathF.Sin((along - x) * 0.09f);
            return Glaze.Mix(sky, Glaze.Of(0x7AA86A, 0xA4CC84, 0xCCE6AA, 0), Step(hill + 1, hill - 1, high));
        });
        // The tool that cuts is 20 thick against 4, so it goes right through. Both arches end at
        // 78, which leaves the frame open below; the sill, from 72 to 78, closes it.
        wall.Add(wall.Hang(Arch(37, 128, 4, 1).Cut(Arch(30.5f, 128, 20, 0).At, 0.8f)), Plaster);
        wall.Add(wall.Hang(Limb(V(x, 78, 2), V(x, 158, 2), 1.6f, 1.6f)), Oak);
        wall.Add(wall.Hang(Limb(V(x - 31, 118, 2), V(x + 31, 118, 2), 1.6f, 1.6f)), Oak);
        wall.Add(wall.Hang(Box(V(x, 75, 6), V(86, 6, 15), 2)), Plaster);
        foreach (var side in (int[])[-1, 1])
            wall.Add(wall.Hang(Box(V(x + side * 50, 108, 3), V(22, 62, 4), 1.2f)), (_, high) => Glaze.Mix(shutter, Charcoal, 0.3f * Step(0.3f, 0.8f, MathF.Sin(high * 0.9f))));
    }

    static void Archway(Wall wall, float middle, float deep = 1.4f)
    {
        var x = middle * Unit;
        Form Arch(float half, float thick) => new(p =>
        {
            F8 over = Max(p.Y - 112, 0), side = p.X - x;
            return Max(Max(Sqrt(side * side + over * over) - half, -p.Y), Abs(p.Z) - thick) - 0.6f;
        }, V(x, 80, 0), 110);
        // Cabin passes 8 for deep because its logs bulge 5.6 out of the wall and would swallow the
        // default 1.4.
        wall.Add(wall.Hang(Arch(42, deep)), (_, high) => Glaze.Mix(Glaze.Of(0xF0D090, 0xFFEEC0, 0xFFF8E0, 0), Glaze.Of(0x9FC780, 0xC2DE95, 0xDDEEB5, 0), Step(80, 20, high)));
        // The angle round the arch's centre, times 8, gives a joint every 22.5 degrees: eight
        // stones over the half circle.
        wall.Add(wall.Hang(Arch(50, deep + 5).Cut(Arch(41, 30).At, 0.8f)), (along, high) => Glaze.Mix(Plaster, Terracotta, Step(0.08f, 0.3f, MathF.Abs(MathF.Sin(MathF.Atan2(high - 112, along - x) * 8)))));
    }

    /// <summary>Panelled walls in dove blue, tall windows, gilded frames, a slate roof.</summary>
    void French(Wall wall)
    {
        Glaze[] paints = [Glaze.Of(0x7A8EBE, 0xBCCCE6, 0xE4ECF8, 0.05f), Glaze.Of(0xA88AA8, 0xE6CCE0, 0xF8EAF4, 0.05f), Glaze.Of(0x7AA8A8, 0xB8DCD8, 0xE2F4F0, 0.05f), Glaze.Of(0xC09A8A, 0xF4D8C8, 0xFFF0E6, 0.05f), Glaze.Of(0x6A70A8, 0xA4ACD8, 0xD4DAF2, 0.05f)];
        var paint = paints[Tier];
        wall.Add(wall.Box(-0.3f, Length, -16, High, 0.3f, 0, 1), paint);
        wall.Add(wall.Box(0, Length, 0, 8, 0, 0.12f, 2), Marble);
        wall.Add(wall.Box(0, Length, 56, 61, 0, 0.12f, 2), Marble);
        wall.Add(wall.Box(-0.3f, Length + 0.1f, High - 16, High, 0.3f, 0.22f, 4), Marble);
        wall.Add(wall.Box(-0.3f, Length + 0.1f, High - 22, High - 17, 0, 0.12f, 2), Gold);
        for (var bay = 0; bay < Bays; bay++)
        {
            float from = bay * Bay + 0.5f, to = (bay + 1) * Bay - 0.5f, middle = (from + to) / 2;
            Frame(wall, from, to, 14, 50, Marble);
            // && binds before ||, so the left wall's last bay gets a window in any case, as a
            // door. The others alternate, shifted between the walls, so only one wall has a window
            // beside the corner.
            if ((bay + (wall.IsRight ? 0 : 1)) % 2 == 0 || bay == Bays - 1 && !wall.IsRight) TallWindow(wall, middle, bay == Bays - 1 && !wall.IsRight);
            else
            {
                Frame(wall, from, to, 70, 192, Marble);
                var at = V(middle * Unit, 132, 2);
                wall.Add(wall.Hang(Egg(at, V(34, 42, 4))), Gold);
                // The picture is 6 smaller each way than the gold egg and stands 2 further out, so
                // the gold shows only as a rim.
                wall.Add(wall.Hang(Egg(at + V(0, 0, 2), V(28, 36, 4))), (along, high) => HillView(along - at.X, high - at.Y));
            }
            var sconce = wall.At(bay * Bay + 0.05f, 150, 0.25f);
            wall.Add(Limb(sconce - V(0, 12, 0), sconce, 2.4f, 4), Gold);
            wall.Add(Egg(sconce + V(0, 9, 0), V(6, 8, 6)), Glow);
        }
        Roof(wall, Slate, 0.75f, 11);
    }

    static void Frame(Wall wall, float from, float to, float low, float high, Glaze glaze)
    {
        foreach (var y in (float[])[low, high]) wall.Add(wall.Box(from, to, y - 1.4f, y + 1.4f, 0, 0.06f, 1), glaze);
        foreach (var place in (float[])[from, to]) wall.Add(wall.Box(place - 0.03f, place + 0.03f, low, high, 0, 0.06f, 1), glaze);
    }

    void TallWindow(Wall wall, float middle, bool door)
    {
        // Usually 1.15; in bays narrower than 3.5 it shrinks, so the curtains keep some wall
        // beside them.
        float half = Math.Min(1.15f, Bay / 2 - 0.6f), low = door ? 0 : 66;
        wall.Add(wall.Box(middle - half, middle + half, low, 186, 0, 0.03f, 1), (along, high) =>
        {
            var sky = Glaze.Mix(Glaze.Of(0xFFE8D8, 0xFFF4EA, 0xFFFFFF, 0), Glaze.Of(0xA8C8F0, 0xC8DEF8, 0xEAF4FF, 0), Step(100, 170, high));
            // Floor turns the wave into steps, so the roofs jump between 96 and 106.
            var roofs = 96 + 10 * MathF.Floor(2 * MathF.Abs(MathF.Sin(along * 0.06f)));
            return Glaze.Mix(sky, Glaze.Of(0x8A94BC, 0xB0BAD8, 0xD4DCEE, 0), Step(roofs + 0.5f, roofs - 0.5f, high));
        });
        for (var i = 0; i <= 2; i++) wall.Add(wall.Box(middle - half + i * half - 0.04f, middle - half + i * half + 0.04f, low, 188, 0, 0.1f, 1), Marble);
        for (var i = 0; i <= 4; i++) wall.Add(wall.Box(middle - half, middle + half, low + (186 - low) * i / 4 - 1.3f, low + (186 - low) * i / 4 + 1.3f, 0, 0.09f, 1), Marble);
        var cloth = Tier % 2 == 0 ? Rose : Lilac;
        foreach (var side in (int[])[-1, 1])
            wall.Add(wall.Hang(Limb(V((middle + side * (half + 0.08f)) * Unit, 190, 5), V((middle + side * (half + 0.2f)) * Unit, low + 8, 5), 9, 6)), (along, _) => Glaze.Mix(cloth, Paper, 0.3f * Step(0, 0.7f, MathF.Sin(along * 1.1f))));
        wall.Add(wall.Box(middle - half - 0.35f, middle + half + 0.35f, 188, 194, 0, 0.2f, 2), Gold);
    }

    /// <summary>Glossy panels with chrome stripes, wide windows, a line of coloured light.</summary>
    void Diner(Wall wall)
    {
        Glaze[] colors = [Glaze.Of(0xB0303A, 0xF0584A, 0xFF9A88, 0.3f), Glaze.Of(0x2F8F9A, 0x66CCC8, 0xB8F0E8, 0.3f), Glaze.Of(0xD9982A, 0xFFD458, 0xFFF0A8, 0.3f), Glaze.Of(0xD0588A, 0xFF9CC0, 0xFFD4E4, 0.3f), Glaze.Of(0x34407A, 0x5E70B4, 0x9CACD8, 0.3f)];
        var paint = colors[Tier];
        wall.Add(wall.Box(-0.3f, Length, -16, High, 0.3f, 0, 1), Glaze.Of(0xD8B8A8, 0xFFF4E8, 0xFFFFFF, 0.1f));
        wall.Add(wall.Box(0, Length, 0, 62, 0, 0.08f, 1), paint);
        foreach (var y in (float[])[12, 30, 48, 64]) wall.Add(wall.Box(0, Length, y - 2, y + 2, 0, 0.14f, 1.6f), Steel);
        wall.Add(wall.Box(-0.3f, Length + 0.1f, High - 30, High, 0.3f, 0.18f, 5), paint);
        foreach (var y in (float[])[High - 33, High - 4]) wall.Add(wall.Box(-0.3f, Length + 0.1f, y - 2.5f, y + 2.5f, 0.3f, 0.26f, 2), Steel);
        wall.Add(wall.Box(0.2f, Length - 0.1f, High - 18, High - 14, 0, 0.3f, 1.8f), Tier % 2 == 0 ? Glow : Glaze.Of(0xFF7AB0, 0xFFB0D4, 0xFFE8F4, 0));
        for (var bay = 0; bay < Bays; bay++)
        {
            float from = bay * Bay + 0.35f, to = (bay + 1) * Bay - 0.35f;
            var door = bay == Bays - 1 && !wall.IsRight;
            float low = door ? 0 : 76;
            if (door) from += 0.7f;
            wall.Add(wall.Box(from, to, low, 182, 0, 0.03f, 1), (along, high) =>
            {
                var sky = Glaze.Mix(Glaze.Of(0xFFC8A0, 0xFFE0C0, 0xFFF4E4, 0), Glaze.Of(0x7AB8E8, 0xA8D6F4, 0xDCF0FF, 0), Step(96, 170, high));
                // Blocks 13 wide and 92 to 136 high. The draw depends only on the place along the
                // wall, so both walls show the same skyline from the corner on.
                var towers = 92 + 44 * Random(MathF.Floor(along / 13), 5);
                return Glaze.Mix(sky, Glaze.Of(0x7A88B8, 0xA0AED4, 0xC8D2EC, 0), Step(towers + 0.5f, towers - 0.5f, high));
            });
            foreach (var y in (float[])[low, 182]) wall.Add(wall.Box(from - 0.08f, to + 0.08f, y - 3, y + 3, 0, 0.13f, 2.6f), Steel);
            foreach (var place in (float[])[from, (from + to) / 2, to]) wall.Add(wall.Box(place - 0.06f, place + 0.06f, low, 184, 0, 0.12f, 2), Steel);
        }
        // Stands in for the sloping roof: this builder does not call Roof, and the steel rim ends
        // the wall.
        wall.Add(wall.Box(-0.35f, Length + 0.15f, High, High + 12, 0.45f, 0.3f, 5), Steel);
    }

    /// <summary>Logs, little windows and a thatched roof.</summary>
    void Cabin(Wall wall)
    {
        // Logs 17.2 thick every 15.5 overlap and leave no gap. The first lies at 8, so dividing
        // the height by 15.5 changes the shade close to the groove between two logs, and each log
        // gets one tone.
        for (float y = 8; y < High; y += 15.5f) wall.Add(wall.Hang(Limb(V(-0.3f * Unit, y, -3), V(Side, y, -3), 8.6f, 8.6f)), (along, high) => Planks(along, high, 40, 260, Glaze.Mix(Oak, Walnut, 0.25f + 0.2f * Random(MathF.Floor(high / 15.5f), 2))));
        for (var bay = 0; bay < Bays; bay++)
        {
            var middle = (bay + 0.5f) * Bay;
            if (bay == Bays - 1 && !wall.IsRight)
            {
                Archway(wall, middle, 8);
                continue;
            }
            // The view has its middle at 112, a little below that of the window, which runs from
            // 84 to 150, so more sky than hill shows.
            wall.Add(wall.Box(middle - 0.8f, middle + 0.8f, 84, 150, 0, 0.14f, 1), (along, high) => HillView(along - middle * Unit, high - 112));
            foreach (var place in (float[])[-0.8f, 0, 0.8f]) wall.Add(wall.Box(middle + place - 0.07f, middle + place + 0.07f, 82, 152, 0, 0.26f, 2), Honey);
            foreach (var y in (float[])[83, 117, 151]) wall.Add(wall.Box(middle - 0.9f, middle + 0.9f, y - 3, y + 3, 0, 0.25f, 2), Honey);
        }
        Roof(wall, Glaze.Of(0xA8743A, 0xE3BC72, 0xFBE6A6, 0), 0.6f, 9);
    }
}
