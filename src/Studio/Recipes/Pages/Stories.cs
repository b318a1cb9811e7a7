using SkiaSharp;
using Studio.Build;
using Studio.Drawing;
using Studio.Recipes.Figures;

namespace Studio.Recipes.Pages;

/// <summary>The picture book that opens a story, and what events show of themselves.</summary>
sealed class Stories : IRecipeBook
{
    public IEnumerable<Recipe> Recipes()
    {
        foreach (var (kind, tone, persons) in new[] { ("normal", Tone.Green, new[] { 2, 3, 5, 6 }), ("event", Tone.Coral, [1, 8, 10, 13]) })
        {
            string folder = $"Stories/Performer/{kind}_story_01";
            yield return new($"{folder}/bg.png", 750, 1334, canvas => Wrapping(canvas, 750, 1334, tone)) { PixelsPerUnit = 1 };
            yield return Cover($"{folder}/sprite/{kind}_story_backcover.png", tone, 0);
            for (int i = 0; i < 4; i++) yield return Cover($"{folder}/sprite/{kind}_story_cover_0{i + 1}.png", tone, persons[i]);
        }
        foreach (var (id, name, tone, sign, person) in new[] { ("101", "はなまつり", new Tone(Ink.Hex("FF9EC0"), Ink.Hex("C9588A")), "1f338", 1), ("210401", "たまごまつり", Tone.Green, "1f95a", 3) })
        {
            yield return new($"Events/{id}/banner_{id}.png", 640, 200, canvas => Festival(canvas, 640, 200, name, tone, sign, person)) { PixelsPerUnit = 1.5f };
            yield return new($"Events/{id}/Top/topimage.png", 750, 420, canvas => Festival(canvas, 750, 420, name, tone, sign, person)) { PixelsPerUnit = 1.5f };
            yield return new($"Events/{id}/event_stageselect_bg.png", 750, 1334, canvas => Wrapping(canvas, 750, 1334, tone)) { PixelsPerUnit = 1 };
        }
        for (int i = 1; i <= 3; i++)
        {
            var tone = i == 1 ? Tone.Coral : i == 2 ? Tone.Gold : Tone.Blue;
            yield return new($"Events/210401/Top/stamp_0{i}.png", 128, 128, canvas => Egg(canvas, tone));
        }
        foreach (string path in AssetPlan.Addresses.Where(path => path.Contains("/Effect/Textures/")))
            yield return path.EndsWith("luster.png")
                ? new(path, 120, 240, canvas => canvas.Blurred(5, () => canvas.Fill(Shape.Polygon(new(50, 0), new(110, 0), new(70, 240), new(10, 240)), Light.Across(10, 0, 110, 0, Ink.White.Fade(0), Ink.White.Fade(0.85f), Ink.White.Fade(0)))))
                : new(path, 420, 90, canvas => canvas.Write(path.EndsWith("01.png") ? "スタンプをあつめよう" : "たまごが かえったよ！", 210, 45, Lettering.On(Tone.Coral, 38)));
    }

    static void Wrapping(SKCanvas canvas, float width, float height, Tone tone)
    {
        canvas.FillDown(Shape.Box(0, 0, width, height), tone.Main.Lighter(0.45f), tone.Main.Lighter(0.15f), tone.Main.Mix(tone.Edge, 0.25f));
        var white = SKColorFilter.CreateBlendMode(Ink.White.Fade(0.16f), SKBlendMode.SrcIn);
        string[] foods = ["1f353", "1f359", "1f950", "1f369", "1f34b", "1f35c"];
        for (int row = 0; row * 128 < height; row++)
            for (int column = 0; column * 156 < width + 78; column++)
                canvas.Art(foods[(row * 2 + column) % foods.Length], 62 + column * 156 - row % 2 * 78, 50 + row * 128, 66, 66, (row * 17 + column * 31) % 40 - 20, 0, white);
        canvas.Glow(width * 0.2f, height * 0.05f, width * 0.7f, Ink.White, 0.6f);
    }

    /// <summary>A page of the book; without a person it is the back of its cover.</summary>
    static Recipe Cover(string name, Tone tone, int person) => new(name, 420, 560, canvas =>
    {
        var cover = Shape.Box(0, 0, 420, 560, 26);
        canvas.Shadow(cover, 8, 8, Ink.Hex("4A2410", 0.35f));
        canvas.Fill(cover, Light.Across(0, 0, 420, 560, tone.Main.Lighter(0.2f), tone.Main, tone.Edge));
        canvas.Inner(cover, 12, 0, 6, tone.Edge.Darker(0.4f).Fade(0.35f));
        if (person == 0)
        {
            canvas.Puffy(Shape.Star(210, 280, 70), Tone.Gold, 2);
            return;
        }
        canvas.FillDown(Shape.Box(34, 34, 352, 492, 18), Ink.Hex("FFFCF4"), Ink.Hex("FDEBCB"));
        canvas.Glow(210, 300, 190, tone.Main, 0.4f);
        using var picture = PortraitBook.GreetingOf(person).Picture;
        canvas.Put(picture, SKRect.Create(30, 84, 360, 405));
    }) { Margin = new(6, 14, 24, 14), PixelsPerUnit = 1.5f };

    static void Festival(SKCanvas canvas, float width, float height, string name, Tone tone, string sign, int person)
    {
        canvas.Inside(Shape.Box(0, 0, width, height, 28), () =>
        {
            Wrapping(canvas, width, height, tone);
            for (int i = 0; i < 9; i++) canvas.Art(sign, 40 + i * width / 9, height * (0.2f + i * 37 % 10 * 0.07f), 44 + i % 3 * 14, 0, i * 40);
            using var picture = PortraitBook.GreetingOf(person).Picture;
            float high = height * 1.15f;
            canvas.Put(picture, SKRect.Create(width - high * 0.86f, height * 0.02f, high * 0.888f, high));
        });
        canvas.Write(name, width * 0.38f, height * 0.5f, Lettering.On(tone, 62));
    }

    static void Egg(SKCanvas canvas, Tone tone)
    {
        var egg = Shape.Svg($"M64 8 C92 8 112 52 112 78 C112 106 92 120 64 120 C36 120 16 106 16 78 C16 52 36 8 64 8 Z");
        canvas.Puffy(egg, tone, 1.6f);
        canvas.Inside(egg, () =>
        {
            for (int i = 0; i < 3; i++) canvas.Line(Shape.Svg($"M0 {48 + i * 26} q11 -14 22 0 t22 0 t22 0 t22 0 t22 0 t22 0"), 6, Ink.White.Fade(0.8f));
        });
    }
}
