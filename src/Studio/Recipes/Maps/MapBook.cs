using SkiaSharp;
using Studio.Clay;
using Studio.Clay.Maps;
using Studio.Drawing;

namespace Studio.Recipes.Maps;

/// <summary>The course map: one sea with an island for each country, the restaurants on them, and the clouds over closed ones.</summary>
sealed class MapBook : IClayBook, IRecipeBook
{
    const float Width = 750, Height = 1334, Fine = 2, Pitch = 34 * MathF.PI / 180;

    static readonly int[] Countries = [2, 3, 4, 5];

    /// <summary>What a course's icon shows: a pair of tiles with the country's own food.</summary>
    static readonly Dictionary<int, (string Food, Tone Tone)> Signs = new()
    {
        [2] = ("1f363", Tone.Red), [3] = ("1f355", Tone.Green), [4] = ("1f950", Tone.Blue), [5] = ("1f354", Tone.Orange), [6] = ("1f3ae", Tone.Wood),
    };

    /// <summary>The clouds over a closed country, back to front; what grows there shows between them.</summary>
    static readonly (float X, float Y, float Width)[] Bank =
        [(136, 62, 170), (282, 56, 160), (84, 122, 156), (338, 118, 150), (122, 188, 196), (298, 184, 204), (206, 226, 170)];

    static readonly Firing Puff = Fire("cloud", Cloud(), new(0, 0.3f, 2 * Fine, default, 120 * Fine, 84 * Fine), 240, 130);

    public IEnumerable<Firing> Firings() =>
        Countries.Select(IslandOf).Concat(Countries.SelectMany(country => Enumerable.Range(1, 10).Select(level => RestaurantOf(country, level)))).Append(Puff);

    public IEnumerable<Recipe> Recipes()
    {
        yield return new("Map/Bg/map_100001.png", Width, Height, Sea) { PixelsPerUnit = Fine };
        foreach (int country in Countries)
        {
            for (int level = 1; level <= 10; level++)
            {
                var firing = RestaurantOf(country, level);
                yield return new($"Country/Country_{country}/Restaurant/restaurant_{country}_{level}.png", 210, 210, canvas => Lay(canvas, firing, 210, 210)) { PixelsPerUnit = Fine };
            }
            var small = RestaurantOf(country, 3);
            foreach (string path in (string[])[$"Country/country_icon_{country}.png", $"Country/Country_{country}/Icon/country_icon_{country}.png"])
                yield return new(path, 128, 128, canvas => CountryIcon(canvas, small, Signs[country].Tone));
        }
        foreach (var (country, (food, tone)) in Signs)
        {
            yield return new($"Country/Country_{country}/Icon/course_{country}.png", 210, 210, canvas => CourseIcon(canvas, food, tone));
            if (country != 2) yield return new($"Country/Country_{country}/Cloud/cloud_{country}.png", 420, 280, PaintBank) { PixelsPerUnit = Fine };
        }
    }

    static Firing Fire(string name, Model model, Viewpoint view, float width, float height) => new($"maps/{name}", new Fingerprint().Add(model).Add(view).ToString(),
        () => (Kiln.Fire(model, view, (int)(width * Fine), (int)(height * Fine)), null));

    static Firing IslandOf(int country) => Fire($"island-{country}", Island.Build(country), new(0, Pitch, Fine, default, 200 * Fine, 170 * Fine), 400, 300);

    internal static Firing RestaurantOf(int country, int level)
    {
        float size = 0.92f - level * 0.025f;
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
        for (int i = 0; i < Bank.Length; i++)
        {
            var (x, y, width) = Bank[i];
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Scale(i % 2 == 0 ? 1 : -1, 1);
            canvas.Put(puff, SKRect.Create(-width / 2, -width * 0.3f, width, width * 130 / 240), shadow);
            canvas.Restore();
        }
    }

    static void Lay(SKCanvas canvas, Firing firing, float width, float height)
    {
        using var picture = firing.Picture;
        canvas.Put(picture, SKRect.Create(width, height));
    }

    static void Sea(SKCanvas canvas)
    {
        canvas.Fill(Shape.Box(0, 0, Width, Height), Light.Down(0, Height, Ink.Hex("C4F8E8"), Ink.Hex("84D8F0"), Ink.Hex("6CC6EE")));
        canvas.Glow(120, 60, 460, Ink.White, 0.7f);
        for (int i = 0; i < 90; i++)
        {
            float x = i * 173 % 750, y = i * 97 % 1334;
            canvas.Line(Shape.Svg($"M{x} {y} q9 -5 18 0 t18 0"), 2.4f, Ink.White.Fade(0.16f + i % 3 * 0.08f));
        }
        var places = Things.Rows("countries").Where(row => Countries.Contains(row.Int("id"))).OrderBy(row => -row.Int("y"));
        foreach (var row in places)
        {
            float x = Width / 2 + row.Int("x"), y = Height / 2 - row.Int("y");
            foreach (var (reach, alpha) in new[] { (42f, 0.16f), (22, 0.3f), (8, 0.6f) })
                canvas.Line(Shape.Oval(x, y + 16, 166 + reach, 104 + reach * 0.62f), reach == 8 ? 5 : 3, Ink.White.Fade(alpha));
            using var picture = IslandOf(row.Int("id")).Picture;
            using var shadow = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(6, 10, 8, 8, Ink.Hex("1E5A8A", 0.35f)) };
            canvas.Put(picture, SKRect.Create(x - 200, y - 160, 400, 300), shadow);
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
