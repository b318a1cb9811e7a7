namespace Studio.Checks;

/// <summary>Cooks have stoves and room for their dishes, waiters come to every counter, guests eat at the table before them, and every order can be cooked.</summary>
sealed class CrewCheck : ICheck
{
    /// <summary>What a cook may have finished before a waiter comes.</summary>
    const int DishesOfACook = 3;

    public void Run(CheckContext context)
    {
        var pieces = context.All<RestaurantLayoutMaster>().ToDictionary(piece => piece.LayoutId);
        var kinds = context.All<FurnitureMaster>().ToDictionary(kind => kind.FurnitureId, kind => (FurnitureType)kind.Type);
        var points = context.All<ActionPositionMaster>().ToLookup(point => point.LayoutId);
        var workplaces = context.All<RestaurantPositionsFurnitureMaster>().ToLookup(row => row.PositionId);
        var places = context.All<RestaurantPositionMaster>();

        foreach (var cook in places.Where(IsCook))
        {
            foreach (var type in Enum.GetValues<RestaurantPositionsFurnitureType>())
                if (workplaces[cook.PositionId].All(row => row.Type != (int)type)) context.Report(cook, $"a cook has no {type}");
            if (workplaces[cook.PositionId].Sum(row => Spots(points[row.LayoutId], ActionType.Storage).Count) < DishesOfACook)
                context.Report(cook, $"a cook needs {DishesOfACook} places for finished dishes");
        }

        var served = places.Where(IsWaiter).SelectMany(waiter => workplaces[waiter.PositionId]).Select(row => row.LayoutId).ToHashSet();
        foreach (var counter in pieces.Values.Where(piece => kinds.GetValueOrDefault(piece.FurnitureId) == FurnitureType.Counter))
        {
            var dishes = Spots(points[counter.LayoutId], ActionType.Storage);
            if (dishes.Count > 0 && !served.Contains(counter.LayoutId)) context.Report(counter, "no waiter serves this counter");
            if (!dishes.SetEquals(Spots(points[counter.LayoutId], ActionType.Take)))
                context.Report(counter, "dishes are taken from other spots than they are put on");
        }
        CheckChairs(context, pieces, kinds);
        CheckStoves(context, pieces, places.Where(IsCook).SelectMany(cook => workplaces[cook.PositionId]).Where(row => row.Type == (int)RestaurantPositionsFurnitureType.Kitchenware).ToList());
    }

    static bool IsCook(RestaurantPositionMaster place) => (RestaurantPositionType)place.Type is RestaurantPositionType.CookMain or RestaurantPositionType.CookSub;
    static bool IsWaiter(RestaurantPositionMaster place) => (RestaurantPositionType)place.Type is RestaurantPositionType.WaiterMain or RestaurantPositionType.WaiterSub;

    static HashSet<Cell> Spots(IEnumerable<ActionPositionMaster> points, ActionType type) =>
        [.. points.Where(point => point.ActionType == (int)type).Select(point => point.GetAnimationOffSetPosition())];

    static void CheckChairs(CheckContext context, Dictionary<int, RestaurantLayoutMaster> pieces, Dictionary<int, FurnitureType> kinds)
    {
        var dishes = context.All<ActionPositionMaster>().ToDictionary(point => point.ActionPositionId);
        var links = context.All<ActionLinkMaster>().ToLookup(link => link.ActionLinkId);
        foreach (var chair in pieces.Values.Where(piece => kinds.GetValueOrDefault(piece.FurnitureId) == FurnitureType.Chair))
        {
            var ahead = chair.GetPosition().Step((Direction)chair.Direction) with { Z = 0 };
            var eatsAhead = links[chair.LayoutId].Any(link => dishes.TryGetValue(link.ActionPositionId, out var dish)
                && pieces.TryGetValue(dish.LayoutId, out var table) && table.GetPosition() + dish.GetAnimationOffSetPosition() with { Z = 0 } == ahead);
            if (!eatsAhead) context.Report(chair, "the table of this chair does not stand before it");
        }
    }

    /// <summary>Every dish that is ordered on a level has its cook there, and no more than one.</summary>
    static void CheckStoves(CheckContext context, Dictionary<int, RestaurantLayoutMaster> pieces, List<RestaurantPositionsFurnitureMaster> stoves)
    {
        foreach (var stove in stoves.GroupBy(row => row.LayoutId).Where(stove => stove.Count() > 1)) context.Report(stove.Last(), "two cooks work at this stove");
        var cooks = stoves.DistinctBy(row => row.LayoutId).ToDictionary(row => row.LayoutId, row => row.PositionId);
        var dishes = context.All<CookingFurnitureMaster>().Where(row => cooks.ContainsKey(row.LayoutId) && pieces.ContainsKey(row.LayoutId))
            .ToLookup(row => (pieces[row.LayoutId].CountryId, pieces[row.LayoutId].Level, row.CookingId));
        foreach (var dish in dishes.Where(dish => dish.Select(row => cooks[row.LayoutId]).Distinct().Count() > 1))
            context.Report(dish.First(), $"two cooks on level {dish.Key.Level} of country {dish.Key.CountryId} cook dish {dish.Key.CookingId}");

        var orders = context.All<MissionAchievementSettingMaster>().ToDictionary(order => order.MissionId);
        foreach (var (country, level, mission) in context.All<MissionNormalMaster>().Select(row => (row.CountryId, row.Level, row.MissionId))
            .Concat(context.All<MissionKeyMaster>().Select(row => (row.CountryId, row.Level, row.MissionId))))
            if (orders.TryGetValue(mission, out var order))
                foreach (var dish in order.GetDishes().Select(dish => dish.CookingId))
                    if (!dishes.Contains((country, level, dish))) context.Report(order, $"nobody on level {level} of country {country} cooks dish {dish}");
    }
}
