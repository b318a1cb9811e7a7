using SkiaSharp;
using Studio.Clay;
using Studio.Clay.Figures;
using Studio.Clay.Maps;
using Studio.Drawing;
using Studio.Recipes.Figures;

namespace Studio.Recipes.Maps;

/// <summary>The course map: one sea with an island for each country, the restaurants on them, and the clouds over closed ones.</summary>
sealed class MapBook : IClayBook, IRecipeBook
{
    const float Width = 750, Height = 1334, Fine = 2, Pitch = 34 * MathF.PI / 180, IslandMiddle = 192;

    static readonly int[] Countries = [2, 3, 4, 5];

    /// <summary>What a course's icon shows: a pair of tiles with the country's own food.</summary>
    static readonly Dictionary<int, (string Food, Tone Tone)> Signs = new()
    {
        [2] = ("1f363", Tone.Red), [3] = ("1f355", Tone.Green), [4] = ("1f950", Tone.Blue), [5] = ("1f354", Tone.Orange), [6] = ("1f3ae", Tone.Wood),
    };

    /// <summary>The clouds over a closed country, back to front; what grows there shows between them.</summary>
    static readonly (float X, float Y, float Width)[] Bank =
        [(70, 116, 112), (408, 110, 118), (240, 154, 250), (92, 194, 166), (390, 190, 166), (156, 222, 206), (326, 226, 204), (240, 258, 176)];

    static readonly Firing Puff = Fire("cloud", Cloud(), new(0, 0.3f, 2 * Fine, default, 120 * Fine, 84 * Fine), 240, 130);

    public IEnumerable<Firing> Firings() =>
        Countries.Select(IslandOf).Concat(Countries.SelectMany(country => Enumerable.Range(1, 10).Select(level => RestaurantOf(country, level)))).Append(Puff);

    public IEnumerable<Recipe> Recipes()
    {
        yield return new("Map/Bg/map_100001.png", Width, Height, Sea) { PixelsPerUnit = Fine };
        yield return new("map/sign", 264, 134, PaintSign) { PixelsPerUnit = Fine };
        foreach (var country in Countries)
        {
            for (var level = 1; level <= 10; level++)
            {
                var firing = RestaurantOf(country, level);
                yield return new($"Country/Country_{country}/Restaurant/restaurant_{country}_{level}.png", 210, 210, canvas => PaintOpen(canvas, firing, country)) { PixelsPerUnit = Fine };
            }
            var small = RestaurantOf(country, 3);
            foreach (var path in (string[])[$"Country/country_icon_{country}.png", $"Country/Country_{country}/Icon/country_icon_{country}.png"])
                yield return new(path, 128, 128, canvas => CountryIcon(canvas, small, Signs[country].Tone));
        }
        foreach (var (country, (food, tone)) in Signs)
        {
            yield return new($"Country/Country_{country}/Icon/course_{country}.png", 210, 210, canvas => CourseIcon(canvas, food, tone));
            if (country != 2) yield return new($"Country/Country_{country}/Cloud/cloud_{country}.png", 480, 320, PaintBank) { PixelsPerUnit = Fine };
        }
    }

    static Firing Fire(string name, Model model, Viewpoint view, float width, float height) => new($"maps/{name}", () => new Fingerprint().Add(model).Add(view),
        () => (Kiln.Fire(model, view, (int)(width * Fine), (int)(height * Fine)), null));

    static Firing IslandOf(int country) => Fire($"island-{country}", Island.Build(country), new(0, Pitch, Fine, default, 260 * Fine, IslandMiddle * Fine), 520, 330);

    internal static Firing RestaurantOf(int country, int level)
    {
        var size = 0.92f - level * 0.025f;
        return Fire($"restaurant-{country}-{level}", Building.Build(country, level), new(MathF.PI / 4, Pitch, size * Fine, default, 105 * Fine, 150 * Fine), 210, 210);
    }

    /// <summary>A heap of soft balls on a flat foot.</summary>
    static Model Cloud()
    {
        (float X, float Y, float Z, float Radius)[] balls =
        [
            (0, 2, 0, 19), (-22, -4, 0, 15), (23, -3, 0, 16), (41, -8, 2, 9.5f), (-39, -8, 2, 9), (10, 13, -4, 13), (-11, 9, -5, 13),
            (-9, -7, 13, 12), (13, -8, 13, 12.5f), (31, -9, 9, 9), (-28, -9, 9, 9),
        ];
        return new Model { CornerReach = 18, ShadowReach = 60, Fine = 0.3f }
            .Add(Forms.Join(2.6f, [.. balls.Select(ball => Forms.Egg(new(ball.X, ball.Y, ball.Z), new Vector3(1, 0.95f, 0.9f) * ball.Radius))]).Keep(p => (-13 - p.Y) * 0.8f, 6),
                Glaze.Of(0xB8B4DC, 0xF0EEFA, 0xFFFFFF, 0));
    }

    /// <summary>Every other cloud is turned round, or they would look like copies.</summary>
    static void PaintBank(SKCanvas canvas)
    {
        using var shadow = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(3, 14, 8, 8, Ink.Hex("3A4A8A", 0.3f)) };
        using var puff = Puff.Picture;
        for (var i = 0; i < Bank.Length; i++)
        {
            var (x, y, width) = Bank[i];
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Scale(i % 2 == 0 ? 1 : -1, 1);
            canvas.Put(puff, SKRect.Create(-width / 2, -width * 0.3f, width, width * 130 / 240), shadow);
            canvas.Restore();
        }
    }

    /// <summary>A restaurant that is open: cook and waiter wave before it.</summary>
    static void PaintOpen(SKCanvas canvas, Firing restaurant, int country)
    {
        using (var picture = restaurant.Picture) canvas.Put(picture, SKRect.Create(210, 210));
        var row = Things.Rows("countries").Single(row => row.Int("id") == country);
        foreach (var (role, x, y) in new[] { ("cook", 34, 178), ("waiter", 176, 178) })
        {
            const float high = 76;
            using var figure = PortraitBook.GreetingOf(row.Int(role) / 10_000 % 1000).Picture;
            canvas.Fill(Shape.Oval(x, y, 15, 5), Light.Around(x, y, 15, Ink.Hex("5A3A28", 0.45f), Ink.Hex("5A3A28", 0)));
            var wide = high * figure.Width / figure.Height;
            canvas.Put(figure, SKRect.Create(x - wide / 2, y - high * (1 - Portrait.Ground / Portrait.Height), wide, high));
        }
    }

    /// <summary>A board with a lock, for the clouds over a closed country; its template writes on it.</summary>
    static void PaintSign(SKCanvas canvas)
    {
        var board = Shape.Box(8, 20, 248, 100, 22);
        canvas.Shadow(board, 7, 6, Ink.Hex("3A4A8A", 0.4f));
        canvas.Fill(board.Moved(0, 5), Ink.Hex("8A5230"));
        canvas.FillDown(board, Ink.Hex("E8B277"), Ink.Hex("D2935A"), Ink.Hex("B97A46"));
        canvas.Inner(board, 0, 3, 2, Ink.White.Fade(0.5f));
        var face = Shape.Box(17, 29, 230, 82, 15);
        canvas.FillDown(face, Ink.Hex("FFFCF4"), Ink.Hex("FFF4DF"), Ink.Hex("FDEBCB"));
        canvas.Inner(face, 0, 3, 4, Ink.Hex("C79A62", 0.5f));
        canvas.Knob(132, 24, 23, Tone.Gold, 4);
        canvas.Art("1f512", 132, 21, 31, 31);
    }

    static void Sea(SKCanvas canvas)
    {
        canvas.Fill(Shape.Box(0, 0, Width, Height), Light.Down(0, Height, Ink.Hex("C4F8E8"), Ink.Hex("84D8F0"), Ink.Hex("6CC6EE")));
        canvas.Glow(120, 60, 460, Ink.White, 0.7f);
        for (var i = 0; i < 90; i++)
        {
            float x = i * 173 % 750, y = i * 97 % 1334;
            canvas.Line(Shape.Svg($"M{x} {y} q9 -5 18 0 t18 0"), 2.4f, Ink.White.Fade(0.16f + i % 3 * 0.08f));
        }
        var places = Things.Rows("countries").Where(row => Countries.Contains(row.Int("id"))).OrderBy(row => -row.Int("y"));
        foreach (var row in places)
        {
            float x = Width / 2 + row.Int("x"), y = Height / 2 - row.Int("y");
            foreach (var (reach, alpha) in new[] { (42f, 0.16f), (22, 0.3f), (8, 0.6f) })
                canvas.Line(Shape.Oval(x, y + 12, 216 + reach, 122 + reach * 0.62f), reach == 8 ? 5 : 3, Ink.White.Fade(alpha));
            using var picture = IslandOf(row.Int("id")).Picture;
            using var shadow = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(6, 10, 8, 8, Ink.Hex("1E5A8A", 0.35f)) };
            canvas.Put(picture, SKRect.Create(x - 260, y - IslandMiddle + 10, 520, 330), shadow);
        }
    }

    static void CountryIcon(SKCanvas canvas, Firing restaurant, Tone tone)
    {
        canvas.Knob(64, 60, 54, Tone.White, 6);
        var plate = Shape.Circle(64, 60, 47);
        canvas.Fill(plate, Light.Around(52, 44, 70, tone.Main.Lighter(0.7f), tone.Main.Lighter(0.25f)));
        canvas.Inner(plate, 0, 3, 3, tone.Edge.Fade(0.45f));
        using var picture = restaurant.Picture;
        canvas.Put(picture, SKRect.Create(8, 2, 112, 112));
    }

    static void CourseIcon(SKCanvas canvas, string food, Tone tone)
    {
        canvas.Knob(105, 108, 84, Tone.White, 9);
        var plate = Shape.Circle(105, 108, 73);
        canvas.Fill(plate, Light.Around(84, 80, 110, tone.Main.Lighter(0.45f), tone.Main, tone.Edge));
        canvas.Inner(plate, 0, 4, 4, tone.Edge.Darker(0.3f).Fade(0.5f));
        foreach (var (x, turn) in new[] { (72, -9), (138, 9) })
            canvas.At(x, 100, 0.95f, turn, () =>
            {
                canvas.Shadow(Shape.Box(-37, -62, 75, 125, 14), 9, 7, tone.Edge.Darker(0.5f).Fade(0.5f));
                canvas.Translate(-37.5f, -62.5f);
                Food.TileArt.Paint(canvas, food);
            });
    }
}
