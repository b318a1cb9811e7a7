/*
 * Builds one model of the land outside: a flat box painted by Ground, then trees, path and bushes,
 * then the pieces that belong to the country. The country number steers the choices throughout,
 * and a number without its own case gets the Japanese garden. Things are placed in floor cells
 * through At, while heights are in clay units. Ground works the other way, from a place in the
 * model back to cells, and its a and b are minus y and minus x of those cells.
 */
using static Studio.Clay.F8;
using static Studio.Clay.Forms;
using static Studio.Clay.Rooms.Materials;

namespace Studio.Clay.Rooms;

/// <summary>
/// The land around a restaurant, in the cells of its floor: the near corner of the room is (0, 0), the room grows to the upper left
/// and right. Behind it stands a wood, before it a path leads away.
/// </summary>
sealed partial class Garden
{
    /// <summary>
    /// Low is the top of the ground: the box in Build is 40 high with its middle at Low - 20. The
    /// stone feet of House's deck end at -40 too, so both must change together.
    /// </summary>
    const float Cell = FloorView.Cell, Low = -40;

    /// <summary>
    /// The smallest room ends here, and the wood begins. Larger rooms stand before its first trees and hide them, because no crown
    /// is as high as their walls.
    /// </summary>
    int Smallest => country == 99 ? 13 : 16;

    /// <summary>
    /// Furniture and flamingos are first built in models of their own, and only their parts come
    /// over, so these settings are the ones that count for the whole garden.
    /// </summary>
    readonly Model model = new() { CornerReach = 26, ShadowReach = 240, Fine = 0.25f };
    readonly int country;

    Garden(int country) => this.country = country;

    public static Model Build(int country)
    {
        var garden = new Garden(country);
        garden.model.Add(Box(V(0, Low - 20, 0), V(240 * Cell, 40, 240 * Cell), 1), garden.Ground);
        // Nothing here looks at what the model already holds. Room is kept free by numbers alone:
        // IsLandmark holds trees off the tower, and Bushes skips the strip of the path.
        garden.Wood();
        garden.Path();
        garden.Bushes();
        switch (country)
        {
            case 3: garden.Italy(); break;
            case 4: garden.France(); break;
            case 5: garden.America(); break;
            case 99: garden.Clearing(); break;
            default: garden.Japan(); break;
        }
        return garden.model;
    }

    static Vector3 At(float x, float y, float high = Low) => FloorView.At(x, y, high);

    /// <summary>Furniture serves out of doors as well.</summary>
    void Put(string shape, string style, int width, int depth, int height, float x, float y, float size = 1, float turn = 0)
    {
        // A pattern expects places as the carpenter built them, but is asked about places in the
        // garden. So the move, the scale and the turn are undone before it is called: at size 1.05
        // a point 105 away from the piece's middle is looked up at 100. A normal has no place or
        // size and is only turned back. The turn works on eight vectors at once, hence the [0].
        // Size must not be zero.
        var piece = Carpenter.Build(shape, style, width, depth, height);
        foreach (var part in piece.Parts)
            model.Parts.Add(part with
            {
                Form = part.Form.TurnY(turn).Scale(size).Move(At(x, y)),
                Pattern = part.Pattern is { } pattern ? (place, normal) => pattern(((V8)((place - At(x, y)) / size)).TurnY(-turn)[0], ((V8)normal).TurnY(-turn)[0]) : null,
            });
    }

    // ---- the ground

    (Glaze Grass, Glaze Dark, Glaze Flower, Glaze Leaf) Meadow => country switch
    {
        3 => (Glaze.Of(0x8A9A4A, 0xC8CE78, 0xEAE8A4, 0), Glaze.Of(0x6F8F48, 0xA8BE66, 0xD0DA8C, 0), Glaze.Of(0xE0A030, 0xFFD860, 0xFFF0B0, 0), Red),
        4 => (Glaze.Of(0x5A9A78, 0xA2D294, 0xD0ECB4, 0), Glaze.Of(0x4A8A70, 0x88BE84, 0xB8DCA0, 0), Lilac, Glaze.Of(0xE5C9D0, 0xFFF0F4, 0xFFFFFF, 0)),
        5 => (Glaze.Of(0x7C9C50, 0xC6DA88, 0xE6F0B6, 0), Glaze.Of(0x6A9458, 0xACCE7C, 0xD4E6A4, 0), Glaze.Of(0xE5C9B0, 0xFFF8E6, 0xFFFFFF, 0), Mustard),
        99 => (Glaze.Of(0x4A8A50, 0x8CC466, 0xBEE288, 0), Glaze.Of(0x3A7A50, 0x6EAE5A, 0xA4D078, 0), Glaze.Of(0xE5C9B0, 0xFFF8E6, 0xFFFFFF, 0), Rose),
        _ => (Glaze.Of(0x4E8F5A, 0x9CCB6B, 0xCBE58C, 0), Glaze.Of(0x3F7F55, 0x7DB75F, 0xB3D67C, 0), Glaze.Of(0xE5C9B0, 0xFFF8E6, 0xFFFFFF, 0), Gardener.Autumn[0]),
    };

    Glaze Ground(Vector3 place, Vector3 normal)
    {
        float a = place.X / Cell, b = place.Z / Cell;
        var (grass, dark, flower, leaf) = Meadow;
        var ground = Glaze.Mix(grass, dark, 0.75f * Step(-0.5f, 0.7f, MathF.Sin(a * 0.57f + MathF.Sin(b * 0.43f)) * MathF.Sin(b * 0.5f + MathF.Sin(a * 0.36f))));
        // Rises from 0 to 1 over four cells, with its half exactly at -Smallest: for 16 from -14
        // to -18. Flowers stop at that half, where the dark floor of the wood takes over.
        var behind = Step(-Smallest + 2, -Smallest - 2, MathF.Min(a, b));
        ground = Glaze.Mix(ground, Glaze.Mix(dark, Shadowed, 0.45f), behind);
        if (country == 5) return Paved(behind > 0.5f ? ground : Sprinkled(ground, a * 1.15f, b * 1.15f, flower, leaf), a, b);
        ground = Glaze.Mix(ground, PathAt(a, b), PathEdge(a, b));
        return behind > 0.5f ? ground : Sprinkled(ground, a * 1.15f, b * 1.15f, flower, leaf);
    }

    static readonly Glaze Shadowed = Glaze.Of(0x1F4F46, 0x3F7A5A, 0x6AA36A, 0);

    /// <summary>Small flowers and fallen leaves.</summary>
    static Glaze Sprinkled(Glaze ground, float a, float b, Glaze flower, Glaze leaf)
    {
        float cellA = MathF.Floor(a), cellB = MathF.Floor(b), chance = Random(cellA, cellB);
        // Every point of a cell must get the same chance, or a flower would fall to pieces. If
        // Random spreads evenly, 28 cells in 100 bear something, half of them leaves.
        if (chance < 0.72f) return ground;
        // The middle lies 0.3 to 0.7 into the cell and a petal reaches 0.175 at most, so nothing
        // crosses into the next cell and only the point's own cell needs a look.
        float x = a - cellA - 0.3f - 0.4f * Random(cellA, cellB + 7), y = b - cellB - 0.3f - 0.4f * Random(cellA + 5, cellB);
        var petals = 0.1f + 0.055f * MathF.Cos((MathF.Atan2(y, x) + chance * 9) * 5);
        return Glaze.Mix(ground, chance > 0.86f ? leaf : flower, Step(petals + 0.02f, petals - 0.02f, MathF.Sqrt(x * x + y * y)));
    }

    /// <summary>The path runs from the room's near corner towards the viewer, winding a little.</summary>
    float PathEdge(float a, float b)
    {
        // Off is the distance from the swaying middle line, measured in a - b, with a little added
        // to roughen the edge. The result is 1 on the path and 0 beside it.
        var off = MathF.Abs(a - b - Sway(a + b)) + 0.14f * MathF.Sin(a * 2.2f) * MathF.Sin(b * 1.9f);
        return a + b > 0 ? Step(2.45f, 2.28f, off) : 0;
    }

    static float Sway(float along) => 0.7f * MathF.Sin(along * 0.23f);

    Glaze PathAt(float a, float b)
    {
        var off = MathF.Abs(a - b);
        return country switch
        {
            3 => Glaze.Mix(Plaster, Terracotta, Step(1, 3, Joint(a * Cell, b * Cell, 30))),
            4 => Glaze.Mix(Stone, Marble, Step(1, 3, Joint(a * Cell, b * Cell, 34))),
            99 => Glaze.Of(0x9A7448, 0xD2AC78, 0xEACFA0, 0),
            _ => Glaze.Mix(Glaze.Of(0xC9A988, 0xF3E4C6, 0xFFF6E2, 0), Glaze.Of(0xC9A988, 0xECDBBA, 0xFAEED6, 0), 0.5f + 0.5f * MathF.Sin(off * 13.6f)),
        };
    }

    void Path()
    {
        if (country is 3 or 5) return;
        for (var i = 0; i < 14; i++)
        {
            // The stones follow the same sway as PathEdge. There a + b is -2 * along, and a - b is
            // twice aside, which is why Sway is halved; every other stone steps to the other side.
            // Each egg has its middle at ground level, so only 5.5 stands out.
            float along = -2 - i * 1.54f, aside = Sway(-2 * along) / 2 + (i % 2 == 0 ? 0.34f : -0.34f), radius = 23 + 4 * Random(i, 2);
            model.Add(Egg(At(along + aside, along - aside), V(radius, 5.5f, radius * 0.9f)), Stone);
        }
    }

    void Bushes()
    {
        var bloom = country switch { 3 => Mustard, 4 => Lilac, 5 => Red, 99 => Glaze.Of(0xE5C9B0, 0xFFF8E6, 0xFFFFFF, 0), _ => Rose };
        for (var i = 0; i < 40; i++)
        {
            // along both open sides, and scattered on the lawn
            float far = i < 24 ? -3.1f - 1.4f * Random(i, 1) : -7 - 26 * Random(i, 3), along = i < 24 ? i / 2 * 2.1f + Random(i, 2) - 1 : 30 * Random(i, 4) - 12;
            // The first 24 bushes form two rows, i / 2 being a whole number that gives each pair
            // one step along, one bush per side. On country 5 the lawn bushes go, and so does the
            // part of the rows from -1 to 16, where car park and picnic lie.
            if (country == 5 && (far < -7 || along is > -1 and < 16)) continue;
            var (x, y) = i % 2 == 0 ? (far, along) : (along, far);
            if (MathF.Abs(x - y) < 4.8f) continue;
            Gardener.Bush(model, At(x, y), 15 + 14 * Random(i, 5), country == 3 ? Gardener.Summer[i % 2] : Gardener.Summer[i % 3], bloom, i);
        }
    }

    /// <summary>Rows of trees behind the house, crown to crown, their trunks sunk into the ground; what grows there tells the country.</summary>
    void Wood()
    {
        var seed = 0;
        const float Apart = 5.2f;
        for (float sum = -6; sum < 112; sum += Apart)
            for (float difference = -54; difference <= 54; difference += Apart * 1.7f)
            {
                // Counted before any place is skipped, so a tree keeps its seed, and with it its
                // shape and colour, when Smallest or the landmark changes.
                seed++;
                // Sum says how far back a row lies, difference how far to the side. Jitter is
                // added to x and taken from y, so trees shift along their row and never out of it.
                float jitter = (Random(seed, 3) - 0.5f) * 2, x = (sum + difference) / 2 + jitter, y = (sum - difference) / 2 - jitter;
                // Every second row moves sideways by 0.84 * Apart in x - y, about half the 1.7 *
                // Apart between trees, so its crowns fill the gaps of the row before.
                if ((int)MathF.Round(sum / Apart) % 2 == 0) (x, y) = (x + Apart * 0.42f, y - Apart * 0.42f);
                if (MathF.Max(x, y) < Smallest + 2.2f || IsLandmark(x, y)) continue;
                PlantTree(x, y, 0.98f + 0.16f * Random(seed, 5), seed, Low - 74);
            }
        // a few before the house frame the view
        foreach (var (x, y, size) in new[] { (-12.5f, 6f, 0.66f), (-18, 1.4f, 0.8f), (5.4f, -12.4f, 0.66f), (0.6f, -18.4f, 0.8f), (-29, -6, 0.9f), (-7, -30, 0.9f), (-26, 9, 1f), (9, -26, 1f) })
            if (country != 5 || x + y < -34) PlantTree(x, y, size, (int)(x * 7 + y * 3 + 900), Low);
    }

    /// <summary>The landmark stands close behind the far corner of the smallest room and looks over every roof.</summary>
    bool IsLandmark(float x, float y) => country switch
    {
        99 => false,
        5 => Towers.Any(tower => MathF.Max(MathF.Abs(x - tower.X), MathF.Abs(y - tower.Y)) < 4.4f),
        _ => MathF.Abs(x - y + LandmarkAside) < 4.4f && x + y < 42,
    };

    /// <summary>
    /// Must equal y - x of Landmark, 18.4 - 20.6, or the clearing that IsLandmark keeps would miss
    /// the tower.
    /// </summary>
    const float LandmarkAside = -2.2f;

    static Vector3 Landmark => At(20.6f, 18.4f);

    /// <summary>
    /// A high below Low marks a tree of the wood; those before the house stand at Low, and some
    /// countries make them smaller. The seed must not be negative, since seed % 3 picks from an
    /// array; the 900 that Wood adds for the front trees sees to that.
    /// </summary>
    void PlantTree(float x, float y, float size, int seed, float high)
    {
        var at = At(x, y, high);
        var which = Random(seed, 11);
        switch (country)
        {
            case 3 when which < 0.45f: Gardener.Cypress(model, at, size * 1.25f, Gardener.Summer[2], seed); break;
            case 3: Gardener.Tree(model, at, size * (high < Low ? 1 : 0.8f), Glaze.Of(0x5A7A4A, 0xA4B87A, 0xD4DCA6, 0), seed); break;
            case 4: Gardener.Tree(model, at, size * 0.95f, which < 0.3f ? Glaze.Of(0xC07AA0, 0xF4B8D0, 0xFFE0EC, 0) : Gardener.Spring[seed % 3], seed); break;
            case 5 when which < 0.12f: Gardener.Palm(model, at, size * 1.1f, seed); break;
            case 5: Gardener.Tree(model, at, size * (high < Low ? 1 : 0.85f), Gardener.Summer[seed % 3], seed); break;
            case 99: Gardener.Tree(model, at, size, which < 0.12f ? Gardener.Autumn[2] : Gardener.Summer[seed % 3], seed); break;
            default: Gardener.Tree(model, at, size, x < y ? Gardener.Autumn[seed % 3] : Gardener.Summer[seed % 3], seed); break;
        }
    }

    // ---- what makes each country

    void Japan()
    {
        Pagoda(Landmark);
        Put("pond", "wood3", 5, 5, 0, -13, -3.4f);
        Put("stone", "wood4", 1, 1, 3, -0.2f, -7.4f, 1.1f);
        Put("stone", "wood4", 1, 1, 3, -8.2f, -4.6f, 0.9f);
        foreach (var place in (float[])[-9, -5, -1, 3]) Put("fence", "wood1", 1, 3, 2, place, -12.4f);
        foreach (var place in (float[])[-14, -10, -6]) Put("fence", "wood1", 1, 3, 2, -17.4f, place, 1, MathF.PI / 2);
    }

    /// <summary>A tower of small roofs that looks out of the trees.</summary>
    void Pagoda(Vector3 at)
    {
        Glaze wall = Glaze.Of(0xD9A98C, 0xFFF0D6, 0xFFFBEF, 0), lit = Glaze.Of(0xC98A4A, 0xFFD98A, 0xFFF0BE, 0);
        model.Add(Box(at + V(0, 11, 0), V(136, 24, 136), 4), Stone);
        for (var floor = 0; floor < 4; floor++)
        {
            // From 92 at the bottom each floor is 10 narrower, and its roof reaches 33 past the
            // wall. The values the painters use are declared inside the loop, so each floor keeps
            // its own; the loop's counter itself is shared by all passes.
            float wide = 92 - floor * 10, half = wide / 2 + 33;
            var foot = at + V(0, 30 + floor * 72, 0);
            model.Add(Box(foot + V(0, 20, 0), V(wide, 50, wide), 2), (p, n) =>
            {
                var q = p - foot;
                var along = MathF.Abs(MathF.Abs(n.X) > 0.5f ? q.Z : q.X);
                // Posts at the corners and in the middle, a sill and a beam. In the lowest floor
                // the lit windows lie 12.8 to 33.2 from the middle of each face.
                if (along > wide / 2 - 6 || along < 2.5f || q.Y < 3 || MathF.Abs(q.Y - 34) < 2) return Red;
                return MathF.Abs(along - wide / 4) < wide / 9 && q.Y < 31 ? lit : wall;
            });
            model.Add(Box(foot + V(0, -4, 0), V(wide + 22, 5, wide + 22), 2), Red);
            var top = foot + V(0, 44, 0);
            model.Add(new Form(p =>
            {
                F8 x = Abs(p.X - top.X), z = Abs(p.Z - top.Z), edge = Max(x, z), corner = Min(Min(x, z) / half, 1), share = Clamp(edge / half, 0, 1);
                // The roof is 30 high in the middle and sinks in a hollow curve to 0 at the eaves,
                // where the corners turn up by 8. Bending makes the value grow faster than the
                // true distance, so the next line scales it down.
                var height = (1 - share) * (1 - share) * 30 + corner * corner * corner * 8;
                return Max(Abs(p.Y - top.Y - height) - 3.4f, edge - half) * 0.55f;
            }, top + V(0, 14, 0), half * 1.5f + 6), (p, _) =>
            {
                var q = p - top;
                return Glaze.Mix(RoofTile, Glaze.Of(0x33425F, 0x4E6384, 0x8BA1BC, 0.1f), Step(0.3f, 0.9f, MathF.Sin((MathF.Abs(q.X) > MathF.Abs(q.Z) ? q.Z : q.X) * 0.75f)));
            });
        }
        // The uppermost roof starts at 290 and peaks near 320, so a spire from 316 is rooted in
        // it. The 3 is the index of the last floor and must follow the loop above.
        var spire = at + V(0, 30 + 3 * 72 + 70, 0);
        model.Add(Limb(spire, spire + V(0, 54, 0), 2.8f, 1.6f), Gold);
        for (var i = 0; i < 4; i++) model.Add(Ring(spire + V(0, 14 + i * 9, 0), 7.5f - i, 1.9f), Gold);
    }

    void Italy()
    {
        Put("fountain", "terracotta1", 4, 4, 3, -13, -3, 1.05f);
        Put("well", "terracotta2", 2, 2, 2, 0.5f, -10);
        foreach (var (x, y) in new[] { (-4.4f, -8.6f), (-8.6f, -4.4f), (-11, -15.2f), (-15.2f, -11) }) Put("vase", "terracotta3", 1, 1, 2, x, y, 1.2f);
        Tower(Landmark, 62, 300, Glaze.Of(0xD9A880, 0xFFE4C0, 0xFFF6E4, 0), Terracotta);
    }

    void France()
    {
        Put("fountain", "marble1", 4, 4, 4, -13, -3, 1.05f);
        foreach (var (x, y) in new[] { (-4.2f, -8.4f), (-8.4f, -4.2f), (-10.8f, -15), (-15, -10.8f) }) Put("tree", "marble2", 1, 1, 4, x, y, 0.8f);
        for (var row = 0; row < 3; row++) Put("flowerbox", "marble3", 1, 5, 1, 0.5f, -9 - row * 2.6f, 1, MathF.PI / 2);
        Tower(Landmark, 74, 280, Glaze.Of(0xA8AECC, 0xE4E8F4, 0xFFFFFF, 0), Slate);
    }

    void Clearing()
    {
        foreach (var (x, y, size) in new[] { (-9f, 2f, 1f), (-11, 4, 0.7f), (0, -8, 1.1f), (-13, -6, 0.8f), (3, -10, 0.9f), (-14, 0, 1f) })
        {
            model.Add(Limb(At(x, y), At(x, y) + V(0, 24, 0) * size, 8 * size, 7 * size), Paper);
            // Keep leaves what lies above Low + 20 * size, which gives the cap a flat underside 5
            // * size below its middle.
            model.Add(Egg(At(x, y) + V(0, 25, 0) * size, V(21, 16, 21) * size).Keep(p => Low + 20 * size - p.Y, 2), (p, _) => Glaze.Mix(Red, Paper, Step(0.35f, 0.5f, MathF.Sin(p.X * 0.42f) * MathF.Sin(p.Z * 0.42f))));
        }
        Put("pond", "wood3", 4, 4, 0, -3, -15);
        Put("barrel", "wood4", 1, 1, 2, -4, 9);
        Put("crate", "terracotta1", 1, 1, 1, -4, 11.4f);
    }

    void Tower(Vector3 at, float wide, float high, Glaze wall, Glaze roof)
    {
        model.Add(Box(at + V(0, high / 2, 0), V(wide, high, wide), 3), (p, n) =>
        {
            float along = MathF.Abs(n.X) > 0.5f ? p.Z - at.Z : p.X - at.X, up = p.Y - at.Y;
            // One slit in the middle of each face, repeated every 62 up: from 24 to 52, from 86 to
            // 114, and so on.
            return MathF.Abs(along) < wide * 0.13f && up % 62 > 24 && up % 62 < 52 ? Charcoal : wall;
        });
        for (var i = 1; i <= 3; i++) model.Add(Box(at + V(0, high * i / 3, 0), V(wide + 9, 6, wide + 9), 2), roof);
        // A pyramid whose tip lies 74 above the wall. At the wall's top its half width is 74 *
        // 0.0083, or 0.61 of wide, so the eaves stand out past the wall's 0.5.
        model.Add(new Form(p => Max(Max(Abs(p.X - at.X), Abs(p.Z - at.Z)) - (at.Y + high + 74 - p.Y) * (wide * 0.0083f), at.Y + high - p.Y) * 0.75f, at + V(0, high + 30, 0), wide + 40), roof);
    }

    void Skyscraper(Vector3 at, float high, Glaze wall)
    {
        model.Add(Box(at + V(0, high / 2, 0), V(130, high, 130), 5), (p, n) =>
        {
            // The added 60 carries the face from -65..65 to -5..125, so % meets negative numbers
            // only in the bare edge and six columns of windows fit.
            float along = (MathF.Abs(n.X) > 0.5f ? p.Z - at.Z : p.X - at.X) + 60, up = p.Y - at.Y;
            var window = along % 20 > 6 && along % 20 < 16 && up % 26 > 8 && up % 26 < 20;
            // The draw depends on column and row alone, so every face of every tower shows the
            // same lit windows.
            return !window ? wall : Random(MathF.Floor(along / 20), MathF.Floor(up / 26)) > 0.5f ? Glow : Glass;
        });
        model.Add(Box(at + V(0, high + 16, 0), V(84, 34, 84), 4), wall);
        model.Add(Limb(at + V(0, high + 30, 0), at + V(0, high + 90, 0), 4, 2), Steel);
    }
}
