/*
 * Lists the round buttons and paints each around the origin. Knob, which every recipe here goes
 * through, moves that origin near the middle of the picture, so the painters need no knowledge of
 * its size. Each painter lays down its ground first and the sign on top; the radius it uses has to
 * suit the size given to Knob in the list.
 */
using SkiaSharp;
using Studio.Drawing;

namespace Studio.Recipes.Widgets;

/// <summary>Round buttons: close, back, arrows, plus, and the plates under menu icons.</summary>
sealed class Knobs : IRecipeBook
{
    /// <summary>
    /// The bottom has the most room, 18, because the shadows fall there.
    /// </summary>
    static readonly Edges Around = new(8, 12, 18, 12);

    static readonly (string Name, string Light, string Deep)[] Plates =
    [
        ("Gold", "FFF0B8", "FFC766"), ("Blue", "E2F4FF", "A9D9F6"), ("Green", "E0F8EC", "A2E0C6"), ("Pink", "FFE8EC", "FFB9C4"), ("Orange", "FFEBD6", "FFC08C"),
    ];

    public IEnumerable<Recipe> Recipes()
    {
        yield return Knob("ui/close", 74, PaintClose);
        // The chevron points right when not turned, and angles run clockwise: 180 is left, -90 up
        // and 90 down.
        yield return Knob("ui/back", 74, canvas => Arrow(canvas, 34, Tone.White, Tone.Coral, 180));
        yield return Knob("ui/arrowLeft", 70, canvas => Arrow(canvas, 32, Tone.White, Tone.Coral, 180));
        yield return Knob("ui/arrowRight", 70, canvas => Arrow(canvas, 32, Tone.White, Tone.Coral, 0));
        yield return Knob("ui/arrowUp", 70, canvas => Arrow(canvas, 32, Tone.White, Tone.Coral, -90));
        yield return Knob("ui/arrowDown", 70, canvas => Arrow(canvas, 32, Tone.White, Tone.Coral, 90));
        yield return Knob("ui/plus", 34, canvas => Sign(canvas, Tone.Green, plus: true));
        yield return Knob("ui/minus", 34, canvas => Sign(canvas, Tone.Coral, plus: false));
        yield return Knob("ui/change", 38, PaintChange);
        yield return Knob("ui/pause", 74, canvas => PaintPause(canvas, Tone.Coral));
        yield return Knob("ui/pauseOff", 74, canvas => PaintPause(canvas, Tone.Off));
        foreach (var (name, tone) in new[] { ("White", Tone.White), ("Coral", Tone.Coral), ("Gold", Tone.Gold), ("Green", Tone.Green), ("Blue", Tone.Blue), ("Off", Tone.Off) })
            yield return Knob($"ui/round{name}", 74, canvas => canvas.Knob(0, 0, 34, tone, 6));
        foreach (var (name, light, deep) in Plates)
            yield return Knob($"ui/menu{name}", 98, canvas => Plate(canvas, Ink.Hex(light), Ink.Hex(deep)));
    }

    /// <summary>
    /// The origin lies 3 above the middle because a button has its thickness below: at size 74 it
    /// is at 37, 34, so a radius of 34 starts at the top edge and 34 + 34 + 6 ends at 74.
    /// </summary>
    static Recipe Knob(string name, float size, Action<SKCanvas> paint) =>
        new(name, size, size, canvas => canvas.At(size / 2, size / 2 - 3, 1, 0, () => paint(canvas))) { Margin = Around };

    static void Plate(SKCanvas canvas, SKColor light, SKColor deep)
    {
        canvas.Knob(0, 0, 46, Tone.White, 7);
        // Radius 38 on a knob of 46 leaves a white rim of 8.
        var plate = Shape.Circle(0, 0, 38);
        // The light's centre is up and to the left. The far edge of the plate is about 54 from it,
        // beyond the reach of 48, so the lower right is fully in the deep colour.
        canvas.Fill(plate, Light.Around(-10, -12, 48, light, deep));
        canvas.Inner(plate, 0, 3, 3, deep.Darker(0.5f).Fade(0.4f));
    }

    static void PaintClose(SKCanvas canvas)
    {
        // The red knob is 32 and not 34 because a pale ring of 5 surrounds it: 37 is half of the
        // picture's 74.
        const float Radius = 32, Arm = Radius * 0.34f;
        canvas.Shadow(Shape.Circle(0, 4, Radius + 5), 4, 5, Ink.Shade.Fade(0.25f));
        canvas.Fill(Shape.Circle(0, 2, Radius + 5), Light.Down(-Radius, Radius, Ink.White, Ink.Hex("FFF0D8")));
        canvas.Knob(0, 0, Radius, Tone.Coral, 4);
        var cross = Shape.Svg($"M{-Arm} {-Arm} L{Arm} {Arm} M{Arm} {-Arm} L{-Arm} {Arm}");
        // The same cross 2 lower, darker and slightly wider, gives the white one an edge; it has
        // to be painted first.
        canvas.Line(cross.Moved(0, 2), Radius * 0.3f, Tone.Coral.Edge);
        canvas.Line(cross, Radius * 0.26f, Ink.White);
    }

    static void Arrow(SKCanvas canvas, float radius, Tone ground, Tone sign, float turn)
    {
        canvas.Knob(0, 0, radius, ground, 6);
        // The chevron is drawn for a radius of 34 and scaled with the button, stroke included: at
        // 32 the factor is about 0.94 and the stroke of 10 becomes 9.4.
        canvas.At(0, 0, radius / 34, turn, () =>
        {
            var chevron = Shape.Svg($"M-5 -14 L9 0 L-5 14");
            canvas.Line(chevron, 10, sign.Main);
        });
    }

    static void Sign(SKCanvas canvas, Tone tone, bool plus)
    {
        canvas.Knob(0, 0, 15, tone, 2.5f);
        canvas.Line(Shape.Svg($"M-6.3 0 L6.3 0"), 4.5f, Ink.White);
        // Both signs share the bar above; the plus only adds the upright, so the two match in
        // length and width.
        if (plus) canvas.Line(Shape.Svg($"M0 -6.3 L0 6.3"), 4.5f, Ink.White);
    }

    static void PaintChange(SKCanvas canvas)
    {
        canvas.Knob(0, 0, 17, Tone.Green, 2.5f);
        // Two arrows, the upper to the right and the lower to the left; each is the other turned
        // by half a circle.
        canvas.Line(Shape.Svg($"M-7 -4 L7 -4 M3 -8 L7 -4 L3 0 M7 5 L-7 5 M-3 1 L-7 5 L-3 9"), 2.8f, Ink.White);
    }

    static void PaintPause(SKCanvas canvas, Tone bars)
    {
        canvas.Knob(0, 0, 34, Tone.White, 6);
        // side * 9 is the middle of a bar 11 wide, so the bars cover -14.5 to -3.5 and 3.5 to
        // 14.5, with a gap of 7.
        foreach (var side in (int[])[-1, 1])
            canvas.FillDown(Shape.Box(side * 9 - 5.5f, -14, 11, 28, 4.5f), bars.Main.Lighter(0.2f), bars.Main, bars.Edge);
    }
}
