using Restaurants;
using SkiaSharp;
using Studio.Build;
using Studio.Drawing;
using Studio.Tables;

namespace Studio.Recipes.Rooms;

/// <summary>Every restaurant as one picture, as home shows it: for the album, and for home itself where a floor fails to load.</summary>
sealed class AlbumBook : IRecipeBook
{
    const float Width = 750, Height = 1334;

    /// <summary>Home's camera: canvas units of the picture to those of the floor, and the height it looks at.</summary>
    const float Scale = Height / 1600, Middle = 195;

    /// <summary>All pieces that have a picture of their own; groups have only those of their parts.</summary>
    static readonly IReadOnlyList<TableRow> Furniture = [.. Things.Rows("furniture").ExceptBy(Things.Rows("furniture-pieces").Select(piece => piece["furniture"]), row => row["id"])];

    sealed record Piece(TableRow Row, Cell Near, Direction Facing);

    public IEnumerable<Recipe> Recipes() => Table.Read(Sources.Content, "restaurants/levels.csv", new Problems()).Rows.Select(row =>
    {
        int country = row.Int("country"), level = row.Int("level");
        return new Recipe($"Restaurant/Album/{row["id"]}/restaurant_{row["id"]}.png", Width, Height, canvas => Paint(canvas, country, level)) { PixelsPerUnit = 1 };
    });

    static void Paint(SKCanvas canvas, int country, int level)
    {
        canvas.Translate(Width / 2, Height / 2 + Middle * Scale);
        canvas.Scale(Scale);
        GardenBook.PaintWhole(canvas, country);
        RoomBook.PaintWhole(canvas, RoomBook.HouseOf(country, level));
        foreach (var piece in Pieces(country, level).OrderByDescending(piece => piece.Near.X + piece.Near.Y)) Paint(canvas, piece);
    }

    static void Paint(SKCanvas canvas, Piece piece)
    {
        var size = new RestaurantContentSize(piece.Row.Int("width"), piece.Row.Int("height"), piece.Row.Int("depth"));
        var footprint = RestaurantContentRect.Footprint(default, size, piece.Facing);
        var place = FloorGeometry.ToWorld(piece.Near) * 100;
        float x = place.X + 12.5f * (footprint.right - footprint.left - footprint.top + footprint.bottom);
        FurnitureBook.Paint(canvas, piece.Row, piece.Facing, x, -place.Y);
    }

    static IEnumerable<Piece> Pieces(int country, int level)
    {
        var tables = new HashSet<Cell>();
        foreach (string line in File.ReadLines(Path.Combine(Sources.Content, "restaurants", "floors", $"level-{level}.txt")))
        {
            string[] words = line.Split(' ');
            int[] numbers = [.. words.Skip(1).Where(word => int.TryParse(word, out _)).Select(int.Parse)];
            var facing = Enum.GetValues<Direction>().LastOrDefault(direction => words.Contains(direction.ToString()));
            switch (words[0])
            {
                case "stove":
                    yield return new(Choose(country, level, "5"), new(numbers[0], numbers[1]), facing);
                    break;
                case "counter":
                    yield return new(Choose(country, level, "3"), new(numbers[0], numbers[1]), facing);
                    break;
                case "piece":
                    yield return new(Choose(country, level + numbers[0], "4"), new(numbers[1], numbers[2]), facing);
                    break;
                case "seat":
                    var chair = new Cell(numbers[0], numbers[1]);
                    yield return new(Choose(country, level, "2"), chair, facing);
                    var ahead = facing == Direction.SE ? new Cell(chair.X, chair.Y - 2) : new Cell(chair.X - 2, chair.Y - 1);
                    if (tables.Add(ahead)) yield return new(Choose(country, level, "1"), ahead, Direction.SE);
                    break;
            }
        }
    }

    /// <summary>The country's own piece of a class whose level is nearest; the hut takes Japan's.</summary>
    static TableRow Choose(int country, int level, string type) => Furniture
        .Where(row => row["type"] == type && row["id"].StartsWith($"10{(country == 99 ? 2 : country)}") && (type != "4" || row["width"] == "1" && row["depth"] == "1") && (type != "1" || row["depth"] == "2"))
        .MinBy(row => Math.Abs(row.Int("level") - level))!;
}
