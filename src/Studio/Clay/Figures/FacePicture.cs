/*
 * Makes a 256 pixel face picture for a mood. Paint takes a ready-made picture, mirrored, or fires
 * a small clay model for bird and owl; Feel then clears the eyes or the mouth and draws the ones
 * of the mood in their place. Sharpen uses the same drawing steps on a canvas of the caller's,
 * without clearing anything first. Positions come from the face's Features, so these have to match
 * the picture underneath.
 */
using SkiaSharp;
using Studio.Drawing;
using static Studio.Clay.Forms;

namespace Studio.Clay.Figures;

/// <summary>The flat picture of a face, in any mood.</summary>
static class FacePicture
{
    public const int Size = 256;
    static readonly SKColor Line = Ink.Hex("3B2F35");

    /// <summary>The ready-made faces are lit from above right; mirrored, they share our light.</summary>
    public static SKImage Paint(Face face, Mood mood)
    {
        // Bird and owl are fired in our own kiln, so they skip both the mirroring and the gamma.
        // Feel returns a new image, which is why the plain one can be disposed here.
        using var plain = face.Art switch
        {
            "bird" => Bird(),
            "owl" => Owl(),
            _ => Mirrored(face),
        };
        return Feel(plain, face, mood);
    }

    static SKImage Mirrored(Face face)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size));
        surface.Canvas.Scale(-1, 1, Size / 2f, 0);
        // The first table is for alpha and leaves it alone; only the colours are lifted. A gamma
        // below 1 lightens: at 0.5 the value 64 becomes 128.
        byte[] same = [.. Enumerable.Range(0, 256).Select(i => (byte)i)];
        byte[] lifted = [.. same.Select(i => (byte)(255 * MathF.Pow(i / 255f, face.Gamma) + 0.5f))];
        using var paint = new SKPaint { ColorFilter = face.Gamma == 1 ? null : SKColorFilter.CreateTable(same, lifted, lifted, lifted) };
        surface.Canvas.Put(ClipArt.Get(face.Art).Image, 0, 0, paint);
        return surface.Snapshot();
    }

    /// <summary>Wipes eyes or mouth clean and draws others there.</summary>
    static SKImage Feel(SKImage plain, Face face, Mood mood)
    {
        var spots = face.Features;
        // Pixel columns run from 0 to 255, so the mirror image of column x is 255 − x.
        int[] eyes = [spots.EyeX, 255 - spots.EyeX];
        using var bitmap = SKBitmap.FromImage(plain);
        var eyesChange = mood is Mood.EyesShut or Mood.EyesGlad or Mood.EyesSad or Mood.EyesWide;
        if (eyesChange && face.Lids == null)
            foreach (var x in eyes) Wipe(bitmap, x - spots.EyeWidth, spots.EyeY - spots.EyeHeight, x + spots.EyeWidth, spots.EyeY + spots.EyeHeight);
        // Relies on the order of Mood: whatever comes from MouthOpen on is taken for a mouth. A
        // smiling face loses its own mouth in every mood, since a drawn one replaces it below.
        if (face.Smiles || mood >= Mood.MouthOpen && spots.MouthWidth > 0)
            Wipe(bitmap, 128 - spots.MouthWidth, spots.MouthTop, 128 + spots.MouthWidth, spots.MouthBottom);

        using var surface = SKSurface.Create(new SKImageInfo(Size, Size));
        var canvas = surface.Canvas;
        using (var wiped = SKImage.FromBitmap(bitmap)) canvas.Put(wiped, 0, 0);
        // Lids must go on before the new eyes, or they would cover them.
        if (eyesChange && face.Lids is { } lids)
            foreach (var x in eyes) canvas.Fill(Drawing.Shape.Oval(x, spots.EyeY, spots.EyeWidth, spots.EyeHeight), ToColor(lids.Plain));
        // Called in every mood; Eye draws nothing unless the mood is one of its four. The side is
        // −1 for the left eye and 1 for the right, so it points away from the nose.
        foreach (var x in eyes) Eye(canvas, x, spots.EyeY, x < 128 ? -1 : 1, mood);
        if (mood >= Mood.MouthOpen && spots.MouthWidth > 0) Mouth(canvas, spots.MouthTop, mood);
        else if (face.Smiles) canvas.Line(Drawing.Shape.Svg($"M104 {spots.MouthTop + 4} Q112 {spots.MouthTop + 18} 128 {spots.MouthTop + 8} Q144 {spots.MouthTop + 18} 152 {spots.MouthTop + 4}"), 7.5f, Line);
        return surface.Snapshot();
    }

    /// <summary>
    /// Expects parts from 0 to 1 and cuts off the fraction: 0.5 gives 127.
    /// </summary>
    static SKColor ToColor(Vector3 color) => new((byte)(color.X * 255), (byte)(color.Y * 255), (byte)(color.Z * 255));

    /// <summary>Draws eyes and mouth once more as sharp shapes, for faces shown larger than their picture.</summary>
    public static void Sharpen(SKCanvas canvas, Face face, Mood eyes, Mood mouth)
    {
        // Draws in the coordinates of the 256 pixel picture, so the caller has to scale the
        // canvas. Eyes and mouth have a mood each here, while Paint takes a single one for both.
        var spots = face.Features;
        foreach (var x in (int[])[spots.EyeX, 255 - spots.EyeX])
        {
            if (eyes == Mood.Plain) OpenEye(canvas, x, spots.EyeY + 1);
            else Eye(canvas, x, spots.EyeY, x < 128 ? -1 : 1, eyes);
        }
        if (mouth != Mood.Plain && spots.MouthWidth > 0) Mouth(canvas, spots.MouthTop, mouth);
    }

    /// <summary>
    /// The large highlight sits up on the left in both eyes, not mirrored, because the light comes
    /// from there.
    /// </summary>
    static void OpenEye(SKCanvas canvas, float x, float y)
    {
        var eye = Drawing.Shape.Oval(x, y, 11, 15);
        canvas.FillDown(eye, Ink.Hex("241A1F"), Ink.Hex("33262C"), Ink.Hex("5C434A"));
        canvas.Fill(Drawing.Shape.Circle(x - 3.2f, y - 5.6f, 4.1f), Ink.White);
        canvas.Fill(Drawing.Shape.Circle(x + 3.6f, y + 5.4f, 2), Ink.White.Fade(0.55f));
    }

    static void Eye(SKCanvas canvas, float x, float y, int side, Mood mood)
    {
        if (mood is Mood.EyesShut or Mood.EyesGlad)
        {
            // y grows downwards. Glad eyes have their ends at y + 6 and are pulled up towards y −
            // 9, an arch; shut eyes have their ends at y and are pulled down towards y + 15, a
            // hanging lid.
            var bow = mood == Mood.EyesGlad ? -1 : 1;
            canvas.Line(Drawing.Shape.Svg($"M{x - 12} {y - bow * 3 + 3} Q{x} {y + bow * 12 + 3} {x + 12} {y - bow * 3 + 3}"), 8.5f, Line);
        }
        if (mood == Mood.EyesSad)
        {
            canvas.Line(Drawing.Shape.Svg($"M{x - 11} {y + 4} Q{x} {y + 11} {x + 11} {y + 4}"), 8, Line);
            // The brow rises towards the nose, from 17 above the eye at its outer end to 25 at the
            // inner one, which makes it look worried.
            canvas.Line(Drawing.Shape.Svg($"M{x + side * 15} {y - 17} L{x - side * 9} {y - 25}"), 6.5f, Line);
            canvas.Fill(Drawing.Shape.Svg($"M{x + side * 6} {y + 14} q9 13 0 18 q-9 -5 0 -18 Z"), Ink.Hex("8FD6F4"));
        }
        if (mood == Mood.EyesWide)
        {
            canvas.Fill(Drawing.Shape.Oval(x, y, 15, 20), Ink.White);
            canvas.Line(Drawing.Shape.Oval(x, y, 15, 20), 3.5f, Line);
            canvas.Fill(Drawing.Shape.Oval(x, y + 1, 7, 9), Line);
        }
    }

    static void Mouth(SKCanvas canvas, float top, Mood mood)
    {
        // The curve gets only halfway to its middle point: a chewing mouth sinks from 12 to 16, a
        // sad one rises from 20 to 13.
        if (mood == Mood.MouthChew) canvas.Line(Drawing.Shape.Svg($"M112 {top + 12} Q128 {top + 20} 144 {top + 12}"), 7.5f, Line);
        if (mood == Mood.MouthSad) canvas.Line(Drawing.Shape.Svg($"M112 {top + 20} Q128 {top + 6} 144 {top + 20}"), 7.5f, Line);
        if (mood == Mood.MouthLaugh) Laugh(canvas, top);
        if (mood != Mood.MouthOpen) return;
        var hole = Drawing.Shape.Oval(128, top + 16, 15, 14);
        canvas.Fill(hole, Ink.Hex("C2304A"));
        // The tongue reaches down to top + 40 but the hole ends at top + 30, so it is drawn inside
        // the hole only. The rim comes last and covers the seam.
        canvas.Inside(hole, () => canvas.Fill(Drawing.Shape.Oval(128, top + 30, 12, 10), Ink.Hex("FF7F7A")));
        canvas.Line(hole, 6.5f, Line);
    }

    static void Laugh(SKCanvas canvas, float top)
    {
        var mouth = Drawing.Shape.Svg($"M106 {top + 4} Q128 {top + 11} 150 {top + 4} Q149 {top + 34} 128 {top + 34} Q107 {top + 34} 106 {top + 4} Z");
        canvas.Fill(mouth, Ink.Hex("A5283F"));
        canvas.Inside(mouth, () => canvas.Fill(Drawing.Shape.Oval(128, top + 33, 15, 11), Ink.Hex("FF7F7A")));
        canvas.Line(mouth, 6, Line);
    }

    /// <summary>
    /// Fills each row with a blend of the pixels just left and right of the box, so both of these
    /// columns must show bare fur and lie within the picture, as must the bottom row. Only the top
    /// is clamped.
    /// </summary>
    static void Wipe(SKBitmap bitmap, int left, int top, int right, int bottom)
    {
        for (var y = Math.Max(0, top); y <= bottom; y++)
        {
            SKColor from = bitmap.GetPixel(left - 1, y), to = bitmap.GetPixel(right + 1, y);
            // The weights leave out 0 and 1, which belong to the neighbours: a box 3 wide gets
            // 1/4, 2/4 and 3/4, and so joins both sides without a step.
            for (var x = left; x <= right; x++) bitmap.SetPixel(x, y, from.Mix(to, (x - left + 1f) / (right - left + 2)));
        }
    }

    /// <summary>The ready-made bird shows all of it, so its head is made after that picture.</summary>
    static SKImage Bird()
    {
        var beak = Glaze.Of(0xE8442E, 0xFF7A35, 0xFFA25C, 0.2f);
        var model = new Model { CornerReach = 5 }
            .Add(Join(14, Egg(V(0, 0, 0), V(42, 38, 38)), Egg(V(0, -12, 0), V(44, 28, 36))), Furs.Chick)
            .Add(Join(5, Limb(V(0, 33, 0), V(2, 47, 0), 6, 3.4f), Limb(V(-3, 33, 0), V(-11, 43, 0), 5, 3), Limb(V(4, 33, 0), V(13, 42, 0), 5, 3)), Furs.Chick)
            .Add(Egg(V(0, -2, 36), V(12, 9, 12)).Keep(p => -p.Y - 5.5f, 3), beak)
            .Add(Egg(V(0, -7, 34), V(8, 4.5f, 9)), Glaze.Of(0xC9302E, 0xE8563A, 0xFF7F52));
        // At 2.56 pixels to a unit these eyes land 46 pixels either side of the middle; the face's
        // Features must agree, or other moods miss them.
        foreach (var x in (float[])[-18, 18]) model.Add(Limb(V(x, 3.5f, 33), V(x, 8.5f, 32.5f), 3.1f, 3.1f), Glaze.Of(0x241A22, 0x3B2F35, 0x7D6C72, 0.5f));
        return Cheeks(model, 138, 147);
    }

    /// <summary>So does the owl's.</summary>
    static SKImage Owl()
    {
        Glaze cream = Glaze.Of(0xE39A78, 0xFFD2A0, 0xFFE9C4), gold = Glaze.Of(0xE8861E, 0xFFD02E, 0xFFF08A, 0.3f), dark = Glaze.Of(0x241A22, 0x3B2F45, 0x7D6C8C, 0.5f);
        var model = new Model { CornerReach = 5 }
            .Add(Join(10, Egg(V(0, -2, 0), V(41, 37, 36)), Limb(V(-22, 24, 0), V(-36, 42, 0), 10, 3), Limb(V(22, 24, 0), V(36, 42, 0), 10, 3)), Furs.Owl)
            .Add(Egg(V(0, -9, 25), V(12, 10, 15)).Keep(p => p.Y + 4, 2), cream)
            .Add(Join(1, Limb(V(0, -2, 37), V(0, -9, 38), 4.4f, 1.4f)), Glaze.Of(0xE8602E, 0xFF9A3C, 0xFFC27A, 0.3f));
        // Each layer is smaller but stands further forward, its front at 36, 38 and 40, so gold
        // shows within cream and dark within gold.
        foreach (var side in (int[])[-1, 1])
            model.Add(Egg(V(side * 16, 4, 27), V(15.5f, 15.5f, 9)), cream)
                .Add(Egg(V(side * 16, 4, 31), V(11.5f, 11.5f, 7)), gold)
                .Add(Egg(V(side * 15, 4, 35), V(6.4f, 6.8f, 5)), dark);
        return Cheeks(model, 138, 168);
    }

    static SKImage Cheeks(Model model, float middle, float height)
    {
        // 2.56 makes 100 units fill the 256 pixels. The cheeks are painted on afterwards in
        // pixels, at columns 59 and 197, so their height has to be changed along with the model or
        // its middle.
        using var ball = Kiln.Fire(model, new(0, 0, 2.56f, default, 128, middle), Size, Size);
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size));
        surface.Canvas.Put(ball, 0, 0);
        foreach (var side in (int[])[-1, 1]) surface.Canvas.Glow(128 + side * 69, height, 17, Ink.Hex("FF7F6E"), 0.7f, 0.65f);
        return surface.Snapshot();
    }
}
