/*
 * Draws the feelings shown beside a figure's head, as stickers or as trembling words. Recipes
 * takes the wanted pictures from the addresses in AssetPlan and reads the effect and the frame
 * from each file name. Paint chooses the drawing by effect, and Word sets the letters for all
 * written ones. No randomness is involved: movement comes from the frame number alone, so a frame
 * looks the same whenever it is painted.
 */
using System.Globalization;
using SkiaSharp;
using Studio.Build;
using Studio.Drawing;

namespace Studio.Recipes.Stories;

/// <summary>What a figure feels, written or drawn beside its head. The words have several pictures, in which their letters tremble.</summary>
sealed class Shouts : IRecipeBook
{
    const float Width = 300, Height = 220;

    static readonly Tone Purple = new(Ink.Hex("8E86D8"), Ink.Hex("4E4694")), Sky = new(Ink.Hex("4FB0F0"), Ink.Hex("1F6FB4"));

    public IEnumerable<Recipe> Recipes() => AssetPlan.Addresses.Where(path => path.StartsWith("Stories/Onomatopoeia/") && path.EndsWith(".png")).Select(path =>
    {
        // All parts after the first underscore must be whole numbers, or parsing throws. A name
        // ending in _08_03 gives effect 8 and, counted from zero, frame 2; without a second number
        // the frame is 0. The effect is required, but is read only when the picture is painted.
        int[] numbers = [.. Path.GetFileNameWithoutExtension(path).Split('_').Skip(1).Select(number => int.Parse(number, CultureInfo.InvariantCulture))];
        var frame = numbers.Length > 1 ? numbers[1] - 1 : 0;
        return new Recipe(path, Width, Height, canvas => Paint(canvas, numbers[0], frame)) { PixelsPerUnit = 1.5f };
    });

    static void Paint(SKCanvas canvas, int effect, int frame)
    {
        // An effect without a case leaves the picture empty. Cases 1 to 7 do not use the frame and
        // look alike in all of theirs.
        switch (effect)
        {
            case 1: canvas.Sticker("1f4a2", 150, 110, 150, -6, 8); break;
            case 2: Haze(canvas); break;
            case 3:
                canvas.Sticker("2764-fe0f", 128, 122, 138, -10, 8);
                canvas.Sticker("2764-fe0f", 222, 62, 70, 14, 6);
                break;
            case 4: canvas.Sticker("1f4a6", 150, 110, 150, 0, 8); break;
            case 5:
                canvas.Sticker("1f3b5", 112, 116, 118, -8, 7);
                canvas.Sticker("1f3b5", 210, 80, 84, 12, 6);
                break;
            case 6: Word(canvas, "！", 168, Tone.Coral, 0, rays: true); break;
            case 7: Word(canvas, "？", 176, Sky, 0); break;
            case 8:
                Gloom(canvas, frame);
                Word(canvas, "ガーン", 84, Purple, frame);
                break;
            case 9: Bite(canvas, frame); break;
            case 10: Word(canvas, "あははっ", 74, Tone.Orange, frame, arch: 20); break;
            case 11: Word(canvas, "たすけて〜", 60, Tone.Red, frame, arch: 12); break;
            case 12:
                Word(canvas, "うわーん", 72, Sky, frame, arch: 16);
                // Even tears fall at the left, odd ones at the right. They sink 14 per frame and
                // start again at the top, as the remainder keeps them between y 60 and 169.
                for (var i = 0; i < 4; i++) canvas.Art("1f4a6", i % 2 == 0 ? 28 : 272, 60 + (i * 46 + frame * 14) % 110, 40, 0, i % 2 == 0 ? -30 : 30, 0.1f);
                break;
        }
    }

    /// <summary>Letters in a row, each in its own unrest: bright, with a white rim and a dark one around it.</summary>
    static void Word(SKCanvas canvas, string word, float size, Tone tone, int frame, float arch = 0, bool rays = false)
    {
        if (rays)
            for (var i = 0; i < 9; i++)
                canvas.At(150, 110, 1, i * 40 + 20, () => canvas.Fill(Shape.Svg($"M-7 -90 L0 -107 L7 -90 L2 -72 L-2 -72 Z"), tone.Main.Lighter(0.3f)));
        // Split by runes, so a character outside the basic plane stays whole.
        var letters = word.EnumerateRunes().Select(rune => rune.ToString()).ToList();
        // Centres the row on x 150: three letters of size 84 stand 75.6 apart, at 74.4, 150 and
        // 225.6.
        float pitch = size * 0.9f, left = 150 - pitch * (letters.Count - 1) / 2;
        // Each pass covers the whole word before the next begins: dark rim, white rim, then the
        // faces. Letter by letter, the rims would cut into the face of the neighbour before.
        foreach (var (outline, width) in new[] { (tone.Edge, size * 0.15f), (Ink.White, size * 0.09f), (Ink.White, 0) })
            for (var i = 0; i < letters.Count; i++)
            {
                // from runs from −1 at the first letter to 1 at the last. A single letter gets 0,
                // which avoids dividing zero by zero.
                float unrest = frame * 1.9f + i * 2.3f, from = letters.Count < 2 ? 0 : i / (letters.Count - 1f) * 2 - 1;
                // The arch lowers the ends and raises the middle by the same amount, so the word
                // stays centred on y 110: an arch of 20 means 130 at the ends and 90 in the
                // middle, before the trembling of up to 4 is added.
                canvas.At(left + i * pitch + 2.5f * MathF.Sin(unrest), 110 + arch * (from * from - 0.5f) * 2 + 4 * MathF.Cos(unrest * 1.3f), 1, from * arch * 0.7f + 5 * MathF.Sin(unrest * 0.8f), () =>
                    canvas.Write(letters[i], 0, 0, new(size)
                    {
                        Shader = width > 0 ? null : Light.Down(-size / 2, size / 2, tone.Main.Lighter(0.4f), tone.Main, tone.Main.Mix(tone.Edge, 0.4f)),
                        Outline = outline, OutlineWidth = width, ShadowDown = outline == tone.Edge ? 5 : 0,
                    }));
            }
    }

    /// <summary>A cloud with a thread that has lost its end.</summary>
    static void Haze(SKCanvas canvas)
    {
        var cloud = Shape.Circle(100, 122, 50).Plus(Shape.Circle(152, 96, 62)).Plus(Shape.Circle(208, 118, 48)).Plus(Shape.Box(70, 116, 176, 54, 27));
        canvas.Fill(cloud.Grown(8), Ink.White.Fade(0.9f));
        canvas.Puffy(cloud, new(Ink.Hex("C9CBE4"), Ink.Hex("8C8FB8")), 2);
        canvas.Line(Shape.Svg($"M96 126 C120 84 188 70 206 108 C220 140 172 158 150 136 C134 118 160 100 174 114"), 9, Ink.Hex("6C6FA0"));
    }

    /// <summary>Lines that fall from above.</summary>
    static void Gloom(SKCanvas canvas, int frame)
    {
        for (var i = 0; i < 7; i++)
        {
            // Lengths range from 44 to 89 and jump from frame to frame, because 53 and 17 go
            // unevenly into 46.
            float x = 36 + i * 38, long1 = 44 + (i * 53 + frame * 17) % 46;
            canvas.Fill(Shape.Box(x, 2, 7, long1, 3.5f), Light.Down(2, 2 + long1, Purple.Main, Purple.Main.Fade(0)));
        }
    }

    /// <summary>Four bites with crumbs, each chewed for a while. What is eaten stays open: it may be soup or an egg.</summary>
    static void Bite(SKCanvas canvas, int frame)
    {
        // Bites fall on frames 0 to 3, 7, 11 and 15. The frames between are chewing, as is
        // everything from 16 on.
        var isBite = frame < 4 || frame % 4 == 3 && frame < 16;
        for (var i = 0; i < 8; i++)
            canvas.Fill(Shape.Circle(52 + i * 28, 178 + (i * 19 + frame * 13) % 34, 4 + i % 3 * 1.5f), i % 2 == 0 ? Tone.Orange.Main : Ink.Hex("FFE9B8"));
        // Three letters at 96 and four at 72 come out almost equally wide, about 269 and 266, so
        // the change of word does not make the picture jump.
        Word(canvas, isBite ? "ぱくっ" : "もぐもぐ", isBite ? 96 : 72, Tone.Orange, frame, arch: 8);
    }
}
