using Studio.Build;
using Studio.Clay.Rooms;

namespace Studio.Tables;

/// <summary>All furniture as master rows, found by the names that floor plans use.</summary>
sealed class Furnishing
{
    const int Group = 1, Common = 101;

    /// <summary>Stands behind the walls and closes the room; it has no picture.</summary>
    public const int Wall = 1;

    readonly ILookup<(int Series, string Name), FurnitureMaster> pieces;

    public Furnishing(MasterRows rows, Workspace workspace)
    {
        rows.Add(new("things/furniture.csv"), new FurnitureMaster
        {
            FurnitureId = Wall, Name = "かべ", Width = FloorGeometry.Size, Height = 8, Depth = 1, Type = (int)FurnitureType.Decoration,
        });
        var parts = workspace.Table("things/furniture-pieces.csv").Rows.ToLookup(line => line.Int("furniture"));
        var named = new List<(int Series, string Name, FurnitureMaster Row)>();
        foreach (var line in workspace.Table("things/furniture.csv").Rows)
        {
            var id = line.Int("id");
            var row = new FurnitureMaster
            {
                FurnitureId = id,
                Name = line["name"],
                Width = Carpenter.Cells(line.Int("width")),
                Height = line.Int("height"),
                Depth = Carpenter.Cells(line.Int("depth")),
                ContentType = parts[id].Any() ? Group : 0,
                Type = line.Int("type"),
                AnimationType = (int)(line["moves"] switch
                {
                    "yes" => FurnitureAnimationType.Animation,
                    "custom" => FurnitureAnimationType.Custom,
                    _ => FurnitureAnimationType.None,
                }),
            };
            rows.Add(line.Origin, row);
            foreach (var part in parts[id])
                rows.Add(part.Origin, new FurnitureGroupMaster
                {
                    FurnitureGroupId = part.Long("piece"),
                    FurnitureId = id,
                    OffsetX = Carpenter.Cells(part.Int("x")),
                    OffsetY = Carpenter.Cells(part.Int("y")),
                    OffsetZ = part.Int("z"),
                    Width = Carpenter.Cells(part.Int("width")),
                    Height = part.Int("height"),
                    Depth = Carpenter.Cells(part.Int("depth")),
                });
            if (row.ContentType == Group || !line["faces"].Contains("se")) continue;
            named.Add((id / 10_000_000, line["shape"], row));
            named.Add((id / 10_000_000, line["shape"] + line["style"][^1], row));
        }
        pieces = named.ToLookup(piece => (piece.Series, piece.Name), piece => piece.Row);
    }

    /// <summary>"lamp" is the first lamp of a country, "lamp3" the first in its third colour. What it has not, it takes from the common pieces.</summary>
    public FurnitureMaster? Find(int country, string name) => pieces[(Series(country), name)].Concat(pieces[(Common, name)]).FirstOrDefault();

    public static Direction Opposite(Direction direction) => direction switch
    {
        Direction.SW => Direction.NE,
        Direction.NE => Direction.SW,
        Direction.NW => Direction.SE,
        Direction.SE => Direction.NW,
        _ => direction,
    };

    static int Series(int country) => country == RulesDefine.TutorialCountry ? 102 : 100 + country;
}
