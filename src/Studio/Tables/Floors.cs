using Database.Missions;
using Database.Restaurants;
using Studio.Build;

namespace Studio.Tables;

/// <summary>The floors of all restaurants: the plan of each level, dressed with its country's furniture.</summary>
static class Floors
{
    public static void AddTo(MasterRows rows, Workspace workspace)
    {
        var furnishing = new Furnishing(rows, workspace);
        var plans = workspace.Files("restaurants/floors", "level-*.txt").ToDictionary(file => file, file => FloorPlan.Read(workspace, file));
        var stoves = new List<(RestaurantMaster Restaurant, int Layout)>();
        foreach (var restaurant in rows.Get<RestaurantMaster>())
        {
            if (!plans.TryGetValue($"restaurants/floors/level-{restaurant.Level}.txt", out var plan))
            {
                workspace.Problems.Add(rows.OriginOf(restaurant), $"there is no floor plan for level {restaurant.Level}");
                continue;
            }
            var floor = new FloorBuilder(rows, workspace, furnishing, restaurant, plan);
            floor.Build();
            stoves.AddRange(floor.Stoves.Select(layout => (restaurant, layout)));
        }
        AddKitchens(rows, stoves);
    }

    /// <summary>A dish is cooked at every stove of the country that serves it.</summary>
    static void AddKitchens(MasterRows rows, IReadOnlyCollection<(RestaurantMaster Restaurant, int Layout)> stoves)
    {
        var countries = rows.Get<MissionNormalMaster>().ToDictionary(order => order.MissionId, order => order.CountryId);
        foreach (var order in rows.Get<MissionKeyMaster>()) countries[order.MissionId] = order.CountryId;
        var dishes =
            from order in rows.Get<MissionAchievementSettingMaster>()
            from dish in new[] { order.CookingId1, order.CookingId2, order.CookingId3 }
            where dish != 0
            select (Country: countries[order.MissionId], Dish: dish);
        foreach (var (country, dish) in dishes.Distinct())
            foreach (var (restaurant, layout) in stoves.Where(stove => stove.Restaurant.CountryId == country))
                rows.Add(rows.OriginOf(restaurant), new CookingFurnitureMaster { CookingId = dish, Index = layout, LayoutId = layout });
    }
}
