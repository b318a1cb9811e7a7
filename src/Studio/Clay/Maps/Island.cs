using Studio.Clay.Rooms;
using static Studio.Clay.F8;
using static Studio.Clay.Forms;
using static Studio.Clay.Rooms.Materials;

namespace Studio.Clay.Maps;

/// <summary>A country on the map: sand, a meadow, and what grows and stands there around the place of its restaurant.</summary>
static class Island
{
    const float RadiusX = 160, RadiusZ = 150;

    public static Model Build(int country)
    {
        var model = new Model { CornerReach = 16, ShadowReach = 120, Fine = 0.25f };
        Glaze sand = Glaze.Of(0xD9A878, 0xFFE6BC, 0xFFF6E0, 0);
        var (grass, dark) = country switch
        {
            3 => (Glaze.Of(0x8A9A4A, 0xC4CE74, 0xE8E6A0, 0), Glaze.Of(0x6F8F48, 0xA4BE66, 0xD0DA8C, 0)),
            4 => (Glaze.Of(0x5A9A78, 0x9CD292, 0xD0ECB4, 0), Glaze.Of(0x4A8A70, 0x84BE84, 0xB8DCA0, 0)),
            5 => (Glaze.Of(0xB08A50, 0xE8CC8C, 0xFAE8B8, 0), Glaze.Of(0x8A9A58, 0xC0C678, 0xE0E0A0, 0)),
            _ => (Glaze.Of(0x4E8F5A, 0x98CB6B, 0xCBE58C, 0), Glaze.Of(0x3F7F55, 0x7DB75F, 0xB3D67C, 0)),
        };
        model.Add(Land(country, 0, 6), sand);
        model.Add(Land(country, -15, 27), (p, n) => n.Y < 0.5f ? Glaze.Of(0x8A5A3A, 0xC9905E, 0xE8B888, 0) : Glaze.Mix(grass, dark, Step(-0.3f, 0.6f, MathF.Sin(p.X * 0.045f + MathF.Sin(p.Z * 0.03f)) * MathF.Sin(p.Z * 0.05f + country))));
        for (int i = 0; i < 30; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 30 + 0.1f * country);
            float reach = 0.72f + 0.14f * Random(i, country);
            if (cos > 0.45f && MathF.Abs(sin) < 0.75f) continue; // open towards the viewer, where the panel lies
            Plant(model, country, V(sin * RadiusX * reach, 26, cos * RadiusZ * reach), 0.2f + 0.1f * Random(i, 7), i);
        }
        return model;
    }

    static Form Land(int country, float more, float high) => new(p =>
    {
        var wave = Sin(p.X * 0.03f + country) * 9 + Sin(p.Z * 0.035f + 2 * country) * 8 + Sin((p.X + p.Z) * 0.06f) * 4;
        var across = Sqrt(p.X * p.X * (RadiusZ * RadiusZ / (RadiusX * RadiusX)) + p.Z * p.Z) - RadiusZ - more + wave;
        var up = Abs(p.Y - high / 2) - high / 2;
        F8 x = Max(across + 3, 0), y = Max(up + 3, 0);
        return (Min(Max(across, up) + 3, 0) + Sqrt(x * x + y * y) - 3) * 0.75f;
    }, V(0, high / 2, 0), RadiusX + 40);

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
