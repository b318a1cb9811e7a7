namespace Studio.Checks;

/// <summary>Floors on which everybody gets where he has to go.</summary>
sealed class FloorCheck : ICheck
{
    public void Run(CheckContext context)
    {
        var furniture = context.All<FurnitureMaster>().ToDictionary(row => row.FurnitureId);
        var pieces = context.All<RestaurantLayoutMaster>().ToLookup(row => (row.CountryId, row.Level));
        var points = context.All<ActionPositionMaster>().ToLookup(row => row.LayoutId);
        var places = context.All<RestaurantPositionMaster>().ToLookup(row => (row.CountryId, row.Level));
        Parallel.ForEach(context.All<RestaurantMaster>(), restaurant =>
        {
            var key = (restaurant.CountryId, restaurant.Level);
            if (places[key].FirstOrDefault(place => place.Type == (int)RestaurantPositionType.Entrance) is not { } entrance)
            {
                context.Report(restaurant, "the floor has no entrance");
                return;
            }
            var floor = new FloorMap();
            foreach (var piece in pieces[key])
            {
                var kind = furniture[piece.FurnitureId];
                var size = new RestaurantContentSize(kind.Width, kind.Height, kind.Depth);
                if (size.IsObstacle) floor.SetContentValue(RestaurantContentRect.Footprint(piece.GetPosition(), size, (Direction)piece.Direction), kind.Type);
            }
            var reached = floor.FindOpen(entrance.GetPosition());
            var wide = Wide(reached);
            foreach (var place in places[key])
                CheckWay(place, place.GetPosition(), $"this {(RestaurantPositionType)place.Type}");
            foreach (var piece in pieces[key])
                foreach (var point in points[piece.LayoutId])
                    CheckWay(point, piece.GetPosition() + point.GetActionOffSetPosition(), $"where {(ActionType)point.ActionType} happens");

            var chairs = pieces[key].Count(piece => furniture[piece.FurnitureId].Type == (int)FurnitureType.Chair);
            if (chairs <= restaurant.NormalMissionMaxCount) context.Report(restaurant, $"{chairs} chairs for {restaurant.NormalMissionMaxCount} orders and a special guest");

            void CheckWay(object row, Cell cell, string what)
            {
                if (!reached.Contains(cell)) context.Report(row, $"level {key.Level}: {what} cannot be reached from the entrance");
                else if (!wide.Contains(cell) && !FloorMap.Neighbours(cell).Any(next => wide.Contains(next.Cell))) context.Report(row, $"level {key.Level}: the way to {what} is narrow");
            }
        });
    }

    /// <summary>The cells where two people can pass each other: those of all free squares that lie side by side with the largest group of them.</summary>
    static HashSet<Cell> Wide(IReadOnlySet<Cell> reached)
    {
        var squares = reached.Where(cell => Square(cell).All(reached.Contains)).ToHashSet();
        var largest = new HashSet<Cell>();
        while (squares.Count > largest.Count)
        {
            var group = new HashSet<Cell>();
            var open = new Queue<Cell>([squares.First()]);
            while (open.TryDequeue(out var square))
                if (squares.Remove(square) && group.Add(square))
                    foreach (var (next, _) in FloorMap.Neighbours(square)) open.Enqueue(next);
            if (group.Count > largest.Count) largest = group;
        }
        return [.. largest.SelectMany(Square)];
    }

    static IEnumerable<Cell> Square(Cell cell) => [cell, cell with { X = cell.X + 1 }, cell with { Y = cell.Y + 1 }, new(cell.X + 1, cell.Y + 1)];
}
