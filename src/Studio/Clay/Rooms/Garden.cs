using static Studio.Clay.F8;
using static Studio.Clay.Forms;
using static Studio.Clay.Rooms.Materials;

namespace Studio.Clay.Rooms;

/// <summary>
/// The land around a restaurant, in the cells of its floor: the near corner of the room is (0, 0), the room grows to the upper left
/// and right. Behind it stands a wood, before it a path leads away.
/// </summary>
sealed class Garden
{
    const float Cell = Carpenter.Cell, Low = -40;

    /// <summary>The largest room ends here; trees begin behind it.</summary>
    const int Largest = 23;

    readonly Model model = new() { CornerReach = 26, ShadowReach = 240, Fine = 0.25f };
    readonly int country;

    Garden(int country) => this.country = country;

    public static Model Build(int country)
    {
        var garden = new Garden(country);
        garden.model.Add(Box(V(0, Low - 20, 0), V(240 * Cell, 40, 240 * Cell), 1), garden.Ground);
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
        5 => (Glaze.Of(0xB08A50, 0xE8CC8C, 0xFAE8B8, 0), Glaze.Of(0x9A9A58, 0xCCC680, 0xE6E0A4, 0), Glaze.Of(0xE5C9B0, 0xFFF8E6, 0xFFFFFF, 0), Mustard),
        99 => (Glaze.Of(0x4A8A50, 0x8CC466, 0xBEE288, 0), Glaze.Of(0x3A7A50, 0x6EAE5A, 0xA4D078, 0), Glaze.Of(0xE5C9B0, 0xFFF8E6, 0xFFFFFF, 0), Rose),
        _ => (Glaze.Of(0x4E8F5A, 0x9CCB6B, 0xCBE58C, 0), Glaze.Of(0x3F7F55, 0x7DB75F, 0xB3D67C, 0), Glaze.Of(0xE5C9B0, 0xFFF8E6, 0xFFFFFF, 0), Gardener.Autumn[0]),
    };

    Glaze Ground(Vector3 place, Vector3 normal)
    {
        float a = place.X / Cell, b = place.Z / Cell;
        var (grass, dark, flower, leaf) = Meadow;
        var ground = Glaze.Mix(grass, dark, 0.75f * Step(-0.5f, 0.7f, MathF.Sin(a * 0.8f + MathF.Sin(b * 0.6f)) * MathF.Sin(b * 0.7f + MathF.Sin(a * 0.5f))));
        float behind = Step(-Largest + 2, -Largest - 2, MathF.Min(a, b));
        ground = Glaze.Mix(ground, Glaze.Mix(dark, Shadowed, 0.45f), behind);
        ground = Glaze.Mix(ground, PathAt(a, b), PathEdge(a, b));
        return behind > 0.5f ? ground : Sprinkled(ground, a * 1.6f, b * 1.6f, flower, leaf);
    }

    static readonly Glaze Shadowed = Glaze.Of(0x1F4F46, 0x3F7A5A, 0x6AA36A, 0);

    /// <summary>Small flowers and fallen leaves.</summary>
    static Glaze Sprinkled(Glaze ground, float a, float b, Glaze flower, Glaze leaf)
    {
        float cellA = MathF.Floor(a), cellB = MathF.Floor(b), chance = Random(cellA, cellB);
        if (chance < 0.72f) return ground;
        float x = a - cellA - 0.3f - 0.4f * Random(cellA, cellB + 7), y = b - cellB - 0.3f - 0.4f * Random(cellA + 5, cellB);
        float petals = 0.1f + 0.055f * MathF.Cos((MathF.Atan2(y, x) + chance * 9) * 5);
        return Glaze.Mix(ground, chance > 0.86f ? leaf : flower, Step(petals + 0.02f, petals - 0.02f, MathF.Sqrt(x * x + y * y)));
    }

    /// <summary>The path runs from the room's near corner towards the viewer, winding a little; in America it is the road that passes by.</summary>
    float PathEdge(float a, float b)
    {
        if (country == 5) return Step(3.4f, 3.1f, MathF.Abs(a + b - 19));
        float off = MathF.Abs(a - b - 0.5f * MathF.Sin((a + b) * 0.32f)) + 0.1f * MathF.Sin(a * 3.1f) * MathF.Sin(b * 2.7f);
        return a + b > 0 ? Step(1.75f, 1.63f, off) : 0;
    }

    Glaze PathAt(float a, float b)
    {
        float off = MathF.Abs(a - b);
        return country switch
        {
            3 => Glaze.Mix(Plaster, Terracotta, Step(1, 3, Joint(a * Cell, b * Cell, 30))),
            4 => Glaze.Mix(Stone, Marble, Step(1, 3, Joint(a * Cell, b * Cell, 34))),
            5 => MathF.Abs(a + b - 19) < 0.14f && (a - b) - 3 * MathF.Floor((a - b) / 3) < 1.7f ? China : Glaze.Of(0x5A5A74, 0x8C8CA4, 0xB4B4C6, 0),
            99 => Glaze.Of(0x9A7448, 0xD2AC78, 0xEACFA0, 0),
            _ => Glaze.Mix(Glaze.Of(0xC9A988, 0xF3E4C6, 0xFFF6E2, 0), Glaze.Of(0xC9A988, 0xECDBBA, 0xFAEED6, 0), 0.5f + 0.5f * MathF.Sin(off * 19)),
        };
    }

    void Path()
    {
        if (country is 3 or 5) return;
        for (int i = 0; i < 14; i++)
        {
            float along = -1.4f - i * 1.1f, sway = -0.25f * MathF.Sin(along * 0.64f) + (i % 2 == 0 ? 0.24f : -0.24f), radius = 23 + 4 * Random(i, 2);
            model.Add(Egg(At(along - sway, along + sway), V(radius, 5.5f, radius * 0.9f)), Stone);
        }
    }

    void Bushes()
    {
        var bloom = country switch { 3 => Mustard, 4 => Lilac, 5 => Red, 99 => Glaze.Of(0xE5C9B0, 0xFFF8E6, 0xFFFFFF, 0), _ => Rose };
        for (int i = 0; i < 46; i++)
        {
            // along both open sides, and scattered on the lawn
            float far = i < 24 ? -2.2f - 0.8f * Random(i, 1) : -5 - 22 * Random(i, 3), along = i < 24 ? i / 2 * 1.9f + Random(i, 2) : 24 * Random(i, 4) - 6;
            if (country == 5 && far < -5) continue;
            var (x, y) = i % 2 == 0 ? (far, along) : (along, far);
            if (MathF.Abs(x - y) < 3.4f) continue;
            Gardener.Bush(model, At(x, y), 15 + 14 * Random(i, 5), country == 3 ? Gardener.Summer[i % 2] : Gardener.Summer[i % 3], bloom, i);
        }
    }

    /// <summary>Rows of trees behind the house; what grows there tells the country.</summary>
    void Wood()
    {
        int seed = 0;
        const float Apart = 4.7f;
        for (float sum = -12; sum < 118; sum += Apart)
            for (float difference = -52; difference <= 52; difference += Apart * 1.55f)
            {
                seed++;
                float jitter = (Random(seed, 3) - 0.5f) * 2.4f, x = (sum + difference) / 2 + jitter, y = (sum - difference) / 2 - jitter;
                if (seed % 2 == 0) (x, y) = (x + Apart / 2, y - Apart / 2);
                float behind = MathF.Max(x, y) - Largest;
                bool view = MathF.Abs(x - y + 2) < 7 && x + y < 66; // the landmark looks through here
                if (behind < 3.2f || view) continue;
                PlantTree(x, y, 1.02f + 0.34f * Random(seed, 5), seed);
                if (behind < 8) Gardener.Bush(model, At(x - 1.6f, y - 1.6f), 34 + 16 * Random(seed, 6), Gardener.Summer[seed % 3], country == 2 ? Rose : Meadow.Flower, seed);
            }
        // a few before the house frame the view
        foreach (var (x, y, size) in new[] { (-15f, 8f, 0.8f), (-19, 3, 0.9f), (8, -15, 0.8f), (3, -20, 0.9f), (-26, 6, 1f), (6, -27, 1f), (-24, 14, 1f), (14, -24, 1f) })
            if (country != 5 || x + y < -16) PlantTree(x, y, size, (int)(x * 7 + y * 3 + 900));
    }

    void PlantTree(float x, float y, float size, int seed)
    {
        var at = At(x, y);
        float which = Random(seed, 11);
        switch (country)
        {
            case 3 when which < 0.45f: Gardener.Cypress(model, at, size * 1.15f, Gardener.Summer[2], seed); break;
            case 3: Gardener.Tree(model, at, size * 0.8f, Glaze.Of(0x5A7A4A, 0xA4B87A, 0xD4DCA6, 0), seed); break;
            case 4: Gardener.Tree(model, at, size * 0.95f, which < 0.3f ? Glaze.Of(0xC07AA0, 0xF4B8D0, 0xFFE0EC, 0) : Gardener.Spring[seed % 3], seed); break;
            case 5 when which < 0.5f: Gardener.Palm(model, at, size * 1.1f, seed); break;
            case 5: Gardener.Tree(model, at, size * 0.85f, Gardener.Summer[seed % 3], seed); break;
            case 99: Gardener.Tree(model, at, size, which < 0.12f ? Gardener.Autumn[2] : Gardener.Summer[seed % 3], seed); break;
            default: Gardener.Tree(model, at, size, x < y ? Gardener.Autumn[seed % 3] : Gardener.Summer[seed % 3], seed); break;
        }
    }

    // ---- what makes each country

    void Japan()
    {
        Pagoda(At(28, 31));
        Put("pond", "wood3", 7, 7, 0, -10.5f, 3);
        Put("bridge", "wood4", 3, 7, 2, -10.5f, 3);
        Put("stone", "wood4", 1, 1, 3, 3.5f, -8.5f, 1.1f);
        Put("stone", "wood4", 1, 1, 3, -4, -8.6f, 0.9f);
        foreach (float place in (float[])[-2, 1, 4, 7]) Put("fence", "wood1", 1, 3, 2, place, -12);
        foreach (float place in (float[])[-2, 1, 4, 7, 10]) Put("fence", "wood1", 1, 3, 2, -16, place, 1, MathF.PI / 2);
    }

    /// <summary>A tower of small roofs that looks out of the trees.</summary>
    void Pagoda(Vector3 at)
    {
        Glaze wall = Glaze.Of(0xD9A98C, 0xFFF0D6, 0xFFFBEF, 0), lit = Glaze.Of(0xC98A4A, 0xFFD98A, 0xFFF0BE, 0);
        model.Add(Box(at + V(0, 11, 0), V(136, 24, 136), 4), Stone);
        for (int floor = 0; floor < 4; floor++)
        {
            float wide = 92 - floor * 10, half = wide / 2 + 33;
            var foot = at + V(0, 30 + floor * 72, 0);
            model.Add(Box(foot + V(0, 20, 0), V(wide, 50, wide), 2), (p, n) =>
            {
                var q = p - foot;
                float along = MathF.Abs(MathF.Abs(n.X) > 0.5f ? q.Z : q.X);
                if (along > wide / 2 - 6 || along < 2.5f || q.Y < 3 || MathF.Abs(q.Y - 34) < 2) return Red;
                return MathF.Abs(along - wide / 4) < wide / 9 && q.Y < 31 ? lit : wall;
            });
            model.Add(Box(foot + V(0, -4, 0), V(wide + 22, 5, wide + 22), 2), Red);
            var top = foot + V(0, 44, 0);
            model.Add(new Form(p =>
            {
                F8 x = Abs(p.X - top.X), z = Abs(p.Z - top.Z), edge = Max(x, z), corner = Min(Min(x, z) / half, 1), share = Clamp(edge / half, 0, 1);
                var height = (1 - share) * (1 - share) * 30 + corner * corner * corner * 8;
                return Max(Abs(p.Y - top.Y - height) - 3.4f, edge - half) * 0.55f;
            }, top + V(0, 14, 0), half * 1.5f + 6), (p, _) =>
            {
                var q = p - top;
                return Glaze.Mix(RoofTile, Glaze.Of(0x33425F, 0x4E6384, 0x8BA1BC, 0.1f), Step(0.3f, 0.9f, MathF.Sin((MathF.Abs(q.X) > MathF.Abs(q.Z) ? q.Z : q.X) * 0.75f)));
            });
        }
        var spire = at + V(0, 30 + 3 * 72 + 70, 0);
        model.Add(Limb(spire, spire + V(0, 54, 0), 2.8f, 1.6f), Gold);
        for (int i = 0; i < 4; i++) model.Add(Ring(spire + V(0, 14 + i * 9, 0), 7.5f - i, 1.9f), Gold);
    }

    void Italy()
    {
        Put("fountain", "terracotta1", 4, 4, 3, -9, 2.5f, 1.1f);
        Put("well", "terracotta2", 2, 2, 2, 3.5f, -9);
        foreach (var (x, y) in new[] { (-4f, -7.5f), (-7.5f, -4f), (-7, -12), (-12, -7) }) Put("vase", "terracotta3", 1, 1, 2, x, y, 1.4f);
        Tower(At(29, 31), 62, 330, Glaze.Of(0xD9A880, 0xFFE4C0, 0xFFF6E4, 0), Terracotta);
        foreach (var (x, y, size) in new[] { (27f, 40f, 1f), (41, 27, 1.1f) }) Cottage(At(x, y), size, Glaze.Of(0xD99A5A, 0xFFDDA0, 0xFFF0CC, 0), Terracotta);
    }

    void France()
    {
        Put("fountain", "marble1", 4, 4, 4, -9, 2.5f, 1.15f);
        foreach (var (x, y) in new[] { (-3.6f, -6.4f), (-6.4f, -3.6f), (-8, -10.8f), (-10.8f, -8) }) Put("tree", "marble2", 1, 1, 4, x, y, 0.9f);
        for (int row = 0; row < 4; row++) Put("flowerbox", "marble3", 1, 6, 1, 6, -7.5f - row * 2.2f, 1, MathF.PI / 2);
        Put("bench", "marble3", 1, 2, 1, -13, 1, 1.1f);
        Tower(At(29, 31), 70, 250, Glaze.Of(0xA8AECC, 0xE4E8F4, 0xFFFFFF, 0), Slate);
        foreach (var (x, y, size) in new[] { (26f, 40f, 1.2f), (41, 27, 1.25f), (34, 45, 1.1f) }) Cottage(At(x, y), size, Glaze.Of(0xB4B0C8, 0xF0ECF4, 0xFFFFFF, 0), Slate);
    }

    void America()
    {
        Put("car", "chrome1", 2, 4, 2, -7.5f, -12.2f, 1.15f, MathF.PI / 4);
        Put("car", "chrome2", 2, 4, 2, -12.5f, -4.2f, 1.15f, MathF.PI * 1.25f);
        Put("neon", "chrome4", 1, 1, 4, -10, 1.5f, 1.7f);
        Put("hydrant", "chrome1", 1, 1, 1, 3, -4, 1.1f);
        Put("mailbox", "chrome5", 1, 1, 2, 7, -4, 1.1f);
        foreach (var (x, y, high, color) in new[] { (30f, 40f, 420f, Indigo), (35, 33, 520, Glaze.Of(0x5A7AA8, 0x8CB0D4, 0xC4DCF0, 0.2f)), (42, 28, 390, Glaze.Of(0xA8748A, 0xDCA8B8, 0xF4D4DC, 0.1f)), (46, 36, 470, Slate), (27, 50, 380, Mint) })
            Skyscraper(At(x, y), high, color);
    }

    void Clearing()
    {
        foreach (var (x, y, size) in new[] { (-6f, 3f, 1f), (-7.4f, 4.4f, 0.7f), (3.4f, -7f, 1.1f), (-9, -4, 0.8f), (9, -8, 0.9f), (-10, 9, 1f) })
        {
            model.Add(Limb(At(x, y), At(x, y) + V(0, 24, 0) * size, 8 * size, 7 * size), Paper);
            model.Add(Egg(At(x, y) + V(0, 25, 0) * size, V(21, 16, 21) * size).Keep(p => Low + 20 * size - p.Y, 2), (p, _) => Glaze.Mix(Red, Paper, Step(0.35f, 0.5f, MathF.Sin(p.X * 0.42f) * MathF.Sin(p.Z * 0.42f))));
        }
        Put("pond", "wood3", 4, 4, 0, 9, -13);
        Put("barrel", "wood4", 1, 1, 2, -3, 8);
        Put("crate", "terracotta1", 1, 1, 1, -3, 10);
    }

    void Tower(Vector3 at, float wide, float high, Glaze wall, Glaze roof)
    {
        model.Add(Box(at + V(0, high / 2, 0), V(wide, high, wide), 3), (p, n) =>
        {
            float along = MathF.Abs(n.X) > 0.5f ? p.Z - at.Z : p.X - at.X, up = p.Y - at.Y;
            return MathF.Abs(along) < wide * 0.13f && up % 62 > 24 && up % 62 < 52 ? Charcoal : wall;
        });
        for (int i = 1; i <= 3; i++) model.Add(Box(at + V(0, high * i / 3, 0), V(wide + 9, 6, wide + 9), 2), roof);
        model.Add(new Form(p => Max(Max(Abs(p.X - at.X), Abs(p.Z - at.Z)) - (at.Y + high + 74 - p.Y) * (wide * 0.0083f), at.Y + high - p.Y) * 0.75f, at + V(0, high + 30, 0), wide + 40), roof);
    }

    void Cottage(Vector3 at, float size, Glaze wall, Glaze roof)
    {
        model.Add(Box(at + V(0, 80, 0) * size, V(150, 160, 110) * size, 3), (p, n) =>
        {
            float along = (MathF.Abs(n.X) > 0.5f ? p.Z - at.Z : p.X - at.X) / size, up = (p.Y - at.Y) / size;
            return MathF.Abs(MathF.Abs(along) - 32) < 10 && up % 64 > 22 && up % 64 < 50 ? Glow : wall;
        });
        float ridge = at.Y + 215 * size;
        model.Add(new Form(p => Max(Max(Abs(p.Z - at.Z) + (p.Y - ridge) * 1.05f, Abs(p.X - at.X) - 84 * size), at.Y + 150 * size - p.Y) * 0.7f, at + V(0, 180, 0) * size, 125 * size), roof);
        model.Add(Box(at + V(44, 205, 20) * size, V(20, 46, 20) * size, 2), wall);
    }

    void Skyscraper(Vector3 at, float high, Glaze wall)
    {
        model.Add(Box(at + V(0, high / 2, 0), V(130, high, 130), 5), (p, n) =>
        {
            float along = (MathF.Abs(n.X) > 0.5f ? p.Z - at.Z : p.X - at.X) + 60, up = p.Y - at.Y;
            bool window = along % 20 > 6 && along % 20 < 16 && up % 26 > 8 && up % 26 < 20;
            return !window ? wall : Random(MathF.Floor(along / 20), MathF.Floor(up / 26)) > 0.5f ? Glow : Glass;
        });
        model.Add(Box(at + V(0, high + 16, 0), V(84, 34, 84), 4), wall);
        model.Add(Limb(at + V(0, high + 30, 0), at + V(0, high + 90, 0), 4, 2), Steel);
    }
}
