using Database.Missions;
using Database.Restaurants;
using Restaurants;

namespace Studio.Checks;

/// <summary>Cooks have a stove and a counter, every counter has a waiter, guests eat at the table before them, and every order can be cooked.</summary>
sealed class CrewCheck : ICheck
{
    public void Run(CheckContext context)
    {
        var pieces = context.All<RestaurantLayoutMaster>().ToDictionary(piece => piece.LayoutId);
        var kinds = context.All<FurnitureMaster>().ToDictionary(kind => kind.FurnitureId, kind => (FurnitureType)kind.Type);
        var points = context.All<ActionPositionMaster>().ToLookup(point => point.LayoutId);
        var workplaces = context.All<RestaurantPositionsFurnitureMaster>().ToLookup(row => row.PositionId);
        var places = context.All<RestaurantPositionMaster>();

        foreach (var cook in places.Where(place => IsCook(place)))
            foreach (var type in Enum.GetValues<RestaurantPositionsFurnitureType>())
                if (workplaces[cook.PositionId].All(row => row.Type != (int)type)) context.Report(cook, $"a cook has no {type}");

        var served = places.Where(place => IsWaiter(place)).SelectMany(waiter => workplaces[waiter.PositionId]).Select(row => row.LayoutId).ToHashSet();
        foreach (var counter in pieces.Values.Where(piece => kinds.GetValueOrDefault(piece.FurnitureId) == FurnitureType.Counter))
        {
            if (!served.Contains(counter.LayoutId)) context.Report(counter, "no waiter serves this counter");
            if (!Spots(points[counter.LayoutId], ActionType.Storage).SetEquals(Spots(points[counter.LayoutId], ActionType.Take)))
                context.Report(counter, "dishes are taken from other spots than they are put on");
        }
        CheckChairs(context, pieces, kinds);
        CheckOrders(context, pieces, places.Where(IsCook).SelectMany(cook => workplaces[cook.PositionId]).Select(row => row.LayoutId).ToHashSet());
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
            var ahead = chair.GetPosition().Step((Direction)chair.Direction);
            bool eatsAhead = links[chair.LayoutId].Any(link => dishes.TryGetValue(link.ActionPositionId, out var dish)
                && pieces.TryGetValue(dish.LayoutId, out var table) && table.GetPosition() + dish.GetAnimationOffSetPosition() == ahead);
            if (!eatsAhead) context.Report(chair, "the table of this chair does not stand before it");
        }
    }

    static void CheckOrders(CheckContext context, Dictionary<int, RestaurantLayoutMaster> pieces, HashSet<int> manned)
    {
        var cooked = context.All<CookingFurnitureMaster>().Where(row => manned.Contains(row.LayoutId) && pieces.ContainsKey(row.LayoutId))
            .Select(row => (pieces[row.LayoutId].CountryId, pieces[row.LayoutId].Level, row.CookingId)).ToHashSet();
        var orders = context.All<MissionAchievementSettingMaster>().ToDictionary(order => order.MissionId);
        foreach (var guest in context.All<MissionNormalMaster>())
            if (orders.TryGetValue(guest.MissionId, out var order))
                foreach (int dish in new[] { order.CookingId1, order.CookingId2, order.CookingId3 })
                    if (dish != 0 && !cooked.Contains((guest.CountryId, guest.Level, dish))) context.Report(order, $"nobody on level {guest.Level} of country {guest.CountryId} cooks dish {dish}");
    }
}
