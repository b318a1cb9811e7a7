/*
 * Lists the recipes for small controls, each with its size, its painter and, where it has to
 * stretch, the borders that keep its ends intact. Simple ones are painted by a lambda in the list,
 * the others by the static methods below it. Controls with two states share one method that takes
 * a flag, and both states have the same size and margins, so one can replace the other without a
 * shift. The painters keep no state; within each, the order of the calls decides what covers what.
 */
using SkiaSharp;
using Studio.Drawing;

namespace Studio.Recipes.Widgets;

/// <summary>What shows or takes a value: header pills, gauges, sliders, switches, fields, scroll bars.</summary>
sealed class Controls : IRecipeBook
{
    /// <summary>
    /// Room around the picture in the order top, right, bottom, left; it is widest at the bottom
    /// because the shadows fall downwards.
    /// </summary>
    static readonly Edges Below = new(2, 10, 14, 10);

    public IEnumerable<Recipe> Recipes()
    {
        // The borders add up to 52 of 54 units in height and 60 of 74 in width, which leaves 2 by
        // 14 units to stretch; a larger border would leave no middle.
        yield return new("ui/pill", 74, 54, canvas => canvas.Pill(0, 0, 74, 54)) { Border = new(26, 30, 26, 30), Margin = new(2, 12, 16, 12) };
        yield return new("ui/pillDark", 70, 54, PaintCost) { Border = new(26, 30, 26, 30), Margin = new(1, 1, 1, 1) };

        yield return new("ui/gauge", 48, 26, canvas => canvas.Groove(0, 0, 48, 26)) { Border = new(12, 16, 12, 16) };
        // The empty name yields plain ui/gaugeFill. A fill is 20 high against the groove's 26, so
        // centred in it 3 units of groove stay visible above and below.
        foreach (var (name, from, to) in new[] { ("", "FFC23A", "FF8A3A"), ("Green", "4FCB9F", "B9DC52"), ("Red", "FF9A5A", "F2584A"), ("Blue", "8FD6F4", "5FB4EC") })
            yield return new($"ui/gaugeFill{name}", 160, 20, canvas => canvas.Filling(0, 0, 160, 20, Ink.Hex(from), Ink.Hex(to))) { Border = new(9, 12, 9, 12) };

        yield return new("ui/slider", 60, 22, canvas => canvas.Groove(0, 0, 60, 22)) { Border = new(10, 16, 10, 16) };
        yield return new("ui/sliderFill", 60, 16, canvas => canvas.Filling(0, 0, 60, 16, Ink.Hex("FF9A6A"), Ink.Hex("F2684A"))) { Border = new(7, 12, 7, 12) };
        yield return new("ui/sliderHandle", 58, 58, PaintHandle) { Margin = Below };

        yield return new("ui/switchOn", 112, 58, canvas => Switch(canvas, on: true)) { Margin = Below };
        yield return new("ui/switchOff", 112, 58, canvas => Switch(canvas, on: false)) { Margin = Below };
        yield return new("ui/segment", 110, 84, canvas => canvas.Pill(0, 0, 110, 84)) { Border = new(41, 46, 41, 46), Margin = new(2, 12, 16, 12) };
        yield return new("ui/segmentOn", 100, 70, PaintSegment) { Border = new(34, 40, 34, 40), Margin = Below };

        yield return new("ui/checkOn", 52, 52, canvas => Check(canvas, on: true)) { Margin = Below };
        yield return new("ui/checkOff", 52, 52, canvas => Check(canvas, on: false)) { Margin = Below };
        yield return new("ui/radioOn", 48, 48, canvas => Radio(canvas, on: true)) { Margin = Below };
        yield return new("ui/radioOff", 48, 48, canvas => Radio(canvas, on: false)) { Margin = Below };

        yield return new("ui/field", 80, 80, canvas => Field(canvas, focused: false)) { Border = new(32, 32, 32, 32), Margin = new(20, 20, 20, 20) };
        yield return new("ui/fieldFocus", 80, 80, canvas => Field(canvas, focused: true)) { Border = new(32, 32, 32, 32), Margin = new(20, 20, 20, 20) };
        yield return new("ui/caret", 5, 56, canvas => canvas.Fill(Shape.Pill(0, 0, 5, 56), Tone.Coral.Main));

        yield return new("ui/scrollBar", 10, 40, PaintScrollBar) { Border = new(6, 4, 6, 4) };
        yield return new("ui/scrollThumb", 10, 40, canvas => canvas.FillDown(Shape.Pill(0, 0, 10, 40), Ink.Hex("FFB46A"), Ink.Hex("F2884A"))) { Border = new(6, 4, 6, 4) };

        yield return new("ui/dots", 40, 26, canvas => canvas.Fill(Shape.Pill(0, 0, 40, 26), Ink.Hex("2F6A8A", 0.35f))) { Border = new(12, 14, 12, 14) };
        // Radius 6 in a square of 16, the same square as ui/dotOn with its radius of 8, so the
        // dots keep their spacing when another one is lit.
        yield return new("ui/dot", 16, 16, canvas => canvas.Fill(Shape.Circle(8, 8, 6), Ink.White.Fade(0.6f)));
        yield return new("ui/dotOn", 16, 16, PaintDot);
    }

    /// <summary>
    /// Both colours are translucent, so the hollow darkens whatever lies beneath it instead of
    /// hiding it.
    /// </summary>
    static void PaintCost(SKCanvas canvas)
    {
        var hollow = Shape.Pill(0, 0, 70, 54);
        canvas.Fill(hollow, Ink.Hex("7A1A0A", 0.4f));
        canvas.Inner(hollow, 0, 3, 3, Ink.Hex("5A1206", 0.5f));
    }

    static void PaintHandle(SKCanvas canvas)
    {
        // The centre is above the middle to make room for the knob's thickness: 27 + 26 + 5 is the
        // full height of 58.
        canvas.Knob(29, 27, 26, Tone.White, 5);
        var core = Shape.Circle(29, 27, 11);
        canvas.FillDown(core, Ink.Hex("FF9A7A"), Tone.Coral.Main);
        canvas.Inner(core, 0, 2, 1.5f, Tone.Coral.Edge.Fade(0.6f));
    }

    static void Switch(SKCanvas canvas, bool on)
    {
        var groove = Shape.Pill(0, 4, 112, 50);
        // A white copy 2 units lower, painted first; the groove then covers all but a thin bright
        // edge at the foot.
        canvas.Fill(groove.Moved(0, 2), Ink.White.Fade(0.9f));
        if (on) canvas.FillDown(groove, Tone.Green.Edge, Tone.Green.Main.Lighter(0.1f));
        else canvas.FillDown(groove, Ink.Hex("BFA98E"), Ink.Hex("D8C6AC"));
        canvas.Inner(groove, 0, 4, 4, Ink.Hex("3A2A1A", 0.35f));
        // The two positions mirror each other in the width of 112: 28 from the left, or 84, which
        // is 28 from the right. The knob comes last so that the groove's inner shade does not fall
        // on it.
        canvas.Knob(on ? 84 : 28, 27, 25, Tone.White, 4);
    }

    static void PaintSegment(SKCanvas canvas)
    {
        var pill = Shape.Pill(0, 0, 100, 70);
        canvas.Shadow(pill, 4, 4, Ink.Shade.Fade(0.28f));
        canvas.FillDown(pill, Tone.Coral.Main.Lighter(0.22f), Tone.Coral.Main, Tone.Coral.Main.Mix(Tone.Coral.Edge, 0.3f));
        canvas.Inner(pill, 0, 3, 1.6f, Ink.White.Fade(0.6f));
        canvas.Inner(pill, 0, -4, 4, Tone.Coral.Edge.Fade(0.6f));
    }

    static void Check(SKCanvas canvas, bool on)
    {
        // 2 units higher than the box painted over it, so a bright edge shows below; it reaches
        // past the picture's 52 units into the margin.
        canvas.Fill(Shape.Box(0, 0, 52, 54, 16), Ink.White.Fade(0.9f));
        var box = Shape.Box(0, 0, 52, 52, 16);
        canvas.FillDown(box, Ink.Hex("E6CDA4"), Ink.Hex("F3DFBC"));
        canvas.Inner(box, 0, 4, 4, Ink.Hex("9A6A3A", 0.35f));
        // The empty box is the whole of the unchecked state; the tick is only added to it.
        if (!on) return;
        var tick = Shape.Svg($"M13 26 L23 37 L42 12");
        // The tick is an open line, so its shadow is cast from an outline 11 wide, which has an
        // area.
        canvas.Shadow(tick.Outlined(11), 3, 2, Ink.Shade.Fade(0.35f));
        canvas.Line(tick, 15, Ink.White);
        // A line of 10 over one of 15 leaves a white rim of 2.5 on either side.
        canvas.Line(tick, 10, Light.Down(10, 40, Tone.Green.Main.Lighter(0.15f), Tone.Green.Edge));
    }

    static void Radio(SKCanvas canvas, bool on)
    {
        // A corner of 24 on a square of 48 makes the well a circle.
        canvas.Well(0, 0, 48, 48, 24, Ink.Hex("F3DFBC"));
        // With its thickness of 2 the knob reaches from 9 to 39, which leaves 9 units free above
        // and below.
        if (on) canvas.Knob(24, 23, 14, Tone.Coral, 2);
    }

    static void Field(SKCanvas canvas, bool focused)
    {
        var rim = Shape.Box(0, 0, 80, 80, 28);
        // The glow has no offset, so it spreads evenly into the margin of 20; it has to be painted
        // before the rim, which covers its middle.
        if (focused) canvas.Shadow(rim, 0, 9, Ink.Hex("FFC93E", 0.8f));
        if (focused) canvas.FillDown(rim, Ink.Hex("FFD76A"), Ink.Hex("F7B23A"));
        else canvas.FillDown(rim, Ink.Hex("DDBF94"), Ink.Hex("EBD3AC"));
        float line = focused ? 5 : 3;
        // The page's corner shrinks by the width of the rim, 28 - 5 = 23 when focused and 28 - 3 =
        // 25 when not, so the rim is equally wide along sides and corners.
        var page = Shape.Box(line, line, 80 - line * 2, 80 - line * 2, 28 - line);
        canvas.FillDown(page, Ink.White, Ink.Hex("FFFBF2"));
        canvas.Inner(page, 0, 3, 4, Ink.Hex("B98850", 0.3f));
    }

    static void PaintScrollBar(SKCanvas canvas)
    {
        // The round ends have a radius of 5, which the borders of 6 at top and bottom cover, so a
        // longer bar keeps its ends.
        var bar = Shape.Pill(0, 0, 10, 40);
        canvas.Fill(bar, Ink.Hex("E9D0A6"));
        canvas.Inner(bar, 0, 2, 2, Ink.Hex("8A5A30", 0.35f));
    }

    static void PaintDot(SKCanvas canvas)
    {
        canvas.Fill(Shape.Circle(8, 8, 8), Ink.White);
        // 5.5 over 8 leaves a white rim of 2.5.
        canvas.Fill(Shape.Circle(8, 8, 5.5f), Tone.Coral.Main);
    }
}
