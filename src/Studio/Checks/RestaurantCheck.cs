using Database.Missions;
using Database.Restaurants;
using Database.Characters;
using Database.Puzzles;
using Studio.Tables;

namespace Studio.Checks;

/// <summary>Orders that can be cooked, by guests who can come.</summary>
sealed class RestaurantCheck : ICheck
{
    const int MostFoods = 6;

    public void Run(CheckContext context)
    {
        var recipes = context.All<CookingRecipeMaster>().ToLookup(row => row.CookingId);
        context.Demand<CookingMaster>(dish => recipes[dish.CookingId].Any(), dish => $"{dish.Name} has no recipe");
        context.Demand<CookingMaster>(dish => recipes[dish.CookingId].Count() <= MostFoods, dish => $"{dish.Name} needs more than {MostFoods} foods");

        var drops = context.All<StageRewardMaster>().Where(row => row.RewardObjectType == (int)App.ObjectType.Food)
            .GroupBy(row => (row.CountryId, row.RewardObjectId)).ToDictionary(food => food.Key, food => food.Min(row => row.StageId % 1000));
        var orders = context.All<MissionAchievementSettingMaster>().ToDictionary(row => row.MissionId);
        var extras = context.All<CharacterMaster>().Where(row => row.IsCharacterTypeMob()).Select(row => row.CharacterId).ToHashSet();
        foreach (var restaurant in context.All<RestaurantMaster>())
        {
            var guests = context.Master.MissionNormalMasterTable.FindByCountryIdAndLevel(restaurant.CountryId, restaurant.Level).ToList();
            var special = context.Master.MissionKeyMasterTable.FindByCountryIdAndLevel(restaurant.CountryId, restaurant.Level);
            if (special is null)
            {
                context.Report(restaurant, "a level needs a special order");
                continue;
            }
            if (guests.Select(guest => guest.CharacterId).Distinct().Count() <= restaurant.NormalMissionMaxCount)
                context.Report(restaurant, $"{restaurant.NormalMissionMaxCount} open orders need more guests than that");
            if (guests.Any(guest => extras.Contains(guest.CharacterId) || guest.CharacterId == restaurant.CookCharacterId
                || guest.CharacterId == restaurant.WaiterCharacterId || guest.CharacterId == special.CharacterId))
                context.Report(restaurant, "an extra, the staff and the special guest cannot order");
            foreach (int mission in guests.Select(guest => guest.MissionId).Append(special.MissionId))
                CheckOrder(context, restaurant, orders.GetValueOrDefault(mission), recipes, drops);
        }
    }

    static void CheckOrder(CheckContext context, RestaurantMaster restaurant, MissionAchievementSettingMaster? order,
        ILookup<int, CookingRecipeMaster> recipes, Dictionary<(int, int), int> drops)
    {
        if (order is null)
        {
            context.Report(restaurant, "a guest has no order");
            return;
        }
        int[] dishes = [order.CookingId1, order.CookingId2, order.CookingId3];
        if (dishes.SkipWhile(dish => dish != 0).Any(dish => dish != 0) || dishes[0] == 0) context.Report(order, $"order {order.MissionId} has gaps");
        if (restaurant.CountryId == App.Common.TUTORIAL_COUNTRY) return;
        foreach (var food in dishes.Where(dish => dish != 0).SelectMany(dish => recipes[dish]))
            if (!drops.TryGetValue((restaurant.CountryId, food.FoodId), out int stage))
                context.Report(order, $"no stage of country {restaurant.CountryId} gives food {food.FoodId}");
            else if (stage > restaurant.Level * Drops.StagesForALevel)
                context.Report(order, $"level {restaurant.Level} orders food {food.FoodId}, which drops from stage {stage} on");
    }
}
