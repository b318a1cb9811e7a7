using Database.Restaurants;
using Restaurants;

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
                if (kind.Height > 0) floor.SetContentValue(RestaurantContentRect.Footprint(piece.GetPosition(), new(kind.Width, kind.Height, kind.Depth), (Direction)piece.Direction), kind.Type);
            }
            var reached = floor.FindOpen(entrance.GetPosition());
            foreach (var place in places[key])
                if (!reached.Contains(place.GetPosition())) context.Report(place, $"country {key.CountryId}, level {key.Level}: this place cannot be reached from the entrance");
            foreach (var piece in pieces[key])
                foreach (var point in points[piece.LayoutId])
                    if (!reached.Contains(piece.GetPosition() + point.GetActionOffSetPosition()))
                        context.Report(point, $"country {key.CountryId}, level {key.Level}: nobody can stand where {(ActionType)point.ActionType} happens");

            int chairs = pieces[key].Count(piece => furniture[piece.FurnitureId].Type == (int)FurnitureType.Chair);
            if (chairs <= restaurant.NormalMissionMaxCount) context.Report(restaurant, $"{chairs} chairs for {restaurant.NormalMissionMaxCount} orders and a special guest");
        });
    }
}
