/*
 * Lays out the garden of country 5: Ground calls Paved for the paint, and Build calls America for
 * the cars, furniture, plants and towers that stand on it. Paint and objects meet only through
 * numbers such as Road, ParkMiddle and Stall, so a change to one of these moves both. The ground's
 * a and b run against the cells given to Put: a is minus y, b is minus x.
 */
using static Studio.Clay.Forms;
using static Studio.Clay.Rooms.Materials;

namespace Studio.Clay.Rooms;

/// <summary>A diner by the road: a car park on its right, a picnic lawn on its left, and the city behind.</summary>
sealed partial class Garden
{
    /// <summary>How far the middle of the road lies before the room's near corner, in cells on both axes together.</summary>
    const float Road = 27;

    static readonly Glaze Asphalt = Glaze.Of(0x5A5A74, 0x8C8CA4, 0xB4B4C6, 0), Slabs = Glaze.Of(0xC0A898, 0xF0E4D0, 0xFFFAEC, 0), Line = Glaze.Of(0xC8C4D8, 0xFAF8FC, 0xFFFFFF, 0);

    /// <summary>Road, pavements, the slabs that lead to the door, and the car park with its drive.</summary>
    static Glaze Paved(Glaze lawn, float a, float b)
    {
        float away = a + b, aside = a - b, road = MathF.Abs(away - Road);
        Glaze Tiles(float x, float y, float size) => Glaze.Mix(Stone, Slabs, Step(0.03f, 0.1f, Joint(x, y, size)));

        if (away > 0 && away < Road) lawn = Glaze.Mix(lawn, Tiles(aside + 2, away, 2), Step(2.08f, 1.96f, MathF.Abs(aside)));
        lawn = Glaze.Mix(lawn, Tiles(aside, away - Road, 2.4f), Step(6.3f, 6.2f, road));
        var park = MathF.Max(MathF.Abs(a - ParkMiddle) - 3.6f, MathF.Max(-b - 17, b + 0.4f));
        var drive = MathF.Max(MathF.Abs(aside - 16.4f) - 2.3f, MathF.Max(-2 - away, away - Road));
        // Each shape is negative inside, so the smallest joins car park, drive and road into one
        // surface, and the stone kerb runs round the joined outline. At a = 8, b = -5 park gives
        // -3.6, well inside. Later layers cover earlier ones: slabs, pavement, kerb, asphalt,
        // lines.
        var asphalt = MathF.Min(park, MathF.Min(drive, road - 4.7f));
        lawn = Glaze.Mix(Glaze.Mix(lawn, Stone, Step(0.34f, 0.28f, asphalt)), Asphalt, Step(0.06f, -0.06f, asphalt));
        // A dash fills 0.57 of every 4.2 cells, about 2.4. Stall lines lie at b = -0.4, -4.8 and
        // so on; adding 0.02 centres the 0.04 wide line on them.
        var isLine = road < 0.18f && Fraction(aside / 4.2f) < 0.57f || park < -0.5f && Fraction((-b - 0.4f) / Stall + 0.02f) < 0.04f;
        return isLine ? Line : lawn;
    }

    const float ParkMiddle = 8, Stall = 4.4f;

    /// <summary>
    /// Floor, unlike %, keeps the result between 0 and 1 for negative x: -0.25 gives 0.75, so
    /// dashes go on evenly past aside = 0.
    /// </summary>
    static float Fraction(float x) => x - MathF.Floor(x);

    void America()
    {
        // a car is built along z: a quarter turn for the car park, an eighth for the road
        Put("car", "chrome1", 2, 4, 2, 0.4f + Stall * 0.5f, -ParkMiddle, 1, MathF.PI / 2);
        Put("car", "chrome5", 2, 4, 2, 0.4f + Stall * 1.5f, -ParkMiddle, 1, -MathF.PI / 2);
        PutOnRoad("chrome2", 0, 2.2f, -MathF.PI / 4);
        PutOnRoad("chrome4", -14.4f, 2.2f, -MathF.PI / 4);
        PutOnRoad("chrome3", 15, -2.2f, MathF.PI * 0.75f);
        PutOnRoad("chrome5", 38, 2.2f, -MathF.PI / 4);
        PutOnRoad("chrome1", -34, -2.2f, MathF.PI * 0.75f);

        Put("clothtable", "terracotta1", 2, 3, 1, -5.4f, 6.4f);
        Put("bench", "chrome1", 1, 3, 1, -5.4f, 8.8f);
        Put("umbrella", "chrome1", 2, 2, 3, -5.4f, 6.4f);
        Put("neon", "chrome4", 1, 1, 4, -9.2f, -2.4f, 1.5f);
        Put("mailbox", "chrome5", 1, 1, 2, -1.2f, -5.4f, 1.1f);
        Put("hydrant", "chrome1", 1, 1, 1, -7.8f, -13, 1.1f);
        // Bushes in pairs beside the slabs: x + y is -(5.4 + 3.3 i) and x - y is 3.3 times side,
        // while the slabs end near 2.
        for (var i = 0; i < 5; i++)
            foreach (var side in (int[])[-1, 1])
                Gardener.Bush(model, At(-(5.4f + i * 3.3f - side * 3.3f) / 2, -(5.4f + i * 3.3f + side * 3.3f) / 2), 17 + 4 * Random(i, side), Gardener.Summer[(i + 1) % 3], Red, i);
        Gardener.Palm(model, At(-2.4f, -14.2f), 0.55f, 3);
        Gardener.Palm(model, At(-13.4f, -3), 0.5f, 5);
        Flamingo(-3, -9.6f, 1, 0.4f);
        Flamingo(-4.8f, -11.4f, 1.12f, -0.5f);
        Flamingo(-2, -11.8f, 0.94f, 2.4f);
        foreach (var (x, y, high, color) in Towers) Skyscraper(At(x, y), high, color);
    }

    /// <summary>
    /// Solves x - y = aside and x + y = lane - Road. Aside 15 and lane -2.2 give (-7.1, -22.1),
    /// which is 2.2 beyond the middle line.
    /// </summary>
    void PutOnRoad(string style, float aside, float lane, float turn) =>
        Put("car", style, 2, 4, 2, (aside - Road + lane) / 2, (-aside - Road + lane) / 2, 1.05f, turn);

    void Flamingo(float x, float y, float size, float turn)
    {
        var beak = Glaze.Of(0x3A2F45, 0x5A4A60, 0x8A7A90);
        var bird = new Model()
            .Add(Join(3, Egg(V(0, 47, 0), V(11, 11, 16)), Limb(V(0, 50, -10), V(0, 55, -20), 7, 2)), Rose)
            .Add(Join(2, Limb(V(0, 50, 12), V(0, 66, 19), 4.4f, 3.4f), Limb(V(0, 66, 19), V(0, 80, 12), 3.4f, 3.2f), Ball(V(0, 83, 15), 5.6f)), Rose)
            .Add(Limb(V(0, 83, 20), V(0, 77, 26), 2.8f, 1.4f), beak)
            .Add(Limb(V(-3, 0, 2), V(-3, 40, 0), 1.5f, 1.7f), Red)
            .Add(Join(0.5f, Limb(V(3, 22, 6), V(3, 40, 0), 1.5f, 1.7f), Limb(V(3, 22, 6), V(0, 24, -4), 1.4f, 1.4f)), Red);
        // The bird is built round the origin, so it is turned and scaled there before it moves.
        // Only Form and Glaze are handed on; a part with a pattern would lose it here.
        foreach (var part in bird.Parts) model.Add(part.Form.TurnY(turn).Scale(size).Move(At(x, y)), part.Glaze);
    }

    static readonly (float X, float Y, float High, Glaze Color)[] Towers =
    [
        (17.6f, 27, 430, Indigo), (22, 22, 330, Glaze.Of(0x5A7AA8, 0x8CB0D4, 0xC4DCF0, 0.2f)), (27.6f, 18.4f, 440, Indigo),
        (20, 37, 500, Slate), (37, 20.6f, 480, Glaze.Of(0xA8748A, 0xDCA8B8, 0xF4D4DC, 0.1f)), (29, 30, 520, Mint), (26, 43, 420, Glaze.Of(0xA8748A, 0xDCA8B8, 0xF4D4DC, 0.1f)), (44, 27, 430, Slate),
    ];
}
