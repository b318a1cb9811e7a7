using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;
using Studio.Build;
using Studio.Clay;
using Studio.Clay.Rooms;
using Studio.Drawing;
using Studio.Tables;

namespace Studio.Recipes.Rooms;

/// <summary>All furniture from the two sides that the game shows; the others are mirrored.</summary>
sealed partial class FurnitureBook : IClayBook, IAssetBook
{
    /// <summary>What one file of a furniture folder shows.</summary>
    /// <param name="Layer">"front" or "back" for chairs, else empty.</param>
    /// <param name="Frame">Number of an idle animation's picture, −1 for the piece at rest.</param>
    sealed record Sight(string Path, string Shape, string Style, int Width, int Depth, int Height, string Facing, string Layer, int Frame);

    [GeneratedRegex(@"^Restaurant/Furnitures/furniture_(\d+)/(?:furnitureGroup_(\d+)/)?(se|sw|ne|nw)/(.*)\.png$")]
    static partial Regex Address { get; }

    public IEnumerable<Firing> Firings() => Sights().Select(ToFiring).DistinctBy(firing => firing.Name);

    public IEnumerable<Asset> Assets(Workspace workspace) => Sights().Select(sight =>
    {
        var firing = ToFiring(sight);
        var mirrored = sight.Facing is "sw" or "nw";
        return new Asset(sight.Path, $"{firing.Key} {mirrored} {sight.Frame}", () => mirrored || sight.Frame >= 0 ? Redrawn(firing, mirrored, sight.Frame) : firing.Bytes) { Shape = ShapeOf(firing, mirrored) };
    });

    /// <summary>A piece as the game shows it, its pivot at the place; chairs in both layers.</summary>
    internal static void Paint(SKCanvas canvas, TableRow row, Direction facing, float x, float y)
    {
        string[] layers = row["type"] == "2" ? ["back", "front"] : [""];
        bool away = !row["faces"].Contains("se"), mirrored = !away && facing is Direction.SW or Direction.NW;
        foreach (var layer in layers)
        {
            var firing = ToFiring(new("", row["shape"], row["style"], row.Int("width"), row.Int("depth"), row.Int("height"), away ? "ne" : "se", layer, -1));
            if (!Names.Contains(firing.Name)) continue; // a stool without anything before its guest
            var pivot = ShapeOf(firing, mirrored).Pivot;
            using var picture = firing.Picture;
            float width = picture.Width / FloorView.Sharp, height = picture.Height / FloorView.Sharp;
            canvas.Save();
            canvas.Translate(x, y);
            if (mirrored) canvas.Scale(-1, 1);
            canvas.Put(picture, SKRect.Create(-(mirrored ? 1 - pivot.X : pivot.X) * width, -(1 - pivot.Y) * height, width, height));
            canvas.Restore();
        }
    }

    static readonly HashSet<string> Names = [.. Sights().Select(sight => ToFiring(sight).Name)];

    static SpriteShape ShapeOf(Firing firing, bool mirrored)
    {
        if (!firing.IsDone) return SpriteShape.Plain; // whoever asks for the picture itself is told
        float[] pivot = [.. firing.Text.Split(' ').Select(number => float.Parse(number, CultureInfo.InvariantCulture))];
        return new() { PixelsPerUnit = FloorView.Sharp, Pivot = new(mirrored ? 1 - pivot[0] : pivot[0], pivot[1]) };
    }

    static IEnumerable<Sight> Sights()
    {
        var furniture = Things.Rows("furniture").ToDictionary(row => row["id"]);
        var pieces = Things.Rows("furniture-pieces").ToDictionary(row => row["piece"]);
        foreach (var path in AssetPlan.Addresses)
        {
            if (Address.Match(path) is not { Success: true } match || !furniture.TryGetValue(match.Groups[1].Value, out var row)) continue;
            var size = pieces.GetValueOrDefault(match.Groups[2].Value, row);
            var file = match.Groups[4].Value;
            var frame = file.Contains("/sprite/") ? int.Parse(LastNumber.Match(file).Value, CultureInfo.InvariantCulture) % 100 : -1;
            var layer = file.Contains("_front") ? "front" : file.EndsWith("_back") ? "back" : "";
            yield return new(path, row["shape"], row["style"], size.Int("width"), size.Int("depth"), size.Int("height"), match.Groups[3].Value, layer, frame);
        }
    }

    [GeneratedRegex(@"\d{1,2}$")]
    static partial Regex LastNumber { get; }

    static Firing ToFiring(Sight sight)
    {
        var away = sight.Facing[0] == 'n';
        var middle = (Carpenter.Cells(sight.Width) + Carpenter.Cells(sight.Depth) - 2) * FloorView.Cell / 4;
        var name = $"furniture/{sight.Shape}-{sight.Style}-{sight.Width}x{sight.Depth}x{sight.Height}{(away ? "-away" : "")}{(sight.Layer == "" ? "" : $"-{sight.Layer}")}";
        return new(name, () => new Fingerprint().Add(Build()).Add(sight.Layer).Add(FloorView.Scale * 100), () => FloorView.Render(Build(), new(middle, 0, middle), Seen(sight.Layer, away), sight.Layer != "front"));

        Model Build()
        {
            var built = Carpenter.Build(sight.Shape, sight.Style, sight.Width, sight.Depth, sight.Height);
            return away ? Turned(built, sight.Shape is "stove" or "oven" or "grill" ? -1 : 1) : built;
        }
    }

    /// <summary>Turned away by one quarter; or by minus one, for the cook who stands before his stove and needs its doors there.</summary>
    static Model Turned(Model model, int quarters) => new Model { CornerReach = model.CornerReach, ShadowReach = model.ShadowReach, Floor = model.Floor, Fine = model.Fine }.Add(model, default, quarters * MathF.PI / 2);

    /// <summary>From behind, the back of a chair covers who sits on it; from the front only the near arm does.</summary>
    static Func<string, Clay.Sight>? Seen(string layer, bool away) => layer == "" ? null : part =>
    {
        var before = part == "arm" || away && part == "back";
        return before == (layer == "front") ? Clay.Sight.Seen : Clay.Sight.Ghost;
    };

    /// <summary>The picture mirrored, or as one moment of a gentle sway.</summary>
    static byte[] Redrawn(Firing firing, bool mirrored, int frame)
    {
        using var picture = firing.Picture;
        using var surface = SKSurface.Create(new SKImageInfo(picture.Width, picture.Height));
        var canvas = surface.Canvas;
        if (mirrored) canvas.Scale(-1, 1, picture.Width / 2f, 0);
        if (frame >= 0)
        {
            canvas.Translate(0, picture.Height);
            canvas.Skew(0.018f * MathF.Sin(frame * 1.3f + 0.6f), 0);
            canvas.Scale(1, 1 + 0.012f * MathF.Cos(frame * 1.3f));
            canvas.Translate(0, -picture.Height);
        }
        canvas.Put(picture);
        using var image = surface.Snapshot();
        using var data = BuiltInPictures.Encode(image);
        return data.ToArray();
    }
}
