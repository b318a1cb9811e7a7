using Studio.Build;

namespace Studio.Tables;

/// <summary>
/// Furnishes one floor by its plan: every piece gets the points at which people stand to use it. Offsets of points are never
/// turned with their piece, so they are written for the way it stands.
/// </summary>
sealed class FloorBuilder(MasterRows rows, Workspace workspace, Furnishing furnishing, RestaurantMaster restaurant, FloorPlan plan)
{
    static readonly Direction[] Sides = [Direction.SE, Direction.SW, Direction.NW, Direction.NE];

    /// <summary>Dishes and steam are drawn over the piece on which they stand.</summary>
    const int OnTop = 1;

    /// <summary>Cells from one dish on a counter to the next.</summary>
    const int DishPitch = 2;

    /// <summary>A piece where it stands.</summary>
    sealed record Piece(PlanLine Line, int Layout, Cell Cell, RestaurantContentRect Rect, Direction Facing, FurnitureType Type)
    {
        public Cell Middle => new((Rect.left + Rect.right) / 2, (Rect.bottom + Rect.top) / 2);
    }

    readonly int country = restaurant.CountryId, level = restaurant.Level;
    readonly HashSet<Cell> taken = [];
    readonly List<Piece> pieces = [];
    readonly Dictionary<int, int> points = [];
    int layouts = restaurant.CountryId * 1_000_000 + restaurant.Level * 10_000, places;

    /// <summary>Adds the floor's rows.</summary>
    /// <returns>The layout ids of the stoves by the number of their cook.</returns>
    public ILookup<int, int> Build()
    {
        foreach (var line in plan.Lines)
            if (line.What is not ("entrance" or "waiter")) AddPiece(line);
        AddWalls();

        foreach (var chair in Those(FurnitureType.Chair)) AddSeat(chair);
        var stoves = Those(FurnitureType.Kitchenware).ToList();
        var counters = Those(FurnitureType.Counter).Where(counter => !Those(FurnitureType.Chair).Any(chair => counter.Rect.Contains(chair.Cell.Step(chair.Facing)))).ToList();
        stoves.ForEach(AddCooking);
        counters.ForEach(AddPassing);
        AddStaff(stoves, counters);
        return stoves.ToLookup(stove => stove.Line.Cook, stove => stove.Layout);
    }

    IEnumerable<Piece> Those(FurnitureType type) => pieces.Where(piece => piece.Type == type);

    void AddPiece(PlanLine line)
    {
        if (Find(line) is not { } furniture) return;
        if (furniture.Type != (int)FurnitureType.Table)
        {
            Stand(line, furniture, line.Facings.FirstOrDefault(furniture.Type == (int)FurnitureType.Decoration ? Direction.SE : Direction.SW));
            return;
        }
        var table = Stand(line, furniture, Direction.SE);
        foreach (var facing in line.Facings) // those of its guests, who sit behind it
        {
            var seat = line with { What = "chair", Cell = facing == Direction.SE ? new(table.Middle.X, table.Rect.top + 1) : new(table.Rect.right + 1, table.Middle.Y) };
            if (Find(seat) is { } chair) Stand(seat, chair, facing);
        }
    }

    FurnitureMaster? Find(PlanLine line)
    {
        var furniture = furnishing.Find(country, plan.Names.GetValueOrDefault(line.What, line.What));
        if (furniture is null) workspace.Problems.Add(line.Origin, $"country {country} has no {line.What}");
        return furniture;
    }

    Piece Stand(PlanLine line, FurnitureMaster furniture, Direction facing)
    {
        var size = new RestaurantContentSize(furniture.Width, furniture.Height, furniture.Depth);
        var atOrigin = RestaurantContentRect.Footprint(default, size, facing);
        var cell = line.Cell - new Cell(atOrigin.left, atOrigin.bottom); // the plan names the nearest cell, the layout the one about which the piece turns
        var rect = RestaurantContentRect.Footprint(cell, size, facing);
        if (size.IsObstacle && rect.Cells().Any(place => !IsInRoom(place) || !taken.Add(place)))
            workspace.Problems.Add(line.Origin, $"level {level}: there is no room for {furniture.Name}");
        var piece = new Piece(line, AddLayout(line.Origin, furniture.FurnitureId, cell, facing), cell, rect, facing, (FurnitureType)furniture.Type);
        pieces.Add(piece);
        return piece;
    }

    /// <summary>Two walls keep people from walking out into the garden.</summary>
    void AddWalls()
    {
        AddLayout(rows.OriginOf(restaurant), Furnishing.Wall, new(0, plan.Size), Direction.SW);
        AddLayout(rows.OriginOf(restaurant), Furnishing.Wall, new(plan.Size, 0), Direction.SE);
    }

    int AddLayout(Origin origin, int furniture, Cell cell, Direction facing)
    {
        rows.Add(origin, new RestaurantLayoutMaster
        {
            LayoutId = ++layouts,
            FurnitureId = furniture,
            CountryId = country,
            Level = level,
            PosX = cell.X,
            PosY = cell.Y,
            Direction = (int)facing,
        });
        return layouts;
    }

    /// <summary>A seat is linked to the place of its dish, and so to whoever brings it.</summary>
    void AddSeat(Piece chair)
    {
        var ahead = chair.Cell.Step(chair.Facing);
        var table = pieces.Find(piece => piece.Type is FurnitureType.Table or FurnitureType.Counter && piece.Rect.Contains(ahead));
        if (table is null)
        {
            workspace.Problems.Add(chair.Line.Origin, $"level {level}: there is no table before this chair");
            return;
        }
        var dish = table.Rect.GetTableImagePositionByChairData(chair.Cell, chair.Facing);
        if (Beside(chair).Find(IsFree) is not { } entry || Servers(chair, table, dish).Find(IsFree) is not { } server)
        {
            workspace.Problems.Add(chair.Line.Origin, $"level {level}: nobody can reach this seat or its place at the table");
            return;
        }
        var serving = AddPoint(table, ActionType.Serve, server, dish with { Z = OnTop });
        rows.Add(chair.Line.Origin, new ActionLinkMaster { ActionLinkId = chair.Layout, Index = 1, ActionPositionId = serving });
        AddPoint(chair, ActionType.Furniture, entry, chair.Cell, link: chair.Layout);
    }

    /// <summary>The cells from which somebody sits down: best from behind, else where there is more room.</summary>
    List<Cell?> Beside(Piece chair) =>
    [
        .. Sides.Where(side => side != chair.Facing)
            .OrderByDescending(side => side == Furnishing.Opposite(chair.Facing))
            .ThenByDescending(side => FloorMap.Neighbours(chair.Cell.Step(side)).Count(next => IsFree(next.Cell)))
            .Select(side => (Cell?)chair.Cell.Step(side)),
    ];

    /// <summary>The cells from which a dish is served. A cook stands at the end of his counter, where he shows his face; a waiter at a near side of the table.</summary>
    static List<Cell?> Servers(Piece chair, Piece table, Cell dish)
    {
        var isAlongX = chair.Facing == Direction.SE;
        var across = table.Rect.GetStraddlePosition(chair.Cell, chair.Facing);
        Cell end = isAlongX ? new(table.Rect.right + 1, dish.Y) : new(dish.X, table.Rect.top + 1);
        Cell start = isAlongX ? new(table.Rect.left - 1, dish.Y) : new(dish.X, table.Rect.bottom - 1);
        return table.Type == FurnitureType.Counter ? [end, across, start] : [across, start, end];
    }

    /// <summary>Cooks stand behind a stove, where one sees their faces.</summary>
    void AddCooking(Piece stove) => AddPoint(stove, ActionType.Cooking, new(stove.Rect.right + 1, stove.Middle.Y), stove.Middle with { Z = OnTop });

    /// <summary>Dishes are put down from behind the counter and taken away from its front, at the same spots.</summary>
    void AddPassing(Piece counter)
    {
        for (var y = counter.Rect.bottom + DishPitch / 2; y <= counter.Rect.top; y += DishPitch)
        {
            var dish = new Cell(counter.Middle.X, y, OnTop);
            AddPoint(counter, ActionType.Storage, new(counter.Rect.right + 1, y), dish);
            AddPoint(counter, ActionType.Take, new(counter.Rect.left - 1, y), dish);
        }
    }

    int AddPoint(Piece piece, ActionType type, Cell stand, Cell act, int link = 0)
    {
        var number = points[piece.Layout] = points.GetValueOrDefault(piece.Layout) + 1;
        var id = piece.Layout * 20 + number;
        var (from, to) = (stand - piece.Cell, act - piece.Cell);
        rows.Add(piece.Line.Origin, new ActionPositionMaster
        {
            ActionPositionId = id,
            LayoutId = piece.Layout,
            Index = number,
            ActionType = (int)type,
            ActionLinkId = link,
            ActionPositionOffsetX = from.X, ActionPositionOffsetY = from.Y,
            OffsetAnimX = to.X, OffsetAnimY = to.Y, OffsetAnimZ = to.Z,
        });
        return id;
    }

    bool IsFree(Cell? cell) => cell is { } place && IsInRoom(place) && !taken.Contains(place);

    bool IsInRoom(Cell cell) => cell.X >= 0 && cell.Y >= 0 && cell.X < plan.Size && cell.Y < plan.Size;

    /// <summary>A cook waits at his first stove and uses the counter next to it; every waiter fetches from all counters.</summary>
    void AddStaff(List<Piece> stoves, List<Piece> counters)
    {
        foreach (var line in plan.Lines.Where(line => line.What == "entrance")) AddPlace(line, RestaurantPositionType.Entrance, line.Cell);
        foreach (var cook in stoves.GroupBy(stove => stove.Line.Cook).OrderBy(cook => cook.Key))
        {
            var stove = cook.First();
            var place = AddPlace(stove.Line, cook.Key == 1 ? RestaurantPositionType.CookMain : RestaurantPositionType.CookSub, new(stove.Rect.right + 1, stove.Middle.Y));
            AddWorkplaces(stove.Line, place, RestaurantPositionsFurnitureType.Kitchenware, cook);
            AddWorkplaces(stove.Line, place, RestaurantPositionsFurnitureType.Counter, counters.OrderBy(counter => Distance(counter.Middle, stove.Middle)).Take(1));
        }
        var type = RestaurantPositionType.WaiterMain;
        foreach (var line in plan.Lines.Where(line => line.What == "waiter"))
        {
            AddWorkplaces(line, AddPlace(line, type, line.Cell), RestaurantPositionsFurnitureType.Counter, counters);
            type = RestaurantPositionType.WaiterSub;
        }
    }

    static int Distance(Cell a, Cell b) => Math.Abs(a.X - b.X) + Math.Abs(a.Y - b.Y);

    int AddPlace(PlanLine line, RestaurantPositionType type, Cell cell)
    {
        var id = country * 10_000 + level * 100 + ++places;
        rows.Add(line.Origin, new RestaurantPositionMaster
        {
            PositionId = id,
            CountryId = country,
            Level = level,
            Type = (int)type,
            PosX = cell.X,
            PosY = cell.Y,
        });
        return id;
    }

    void AddWorkplaces(PlanLine line, int place, RestaurantPositionsFurnitureType type, IEnumerable<Piece> furniture)
    {
        var index = (int)type * 10;
        foreach (var piece in furniture)
            rows.Add(line.Origin, new RestaurantPositionsFurnitureMaster { PositionId = place, Index = ++index, Type = (int)type, LayoutId = piece.Layout });
    }
}
