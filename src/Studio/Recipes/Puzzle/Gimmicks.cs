/*
 * Builds the pictures of the puzzle's moving parts and special pieces: car, queue, belts, food
 * box, mirror ball and the round icons that present them. Recipes pairs each key with a painter,
 * and small painters such as Belt, BeltFrame, Block and the two halves of the box are used again
 * inside larger scenes. Conveyor, Queue and FullBox are no recipes; they put the same pieces
 * together on a canvas that the caller hands in. Several sizes depend on each other, such as a
 * belt piece and the well it runs in, so change them together.
 */
using SkiaSharp;
using Studio.Drawing;
using Studio.Recipes.Food;
using Studio.Recipes.Start;

namespace Studio.Recipes.Puzzle;

/// <summary>The car with its queue, the belt, the food box, and who visits the board.</summary>
sealed class Gimmicks : IRecipeBook
{
    public IEnumerable<Recipe> Recipes()
    {
        yield return new("puzzle/car", 190, 150, canvas => canvas.Standing("1f69a", 95, 76, 180, 140)) { Margin = new(0, 10, 14, 10) };
        yield return new("puzzle/groundShadow", 200, 50, canvas => canvas.Blurred(8, () => canvas.Fill(Shape.Oval(100, 25, 84, 13), Ink.Hex("3A1A10", 0.5f)))) { PixelsPerUnit = 1 };
        // The second and fourth border values are the fixed ends at the sides. 40 units hold the
        // rounded corner of 34 and that of the well, which ends at 12 + 24 = 36, so only straight
        // parts are stretched.
        yield return new("puzzle/queueTray", 360, 152, Tray) { Border = new(0, 40, 0, 40), Margin = new(14, 30, 36, 30) };
        yield return new("puzzle/queueFront", 90, 140, QueueFront) { Margin = new(12, 12, 12, 12) };
        yield return new("puzzle/mat", 150, 590, Mat) { PixelsPerUnit = 1.5f };
        // The ends of 80 take in the frame's corner of 60 and the well's, which ends at 24 + 34 =
        // 58.
        yield return new("puzzle/matFrame", 240, 690, MatFrame) { Border = new(0, 80, 0, 80), Margin = new(4, 14, 26, 14), PixelsPerUnit = 1.5f };
        yield return new("puzzle/belt", 75, 56, Belt) { PixelsPerUnit = 2 };
        // The ends of 50 also keep the knobs whole: they reach from 17 to 35 units from each side
        // and would be pulled into ovals if they lay in the stretched middle.
        yield return new("puzzle/beltFrame", 180, 100, canvas => BeltFrame(canvas, 180)) { Border = new(0, 50, 0, 50), Margin = new(2, 8, 14, 8) };
        yield return new("puzzle/foodBoxBack", 150, 170, FoodBoxBack) { Margin = new(4, 10, 18, 10) };
        yield return new("puzzle/foodBoxFront", 150, 170, FoodBoxFront) { Margin = new(4, 10, 18, 10) };
        yield return new("puzzle/block", 44, 60, Block);
        yield return new("puzzle/tupo", 190, 190, canvas => canvas.Standing("1f439", 95, 95, 180, 180)) { PixelsPerUnit = 1.5f };
        yield return new("puzzle/mirrorBall", 170, 170, MirrorBall) { PixelsPerUnit = 1.5f };
        yield return new("puzzle/clock", 300, 300, canvas => canvas.Sticker("23f0", 150, 150, 250, 0, 9)) { PixelsPerUnit = 1.5f };

        yield return Icon("Line", "BFE6FF", "6FBDF0", canvas => canvas.Art("1f69a", 0, 0, 124));
        yield return Icon("BeltConveyor", "FFE9A8", "FFC44D", canvas => canvas.At(0, 0, 0.76f, -14, () => Conveyor(canvas, 180)));
        // Flight is handed over as it is, so it paints with the middle of the disc as its origin,
        // as the other icon painters do.
        yield return Icon("PelloWind", "CFF3DF", "6CCBA4", StartBook.Flight);
        yield return Icon("FoodBox", "FFD9C2", "FF9E73", canvas => canvas.At(0, 0, 1.06f, 0, () =>
        {
            // Brings the middle of the box, 75 across and about 104 down, to the origin, so that
            // scaling and placing happen around it.
            canvas.Translate(-75, -104);
            FoodBoxBack(canvas);
            FoodBoxFront(canvas);
            Label(canvas);
            canvas.Art("1f353", 75, 102, 52);
        }));
    }

    /// <summary>A coloured disc with the gimmick on it, for the dialogs before a stage; readable at 44 units too.</summary>
    static Recipe Icon(string kind, string light, string deep, Action<SKCanvas> paint) => new($"puzzle/gimmick{kind}", 180, 180, canvas =>
    {
        // Moves the origin to the middle of the disc before anything is painted. Every painter
        // given to Icon must therefore draw around (0, 0), within the radius of 84.
        canvas.Translate(90, 88);
        canvas.Knob(0, 0, 84, new(Ink.Hex(light), Ink.Hex(deep)), 5);
        paint(canvas);
    }) { PixelsPerUnit = 1 };

    /// <summary>A whole strip around the origin.</summary>
    public static void Conveyor(SKCanvas canvas, float width)
    {
        // The canvas stays moved after the call, so a caller that goes on painting should wrap
        // this in At, as the icon does.
        canvas.Translate(-width / 2, -50);
        BeltFrame(canvas, width);
        // The clip repeats the well of BeltFrame, number for number. If one changes, the other
        // must too, or the belt spills over the rim or leaves a gap.
        canvas.Inside(Shape.Box(14, 16, width - 28, 68, 20), () => canvas.At(15, 22, 1, 0, () =>
        {
            // Each round paints a piece and then moves the canvas by its width. At width 180 the
            // limit is 150, so two pieces are laid; with their one unit of overlap they reach from
            // 14 to 166, just the width of the well.
            for (float x = 0; x < width - 30; x += 75, canvas.Translate(75, 0)) Belt(canvas);
        }));
    }

    /// <summary>The queue beside the board: its first tile can be taken, the others wait.</summary>
    public static void Queue(SKCanvas canvas, params string[] foods)
    {
        Tray(canvas);
        canvas.At(20, 6, 1, 0, () => QueueFront(canvas));
        // Tiles are 75 wide and start at 28, so four end at 328, inside the well that ends at 348;
        // a fifth would run over the tray. With no foods only the tray and the front place are
        // painted. The painter reads i while the loop runs, so it relies on At calling it at once.
        for (var i = 0; i < foods.Length; i++)
            canvas.At(28 + 75 * i, 14, 1, 0, () =>
            {
                TileArt.Paint(canvas, foods[i]);
                if (i > 0) canvas.Fill(Shape.Box(0, 0, 75, 125, 14), Ink.Hex("6FB4E4", 0.55f));
            });
    }

    /// <summary>The box as long as tiles are to come from it.</summary>
    public static void FullBox(SKCanvas canvas, string food)
    {
        FoodBoxBack(canvas);
        // Painted between back and front, which makes the blocks stand in the box: they begin at
        // 22 to 34 and are 60 high, and the front hides what lies below 76.
        foreach (var (x, y, turn) in new[] { (20, 34, -16), (86, 26, 14), (48, 22, -4) }) canvas.At(x, y, 1, turn, () => Block(canvas));
        FoodBoxFront(canvas);
        Label(canvas);
        // The point (75, 122) is the middle of the label, 41 + 34 across and 86 + 36 down.
        canvas.Art(food, 75, 122, 54);
    }

    /// <summary>Rows of little mirrors around a ball; each throws back another light of the room.</summary>
    static void MirrorBall(SKCanvas canvas)
    {
        const int Rows = 9, Columns = 16;
        const float Radius = 70;
        string[] lights = ["FFF3D0", "FFC4E4", "C9B4FF", "A6E6FF", "FFD98A", "F7A8D8"];
        var ball = Shape.Circle(85, 92, Radius);
        canvas.FillDown(Shape.Box(78, 6, 14, 20, 5), Ink.Hex("FFE39A"), Ink.Hex("C98A3A"));
        canvas.Shadow(ball, 5, 6, Ink.Hex("2A0E3E", 0.45f));
        canvas.Fill(ball, Ink.Hex("6A3E9A"));
        canvas.Inside(ball, () =>
        {
            // Only half of the 16 columns face the viewer, so eight are painted. Column * column +
            // column * 3 leaves 0 or 4 when divided by 6, so row 0 takes the lights 0, 4, 4, 0, 4,
            // 4, 0, 4, and each following row moves both numbers back by one, round the list.
            for (var row = 0; row < Rows; row++)
                for (var column = 0; column < Columns / 2; column++)
                    canvas.Fill(Mirror(row, column), Ink.Hex(lights[(row * 5 + column * column + column * 3) % lights.Length]));
        });
        // Lies over the finished mirrors and makes the flat pattern round: bright at the upper
        // left, clear at 0.42 of the way, dark violet towards the far edge.
        canvas.Fill(ball, Light.Around(62, 64, 112, [Ink.White.Fade(0.5f), Ink.White.Fade(0), Ink.Hex("4A1E7A", 0.62f)], [0, 0.42f, 1]));
        canvas.Inner(ball, 0, 3, 2, Ink.White.Fade(0.7f));

        static SKPath Mirror(int row, int column)
        {
            // Turns a place on the ball into a point of the picture: down runs from 0 at the top
            // to 9 at the bottom, along from 0 at the left edge to 8 at the right. In the middle
            // row a mirror is about 5 units wide at the edge and 26 next to the centre, and this
            // is what makes the ball look round.
            SKPoint At(float down, float along)
            {
                var (sin, cos) = MathF.SinCos(MathF.PI * down / Rows);
                return new(85 - Radius * sin * MathF.Cos(MathF.Tau * along / Columns), 92 - Radius * cos);
            }
            // A share of a mirror, taken off on each side, so the violet ball shows through as
            // joints that narrow along with the mirrors.
            const float Gap = 0.07f;
            return Shape.Polygon(At(row + Gap, column + Gap), At(row + Gap, column + 1 - Gap), At(row + 1 - Gap, column + 1 - Gap), At(row + 1 - Gap, column + Gap));
        }
        foreach (var (x, y, size, color) in new[] { (58, 74, 26f, "FFF3B0"), (112, 98, 18f, "FFB0DC"), (78, 124, 15f, "9CF0E0"), (104, 62, 12f, "FFFFFF") })
            canvas.Spark(x, y, size, Ink.Hex(color));
    }

    static void Tray(SKCanvas canvas)
    {
        canvas.Panel(0, 0, 360, 152, 34);
        canvas.Well(12, 14, 336, 122, 24, Ink.Hex("EED3A6"));
    }

    /// <summary>The place of the one tile that can be taken, open towards the board.</summary>
    static void QueueFront(SKCanvas canvas)
    {
        var place = Shape.Box(2, 2, 86, 136, 20);
        // In yellow this shadow works as a glow, and the recipe's even margin of 12 leaves it room
        // on all four sides.
        canvas.Shadow(place, 0, 8, Ink.Hex("FFD21F"));
        canvas.FillDown(place, Ink.Hex("FFF3A8"), Ink.Hex("FFC94A"));
        canvas.Line(Shape.Box(4, 4, 82, 132, 18), 3, Ink.White.Fade(0.8f));
    }

    /// <summary>One piece of the great belt: slats, and an arrow over its whole height.</summary>
    static void Mat(SKCanvas canvas)
    {
        // One unit too wide on both sides, so that pieces laid side by side overlap and no thin
        // line shows between them.
        canvas.Fill(Shape.Box(-1, 0, 152, 590), Light.Down(0, 590, Ink.Hex("4DB698"), Ink.Hex("62CBAC"), Ink.Hex("45A88C")));
        // The slats are 50 apart and the piece is 150 wide, so the first slat of the next piece
        // carries on the same rhythm.
        foreach (var x in (float[])[0, 50, 100])
        {
            canvas.Fill(Shape.Box(x, 0, 4, 590), Ink.Hex("1F7A66", 0.5f));
            canvas.Fill(Shape.Box(x + 4, 0, 3, 590), Ink.White.Fade(0.2f));
        }
        foreach (var y in (float[])[98, 295, 492])
            canvas.Line(Shape.Svg($"M96 {y - 56} L54 {y} L96 {y + 56}"), 22, Ink.Hex("FFF3C0", 0.72f));
    }

    static void MatFrame(SKCanvas canvas)
    {
        var frame = Shape.Box(0, 0, 240, 690, 60);
        canvas.Shadow(frame, 14, 12, Ink.Hex("4A2410", 0.45f));
        canvas.FillDown(frame, Ink.Hex("FFC27A"), Ink.Hex("F08A3C"), Ink.Hex("E8762E"), Ink.Hex("B94A1A"));
        canvas.Inner(frame, 0, 5, 3, Ink.White.Fade(0.6f));
        canvas.Inner(frame, 0, -7, 5, Ink.Hex("8A2E0E", 0.6f));
        // The well is 606 high and the mat 590, which leaves 8 units of the well in sight above
        // and below a centred mat.
        canvas.Well(24, 42, 192, 606, 34, Ink.Hex("3A9A82"));
    }

    /// <summary>One piece of the belt; it tiles without a seam.</summary>
    static void Belt(SKCanvas canvas)
    {
        canvas.Fill(Shape.Box(-1, 0, 77, 56), Light.Down(0, 56, Ink.Hex("62CBAC"), Ink.Hex("4DB698"), Ink.Hex("3A9A82")));
        // The arrows are 25 apart, a third of the piece. The last has its tip at 57 and the first
        // of the next piece at 75 + 7 = 82, so the spacing holds across the joint.
        for (var i = 0; i < 3; i++)
            canvas.Line(Shape.Svg($"M{i * 25 + 17} 10 L{i * 25 + 7} 28 L{i * 25 + 17} 46"), 6, Ink.Hex("FFF3C0", 0.9f));
    }

    static void BeltFrame(SKCanvas canvas, float width)
    {
        var frame = Shape.Box(0, 0, width, 100, 30);
        canvas.Shadow(frame, 6, 6, Ink.Hex("4A2410", 0.4f));
        canvas.FillDown(frame, Ink.Hex("FFB56A"), Ink.Hex("E8762E"), Ink.Hex("B94A1A"));
        canvas.Inner(frame, 0, 3, 2, Ink.White.Fade(0.6f));
        canvas.Inner(frame, 0, -4, 3, Ink.Hex("8A2E0E", 0.6f));
        canvas.Well(14, 16, width - 28, 68, 20, Ink.Hex("3A9A82"));
        foreach (var x in (float[])[26, width - 26]) canvas.Knob(x, 50, 9, Tone.Gold, 2);
    }

    /// <summary>An open box: its inside and rear flaps, behind what lies in it.</summary>
    static void FoodBoxBack(SKCanvas canvas)
    {
        canvas.Fill(Shape.Polygon(new(20, 66), new(130, 66), new(142, 40), new(34, 36)), Light.Down(36, 66, Ink.Hex("7FD8BE"), Ink.Hex("3FA98C")));
        // Covers the foot of the rear flap, and reaches down to 102, behind the front that starts
        // at 76, so no gap opens between the two pictures.
        canvas.Fill(Shape.Box(16, 62, 118, 40, 6), Light.Down(62, 100, Ink.Hex("1F5E50"), Ink.Hex("2F7E6A")));
    }

    static void FoodBoxFront(SKCanvas canvas)
    {
        var front = Shape.Box(10, 76, 130, 92, 12);
        canvas.Shadow(front, 7, 7, Ink.Hex("4A2410", 0.4f));
        canvas.FillDown(front, Ink.Hex("7BD9BF"), Ink.Hex("4FBF9F"), Ink.Hex("35997E"));
        canvas.Inner(front, 0, 3, 2, Ink.White.Fade(0.55f));
        canvas.Inner(front, 0, -5, 5, Ink.Hex("1A5C4A", 0.5f));
        foreach (var side in (int[])[-1, 1])
        {
            // Mirrored around the middle at 75: side -1 gives the corners 10, 0, 13 and 21, side 1
            // gives 140, 150, 137 and 129. The tips touch the edges of the picture, so their
            // shadows fall into the margin.
            var flap = Shape.Polygon(new(75 + side * 65, 78), new(75 + side * 75, 100), new(75 + side * 62, 104), new(75 + side * 54, 78));
            canvas.Shadow(flap, 3, 3, Ink.Hex("4A2410", 0.35f));
            canvas.FillDown(flap, Ink.Hex("A4EAD6"), Ink.Hex("58C4A6"));
        }
    }

    /// <summary>On it stands what the box waits for. On the board a tile stands there.</summary>
    static void Label(SKCanvas canvas)
    {
        var label = Shape.Box(41, 86, 68, 72, 18);
        canvas.Shadow(label, 2, 3, Ink.Hex("4A2410", 0.35f));
        canvas.FillDown(label, Ink.White, Ink.Hex("FFF1D8"));
    }

    static void Block(SKCanvas canvas)
    {
        canvas.FillDown(Shape.Box(0, 0, 44, 60, 9), Ink.Hex("E9CFA2"), Ink.Hex("C28F56"));
        // The face is 3 units narrower and 4 lower than the body, and what stays visible at the
        // right and below is the thickness of the block.
        canvas.FillDown(Shape.Box(0, 0, 41, 56, 9), Ink.Hex("FFFFFB"), Ink.Hex("FBEBCB"));
    }
}
