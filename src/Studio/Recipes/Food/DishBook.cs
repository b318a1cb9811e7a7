using SkiaSharp;
using Studio.Clay;
using Studio.Clay.Dishes;
using Studio.Drawing;

namespace Studio.Recipes.Food;

/// <summary>The foods of clay that dishes show where no ready-made picture does.</summary>
sealed class DishBook : IClayBook
{
    const float Fine = 3.6f, Width = 120, Height = 116, MiddleX = 60, MiddleY = 88;

    /// <summary>How much a food may be enlarged on its plate, and the height that it may take.</summary>
    const float Largest = 1.6f, Room = 112;

    static readonly Dictionary<string, (Firing Picture, float Scale)> Helpings = Helping.Names.ToDictionary(name => name, Fire);

    public IEnumerable<Firing> Firings() => Helpings.Values.Select(helping => helping.Picture);

    public static bool Has(string name) => Helpings.ContainsKey(name);

    /// <summary>Lays a food on a plate, as large as it may be.</summary>
    public static void Lay(SKCanvas canvas, string name, float x, float y) => Lay(canvas, name, x, y, Helpings[name].Scale);

    /// <summary>How far up a food reaches that is laid here; nothing is known of one that has not been rendered yet.</summary>
    public static float Top(string name, float y)
    {
        var (firing, scale) = Helpings[name];
        if (!firing.IsDone) return 0;
        using var picture = SKBitmap.Decode(firing.Bytes);
        return y - (MiddleY - ClipArt.Visible(picture).Top / Fine) * scale;
    }

    /// <summary>Lays a food so that the middle of its plate is here.</summary>
    public static void Lay(SKCanvas canvas, string name, float x, float y, float scale)
    {
        using var picture = Helpings[name].Picture.Picture;
        canvas.Put(picture, SKRect.Create(x - MiddleX * scale, y - MiddleY * scale, Width * scale, Height * scale));
    }

    static (Firing, float) Fire(string name)
    {
        var model = Helping.Cook(name);
        var view = new Viewpoint(0, 0.5f, Fine, default, MiddleX * Fine, MiddleY * Fine);
        var top = model.Parts.Max(part => part.Form.Center.Y) + 8;
        return (new($"dishes/{name}", () => new Fingerprint().Add(model).Add(view), () => (Kiln.Fire(model, view, (int)(Width * Fine), (int)(Height * Fine)), null)),
            Math.Min(Largest, Room / top));
    }
}
