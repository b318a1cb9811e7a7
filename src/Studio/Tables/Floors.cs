/*
 * Furnishes each restaurant level from its country's floor plan, then shares the level's dishes
 * among the cooks whose stoves were placed. The restaurant and mission rows must be there
 * beforehand, since both are read from the rows built so far. FloorBuilder hands back the stoves
 * by cook, and these decide where each dish is cooked.
 */
using Studio.Build;

namespace Studio.Tables;

/// <summary>The floors of all restaurants, and who cooks what on them.</summary>
static class Floors
{
    public static void AddTo(MasterRows rows, Workspace workspace)
    {
        var furnishing = new Furnishing(rows, workspace);
        foreach (var country in rows.Get<RestaurantMaster>().GroupBy(restaurant => restaurant.CountryId))
        {
            var plans = FloorPlan.Read(workspace.PathOf(""), country.Key, workspace.Problems);
            foreach (var restaurant in country)
            {
                // A level without a plan is reported and gets neither kitchen nor visitors; the
                // country's other levels go on.
                if (!plans.TryGetValue(restaurant.Level, out var plan))
                {
                    workspace.Problems.Add(rows.OriginOf(restaurant), $"there is no floor plan for level {restaurant.Level}");
                    continue;
                }
                AddKitchen(rows, restaurant, new FloorBuilder(rows, workspace, furnishing, restaurant, plan).Build());
                Visitors.AddTo(rows, restaurant);
            }
        }
    }

    /// <summary>The cooks of a level share its dishes. Each cooks his own at all of his stoves.</summary>
    static void AddKitchen(MasterRows rows, RestaurantMaster restaurant, ILookup<int, int> stoves)
    {
        // Without cooks the remainder below would divide by zero.
        if (stoves.Count == 0) return;
        var missions = rows.Get<MissionNormalMaster>().Where(order => (order.CountryId, order.Level) == (restaurant.CountryId, restaurant.Level)).Select(order => order.MissionId)
            .Concat(rows.Get<MissionKeyMaster>().Where(order => (order.CountryId, order.Level) == (restaurant.CountryId, restaurant.Level)).Select(order => order.MissionId)).ToHashSet();
        // Sorting the distinct ids keeps the sharing the same whatever the order of the missions.
        int[] dishes = [.. rows.Get<MissionAchievementSettingMaster>().Where(order => missions.Contains(order.MissionId))
            .SelectMany(order => order.GetDishes()).Select(dish => dish.CookingId).Distinct().Order()];
        var cooks = stoves.OrderBy(cook => cook.Key).ToList();
        // Dishes are dealt in turn: with two cooks and five dishes, the first cook gets the first,
        // third and fifth.
        for (var i = 0; i < dishes.Length; i++)
            foreach (var layout in cooks[i % cooks.Count])
                rows.Add(rows.OriginOf(restaurant), new CookingFurnitureMaster { CookingId = dishes[i], Index = layout, LayoutId = layout });
    }
}
