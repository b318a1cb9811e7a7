using Studio.Clay.Rooms;
using static Studio.Clay.F8;
using static Studio.Clay.Forms;
using static Studio.Clay.Rooms.Materials;

namespace Studio.Clay.Maps;

/// <summary>What stands on the islands besides the restaurants: houses, fields, and the sights of each country.</summary>
static class Village
{
    static readonly Glaze
        Vermilion = Glaze.Of(0xB8402E, 0xF0694C, 0xFF9A78, 0.1f), Snow = Glaze.Of(0xB9ABDF, 0xEFEBF8, 0xFFFFFF, 0.05f),
        Cream = Glaze.Of(0xDDAE88, 0xFFEED2, 0xFFFBEF, 0), Lavender = Glaze.Of(0x7A5CB8, 0xAE90E8, 0xD6C4FA, 0),
        BlueSlate = Glaze.Of(0x3E5A8A, 0x6E90C4, 0xA8C4E8, 0.15f), Shutter = Glaze.Of(0x3F7F86, 0x5FB0A8, 0x9CDCCB, 0);

    /// <summary>A small house in the manner of its country, with its door towards the viewer.</summary>
    public static Model House(int country, int seed)
    {
        float wide = 44 + 10 * Random(seed, 1), deep = 32 + 6 * Random(seed, 2), high = 22 + 8 * Random(seed, 3);
        var (wall, frame, roof, steep, swing) = country switch
        {
            3 => (new[] { Cream, Glaze.Of(0xD98A68, 0xFFC8A0, 0xFFE6CC, 0), Mustard }[seed % 3], Shutter, Glaze.Mix(Terracotta, Red, 0.25f), 15f, 0f),
            4 => (China, BlueSlate, BlueSlate, 26, 0),
            5 => (new[] { Red, Mint, Mustard, Glaze.Of(0x4A7AB0, 0x86B8E4, 0xC4E2F8) }[seed % 4], China, new[] { Charcoal, Walnut, Slate }[seed % 3], 19, 0),
            _ => (Cream, Walnut, RoofTile, 18, 5),
        };
        var house = new Model()
            .Add(Box(V(0, high / 2 - 4, 0), V(wide, high + 8, deep), 1.2f), (p, n) =>
            {
                float along = MathF.Abs(n.X) > 0.5f ? p.Z : p.X, edge = (MathF.Abs(n.X) > 0.5f ? deep : wide) / 2 - MathF.Abs(along);
                if (n.Z > 0.5f && MathF.Abs(along) < 5 && p.Y < 16) return MathF.Abs(along) < 3.6f && p.Y < 14.6f ? Walnut : frame;
                if (edge < 2.4f || p.Y < 2) return frame;
                var pane = MathF.Abs(MathF.Abs(along) - wide * 0.29f);
                return pane < 4.6f && MathF.Abs(p.Y - high * 0.52f) < 5.4f ? pane < 3.2f && MathF.Abs(p.Y - high * 0.52f) < 4 ? Glow : frame : wall;
            });
        return country switch
        {
            4 => house.Add(Roof.Steep(high - 1, wide / 2 + 4, deep / 2 + 4, steep), Roof.Shingles(roof, roof))
                .Add(Box(V(wide * 0.24f, high + steep, 0), V(6, 16, 6), 0.8f), Terracotta),
            5 => house.Add(Roof.Gable(high - 1, wide / 2 + 3, deep / 2 + 6, steep), Roof.Shingles(roof, wall)),
            _ => house.Add(Roof.Over(high - 1, wide / 2 + 7, deep / 2 + 7, steep, swing), Roof.Tiles(roof, (wide - deep) / 2)),
        };
    }

    /// <summary>A high mountain with a cap of snow.</summary>
    public static Model Mountain(float radius, float high) => new Model().Add(new Form(p =>
    {
        var away = Sqrt(p.X * p.X + p.Z * p.Z) / radius * (1 + 0.05f * Sin(p.X * 0.09f) * Sin(p.Z * 0.08f + 1));
        var root = Sqrt(Min(away, 1.3f));
        var top = Min((1.1f - 1.1f * root * Sqrt(root)) * high, high * 0.9f);
        return Max((p.Y - top) * 0.5f, -p.Y - 12);
    }, V(0, high * 0.4f, 0), MathF.Max(radius, high * 0.7f) * 1.1f), (p, _) =>
    {
        float around = MathF.Atan2(p.X, p.Z), snow = p.Y - high * (0.5f + 0.07f * MathF.Sin(around * 7) + 0.04f * MathF.Sin(around * 13 + 1));
        var rock = Glaze.Mix(Glaze.Of(0x4E63A0, 0x7E98CF, 0xA9BFE6, 0), Glaze.Of(0x3F7F6A, 0x6DAF7A, 0x9CD08C, 0), Step(high * 0.32f, high * 0.08f, p.Y + 4 * MathF.Sin(around * 9)));
        return Glaze.Mix(rock, Snow, Step(-1, 1, snow));
    });

    /// <summary>A tower of three roofs with a golden needle.</summary>
    public static Model Pagoda()
    {
        var model = new Model();
        for (var storey = 0; storey < 3; storey++)
        {
            float wide = 34 - storey * 6, low = storey * 27;
            model.Add(Box(V(0, low + 11, 0), V(wide, 24, wide), 1), (p, n) =>
            {
                var along = MathF.Abs(MathF.Abs(n.X) > 0.5f ? p.Z : p.X);
                return along > wide / 2 - 3 || along < 1.4f || p.Y - low < 5 ? Vermilion : Cream;
            });
            model.Add(Roof.Over(low + 21, wide / 2 + 11, wide / 2 + 11, 11, 5), Roof.Tiles(RoofTile));
        }
        return model.Add(Limb(V(0, 80, 0), V(0, 106, 0), 1.8f, 1.1f), Gold);
    }

    /// <summary>The red gate that stands in the surf.</summary>
    public static Model Gate()
    {
        var model = new Model();
        foreach (var side in (int[])[-1, 1]) model.Add(Limb(V(side * 19, -10, 0), V(side * 17, 44, 0), 3.6f, 3.2f), Vermilion);
        model.Add(Box(V(0, 34, 0), V(46, 4.6f, 4.4f), 1.2f), Vermilion);
        foreach (var (y, wide, high, color) in new[] { (46f, 58f, 6f, Vermilion), (50.5f, 64, 3.4f, Charcoal) })
        {
            var beam = Box(V(0, y, 0), V(wide, high, 8), 1.4f);
            model.Add(beam with { At = p => beam.At(p - new V8(0, p.X * p.X * 0.005f, 0)) * 0.85f, Radius = beam.Radius + 5 }, color);
        }
        return model;
    }

    /// <summary>A slender bell tower.</summary>
    public static Model BellTower() => new Model()
        .Add(Box(V(0, 38, 0), V(22, 90, 22), 1.2f), (p, n) =>
            MathF.Abs(MathF.Abs(n.X) > 0.5f ? p.Z : p.X) < 5 && p.Y is > 60 and < 78 ? Walnut : MathF.Abs(p.Y - 55) < 1.8f || p.Y > 80 ? Terracotta : Cream)
        .Add(Roof.Over(84, 15, 15, 21, 0), Roof.Tiles(Glaze.Mix(Terracotta, Red, 0.25f)));

    /// <summary>A round mill with four sails.</summary>
    public static Model Windmill()
    {
        var model = new Model()
            .Add(Limb(V(0, -4, 0), V(0, 52, 0), 19, 13), (p, _) => p is { Y: > 20 and < 31, Z: > 0 } && MathF.Abs(p.X) < 4.5f ? BlueSlate : China)
            .Add(Limb(V(0, 56, 0), V(0, 74, 0), 16, 3).Keep(p => 56 - p.Y, 1.5f), BlueSlate)
            .Add(Limb(V(0, 58, 8), V(0, 58, 21), 2.4f, 2.4f), Walnut);
        for (var i = 0; i < 4; i++)
        {
            var turn = 0.5f + i * MathF.PI / 2;
            model.Add(Box(V(0, 24, 0), V(2, 44, 1.6f), 0.5f).Turn(default, 0, 0, turn).Move(0, 58, 20), Walnut);
            model.Add(Box(V(5, 27, 0), V(10, 34, 1.4f), 0.5f).Turn(default, 0, 0, turn).Move(0, 58, 20), Snow);
        }
        return model;
    }

    /// <summary>A barrel on stilts, under a pointed hat.</summary>
    public static Model WaterTower()
    {
        var model = new Model().Add(Drum(V(0, 62, 0), 19, 32, 2), (p, _) => MathF.Abs(p.Y - 62) < 4 ? China : Red)
            .Add(Egg(V(0, 77, 0), V(22, 13, 22)).Keep(p => 77 - p.Y, 1), Steel);
        foreach (var (x, z) in new[] { (-1, -1), (1, -1), (-1, 1), (1, 1) }) model.Add(Limb(V(x * 15, -4, z * 15), V(x * 11, 48, z * 11), 2, 2), Steel);
        return model;
    }

    /// <summary>A table mountain in layers of red rock.</summary>
    public static Model Mesa(float radius, float high)
    {
        Glaze red = Glaze.Of(0xA84A34, 0xE88A5C, 0xFFBE94, 0), pale = Glaze.Of(0xC4764A, 0xF6B47E, 0xFFDCB4, 0);
        return new Model().Add(Join(5, Limb(V(0, 0, 0), V(0, high, 0), radius, radius * 0.72f).Keep(p => p.Y - high, 4), Limb(V(radius * 0.8f, 0, 6), V(radius * 0.8f, high * 0.55f, 6), radius * 0.5f, radius * 0.36f).Keep(p => p.Y - high * 0.55f, 3)),
            (p, _) => Glaze.Mix(red, pale, Step(-0.2f, 0.3f, MathF.Sin(p.Y * 0.36f + 0.4f * MathF.Sin(p.X * 0.12f)))));
    }

    /// <summary>A mound combed in rows: tea, vines or lavender.</summary>
    public static Model Field(int country, float radius)
    {
        var (rows, gaps) = country switch { 4 => (Lavender, Gardener.Spring[0]), 3 => (Gardener.Summer[1], Glaze.Of(0xA8683F, 0xD9985F, 0xF3C48A, 0)), _ => (Gardener.Summer[1], Gardener.Summer[0]) };
        var mound = Egg(default, V(radius, radius * (country == 2 ? 0.62f : 0.34f), radius * 0.84f));
        return new Model().Add(mound with { At = p => (mound.At(p) - Abs(Sin(p.Z * 0.24f + p.X * 0.07f)) * 2.6f) * 0.75f, Radius = mound.Radius + 3 },
            (p, _) => Glaze.Mix(gaps, rows, Step(0.25f, 0.7f, MathF.Abs(MathF.Sin(p.Z * 0.24f + p.X * 0.07f)))));
    }
}
