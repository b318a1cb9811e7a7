using Studio.Clay.Rooms;
using static Studio.Clay.F8;
using static Studio.Clay.Forms;
using static Studio.Clay.Rooms.Materials;

namespace Studio.Clay.Maps;

/// <summary>A country on the map: sand, a meadow with paths, and a village around the place of its restaurant.</summary>
static class Island
{
    static readonly Glaze Blossom = Glaze.Of(0xC9558E, 0xF799B6, 0xFFD3DC, 0);

    const float RadiusX = 212, RadiusZ = 205, Ground = 26;

    /// <summary>Kept free: the restaurant, and before it the panel that tells about it.</summary>
    const float Square = 98;

    static readonly Vector2[][] Paths =
    [
        [new(-176, -22), new(-150, 14), new(-112, 50), new(-66, 80), new(-14, 98), new(34, 100), new(80, 86), new(122, 56), new(172, -6)],
        [new(56, 98), new(76, 124), new(86, 156), new(84, 214)],
    ];

    /// <summary>Where houses stand and how they are turned: behind the restaurant and beside it.</summary>
    static readonly (float X, float Z, float Turn)[] Plots =
        [(-158, 32, 0.6f), (-112, -92, 0.5f), (-40, -150, 0.15f), (36, -146, -0.2f), (164, 34, -0.6f), (-150, -34, 0.6f)];

    public static Model Build(int country)
    {
        var model = new Model { CornerReach = 16, ShadowReach = 110, Fine = 0.25f };
        Glaze sand = Glaze.Of(0xD9A878, 0xFFE6BC, 0xFFF6E0, 0), cliff = Glaze.Of(0x8A5A3A, 0xC9905E, 0xE8B888, 0), road = Glaze.Of(0xCF9B66, 0xF6DCAE, 0xFFF2D4, 0);
        var (grass, dark) = country switch
        {
            3 => (Glaze.Of(0x8A9A4A, 0xC4CE74, 0xE8E6A0, 0), Glaze.Of(0x6F8F48, 0xA4BE66, 0xD0DA8C, 0)),
            4 => (Glaze.Of(0x5A9A78, 0x9CD292, 0xD0ECB4, 0), Glaze.Of(0x4A8A70, 0x84BE84, 0xB8DCA0, 0)),
            5 => (Glaze.Of(0xB08A50, 0xE8CC8C, 0xFAE8B8, 0), Glaze.Of(0x8A9A58, 0xC0C678, 0xE0E0A0, 0)),
            _ => (Glaze.Of(0x4E8F5A, 0x98CB6B, 0xCBE58C, 0), Glaze.Of(0x3F7F55, 0x7DB75F, 0xB3D67C, 0)),
        };
        model.Add(Land(country, 0, 6), sand);
        model.Add(Land(country, -17, Ground + 1), (p, n) =>
        {
            if (n.Y < 0.5f) return cliff;
            var meadow = Glaze.Mix(grass, dark, Step(-0.3f, 0.6f, MathF.Sin(p.X * 0.045f + MathF.Sin(p.Z * 0.03f)) * MathF.Sin(p.Z * 0.05f + country)));
            return Glaze.Mix(road, meadow, Step(8, 10, ToPath(p.X, p.Z) + MathF.Sin(p.X * 0.2f) * MathF.Sin(p.Z * 0.17f)));
        });
        List<(float X, float Z, float Radius)> taken = [(0, 0, Square), (0, 112, 78)];
        foreach (var (sight, wantedX, wantedZ, turn, radius) in Sights(country))
        {
            var (x, z) = Inland(country, wantedX, wantedZ, radius);
            model.Add(sight, V(x, Ground, z), turn);
            taken.Add((x, z, radius));
        }
        if (country == 2) model.Add(Village.Gate(), V(216, 0, 84), -0.5f);
        for (var i = 0; i < Plots.Length; i++)
        {
            var (x, z) = Inland(country, Plots[i].X, Plots[i].Z, 28);
            if (taken.Exists(other => Near(other, x, z, 20))) continue;
            model.Add(Village.House(country, i + country), V(x, Ground, z), Plots[i].Turn);
            taken.AddRange([(x, z, 28), (x, z + 34, 14)]); // no tree hides the door
        }
        for (var i = 0; i < 900; i++)
        {
            var isTree = i < 600;
            float x = (Random(i, country) * 2 - 1) * RadiusX, z = (Random(i, country + 9) * 2 - 1) * RadiusZ, wide = isTree ? 10 : 5;
            if (Coast(country, x, z) > -20 - wide || ToPath(x, z) < 9 + wide || taken.Exists(other => Near(other, x, z, wide))) continue;
            if (isTree) Plant(model, country, V(x, Ground - 1, z), 0.15f + 0.09f * Random(i, 7), i);
            else model.Add(Join(3, Egg(V(x, Ground + 3, z), V(8, 7, 7)), Ball(V(x + 7, Ground + 2, z + 2), 5)), i % 3 == 0 ? Blossom : Gardener.Summer[i % 2]);
            taken.Add((x, z, wide));
        }
        return model;
    }

    /// <summary>The nearest place towards the middle from which the coast is far enough.</summary>
    static (float X, float Z) Inland(int country, float x, float z, float radius)
    {
        while (Coast(country, x, z) > -17 - 0.8f * radius) (x, z) = (x * 0.97f, z * 0.97f);
        return (x, z);
    }

    static (Model Sight, float X, float Z, float Turn, float Radius)[] Sights(int country) => country switch
    {
        3 => [(Village.BellTower(), -96, -128, 0.5f, 24), (Village.Field(3, 40), 150, -52, 0.4f, 44), (Village.Field(3, 30), 106, -116, 0.4f, 34)],
        4 => [(Village.Windmill(), 124, -92, -0.35f, 34), (Village.Field(4, 38), -150, -46, 0, 42), (Village.Field(4, 30), -100, -112, 0.3f, 33)],
        5 => [(Village.Mesa(36, 62), -108, -112, 0.3f, 60), (Village.WaterTower(), 120, -98, 0, 30)],
        _ => [(Village.Mountain(74, 104), -104, -96, 0, 70), (Village.Pagoda(), 126, -84, MathF.PI / 4, 34), (Village.Field(2, 34), 168, -8, 0, 36)],
    };

    static bool Near((float X, float Z, float Radius) other, float x, float z, float radius) =>
        (x - other.X) * (x - other.X) + (z - other.Z) * (z - other.Z) < (radius + other.Radius) * (radius + other.Radius);

    static float ToPath(float x, float z)
    {
        var place = new Vector2(x, z);
        var nearest = float.MaxValue;
        foreach (var path in Paths)
            foreach (var (from, to) in path.Zip(path.Skip(1)))
            {
                var way = to - from;
                var along = Math.Clamp(Vector2.Dot(place - from, way) / way.LengthSquared(), 0, 1);
                nearest = MathF.Min(nearest, Vector2.Distance(place, from + way * along));
            }
        return nearest;
    }

    /// <summary>Distance to the waterline, negative on land.</summary>
    static F8 Coast(int country, F8 x, F8 z)
    {
        var wave = Sin(x * 0.028f + country) * 11 + Sin(z * 0.032f + 2 * country) * 10 + Sin((x + z) * 0.055f) * 5;
        return Sqrt(x * x * (RadiusZ * RadiusZ / (RadiusX * RadiusX)) + z * z) - RadiusZ + wave;
    }

    static float Coast(int country, float x, float z) => Coast(country, (F8)x, (F8)z)[0];

    static Form Land(int country, float more, float high) => new(p =>
    {
        var across = Coast(country, p.X, p.Z) - more;
        var up = Abs(p.Y - high / 2) - high / 2;
        F8 x = Max(across + 3, 0), y = Max(up + 3, 0);
        return (Min(Max(across, up) + 3, 0) + Sqrt(x * x + y * y) - 3) * 0.75f;
    }, V(0, high / 2, 0), RadiusX + 45);

    static void Plant(Model model, int country, Vector3 at, float size, int seed)
    {
        switch (country)
        {
            case 3 when seed % 2 == 0: Gardener.Cypress(model, at, size * 1.2f, Gardener.Summer[2], seed); break;
            case 4: Gardener.Tree(model, at, size, seed % 3 == 0 ? Glaze.Of(0xC07AA0, 0xF4B8D0, 0xFFE0EC, 0) : Gardener.Spring[seed % 3], seed); break;
            case 5 when seed % 2 == 0: Gardener.Palm(model, at, size * 1.2f, seed); break;
            case 2: Gardener.Tree(model, at, size, at.X > 0 ? Gardener.Autumn[seed % 3] : Gardener.Summer[seed % 3], seed); break;
            default: Gardener.Tree(model, at, size * 0.9f, Gardener.Summer[seed % 3], seed); break;
        }
    }
}
