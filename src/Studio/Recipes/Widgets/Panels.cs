/*
 * Lists the stretchable frames and the pieces that are attached to them. Square ones go through
 * Frame, which hands its size on to the painter, so that size is written only once; Card narrows
 * this further to a colour. Tabs, ribbons, headings and tails have sizes of their own. The
 * attached pieces depend on the frames in colour and cut: a tab is open at its foot and a tail has
 * the colour of the balloon's lower edge, so such pairs have to be changed together.
 */
using SkiaSharp;
using Studio.Drawing;

namespace Studio.Recipes.Widgets;

/// <summary>The frames that hold everything else: dialogs, cards, wells, tabs, ribbons, balloons.</summary>
sealed class Panels : IRecipeBook
{
    public IEnumerable<Recipe> Recipes()
    {
        yield return Frame("ui/dialog", 120, 48, new(24, 40, 60, 40), (canvas, size) => canvas.Panel(0, 0, size, size, 38));
        yield return Frame("ui/panel", 96, 36, new(8, 20, 24, 20), PaintPanel);
        yield return Frame("ui/section", 80, 30, new(2, 2, 4, 2), PaintSection);

        yield return Card("ui/card", Ink.White);
        yield return Card("ui/cardSale", Ink.Hex("FFE9CF"));
        yield return Card("ui/cardGold", Ink.Hex("FFEFB4"));
        yield return Card("ui/cardGreen", Ink.Hex("E2F7EC"));
        yield return Card("ui/cardBlue", Ink.Hex("E2F2FC"));
        yield return Card("ui/cardOff", Ink.Hex("EFE4D4"));
        yield return Frame("ui/cardLocked", 72, 28, new(4, 16, 22, 16), PaintLocked);
        yield return Frame("ui/cardNow", 80, 30, new(24, 24, 24, 24), PaintCurrent);

        // The name decides the painting too: only the plain well, with the empty name, is unlit,
        // while "Off" is lit like the coloured ones.
        foreach (var (name, color) in new[]
        {
            ("", "F3DFBC"), ("Blue", "9ADAF5"), ("Green", "A8EBD2"), ("Orange", "FFD2A8"), ("Gold", "FFE68A"), ("Pink", "FFC0C8"), ("Off", "E2D3BC"),
        })
            yield return Frame($"ui/well{name}", 72, 28, new(2, 2, 4, 2), (canvas, size) => Well(canvas, size, Ink.Hex(color), name != ""));

        yield return new("ui/tab", 100, 76, canvas => Tab(canvas, open: false)) { Border = new(36, 36, 20, 36), Margin = new(6, 10, 0, 10) };
        yield return new("ui/tabOpen", 100, 90, canvas => Tab(canvas, open: true)) { Border = new(36, 36, 20, 36), Margin = new(6, 10, 0, 10) };

        // The suffix is not always the name of the tone: "Gold" is painted in Tone.Orange.
        foreach (var (name, tone) in new[]
        {
            ("", Tone.Grey), ("Red", Tone.Red), ("Green", Tone.Green), ("Blue", Tone.Blue), ("Gold", Tone.Orange), ("Wood", Tone.Wood),
        })
            yield return Ribbon($"ui/ribbon{name}", tone);
        // White stays white only on what the game does not tint.
        yield return new("ui/ribbonGloss", 60, 84, canvas => canvas.Fill(Shape.Box(1, 1, 58, 82, 13),
            Light.Down(0, 84, Ink.White.Fade(0.2f), Ink.White.Fade(0.05f), Ink.White.Fade(0)))) { Border = new(30, 20, 30, 20) };
        // The line is 10 long in a width of 19, so the other 9 stay empty and form the gap when
        // the picture is repeated.
        yield return new("ui/stitches", 19, 3, canvas => canvas.Stitches(0, 1.5f, 10));

        foreach (var (name, tone) in new[] { ("Coral", Tone.Coral), ("Gold", Tone.Gold), ("Green", Tone.Green), ("Blue", Tone.Blue), ("Off", Tone.Off), ("Grey", Tone.Grey) })
        {
            yield return Heading($"ui/heading{name}", tone);
            yield return new($"ui/badge{name}", 42, 42, canvas => canvas.Badge(0, 0, 42, 42, tone)) { Border = new(20, 20, 20, 20), Margin = new(6, 8, 12, 8) };
        }

        yield return Frame("ui/balloon", 76, 32, new(6, 14, 22, 14), Balloon);
        yield return new("ui/balloonTail", 44, 26, canvas => Tail(canvas)) { Margin = new(2, 6, 12, 6) };
        // The same tail turned by 90 degrees about the upper right corner: its tip at 22, 24 comes
        // to 2, 22 and its base lies along the right edge. Width and height change places and the
        // margins turn with them, so the wide one of 12 is at the left.
        yield return new("ui/balloonTailLeft", 26, 44, canvas => canvas.At(26, 0, 1, 90, () => Tail(canvas))) { Margin = new(6, 2, 6, 12) };
        yield return new("ui/tooltip", 64, 64, canvas => Tip(canvas)) { Border = new(26, 26, 26, 26), Margin = new(4, 8, 12, 8) };
    }

    /// <summary>
    /// Uses one border on all four sides. It has to be larger than the corner the painter draws and
    /// less than half the size: the dialog has a corner of 38, a border of 48 and 120 - 96 = 24
    /// units to stretch.
    /// </summary>
    static Recipe Frame(string name, float size, float border, Edges margin, Action<SKCanvas, float> paint) =>
        new(name, size, size, canvas => paint(canvas, size)) { Border = new(border, border, border, border), Margin = margin };

    static Recipe Card(string name, SKColor color) =>
        Frame(name, 72, 28, new(4, 16, 22, 16), (canvas, size) => canvas.Card(0, 0, size, size, 24, color));

    static void PaintPanel(SKCanvas canvas, float size)
    {
        var rim = Shape.Box(0, 0, size, size, 32);
        canvas.Shadow(rim, 7, 7, Ink.Hex("4A2410", 0.32f));
        canvas.FillDown(rim, Ink.Hex("F0DCB8"), Ink.Hex("DDBF94"));
        // Moved in by 4 with a corner of 32 - 4 = 28, so the rim is equally wide along sides and
        // bends.
        var page = Shape.Box(4, 4, size - 8, size - 8, 28);
        canvas.FillDown(page, Ink.Hex("FFFDF8"), Ink.Hex("FFF1D8"));
        canvas.Inner(page, 0, -3, 4, Ink.Hex("D9B988", 0.4f));
    }

    static void PaintSection(SKCanvas canvas, float size)
    {
        var section = Shape.Box(0, 0, size, size, 28);
        // A white copy 2 lower, painted first, remains as a bright edge below the section; it lies
        // in the bottom margin of 4.
        canvas.Fill(section.Moved(0, 2), Ink.White);
        canvas.FillDown(section, Ink.Hex("F8E3BE"), Ink.Hex("FBEACB"));
        canvas.Inner(section, 0, 3, 4, Ink.Hex("B98850", 0.28f));
    }

    static void PaintLocked(SKCanvas canvas, float size)
    {
        var card = Shape.Box(0, 0, size, size, 24);
        canvas.Shadow(card, 5, 5, Ink.Hex("5A7A94", 0.34f));
        canvas.FillDown(card, Ink.Hex("F0F6F9"), Ink.Hex("D2E3EC"));
        // The sign of the offset picks the edge: -3 shades the lower one, and 2 in the next line
        // lights the upper one.
        canvas.Inner(card, 0, -3, 3, Ink.Hex("8FB4CF", 0.5f));
        canvas.Inner(card, 0, 2, 1.5f, Ink.White);
    }

    static void PaintCurrent(SKCanvas canvas, float size)
    {
        var card = Shape.Box(0, 0, size, size, 26);
        // Without an offset the shadow becomes a glow on all sides, which is why this frame has an
        // even margin of 24.
        canvas.Shadow(card, 0, 9, Ink.Hex("FFD21F", 0.9f));
        canvas.FillDown(card, Ink.Hex("FFE46A"), Ink.Hex("F7B23A"));
        var inside = Shape.Box(6, 6, size - 12, size - 12, 20);
        canvas.FillDown(inside, Ink.Hex("FFFDF0"), Ink.Hex("FFF3C0"));
        canvas.Inner(inside, 0, 2, 2, Ink.Hex("D99A1E", 0.35f));
    }

    static void Well(SKCanvas canvas, float size, SKColor color, bool lit)
    {
        // The plain well is left to the shared drawing method, with a corner of 26; the lit ones
        // below have 22 and a light of their own.
        if (!lit)
        {
            canvas.Well(0, 0, size, size, 26, color);
            return;
        }
        var well = Shape.Box(0, 0, size, size, 22);
        // At size 72 the light's centre is at 28.8, 25.2, a little up and to the left of the
        // middle.
        canvas.Fill(well, Light.Around(size * 0.4f, size * 0.35f, size * 0.8f, color.Lighter(0.4f), color));
        canvas.Inner(well, 0, 3, 4, Ink.Hex("8A5A30", 0.28f));
        canvas.Inner(well, 0, -2, 1, Ink.White.Fade(0.7f));
    }

    /// <summary>The open tab has the dialog's rim and runs into its page; a closed one lies behind.</summary>
    static void Tab(SKCanvas canvas, bool open)
    {
        float height = open ? 90 : 76;
        // 40 units longer than what is shown, more than the corner of 30, so the round lower
        // corners lie wholly beyond the cut.
        var outer = Shape.Box(0, 0, 100, height + 40, 30);
        // The cut allows the shadow 10 units at the sides and 6 above, like the recipe's margins,
        // and ends exactly at the height (-6 + height + 6), so nothing falls below the tab.
        canvas.Inside(Shape.Box(-10, -6, 120, height + 6), () =>
        {
            canvas.Shadow(outer, 3, 5, Ink.Hex("7A3E14", 0.28f));
            if (open)
            {
                canvas.Fill(outer, Light.Down(0, height, Ink.Hex("F0DCB8"), Ink.Hex("EBD3AC")));
                canvas.Inner(outer, 0, 2, 1, Ink.White.Fade(0.7f));
                // The page is inset by 6 at the top and sides only; below, it runs past the cut,
                // so no rim closes the open tab at its foot.
                canvas.Fill(Shape.Box(6, 6, 88, height + 40, 24), Ink.Hex("FFFCF4"));
            }
            else
            {
                canvas.Fill(outer, Light.Down(0, height, Ink.Hex("F9C78C"), Ink.Hex("E3A25C")));
                canvas.Inner(outer, 0, 3, 1.5f, Ink.Hex("FFEBCB", 0.9f));
            }
        });
    }

    /// <summary>
    /// The borders take 53 + 29 = 82 of the 84 units in height and 60 at each end, so the ribbon
    /// grows almost only in width. Stitches are left out for the grey tone alone.
    /// </summary>
    static Recipe Ribbon(string name, Tone tone) => new(name, 400, 84, canvas => canvas.Ribbon(200, 0, 400, 84, tone, 54, 14, sewn: tone != Tone.Grey))
    {
        Border = new(53, 60, 29, 60),
        Margin = new(4, 62, 30, 62),
    };

    /// <summary>The coloured pill that sits on a section's upper edge.</summary>
    static Recipe Heading(string name, Tone tone) => new(name, 60, 42, canvas =>
    {
        var pill = Shape.Pill(0, 0, 60, 42);
        canvas.Shadow(pill, 3, 3, Ink.Shade.Fade(0.22f));
        canvas.FillDown(pill, tone.Main.Lighter(0.2f), tone.Main, tone.Main.Mix(tone.Edge, 0.25f));
        canvas.Inner(pill, 0, 2, 1, Ink.White.Fade(0.5f));
    })
    { Border = new(20, 22, 20, 22), Margin = new(2, 8, 12, 8) };

    static void Balloon(SKCanvas canvas, float size)
    {
        var body = Shape.Box(0, 0, size, size, 28);
        canvas.Shadow(body, 6, 7, Ink.Hex("5A2A14", 0.3f));
        // The lower colour is also that of Tail, so the joint does not show when the tail hangs
        // from the lower edge.
        canvas.FillDown(body, Ink.White, Ink.Hex("FFF9EC"));
        canvas.Inner(body, 0, -3, 3, Ink.Hex("E3C9A4", 0.55f));
    }

    static void Tail(SKCanvas canvas)
    {
        var tail = Shape.Svg($"M4 0 L40 0 C32 2 28 14 22 24 C16 14 12 2 4 0 Z");
        // The shadow is let through only below 3, or it would darken the balloon along the tail's
        // base.
        canvas.Inside(Shape.Box(-6, 3, 56, 40), () => canvas.Shadow(tail, 4, 4, Ink.Hex("5A2A14", 0.3f)));
        canvas.Fill(tail, Ink.Hex("FFF9EC"));
    }

    static void Tip(SKCanvas canvas)
    {
        var body = Shape.Box(0, 0, 64, 64, 24);
        canvas.Shadow(body, 4, 4, Ink.Shade.Fade(0.3f));
        // Both colours are slightly translucent, so a little of what lies beneath the tip shows
        // through.
        canvas.FillDown(body, Ink.Hex("7A5240", 0.94f), Ink.Hex("5A3A28", 0.94f));
        canvas.Inner(body, 0, 2, 1.5f, Ink.White.Fade(0.25f));
    }
}
