using SkiaSharp;
using Studio.Clay;
using Studio.Clay.Rooms;
using Studio.Drawing;

namespace Studio.Recipes.Rooms;

/// <summary>The backgrounds of the restaurants: one painting each, cut into quarters.</summary>
sealed class GardenBook : IClayBook, IRecipeBook
{
    /// <summary>The whole background in canvas units, and how high its lower edge lies above the room's near corner.</summary>
    const float Width = 2337, Height = 1969.2f, Foot = -605.6f;

    static readonly (string Id, int Country)[] Backgrounds = [("10000", 99), ("10001", 2), ("20001", 3), ("30001", 4), ("40001", 5)];

    public IEnumerable<Firing> Firings() => Backgrounds.Select(background => FiringOf(background.Country));

    public IEnumerable<Recipe> Recipes() =>
        from background in Backgrounds
        from quarter in new[] { ("tl", 0, 0), ("tr", 1, 0), ("bl", 0, 1), ("br", 1, 1) }
        select Quarter($"Restaurant/BackGrounds/{background.Id}/restaurant_{background.Id}_{quarter.Item1}.jpg", background.Country, quarter.Item2, quarter.Item3);

    static Recipe Quarter(string name, int country, int right, int lower) => new(name, Width / 2, Height / 2, canvas =>
    {
        using var picture = FiringOf(country).Picture;
        canvas.Put(picture, SKRect.Create(-right * Width / 2, -lower * Height / 2, Width, Height));
    })
    {
        PixelsPerUnit = FloorView.Soft, Margin = Overlap,
    };

    /// <summary>The quarters reach into each other, or their smoothed edges would let a line shine through.</summary>
    static readonly Edges Overlap = new(2, 2, 2, 2);

    /// <summary>The whole background, seen from the room's near corner.</summary>
    internal static void PaintWhole(SKCanvas canvas, int country)
    {
        using var picture = FiringOf(country).Picture;
        canvas.Put(picture, SKRect.Create(-Width / 2, -Height - Foot, Width, Height));
    }

    static Firing FiringOf(int country)
    {
        var (width, height) = ((int)(Width * FloorView.Soft), (int)(Height * FloorView.Soft));
        var view = FloorView.View(FloorView.Soft, width / 2f, (Height + Foot) * FloorView.Soft);
        return new($"rooms/garden-{country}", () => new Fingerprint().Add(Garden.Build(country)).Add(view), () => (Hazy(Kiln.Fire(Garden.Build(country), view, width, height)), null));
    }

    /// <summary>Far away the air is golden.</summary>
    static SKImage Hazy(SKImage land)
    {
        using var surface = SKSurface.Create(new SKImageInfo(land.Width, land.Height));
        surface.Canvas.Put(land);
        surface.Canvas.Fill(Shape.Box(0, 0, land.Width, land.Height * 0.42f), Light.Down(0, land.Height * 0.42f, Ink.Hex("FFEFD0", 0.55f), Ink.Hex("FFEFCC", 0.25f), Ink.Hex("FFEBC8", 0)));
        return surface.Snapshot();
    }
}
