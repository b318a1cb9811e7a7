using SkiaSharp;
using Studio.Build;
using Studio.Clay;
using Studio.Drawing;
using Studio.Recipes.Figures;

namespace Studio.Recipes.Events;

/// <summary>What events show of themselves. Their names stand in the pictures: in lists a banner is all there is.</summary>
sealed class Festivals : IClayBook, IRecipeBook
{
    const float BannerWidth = 640, BannerHeight = 200, TopWidth = 750, MarathonHeight = 900, HuntHeight = 500;

    static readonly Firing
        Fox = PortraitBook.Posing(2, "happi", 30, 112), Dog = PortraitBook.Posing(7, "sport", 112, 30),
        Hamster = PortraitBook.Posing(11, "sport", 112, 112), Bird = PortraitBook.Posing(3, "jeans", 24, 100), Monkey = PortraitBook.GreetingOf(14);

    static readonly Tone Sunny = new(Ink.Hex("FFA53A"), Ink.Hex("D9641E")), Fresh = new(Ink.Hex("5CC7A8"), Ink.Hex("2F8F78"));

    public IEnumerable<Firing> Firings() => [Fox, Dog, Hamster, Bird];

    public IEnumerable<Recipe> Recipes()
    {
        yield return Banner("101", MarathonBanner);
        yield return Banner("210401", HuntBanner);
        yield return Top("101", MarathonHeight, MarathonTop);
        yield return Top("210401", HuntHeight, HuntTop);
        yield return Ground("101", Sunny);
        yield return Ground("210401", Fresh);
        for (var i = 0; i < Eggs.Count; i++)
        {
            var look = i;
            yield return new($"Events/210401/Top/stamp_0{i + 1}.png", 128, 140, canvas => canvas.At(64, 70, 0.98f, 0, () => Eggs.Paint(canvas, look)));
        }
        foreach (var path in AssetPlan.Addresses.Where(path => path.Contains("/Effect/Textures/")))
            yield return Path.GetFileName(path) switch
            {
                "luster.png" => new(path, 120, 240, Luster),
                "eventtop_text_01.png" => Prompt(path, "たまごを 見つけたよ！", 46, Fresh),
                _ => Prompt(path, "タップして つぎへ", 34, Tone.Orange),
            };
        yield return new("event/balloon", 168, 150, Balloon) { Margin = new(8, 12, 16, 12) };
        yield return new("event/balloonText", 150, 50, canvas => canvas.Write("イベント", 75, 25, Lettering.On(Tone.Coral, 33))) { Margin = new(6, 6, 8, 6) };
    }

    static Recipe Banner(string id, Action<SKCanvas> paint) => new($"Events/{id}/banner_{id}.png", BannerWidth, BannerHeight, canvas =>
    {
        var banner = Shape.Box(0, 0, BannerWidth, BannerHeight, 30);
        canvas.Inside(banner, () => paint(canvas));
        canvas.Line(Shape.Box(3, 3, BannerWidth - 6, BannerHeight - 6, 27), 6, Light.Down(0, BannerHeight, Ink.White, Ink.Hex("FFEFC8")));
    }) { PixelsPerUnit = 1.5f };

    /// <summary>Fills the upper part of the event's page; the bar with the player's hearts lies over its first hundred units.</summary>
    static Recipe Top(string id, float height, Action<SKCanvas> paint) => new($"Events/{id}/Top/topimage.png", TopWidth, height, paint) { PixelsPerUnit = 1.5f };

    static Recipe Ground(string id, Tone tone) => new($"Events/{id}/event_stageselect_bg.png", 750, 1334, canvas =>
    {
        canvas.FillDown(Shape.Box(0, 0, 750, 1334), tone.Main.Lighter(0.5f), tone.Main.Lighter(0.2f), tone.Main);
        var white = SKColorFilter.CreateBlendMode(Ink.White.Fade(0.18f), SKBlendMode.SrcIn);
        string[] foods = ["1f353", "riceball", "1f950", "1f95a", "1f34b", "1f35c"];
        for (var row = 0; row < 11; row++)
            for (var column = 0; column < 6; column++)
                canvas.Art(foods[(row * 2 + column) % foods.Length], 62 + column * 156 - row % 2 * 78, 50 + row * 128, 66, 66, (row * 17 + column * 31) % 40 - 20, 0, white);
    }) { PixelsPerUnit = 1 };

    static Recipe Prompt(string path, string text, float size, Tone tone) => new(path, 520, 90, canvas => canvas.Write(text, 260, 45, Lettering.On(tone, size)));

    /// <summary>Sunbeams from the finish.</summary>
    static void Rays(SKCanvas canvas, float width, float height, float x, float y)
    {
        canvas.Fill(Shape.Box(0, 0, width, height), Light.Around(x, y, width, Ink.Hex("FFF3B0"), Ink.Hex("FFC94A"), Ink.Hex("F58A3C")));
        for (var i = 0; i < 16; i++)
            canvas.At(x, y, 1, i * 22.5f, () => canvas.Fill(Shape.Polygon(new(0, 0), new(-90, -1000), new(90, -1000)), Ink.White.Fade(0.16f)));
    }

    /// <summary>A running track that leads past, with dust behind the feet.</summary>
    static void Track(SKCanvas canvas, float width, float top, float height)
    {
        var track = Shape.Box(-20, top, width + 40, height + 20);
        canvas.Fill(track, Light.Down(top, top + height, Ink.Hex("E8795A"), Ink.Hex("C9523A")));
        foreach (var share in (float[])[0.03f, 0.4f, 0.82f]) canvas.Fill(Shape.Box(-20, top + height * share, width + 40, 4 + share * 5), Ink.White.Fade(0.85f));
    }

    static void Run(SKCanvas canvas, Firing runner, float x, float ground, float height, float lean)
    {
        for (var i = 0; i < 3; i++) canvas.Fill(Shape.Circle(x - height * (0.2f + i * 0.1f), ground - 4 - i * 5, height * (0.055f - i * 0.012f)), Ink.Hex("FFF3DC", 0.85f - i * 0.2f));
        canvas.Glow(x, ground, height * 0.24f, Ink.Hex("6A2010"), 0.5f, 0.24f);
        canvas.At(x, ground - height * 0.08f, 1, lean, () => Figure(canvas, runner, 0, height * 0.08f, height));
    }

    /// <summary>A figure by the middle of its feet.</summary>
    static void Figure(SKCanvas canvas, Firing figure, float x, float ground, float height)
    {
        using var picture = figure.Picture;
        var width = height * picture.Width / picture.Height;
        canvas.Put(picture, SKRect.Create(x - width / 2, ground - height * 0.9f, width, height));
    }

    static void Bowls(SKCanvas canvas, float x, float ground, int count, float size)
    {
        for (var i = 0; i < count; i++) canvas.Art("ricebowl", x + (i % 2 * 2 - 1) * size * 0.05f, ground - size * (0.36f + i * 0.5f), size, size * 0.8f, (i % 2 * 2 - 1) * 4, 0.3f);
    }

    static void MarathonBanner(SKCanvas canvas)
    {
        Rays(canvas, BannerWidth, BannerHeight, 470, 210);
        Track(canvas, BannerWidth, 152, 50);
        Bowls(canvas, 590, 178, 3, 84);
        Run(canvas, Dog, 394, 172, 150, 8);
        Run(canvas, Fox, 500, 200, 208, 10);
        Title(canvas, "おかわり", 172, 66, 64, -5, Sunny);
        Title(canvas, "マラソン", 196, 134, 64, -5, Tone.Coral);
    }

    static void MarathonTop(SKCanvas canvas)
    {
        Rays(canvas, TopWidth, MarathonHeight, 470, 700);
        Track(canvas, TopWidth, 668, 232);
        Bowls(canvas, 648, 742, 7, 168);
        Run(canvas, Hamster, 104, 716, 250, 8);
        Run(canvas, Dog, 226, 800, 360, 9);
        Run(canvas, Fox, 452, 868, 500, 11);
        Title(canvas, "おかわり", 262, 176, 116, -5, Sunny);
        Title(canvas, "マラソン", 318, 302, 116, -5, Tone.Coral);
    }

    static void HuntBanner(SKCanvas canvas)
    {
        Spring.Sky(canvas, BannerWidth, 190);
        Spring.Hill(canvas, Shape.Oval(160, 300, 460, 190), 110);
        Spring.Hill(canvas, Shape.Oval(560, 300, 360, 200), 100);
        Figure(canvas, Monkey, 412, 176, 130);
        Spring.Hill(canvas, Shape.Oval(470, 330, 330, 190), 140);
        Searcher(canvas, 500, 198, 190);
        Egg(canvas, 592, 150, 0.62f, 12, 1);
        Egg(canvas, 352, 172, 0.4f, -16, 0);
        Title(canvas, "たまご", 148, 66, 70, -4, Fresh);
        Title(canvas, "さがし", 214, 138, 70, -4, Tone.Coral);
    }

    static void HuntTop(SKCanvas canvas)
    {
        Spring.Sky(canvas, TopWidth, 400);
        Spring.Flags(canvas, 370, 96, 780, 110, 36);
        Spring.Hill(canvas, Shape.Oval(120, 600, 560, 260), 340);
        Figure(canvas, Monkey, 654, 440, 220);
        Spring.Hill(canvas, Shape.Oval(640, 620, 460, 250), 370);
        Searcher(canvas, 456, 466, 310);
        Egg(canvas, 268, 408, 0.66f, -14, 2);
        Egg(canvas, 592, 430, 0.6f, 14, 0);
        Egg(canvas, 84, 420, 0.54f, 10, 1);
        Spring.Flowers(canvas, [(176, 374), (346, 440), (704, 430), (30, 372), (540, 448)]);
        Title(canvas, "たまご", 166, 168, 94, -4, Fresh);
        Title(canvas, "さがし", 240, 266, 94, -4, Tone.Coral);
    }

    static void Searcher(SKCanvas canvas, float x, float ground, float height)
    {
        Figure(canvas, Bird, x, ground, height);
        canvas.Art("1f50d", x + height * 0.3f, ground - height * 0.32f, height * 0.3f, 0, 84);
    }

    static void Egg(SKCanvas canvas, float x, float y, float size, float turn, int look)
    {
        canvas.At(x, y, size, turn, () => Eggs.Paint(canvas, look));
        Spring.Grass(canvas, x - 66 * size, y + 72 * size, 132 * size, 44 * size);
    }

    /// <summary>White letters with a rim in the event's colour and a light one around it.</summary>
    static void Title(SKCanvas canvas, string text, float x, float y, float size, float turn, Tone tone) => canvas.At(x, y, 1, turn, () =>
    {
        canvas.Write(text, 0, 0, new(size) { Outline = Ink.White, OutlineWidth = size * 0.17f, ShadowDown = 6 });
        canvas.Write(text, 0, 0, new(size) { Outline = tone.Edge, OutlineWidth = size * 0.085f, ShadowDown = 0 });
        canvas.Write(text, 0, 0, new(size) { Shader = Light.Down(-size * 0.5f, size * 0.5f, Ink.White, Ink.White, tone.Main.Lighter(0.55f)) });
    });

    static void Luster(SKCanvas canvas) => canvas.Blurred(5, () =>
        canvas.Fill(Shape.Polygon(new(50, 0), new(110, 0), new(70, 240), new(10, 240)), Light.Across(10, 0, 110, 0, Ink.White.Fade(0), Ink.White.Fade(0.85f), Ink.White.Fade(0))));

    /// <summary>Floats over the map while there is an event; its word is a picture of its own, which breathes.</summary>
    static void Balloon(SKCanvas canvas)
    {
        canvas.Button(0, 0, 168, 126, Tone.White, 44);
        var tail = Shape.Svg($"M66 122 L102 122 L84 148 Z").Grown(2);
        canvas.Fill(tail, Tone.White.Edge);
        canvas.At(58, 42, 0.42f, -14, () => Eggs.Paint(canvas, 1));
        canvas.At(110, 42, 0.42f, 14, () => Eggs.Paint(canvas, 2));
        canvas.At(84, 38, 0.5f, 0, () => Eggs.Paint(canvas, 0));
    }
}
