/*
 * Paints the backdrop of the puzzle as whole pictures: one plain kitchen, one per numbered country
 * and one for fever, with the counter as a picture of its own. A Room holds the colours and
 * things, and the painters hold the shapes, so a new country needs only an entry in Countries.
 * Paint works from back to front: wall, window, shelves, and then either the snacks or the party
 * lights. Whether it is night is decided by comparing the room with Night, and this switches
 * several details in the painters.
 */
using SkiaSharp;
using Studio.Drawing;

namespace Studio.Recipes.Puzzle;

/// <summary>The kitchen behind the board, in the colours of each country and in fever light, and the counter in front of it.</summary>
sealed class Kitchen : IRecipeBook
{
    /// <summary>
    /// The counter's upper edge lies at 1334 - 322 = 1012; the tiles and the beams of light on the
    /// wall end by it.
    /// </summary>
    const float Width = 750, Height = 1334, CounterHeight = 322, CounterTop = Height - CounterHeight;

    /// <summary>
    /// Must stay above Countries: static fields are set in the order they are written, and the
    /// entries there copy this room with "with".
    /// </summary>
    static readonly Room Morning = new()
    {
        Wall = ["FFF0D2", "FCDDAE", "F3C78F"],
        Tiles = ["FFF6E4", "FFE9C8", "FFEFD6", "F9D9A6", "FFF2DC"],
        Joint = "D89A58",
        Wood = ["EDB97E", "E0A568", "DDA267", "C98A52"],
        Edge = ["FFE3B6", "F6CB90", "DDA465"],
        WoodLight = "FFE2B4",
        WoodShade = "8A4E24",
        Curtain = ["FFB59C", "F58A70"],
    };

    /// <summary>By the number of the country.</summary>
    static readonly Dictionary<int, Room> Countries = new()
    {
        [2] = Morning with
        {
            Wall = ["FFF6DC", "F7E4B4", "E6CB8C"],
            Tiles = ["FFF8E2", "F6E6B8", "FBEFCB", "EFDCA6", "FFF6DA"],
            Joint = "B8985A",
            Curtain = ["8FA4DA", "4F66AE"],
            Shelves = ["tea", "1fab4", "1fad6", "1f361"],
            Basket = new("1f34a", 66, -16, 12),
            Fruits = ["riceball", "1f351"],
            Ornament = Blossom(5),
        },
        [3] = Morning with
        {
            Wall = ["FFE9D4", "FBC9A4", "EFA67A"],
            Tiles = ["FFE6D0", "FBC8A4", "FFD8BC", "F4B48C", "FFE0C8"],
            Joint = "B8623A",
            Curtain = ["7CC08A", "3F8F5C"],
            Shelves = ["1f9c0", "1fad2", "1f96b", "1f9c4"],
            Basket = new("1f345", 70, -14, 14),
            Fruits = ["1f346", "1f34b"],
            Ornament = Blossom(8),
        },
        [4] = Morning with
        {
            Wall = ["F6F4FF", "DCE2FA", "BCC8EE"],
            Tiles = ["FAF8FF", "DDE4FB", "ECEEFF", "CBD6F6", "F4F2FF"],
            Joint = "7F8FC6",
            Curtain = ["FFC4D6", "F08CB0"],
            Shelves = ["1f950", "1fabb", "2615", "1f9c1"],
            Fruits = ["1f347", "1f350"],
            Ornament = Blossom(4),
        },
        [5] = Morning with
        {
            Wall = ["E6FBF4", "B4EADF", "84D2C6"],
            Tiles = ["EEFFFA", "B6EBE0", "D2F6EE", "9FE0D4", "E2FCF5"],
            Joint = "3F9F94",
            Curtain = ["FF8A7A", "E2493F"],
            Shelves = ["1f37f", "1f33d", "1f964", "1f369"],
            Basket = new("1f33d", 88, -26, 8),
            Fruits = ["1f967", "1f34e"],
            Ornament = (x, y) => Shape.Star(x, y, 18),
        },
    };

    /// <summary>
    /// Needs no fruits, basket or ornament of its own, because Paint puts the party lights in place
    /// of the snacks and the tiles stay plain without an ornament.
    /// </summary>
    static readonly Room Night = new()
    {
        Wall = ["53206A", "96357A", "E0785A"],
        Tiles = ["9A4E9E", "84408E", "B45890", "7A3A8A", "C4647E"],
        Joint = "40143E",
        Wood = ["A4523E", "944636", "8A3F34", "5E2A2C"],
        Edge = ["FFC08A", "F2784E", "B0442E"],
        WoodLight = "FFB07A",
        WoodShade = "3E1420",
        Curtain = ["D84A9A", "8A2C86"],
    };

    public IEnumerable<Recipe> Recipes()
    {
        yield return new("puzzle/kitchen", Width, Height, canvas => Paint(canvas, Morning)) { PixelsPerUnit = 1 };
        // Country 2 becomes puzzle/kitchen2 and so on. The plain puzzle/kitchen has no number and
        // no entry in the dictionary.
        foreach (var (country, room) in Countries)
            yield return new($"puzzle/kitchen{country}", Width, Height, canvas => Paint(canvas, room)) { PixelsPerUnit = 1 };
        yield return new("puzzle/kitchenFever", Width, Height, canvas => Paint(canvas, Night)) { PixelsPerUnit = 1 };
        // The margin of 26 at the top holds the soft shadow that Counter paints above its own
        // edge, from -26 on.
        yield return new("puzzle/counter", Width, CounterHeight, canvas => Counter(canvas, Morning)) { Margin = new(26, 0, 0, 0), PixelsPerUnit = 1.5f };
        yield return new("puzzle/counterFever", Width, CounterHeight, canvas => Counter(canvas, Night)) { Margin = new(26, 0, 0, 0), PixelsPerUnit = 1.5f };
    }

    static void Paint(SKCanvas canvas, Room room)
    {
        // Records compare by value, and arrays inside them by reference. A room made from Night
        // with any other value therefore counts as day and gets sunbeams and snacks.
        var isNight = room == Night;
        canvas.Blurred(1.5f, () => Wall(canvas, room));
        canvas.Layer(() => Window(canvas, 150, -70, 450, 268, room), SKImageFilter.CreateBlur(3, 3), 0.9f);
        // At night a half-strong violet is laid over the things. SrcATop colours only what is
        // already painted, so the space around them stays clear.
        canvas.Layer(() => Shelves(canvas, room.Shelves), SKImageFilter.CreateBlur(2.2f, 2.2f), 0.9f, isNight ? SKColorFilter.CreateBlendMode(Ink.Hex("4A2E8E", 0.5f), SKBlendMode.SrcATop) : null);
        if (isNight) Party(canvas);
        else Snacks(canvas, room);
    }

    static void Wall(SKCanvas canvas, Room room)
    {
        // Reaches 60 units past the picture on all sides, so the blur finds colour beyond the edge
        // and does not fade the border. The three stops need exactly three wall colours.
        canvas.Fill(Shape.Box(-60, -60, Width + 120, Height + 120), SKShader.CreateLinearGradient(new(0, 0), new(0, Height),
            [.. room.Wall.Select(color => Ink.Hex(color))], [0, 0.5f, 1], SKShaderTileMode.Clamp));
        var count = 0;
        // Twelve rows pass the test; the last starts at 11 * 92 - 20 = 992 and runs on behind the
        // counter.
        for (var row = 0; row * 92 - 20 < CounterTop; row++)
            for (var column = 0; column < 10; column++)
            {
                // Odd rows are moved by half a tile, as in brickwork. Even rows cover -124 to 796
                // and odd ones -78 to 842, so both fill the width of 750.
                float x = -78 - 46 + row % 2 * 46 + column * 92, y = row * 92 - 20;
                var tile = Shape.Box(x + 3, y + 3, 86, 86, 12);
                // The count goes up here, before its first use. 7919 leaves 4 when divided by 5,
                // so the colours run 4, 3, 2, 1, 0 and start again; ten columns are two full
                // rounds, and every row begins with the same colour. Tiles must have five entries.
                canvas.Fill(tile, Ink.Hex(room.Tiles[++count * 7919 % 5], 0.52f));
                canvas.Inner(tile, 3, 3, 3, Ink.White.Fade(room == Night ? 0.22f : 0.5f));
                canvas.Inner(tile, -3, -3, 3, Ink.Hex(room.Joint, 0.25f));
                // Uses the count already raised above. 7919 shares no factor with 7, so the test
                // holds for each seventh tile: 17 of the 120.
                if (room.Ornament is { } ornament && count * 7919 % 7 == 0) canvas.Fill(ornament(x + 46, y + 46), Ink.Hex(room.Joint, 0.3f));
            }
        // The sunbeams and the warm glow below belong to the day only.
        if (room == Night) return;
        canvas.Blurred(22, () =>
        {
            // Each beam starts above the picture and leans 430 units to the right on its way down
            // to the counter, losing nearly all its light.
            foreach (var (from, to, light) in new[] { (60, 250, 0.55f), (330, 430, 0.42f), (500, 560, 0.3f) })
                canvas.Fill(Shape.Polygon(new(from, -20), new(to, -20), new(to + 430, CounterTop), new(from + 430, CounterTop)),
                    Light.Down(0, CounterTop, Ink.White.Fade(light), Ink.White.Fade(0.05f)));
        });
        canvas.Glow(120, 40, 520, Ink.Hex("FFFBE8"), 0.75f);
    }

    /// <summary>
    /// Paint places it from -70 to 198 in height, so the upper part lies outside the picture and
    /// only the lower part, with the sill, is seen. Its middle, 150 + 225 = 375, is that of the
    /// kitchen.
    /// </summary>
    static void Window(SKCanvas canvas, float x, float y, float width, float height, Room room)
    {
        var isNight = room == Night;
        var frame = Shape.Box(x, y, width, height, 26);
        canvas.Shadow(frame, 10, 12, Ink.Hex("8A4E20", 0.3f));
        canvas.FillDown(frame, Ink.Hex(isNight ? "B79BE0" : "FFFDF6"), Ink.Hex(isNight ? "7A5BB8" : "F6E6C8"));
        var glass = Shape.Box(x + 14, y + 14, width - 28, height - 28, 16);
        // Four colours for four stops in both cases; the two counts have to stay equal.
        string[] sky = isNight ? ["1B1850", "3B2A86", "6C3FA0", "B8559A"] : ["9BD8F6", "C9ECF8", "FFF6D6", "FFE9B8"];
        canvas.Fill(glass, SKShader.CreateLinearGradient(new(0, y), new(0, y + height), [.. sky.Select(color => Ink.Hex(color))], [0, 0.45f, 0.8f, 1], SKShaderTileMode.Clamp));
        canvas.Inside(glass, () =>
        {
            if (isNight)
            {
                // Places are shares of the window. None is higher than 0.45, which is -70 + 0.45 *
                // 268, about 51 units down; shares below about 0.26 would lie above the picture.
                foreach (var (starX, starY, size) in new[] { (0.3f, 0.5f, 8f), (0.45f, 0.72f, 6f), (0.62f, 0.45f, 9f), (0.7f, 0.7f, 5f), (0.38f, 0.86f, 5f) })
                    canvas.Spark(x + width * starX, y + height * starY, size, Ink.Hex("FFF3B0"));
                // Leaves only the painter of the glass. The bar, the curtains and the sill below
                // are still painted at night.
                return;
            }
            canvas.Glow(x + width * 0.3f, y + height * 0.55f, 190, Ink.Hex("FFFBE0"), 1, 0.7f);
            canvas.Glow(x + width * 0.72f, y + height * 0.52f, 70, Ink.White, 1, 0.34f);
        });
        canvas.Fill(Shape.Box(x + width / 2 - 6, y + 8, 12, height - 16, 3), Ink.Hex(isNight ? "A88AD8" : "FFF8EA"));
        // Curtain measures from the middle of the window, so it gets the centre as its x, and both
        // halves come from one shape.
        foreach (var side in (int[])[-1, 1]) Curtain(canvas, x + width / 2, y, width, height, side, room);
        var sill = Shape.Box(x - 18, y + height - 10, width + 36, 22, 8);
        canvas.Shadow(sill, 6, 6, Ink.Hex("8A4E20", 0.3f));
        canvas.FillDown(sill, Ink.Hex(isNight ? "B79BE0" : "FFFDF4"), Ink.Hex(isNight ? "6F52AC" : "EED8B2"));
    }

    static void Curtain(SKCanvas canvas, float x, float y, float width, float height, int side, Room room)
    {
        // The mirroring must end with this curtain, or everything painted after it would be turned
        // round as well.
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(side, 1);
        // All points are shares of the window, measured outwards from its middle. The cloth hangs
        // open from 0.18 at the top, is gathered at about 0.84 of the height, and ends at 0.53, a
        // little past the frame's edge at 0.5, which it covers.
        var cloth = Shape.Svg($"M{width * 0.18f} 0 C{width * 0.24f} {height * 0.55f} {width * 0.34f} {height * 0.78f} {width * 0.4f} {height * 0.84f} L{width * 0.4f} {height * 0.9f} C{width * 0.44f} {height * 0.96f} {width * 0.5f} {height * 0.97f} {width * 0.53f} {height * 0.96f} L{width * 0.53f} 0 Z");
        canvas.Fill(cloth, Light.Across(width * 0.2f, 0, width * 0.53f, 0, Ink.Hex(room.Curtain[0]), Ink.Hex(room.Curtain[1])));
        canvas.Inside(cloth, () =>
        {
            // Seven light folds, each half as wide as its distance to the next. They reach past
            // the cloth above and below, and the clip gives them its outline.
            for (var i = 0; i < 7; i++) canvas.Fill(Shape.Box(width * (0.2f + i * 0.05f), -10, width * 0.024f, height + 20), Ink.White.Fade(room == Night ? 0.2f : 0.55f));
        });
        canvas.Inner(cloth, -6, -4, 7, Ink.Hex(room.Curtain[1]).Darker(0.4f).Fade(0.35f));
        canvas.Restore();
    }

    static void Shelves(SKCanvas canvas, string[] things)
    {
        // Both boards run off the picture, the left from -20 to 166 and the right from 600 to 786,
        // so they seem to go on beyond it.
        foreach (var x in (float[])[-20, 600])
        {
            var board = Shape.Box(x, 292, 186, 18, 7);
            canvas.Shadow(board, 12, 10, Ink.Hex("7A3E14", 0.35f), 4);
            canvas.FillDown(board, Ink.Hex("F2C68C"), Ink.Hex("CF9355"));
            canvas.Inner(board, 0, 2, 1.5f, Ink.Hex("FFEBCB", 0.9f));
        }
        // Exactly the first four names are used: two for the left board, two for the right. Art is
        // placed by its middle, so half the fitted height is taken off; a thing 100 high has its
        // middle at 244 and its foot at 294, two units into the board that starts at 292.
        foreach (var (thing, x, width, height) in new[] { (things[0], 40f, 72f, 100f), (things[1], 116, 78, 112), (things[2], 647, 76, 84), (things[3], 716, 62, 78) })
            canvas.Art(thing, x, 294 - ClipArt.Get(thing).Fit(width, height).Height / 2, width, height);
    }

    /// <summary>String lights, soft spots of colour and a shine on the wall: the kitchen dances.</summary>
    static void Party(SKCanvas canvas)
    {
        string[] colors = ["FFD84A", "FF6FA8", "5FE0D0", "FF9A4A", "9C8CFF"];
        canvas.Blurred(10, () =>
        {
            // The last number is an index into the colours above, so it must stay between 0 and 4.
            foreach (var (x, y, size, color) in new[] { (90, 420, 90, 1), (660, 560, 110, 2), (130, 800, 120, 4), (620, 880, 90, 0), (370, 640, 150, 1), (300, 300, 70, 3) })
                canvas.Glow(x, y, size, Ink.Hex(colors[color]), 0.42f);
        });
        for (var string_ = 0; string_ < 2; string_++)
        {
            // The second string starts 14 lower but sags 20 less, so the two cross: their lowest
            // points are 288 and 282.
            float top = 214 + string_ * 14, sag = 74 - string_ * 20;
            // A quadratic curve reaches only half-way to its control point, so the point lies at
            // twice the sag.
            canvas.Line(Shape.Svg($"M-10 {top} Q375 {top + sag * 2} 760 {top}"), 2.5f, Ink.Hex("1B1446", 0.7f));
            for (var i = 0; i <= 12; i++)
            {
                // The same curve worked out at one share of its length, plus 9, so each bulb hangs
                // just below the string. If the path changes, this must change with it. The half
                // step moves the second string's bulbs between those of the first: its shares run
                // from 0.04 to 1, the first's from 0 to 0.96.
                float share = (i + string_ * 0.5f) / 12.5f, x = -10 + 770 * share, y = top + sag * 4 * share * (1 - share) + 9;
                var light = Ink.Hex(colors[(i + string_ * 2) % 5]);
                canvas.Glow(x, y, 34, light, 0.75f);
                canvas.Fill(Shape.Oval(x, y, 7, 9), Light.Around(x - 2, y - 3, 11, Ink.White, light.Lighter(0.3f), light));
            }
        }
    }

    static void Counter(SKCanvas canvas, Room room)
    {
        // A soft shadow on the wall behind, above the counter's own zero line; it needs the margin
        // that the recipe sets.
        canvas.Fill(Shape.Box(0, -26, Width, 30), Light.Down(-26, 4, Ink.Hex(room.WoodShade, 0), Ink.Hex(room.WoodShade, 0.25f)));
        // The darker ground stays visible in the gaps of 4 units between the boards, which are 108
        // wide and 112 apart.
        canvas.Fill(Shape.Box(0, 20, Width, CounterHeight - 20), Light.Down(30, CounterHeight, Ink.Hex(room.Wood[2]), Ink.Hex(room.Wood[3])));
        for (float x = -10; x < Width; x += 112)
        {
            // As high as the whole counter but starting at 40, so the lower corners and their
            // shading fall outside the picture and the boards seem to run on.
            var board = Shape.Box(x + 2, 40, 108, CounterHeight, 8);
            canvas.Fill(board, Light.Across(x, 0, x + 108, 0, Ink.Hex(room.Wood[0]), Ink.Hex(room.Wood[1])));
            canvas.Inner(board, 2, 2, 2, Ink.Hex(room.WoodLight, 0.7f));
            canvas.Inner(board, -3, 0, 3, Ink.Hex(room.WoodShade, 0.35f));
            // Four lines of grain, 24 apart. The t command mirrors the bend of the q before it, so
            // each line swings one way and then back, and neighbours start in opposite directions.
            for (var i = 0; i < 4; i++)
                canvas.Line(Shape.Svg($"M{x + 20 + i * 24} 44 q{(i % 2 == 0 ? 7 : -7)} 80 0 160 t0 160"), 2, Ink.Hex(room.Wood[3], 0.28f));
        }
        // The shadow of the overhanging edge: it has to come after the boards it falls on and
        // before the top that covers its beginning.
        canvas.Fill(Shape.Box(0, 30, Width, 34), Light.Down(30, 64, Ink.Hex(room.WoodShade, 0.4f), Ink.Hex(room.WoodShade, 0)));
        var top = Shape.Box(-10, 0, Width + 20, 34, 8);
        canvas.FillDown(top, [.. room.Edge.Select(color => Ink.Hex(color))]);
        canvas.Inner(top, 0, 3, 2, Ink.Hex("FFF6E0", 0.9f));
        canvas.Inner(top, 0, -4, 4, Ink.Hex(room.WoodShade, 0.45f));
    }

    /// <summary>What stands on the counter beside the board.</summary>
    static void Snacks(SKCanvas canvas, Room room) => canvas.Blurred(1.6f, () =>
    {
        // Middles and heights are matched to the counter: 970 + 84 / 2 is 1012, its upper edge.
        // The second fruit overlaps the first and so comes after it.
        canvas.Art(room.Fruits[0], 650, 970, 80, 84);
        canvas.Art(room.Fruits[1], 706, 980, 70, 70);
        var (filling, size, left, right) = room.Basket;
        canvas.Art(filling, 44, 934, size, size, left);
        canvas.Art(filling, 84, 930, size, size, right);
        // The basket comes last, so that it hides the lower ends of both fillings and they seem to
        // stick out of it.
        canvas.Art("1f9fa", 62, 966, 104, 96);
    });

    /// <summary>Round petals around a middle.</summary>
    static Func<float, float, SKPath> Blossom(int petals) => (x, y) =>
    {
        // Up to five petals have a radius of 7 and just touch the middle, as 5 + 7 = 12. With
        // eight, petals of that size would overlap, so they shrink to 4.5 and move out to 15,
        // where neighbours are about 11.5 apart.
        var (flower, reach) = (Shape.Circle(x, y, 5), petals > 5 ? 15 : 12);
        for (var i = 0; i < petals; i++)
        {
            // Starts at the top and goes clockwise; four petals stand above, right, below and
            // left. All are joined into one path, so a caller can fill the flower in one go.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / petals);
            flower = flower.Plus(Shape.Circle(x + sin * reach, y - cos * reach, petals > 5 ? 4.5f : 7));
        }
        return flower;
    };

    /// <summary>What lies twice in the basket, and how each is turned.</summary>
    sealed record Filling(string Art, float Size, float Left, float Right);

    /// <summary>
    /// The painters rely on fixed lengths: three colours for Wall, five for Tiles, four for Wood,
    /// two for Curtain, four things for Shelves and two for Fruits. A shorter array fails only
    /// while painting. Copies made by "with" share the arrays they do not replace, so do not change
    /// one in place.
    /// </summary>
    sealed record Room
    {
        public required string[] Wall { get; init; }
        public required string[] Tiles { get; init; }
        public required string Joint { get; init; }
        public required string[] Wood { get; init; }
        public required string[] Edge { get; init; }
        public required string WoodLight { get; init; }
        public required string WoodShade { get; init; }
        public required string[] Curtain { get; init; }
        public string[] Shelves { get; init; } = ["1fad9", "1fab4", "1fad6", "1f36f"];
        public Filling Basket { get; init; } = new("1f956", 92, -38, -20);
        public string[] Fruits { get; init; } = ["1f34e", "1f34b"];

        /// <summary>Stands faintly on some of the tiles.</summary>
        public Func<float, float, SKPath>? Ornament { get; init; }
    }
}
