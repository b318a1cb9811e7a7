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

        var drops = context.All<StageRewardMaster>().Where(row => row.RewardObjectType == (int)ObjectType.Food)
            .GroupBy(row => (row.CountryId, row.RewardObjectId)).ToDictionary(food => food.Key, food => food.Min(row => row.StageId % 1000));
        var orders = context.All<MissionAchievementSettingMaster>().ToDictionary(row => row.MissionId);
        var ordered = orders.Values.SelectMany(order => order.GetDishes()).Select(dish => dish.CookingId).ToHashSet();
        context.Demand<CookingMaster>(dish => ordered.Contains(dish.CookingId), dish => $"nobody orders {dish.Name}");
        var helpers = context.All<CharacterMaster>().Where(row => row.RestaurantLotType != 0).Select(row => row.CharacterId).ToHashSet();
        foreach (var restaurant in context.All<RestaurantMaster>())
        {
            if (context.Master.MissionKeyMasterTable.FindByCountryIdAndLevel(restaurant.CountryId, restaurant.Level) is not { } special)
            {
                context.Report(restaurant, "a level needs a special order");
                continue;
            }
            if (restaurant.CountryId == RulesDefine.TutorialCountry) continue;

            var guests = context.Master.MissionNormalMasterTable.FindByCountryIdAndLevel(restaurant.CountryId, restaurant.Level).ToList();
            foreach (var guest in guests.Where(guest => guest.CharacterId == restaurant.CookCharacterId || guest.CharacterId == restaurant.WaiterCharacterId))
                context.Report(guest, $"who works in country {guest.CountryId} cannot order there");
            foreach (var mission in guests.Select(guest => guest.MissionId).Append(special.MissionId))
                CheckOrder(context, restaurant, orders[mission], recipes, drops);

            if (guests.Select(guest => guest.CharacterId).Except(helpers).Count() <= restaurant.NormalMissionMaxCount)
                context.Report(restaurant, $"{restaurant.NormalMissionMaxCount} open orders need more guests than that, not counting those who may be hired");
            var curious = guests.Where(guest => IsNew(orders[guest.MissionId], restaurant)).Select(guest => guest.CharacterId).Distinct();
            if (restaurant.Level > 1 && curious.Count() >= restaurant.NormalMissionMaxCount)
                context.Report(restaurant, "all open orders may ask for dishes that are new here, and nothing can be cooked until the course has been played on");
        }

        // Whether an order asks for a food that the stages of the levels before do not give.
        bool IsNew(MissionAchievementSettingMaster order, RestaurantMaster restaurant) => order.GetDishes().SelectMany(dish => recipes[dish.CookingId])
            .Any(food => drops.GetValueOrDefault((restaurant.CountryId, food.FoodId)) > (restaurant.Level - 1) * Drops.StagesForALevel);
    }

    static void CheckOrder(CheckContext context, RestaurantMaster restaurant, MissionAchievementSettingMaster order,
        ILookup<int, CookingRecipeMaster> recipes, Dictionary<(int, int), int> drops)
    {
        foreach (var food in order.GetDishes().SelectMany(dish => recipes[dish.CookingId]))
            if (!drops.TryGetValue((restaurant.CountryId, food.FoodId), out var stage))
                context.Report(order, $"no stage of country {restaurant.CountryId} gives food {food.FoodId}");
            else if (stage > restaurant.Level * Drops.StagesForALevel)
                context.Report(order, $"level {restaurant.Level} orders food {food.FoodId}, which drops from stage {stage} on");
    }
}
