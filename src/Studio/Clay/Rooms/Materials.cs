/*
 * Holds the shared glazes and the pattern functions that colour a surface from a place alone.
 * Planks, Joint and Odd first find the board or tile a point falls in; Planks then asks Random for
 * that board's shift and tint. Nothing is kept between calls, and sizes must be above zero because
 * they are divisors.
 */
namespace Studio.Clay.Rooms;

/// <summary>What rooms, gardens and furniture are made of.</summary>
static class Materials
{
    public static readonly Glaze
        Honey = Glaze.Of(0xB87345, 0xE8B277, 0xFAD9A8, 0.06f),
        Oak = Glaze.Of(0x8A4E30, 0xC98A55, 0xEDBE86, 0.08f),
        Walnut = Glaze.Of(0x4E2A24, 0x86523A, 0xB98258, 0.1f),
        Plaster = Glaze.Of(0xDDB48E, 0xFBEBCD, 0xFFF9EA, 0),
        Paper = Glaze.Of(0xFFE7B8, 0xFFF6DC, 0xFFFFF4, 0),
        RoofTile = Glaze.Of(0x394A6B, 0x5E7596, 0x9DB3CB, 0.25f),
        Stone = Glaze.Of(0x8C7F86, 0xC3BBB4, 0xE9E4DA, 0.03f),
        Charcoal = Glaze.Of(0x2E2440, 0x4B4560, 0x77708F, 0.3f),
        China = Glaze.Of(0xBFB2DA, 0xF1EEF8, 0xFFFFFF, 0.4f),
        Steel = Glaze.Of(0x6C6A86, 0xB9BCCB, 0xEDF1F7, 0.5f),
        Gold = Glaze.Of(0xB87A2A, 0xF0BC4C, 0xFFE69A, 0.4f),
        Glass = Glaze.Of(0x8FB8CC, 0xCDEBF4, 0xF4FDFF, 0.7f),
        Glow = Glaze.Of(0xFFC255, 0xFFE08A, 0xFFF8D0, 0),
        Indigo = Glaze.Of(0x2E3C77, 0x4D64A8, 0x8496D2),
        Red = Glaze.Of(0xA93A44, 0xE8604C, 0xFF937A),
        Green = Glaze.Of(0x2C7A55, 0x4CA66B, 0x93CE8C),
        Mustard = Glaze.Of(0xC9782A, 0xF0A83A, 0xFFD27A),
        Rose = Glaze.Of(0xC9558E, 0xF58FAE, 0xFFC3CF),
        Mint = Glaze.Of(0x5FA79A, 0x9FD9C6, 0xD4F5E6, 0.35f),
        Lilac = Glaze.Of(0x6F5BB5, 0x9C8BE0, 0xC7BAF5),
        Leaf = Glaze.Of(0x23705A, 0x4CA66B, 0x9AD48A, 0.15f),
        Bark = Glaze.Of(0x4E2A2A, 0x8A5A44, 0xB98463, 0),
        Water = Glaze.Of(0x3F93A6, 0x6CC7CB, 0xB8EBE2, 0.5f),
        Terracotta = Glaze.Of(0x9A4A34, 0xD9825A, 0xF5B48C, 0.05f),
        Marble = Glaze.Of(0xA9A4C4, 0xE9E6F0, 0xFFFFFF, 0.35f),
        Slate = Glaze.Of(0x4A5478, 0x7C8CB4, 0xB4C2DC, 0.15f);

    /// <summary>Noise between 0 and 1. The sine is taken of doubles, for systems differ in the last digit of a float's.</summary>
    public static float Random(float a, float b)
    {
        // Keeps only the fraction of a large, fast-changing number, so equal inputs give equal
        // results while neighbours look unrelated.
        var s = (float)Math.Sin(a * 127.1f + b * 311.7f) * 43758.5453f;
        return s - MathF.Floor(s);
    }

    /// <summary>Boards with joints and a little grain; both measures in clay units.</summary>
    public static Glaze Planks(float along, float across, float wide, float length, Glaze wood)
    {
        float row = MathF.Floor(across / wide), inRow = across / wide - row;
        // The shift of up to five board lengths keeps the joints of neighbouring rows from lining
        // up. inBoard is in clay units, inRow a fraction.
        float place = along / length + Random(row, 3) * 5, board = MathF.Floor(place), inBoard = (place - board) * length;
        float tint = (Random(row, board) - 0.5f) * 0.5f, grain = 0.06f * MathF.Sin(across * 1.9f + MathF.Sin(along * 0.03f + row) * 2);
        var joint = MathF.Min(MathF.Min(inRow, 1 - inRow) * wide, MathF.Min(inBoard, length - inBoard));
        Glaze dark = new(wood.Shade * 0.8f, Vector3.Lerp(wood.Plain, wood.Shade, 0.75f), Vector3.Lerp(wood.Light, wood.Shade, 0.75f), 0);
        Glaze pale = new(wood.Plain, wood.Light, wood.Light, wood.Gloss);
        // Tint reaches 0.25 either way and grain 0.06, so the inner amount runs from 0 to about
        // 0.2; the added 0.03 keeps it from falling below 0. The joint goes on last, to darken
        // both tints alike.
        return Glaze.Mix(Glaze.Mix(wood, tint > 0 ? dark : pale, MathF.Abs(tint) * 0.55f + grain * 0.5f + 0.03f), dark, 0.6f * (1 - Forms.Step(0.2f, 1.1f, joint)));
    }

    /// <summary>How far a place lies from the joints of tiles of a size; for floors and walls.</summary>
    public static float Joint(float a, float b, float size)
    {
        float x = a / size, y = b / size;
        // Takes the nearer grid line of either axis: with size 10, the place (13, 5) gives 0.3 and
        // 0.5, hence 3.
        return MathF.Min(MathF.Min(x - MathF.Floor(x), MathF.Ceiling(x) - x), MathF.Min(y - MathF.Floor(y), MathF.Ceiling(y) - y)) * size;
    }

    /// <summary>
    /// Compares with 0 because a negative sum leaves a negative remainder: (-5, 5) with size 10
    /// gives -1, which is odd too.
    /// </summary>
    public static bool Odd(float a, float b, float size) => ((int)MathF.Floor(a / size) + (int)MathF.Floor(b / size)) % 2 != 0;
}
