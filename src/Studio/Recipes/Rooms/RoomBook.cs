using System.Collections.Concurrent;
using SkiaSharp;
using Studio.Build;
using Studio.Clay;
using Studio.Clay.Rooms;
using Studio.Drawing;

namespace Studio.Recipes.Rooms;

/// <summary>Floors and walls, each painted whole and cut in two at the screen's middle, so that no seam shows.</summary>
sealed class RoomBook : IClayBook, IRecipeBook
{
    /// <summary>Pixels to a canvas unit.</summary>
    const float Fine = 1.5f;

    /// <summary>What the deck and its posts need beside and below the floor, and the roof above it.</summary>
    const float Beside = 48, Below = 92, Roof = 274, Slack = 48;

    /// <summary>A painting, its size, and how high its lower edge lies above the room's near corner; all in canvas units.</summary>
    sealed record Painting(Firing Firing, float Width, float Height, float Foot);

    public IEnumerable<Firing> Firings() => Floors().Concat(Walls()).Select(painting => painting.Item2.Firing).DistinctBy(firing => firing.Name);

    public IEnumerable<Recipe> Recipes() => Floors().Concat(Walls()).SelectMany(painting => Halves(painting.Path, painting.Item2));

    static IEnumerable<Recipe> Halves(string path, Painting painting)
    {
        foreach (var left in (bool[])[true, false])
            yield return new($"{path}_{(left ? "left" : "right")}.png", painting.Width / 2, painting.Height, canvas =>
            {
                using var picture = painting.Firing.Picture;
                canvas.Put(picture, SKRect.Create(left ? 0 : -painting.Width / 2, 0, painting.Width, painting.Height));
            })
            {
                Margin = left ? new(0, 1, 0, 0) : default, // the halves overlap a little, so that no line shines through
                PixelsPerUnit = Fine, Pivot = new(left ? 1 : 0, -painting.Foot / painting.Height),
            };
    }

    /// <summary>Floor and walls, seen from the room's near corner.</summary>
    internal static void PaintWhole(SKCanvas canvas, House house)
    {
        foreach (var painting in (Painting[])[FloorOf(house), WallsOf(house)])
        {
            using var picture = painting.Firing.Picture;
            canvas.Put(picture, SKRect.Create(-painting.Width / 2, -painting.Height - painting.Foot, painting.Width, painting.Height));
        }
    }

    static IEnumerable<(string Path, Painting)> Floors() => Ids("Floors/floor").Select(id => ($"Restaurant/Floors/floor_{id}", FloorOf(HouseOf(id, "floor"))));
    static IEnumerable<(string Path, Painting)> Walls() => Ids("Walls/wall").Select(id => ($"Restaurant/Walls/wall_{id}", WallsOf(HouseOf(id, "wall"))));

    static IEnumerable<string> Ids(string start)
    {
        string prefix = $"Restaurant/{start}_", end = "_left.png";
        return AssetPlan.Addresses.Where(path => path.StartsWith(prefix) && path.EndsWith(end)).Select(path => path[prefix.Length..^end.Length]);
    }

    /// <summary>The house that a floor or wall belongs to; those that no level uses are a hut.</summary>
    internal static House HouseOf(string id, string column)
    {
        var level = Levels.FirstOrDefault(row => row[column] == id.TrimStart('0'));
        return level == null ? new(99, 0, 13, null) : HouseOf(level.Int("country"), level.Int("level"));
    }

    internal static House HouseOf(int country, int level)
    {
        var plan = Plans.GetOrAdd(country, static country => Tables.FloorPlan.Read(Sources.Content, country, new Problems()))[level];
        return new(country, (level - 1) / 2, plan.Size, plan.Kitchen);
    }

    static readonly ConcurrentDictionary<int, IReadOnlyDictionary<int, Tables.FloorPlan>> Plans = [];

    static readonly IReadOnlyList<Tables.TableRow> Levels = Tables.Table.Read(Sources.Content, "restaurants/levels.csv", new Problems()).Rows;

    static Painting FloorOf(House house) => Paint($"rooms/floor-{house.Country}-{house.Cells}", house, "floor", -Below, house.Cells * 25 + Below + Slack);

    static Painting WallsOf(House house) => Paint($"rooms/walls-{house.Country}-{house.Cells}", house, "wall", house.Cells * 12.5f - Slack, house.Cells * 12.5f + Roof + Slack);

    static Painting Paint(string name, House house, string layer, float foot, float height)
    {
        var width = 2 * MathF.Ceiling(house.Cells * 25 + Beside);
        height = MathF.Ceiling(height);
        var near = new Vector3(house.Cells * FloorView.Cell, 0, house.Cells * FloorView.Cell);
        var view = FloorView.View(Fine, width / 2 * Fine, (height + foot) * Fine, near);
        var (across, down) = ((int)(width * Fine), (int)(height * Fine));
        var firing = new Firing(name, () => new Fingerprint().Add(house.Build()).Add(view),
            () => (Kiln.Fire(house.Build(), view, across, down, part => part == layer ? Sight.Seen : layer == "wall" ? Sight.Hole : Sight.Ghost), null));
        return new(firing, width, height, foot);
    }
}
