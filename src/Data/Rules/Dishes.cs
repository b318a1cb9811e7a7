namespace Data;

/// <summary>The way of an ordered dish, from the stove to the empty plate.</summary>
public static class Dishes
{
    /// <summary>As many can be made at once in a restaurant.</summary>
    public const int MaxDishes = 3;

    /// <summary>A dish takes up its place until it is eaten.</summary>
    public static bool HasFreeStove(this ITurn turn, int countryId) =>
        turn.State.FindUserRestaurantCookings(countryId).Length < MaxDishes;

    /// <summary>Uses the foods, which must suffice, and puts the dish on the stove.</summary>
    public static void Cook(this ITurn turn, UserMission order, OrderedDish dish, bool isFirst)
    {
        foreach (var part in turn.Database.CookingRecipeMasterTable.FindRangeByCookingId(dish.CookingId))
            turn.SetFood(part.FoodId, turn.CountFoods(part.FoodId) - part.Quantity * dish.Count);
        turn.SetOrder(order.WithStatus(dish.Number, (int)StatusType.CookingStart));
        turn.SetCooking(new()
        {
            CountryId = order.CountryId,
            MissionId = order.MissionId,
            CookingNumber = dish.Number,
            IsFirstCooking = isFirst.ToInt(),
            CookingFinishAt = Dates.Write(turn.Now + RestaurantRules.CookingTime(turn.Database, dish.CookingId, dish.Count)),
        });
    }

    public static void FinishNow(this ITurn turn, UserRestaurantCooking cooking) =>
        turn.SetCooking(cooking with { CookingFinishAt = Dates.Write(turn.Now) });

    /// <summary>Lets no dish take longer than one begun now, as one would that was begun while the clock was ahead.</summary>
    public static void LimitCooking(this ITurn turn)
    {
        foreach (var cooking in turn.State.SuRestaurantCooking ?? [])
        {
            if (!turn.Database.MissionAchievementSettingMasterTable.TryFindByMissionId(cooking.MissionId, out var order)) continue;
            var dish = order.GetDishes().FirstOrDefault(dish => dish.Number == cooking.CookingNumber);
            if (dish.Number == 0) continue;
            var latest = turn.Now + RestaurantRules.CookingTime(turn.Database, dish.CookingId, dish.Count);
            if (!Dates.HasCome(cooking.CookingFinishAt, latest)) turn.SetCooking(cooking with { CookingFinishAt = Dates.Write(latest) });
        }
    }

    /// <summary>The dish stands on the counter. Its record stays until it is eaten: a waiter finds the dish by it.</summary>
    public static void PutOnCounter(this ITurn turn, UserMission order, int number) =>
        turn.SetOrder(order.WithStatus(number, (int)StatusType.CookingFinish));

    /// <summary>
    /// The dish is eaten. With the last one the order is complete, and the next guest comes; a special order waits
    /// for the restaurant to grow.
    /// </summary>
    /// <returns>What the guest pays into the fund: for the dish, and for the complete order.</returns>
    public static int[] Eat(this ITurn turn, UserMission order, OrderedDish dish)
    {
        turn.State.SuRestaurantCooking = turn.State.SuRestaurantCooking.Without(cooking =>
            IsOf(cooking, order.CountryId, order.MissionId, dish.Number));
        order = order.WithStatus(dish.Number, (int)StatusType.CookingEnd);
        turn.SetOrder(order);

        var dishes = turn.Database.MissionAchievementSettingMasterTable.FindByMissionId(order.MissionId);
        if (!RestaurantRules.IsComplete(order, dishes)) return [dish.RewardFund];

        if (turn.IsNormal(order.MissionId)) turn.ReplaceOrder(order);
        return [dish.RewardFund, dishes.CompleteFund];
    }

    static void SetCooking(this ITurn turn, UserRestaurantCooking cooking) => turn.State.SuRestaurantCooking =
        turn.State.SuRestaurantCooking.With(cooking, held => IsOf(held, cooking.CountryId, cooking.MissionId, cooking.CookingNumber));

    static bool IsOf(UserRestaurantCooking cooking, int countryId, int missionId, int number) =>
        (cooking.CountryId, cooking.MissionId, cooking.CookingNumber) == (countryId, missionId, number);
}
