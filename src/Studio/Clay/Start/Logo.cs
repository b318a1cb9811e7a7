/*
 * Builds the title as one model out of letter outlines. Build turns each letter into a front
 * cushion and two wider ones behind it, which it collects in the lists coral and deep. Hat adds
 * its own backing to the same lists, so both are joined only after the loop.
 */
using SkiaSharp;
using Studio.Drawing;
using static Studio.Clay.Forms;

namespace Studio.Clay.Start;

/// <summary>The game's name in puffy letters on two layers of coral, with a cook's hat on the i and a yolk in the o.</summary>
static class Logo
{
    static readonly (string Letter, float X, float Y, float Turn, float High, float Wide)[] Letters =
    [
        ("T", -112, -3, 0.09f, 58, 0.95f), ("O", -66, 2, -0.04f, 57, 0.92f), ("V", -17, 4, 0.03f, 57, 0.93f),
        ("R", 31, 4, -0.05f, 57, 0.95f), ("I", 67, -9, 0.04f, 36, 1.2f), ("K", 107, -2, -0.1f, 58, 0.93f),
    ];

    public static Model Build()
    {
        var model = new Model { CornerReach = 7, ShadowSharpness = 4, ShadowReach = 40, Fine = 0.5f };
        Glaze white = Glaze.Of(0xE9A65A, 0xFFF3D2, 0xFFFFFF, 0.3f), gold = Glaze.Of(0xE8862A, 0xFFC94A, 0xFFE48A, 0.3f), cloth = Glaze.Of(0xC9A6C8, 0xF4EEF8, 0xFFFFFF, 0.15f);
        List<Form> coral = [], deep = [];
        foreach (var (letter, x, y, turn, high, wide) in Letters)
        {
            var outline = new Outline(Glyph(letter, high, wide));
            var at = V(x, y, 0);
            // The blend is measured from the letter's own middle, so each one runs from gold to
            // white alike wherever it stands.
            model.Add(outline.Cushion(at + V(0, 0, 9), 9, 6.4f, letter == "I" ? 3.4f : 2.2f, turn), (p, _) => Glaze.Mix(gold, white, Step(-24, 12, p.Y - at.Y)));
            coral.Add(outline.Cushion(at + V(0, 0, -1), 8, 4, 7, turn));
            deep.Add(outline.Cushion(at + V(0, 0, -8), 7, 3.5f, 10.6f, turn));
            if (letter == "O") model.Add(Egg(at + V(0, 0, 3), V(15, 15.5f, 15)), Glaze.Of(0xE0702A, 0xFFB02E, 0xFFD95A, 0.8f));
            if (letter == "I") Hat(model, at + V(-1.2f, 23.5f, 6), cloth, coral, deep);
        }
        model.Add(Join(3, [.. coral]), Glaze.Of(0xC23A34, 0xF2684A, 0xFF9070, 0.25f));
        model.Add(Join(3, [.. deep]), Glaze.Of(0x7E1F2A, 0xA8352C, 0xC9543E, 0.1f));
        return model;
    }

    static void Hat(Model model, Vector3 at, Glaze cloth, List<Form> coral, List<Form> deep)
    {
        // All parts of the hat, its backing included, turn about the same point by the same angle
        // and so stay aligned.
        Form Tilt(Form form) => form.Turn(at, 0, 0, -0.07f);
        var puffs = Enumerable.Range(0, 8).Select(i => MathF.SinCos(i * MathF.Tau / 8 + 0.2f)).Select(a => Egg(at + V(a.Sin * 8.4f, 11, a.Cos * 7), V(6.6f, 7.2f, 6.6f)));
        model.Add(Tilt(Drum(at, 9.5f, 12, 2.5f)), cloth);
        model.Add(Tilt(Join(1.6f, [.. puffs, Egg(at + V(0, 14, 0), V(10, 6.4f, 10))])), cloth);
        // The z values repeat the depths of the letters' backing; the 6 taken off below cancels
        // the 6 by which Build moves the hat forward.
        foreach (var (plate, more, z) in new[] { (coral, 4.2f, -1f), (deep, 7.8f, -8f) })
        {
            plate.Add(Tilt(Box(at + V(0, 1, z - 6), V(19 + 2 * more, 16 + 2 * more, 15), 5)));
            // The drum is turned around the origin first and moved afterwards, so the turn does
            // not swing it out of place.
            plate.Add(Tilt(Drum(default, 14 + more, 15, 4).Turn(default, MathF.PI / 2, 0, 0).Move(at + V(0, 11.5f, z - 6))));
        }
    }

    /// <summary>A letter's outline with its middle at 0, y up.</summary>
    static SKPath Glyph(string letter, float high, float wide)
    {
        var style = new Lettering(100);
        var path = style.Path(letter, 0, 0);
        var box = path.TightBounds;
        // Every letter is scaled by the height of the I, not its own, so round letters keep their
        // slight extra height.
        var scale = high / style.Path("I", 0, 0).TightBounds.Height;
        // Centring must come before scaling, and the minus flips Skia's downward y.
        return path.Turned(SKMatrix.CreateTranslation(-box.MidX, -box.MidY)).Turned(SKMatrix.CreateScale(scale * wide, -scale));
    }
}
