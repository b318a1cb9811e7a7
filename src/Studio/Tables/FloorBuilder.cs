using Database.Restaurants;
using Restaurants;
using Studio.Build;

namespace Studio.Tables;

/// <summary>
/// Furnishes one floor by its plan: every piece gets the points at which people stand to use it. Offsets of points are never
/// turned with their piece, so they are written for the way it stands.
/// </summary>
sealed class FloorBuilder(MasterRows rows, Workspace workspace, Furnishing furnishing, RestaurantMaster restaurant, FloorPlan plan)
{
    static readonly Direction[] Sides = [Direction.NE, Direction.SW, Direction.NW, Direction.SE];

    readonly int country = restaurant.CountryId, level = restaurant.Level;
    readonly int first = restaurant.CountryId * 1_000_000 + restaurant.Level * 10_000;
    readonly HashSet<Cell> taken = [];
    readonly List<(int Layout, RestaurantContentRect Rect, PlanLine Line)> tables = [], counters = [], ranges = [];
    readonly Dictionary<int, int> points = [];
    readonly Dictionary<int, Cell> anchors = [];
    int pieces;

    /// <summary>The layout ids of the kitchenware.</summary>
    public IEnumerable<int> Stoves => ranges.Select(range => range.Layout);

    public void Build()
    {
        foreach (var line in plan.Lines("stove")) AddPiece(line, Choose(FurnitureType.Kitchenware, 2, 2), ranges);
        foreach (var line in plan.Lines("counter")) AddPiece(line, Choose(FurnitureType.Counter, 2, 4), counters);
        foreach (var line in plan.Lines("seat")) taken.Add(line.Cell);
        foreach (var line in plan.Lines("seat")) AddTable(line);
        foreach (var line in plan.Lines("piece")) AddPiece(line, Decorate(line), null);

        foreach (var range in ranges) AddCooking(range);
        foreach (var counter in counters) AddPassing(counter);
        foreach (var line in plan.Lines("seat")) AddSeat(line);
        AddPlaces();
        AddVisitors();
    }

    FurnitureMaster Choose(FurnitureType type, int width, int depth) => furnishing.Choose(country, type, level, width, depth);

    FurnitureMaster Decorate(PlanLine line) =>
        furnishing.Decoration(country, level, line.Number, depth: line.Words.Contains("long") ? 2 : 1, height: line.Words.Contains("low") ? 2 : int.MaxValue);

    int AddPiece(PlanLine line, FurnitureMaster furniture, List<(int, RestaurantContentRect, PlanLine)>? list, Cell? corner = null)
    {
        var facing = furnishing.Facing(furniture, line.Direction);
        var size = new RestaurantContentSize(furniture.Width, furniture.Height, furniture.Depth);
        var cell = corner ?? line.Cell;
        var atOrigin = RestaurantContentRect.Footprint(default, size, facing);
        cell -= new Cell(atOrigin.left, atOrigin.bottom);      // the plan names the nearest cell, the layout the one about which the piece turns
        var rect = RestaurantContentRect.Footprint(cell, size, facing);
        int layout = first + ++pieces;
        rows.Add(line.Origin, new RestaurantLayoutMaster
        {
            LayoutId = layout,
            FurnitureId = furniture.FurnitureId,
            CountryId = country,
            Level = level,
            PosX = cell.X,
            PosY = cell.Y,
            Direction = (int)facing,
        });
        taken.UnionWith(rect.Cells());
        list?.Add((layout, rect, line));
        anchors[layout] = cell;
        return layout;
    }

    /// <summary>The table straight ahead of a chair, unless an earlier chair has brought it.</summary>
    void AddTable(PlanLine seat)
    {
        var ahead = seat.Cell.Step(seat.Direction);
        if (tables.Any(table => table.Rect.Cells().Contains(ahead))) return;
        var corner = seat.Direction switch
        {
            Direction.SE => ahead.Step(Direction.SE),
            Direction.SW => ahead.Step(Direction.SW),
            _ => ahead,
        };
        AddPiece(seat with { Direction = Direction.SE }, Choose(FurnitureType.Table, 2, 2), tables, corner);
    }

    void AddSeat(PlanLine seat)
    {
        var chair = Choose(FurnitureType.Chair, 1, 1);
        int layout = AddPiece(seat, chair, null);
        var ahead = seat.Cell.Step(seat.Direction);
        var table = tables.First(table => table.Rect.Cells().Contains(ahead));

        if (FreeBeside(seat.Cell, Furnishing.Opposite(seat.Direction)) is not { } entry || FreeBeside(ahead, Direction.None, table.Rect) is not { } server)
        {
            workspace.Problems.Add(seat.Origin, "nobody can reach this seat or its place at the table");
            return;
        }
        int dish = AddPoint(seat, table.Layout, ActionType.Serve, server, ahead);
        rows.Add(seat.Origin, new ActionLinkMaster { ActionLinkId = layout, Index = 1, ActionPositionId = dish });
        AddPoint(seat, layout, ActionType.Furniture, entry, seat.Cell, link: layout);
    }

    /// <summary>Cooks stand behind a stove, where one sees their faces; one that is drawn from behind has them before it.</summary>
    void AddCooking((int Layout, RestaurantContentRect Rect, PlanLine Line) range)
    {
        var middle = new Cell(range.Rect.left, range.Rect.bottom);
        bool isFromBehind = rows.Get<RestaurantLayoutMaster>().First(row => row.LayoutId == range.Layout).Direction is (int)Direction.NE or (int)Direction.NW;
        int x = isFromBehind ? range.Rect.left - 1 : range.Rect.right + 1;
        AddPoint(range.Line, range.Layout, ActionType.Cooking, new(x, middle.Y), new(isFromBehind ? range.Rect.left : range.Rect.right, middle.Y));
        }

    /// <summary>Dishes are put down from behind the counter and taken away from its front, at the same spots.</summary>
    void AddPassing((int Layout, RestaurantContentRect Rect, PlanLine Line) counter)
    {
        for (int y = counter.Rect.bottom; y <= counter.Rect.top; y++)
        {
            var dish = new Cell(counter.Rect.left, y);
            AddPoint(counter.Line, counter.Layout, ActionType.Storage, new(counter.Rect.right + 1, y), dish);
            AddPoint(counter.Line, counter.Layout, ActionType.Take, new(counter.Rect.left - 1, y), dish);
        }
    }

    int AddPoint(PlanLine line, int layout, ActionType type, Cell stand, Cell act, int link = 0)
    {
        int number = points[layout] = points.GetValueOrDefault(layout) + 1;
        int id = layout * 20 + number;
        var (from, to) = (stand - anchors[layout], act - anchors[layout]);
        rows.Add(line.Origin, new ActionPositionMaster
        {
            ActionPositionId = id,
            LayoutId = layout,
            Index = number,
            ActionType = (int)type,
            ActionLinkId = link,
            ActionPositionOffsetX = from.X, ActionPositionOffsetY = from.Y,
            OffsetAnimX = to.X, OffsetAnimY = to.Y,
        });
        return id;
    }

    Cell? FreeBeside(Cell cell, Direction best, RestaurantContentRect? outside = null) =>
        Sides.OrderByDescending(side => side == best).Select(side => (Cell?)cell.Step(side))
            .FirstOrDefault(next => IsInRoom(next!.Value) && !taken.Contains(next.Value) && outside?.Cells().Contains(next.Value) != true);

    bool IsInRoom(Cell cell) => cell.X >= 0 && cell.Y >= 0 && cell.X < plan.Size && cell.Y < plan.Size;

    void AddPlaces()
    {
        int number = 0;
        foreach (var line in plan.Lines("entrance")) AddPlace(line, RestaurantPositionType.Entrance);
        foreach (var line in plan.Lines("cook"))
        {
            int id = AddPlace(line, line.IsMain ? RestaurantPositionType.CookMain : RestaurantPositionType.CookSub);
            AddWorkplace(line, id, RestaurantPositionsFurnitureType.Kitchenware, ranges.Where(range => range.Line.Number == line.Number));
            AddWorkplace(line, id, RestaurantPositionsFurnitureType.Counter, counters);
        }
        foreach (var line in plan.Lines("waiter"))
            AddWorkplace(line, AddPlace(line, line.IsMain ? RestaurantPositionType.WaiterMain : RestaurantPositionType.WaiterSub),
                RestaurantPositionsFurnitureType.Counter, counters);

        int AddPlace(PlanLine line, RestaurantPositionType type)
        {
            int id = country * 10_000 + level * 100 + ++number;
            rows.Add(line.Origin, new RestaurantPositionMaster
            {
                PositionId = id,
                CountryId = country,
                Level = level,
                Type = (int)type,
                PosX = line.Cell.X,
                PosY = line.Cell.Y,
            });
            return id;
        }
    }

    void AddWorkplace(PlanLine line, int place, RestaurantPositionsFurnitureType type, IEnumerable<(int Layout, RestaurantContentRect, PlanLine)> furniture)
    {
        int index = (int)type * 10;
        foreach (var (layout, _, _) in furniture)
            rows.Add(line.Origin, new RestaurantPositionsFurnitureMaster { PositionId = place, Index = ++index, Type = (int)type, LayoutId = layout });
    }

    /// <summary>Extras stroll in without ordering, more of them at higher levels.</summary>
    void AddVisitors()
    {
        var extras = workspace.Table("things/extras.csv").Rows;
        for (int i = 0; i < 1 + level / 3; i++)
            rows.Add(rows.OriginOf(restaurant), new HangaroundCharacterMaster
            {
                Index = country * 10_000 + level * 100 + i + 1,
                CountryId = country,
                Level = level,
                CharacterId = extras[(country * 5 + level * 3 + i * 7) % extras.Count].Int("character"),
            });
    }
}
