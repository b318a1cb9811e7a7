using Database.Restaurants;
using Restaurants;
using Studio.Build;

namespace Studio.Tables;

/// <summary>All furniture as master rows, and the choice of pieces with which a country dresses a floor plan.</summary>
sealed class Furnishing
{
    const int Group = 1, Animated = 1;

    readonly ILookup<(int Series, FurnitureType Type), (FurnitureMaster Row, string Faces)> pieces;

    public Furnishing(MasterRows rows, Workspace workspace)
    {
        var parts = workspace.Table("things/furniture-pieces.csv").Rows.ToLookup(line => line.Int("furniture"));
        var all = new List<(FurnitureMaster Row, string Faces)>();
        foreach (var line in workspace.Table("things/furniture.csv").Rows)
        {
            int id = line.Int("id");
            var row = new FurnitureMaster
            {
                FurnitureId = id,
                Name = line["name"],
                Width = line.Int("width"),
                Height = line.Int("height"),
                Depth = line.Int("depth"),
                ContentType = parts[id].Any() ? Group : 0,
                Type = line.Int("type"),
                AnimationType = line["moves"] == "yes" ? Animated : 0,
            };
            rows.Add(line.Origin, row);
            all.Add((row, line["faces"]));
            foreach (var part in parts[id])
                rows.Add(part.Origin, new FurnitureGroupMaster
                {
                    FurnitureGroupId = part.Long("piece"),
                    FurnitureId = id,
                    OffsetX = part.Int("x"),
                    OffsetY = part.Int("y"),
                    OffsetZ = part.Int("z"),
                    Width = part.Int("width"),
                    Height = part.Int("height"),
                    Depth = part.Int("depth"),
                });
        }
        pieces = all.ToLookup(piece => (piece.Row.FurnitureId / 10_000_000, (FurnitureType)piece.Row.Type));
    }

    /// <summary>A table, chair, counter or stove of the country; higher levels get the later ones.</summary>
    public FurnitureMaster Choose(int country, FurnitureType type, int level, int width, int depth)
    {
        var fitting = pieces[(Series(country), type)]
            .Where(piece => piece.Row.ContentType != Group && piece.Row.Width == width && piece.Row.Depth == depth && piece.Faces != "").ToList();
        if (fitting.Any(ShowsFront)) fitting.RemoveAll(piece => !ShowsFront(piece));
        return fitting[Math.Min((level - 1) * fitting.Count / 10, fitting.Count - 1)].Row;
    }

    /// <summary>A decoration that shows its front; no two places of a floor get the same.</summary>
    /// <param name="depth">Cells along the wall.</param>
    /// <param name="height">The most that may stand there, so that it hides nobody.</param>
    public FurnitureMaster Decoration(int country, int level, int number, int depth, int height)
    {
        var fitting = pieces[(Series(country), FurnitureType.Decoration)]
            .Where(piece => piece.Row is { ContentType: not Group, Width: 1, Height: > 0 } row && row.Depth == depth && row.Height <= height && ShowsFront(piece))
            .GroupBy(piece => piece.Row.Name).Select(kind => kind.ToList()).ToList();
        var chosen = fitting[(level * 3 + number) % fitting.Count];
        return chosen[level % chosen.Count].Row;
    }

    static bool ShowsFront((FurnitureMaster, string Faces) piece) => piece.Faces.Contains("se");

    /// <summary>Pieces drawn from behind only must look away from the viewer.</summary>
    public Direction Facing(FurnitureMaster piece, Direction wanted)
    {
        string faces = pieces[(piece.FurnitureId / 10_000_000, (FurnitureType)piece.Type)].First(entry => entry.Row == piece).Faces;
        bool isFront = wanted is Direction.SE or Direction.SW;
        return isFront && !faces.Contains("se") || !isFront && !faces.Contains("ne") ? Opposite(wanted) : wanted;
    }

    public static Direction Opposite(Direction direction) => direction switch
    {
        Direction.SW => Direction.NE,
        Direction.NE => Direction.SW,
        Direction.NW => Direction.SE,
        Direction.SE => Direction.NW,
        _ => direction,
    };

    static int Series(int country) => country == App.Common.TUTORIAL_COUNTRY ? 102 : 100 + country;
}
