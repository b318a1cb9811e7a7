namespace Data;

/// <summary>What a restaurant may do, by the player's state and the master data.</summary>
public static class RestaurantRules
{
    /// <summary>Whether the foods suffice for a dish, and which is the first that does not.</summary>
    public static (bool IsEnough, int LackingFoodId) CanCook(
        MemoryDatabase database, UserFood[]? foods, int cookingId, int count)
    {
        var recipe = database.CookingRecipeMasterTable.FindRangeByCookingId(cookingId);
        var lacking = recipe.FirstOrDefault(part => StockOf(foods, part.FoodId) < (long)part.Quantity * count);
        return (recipe.Any && lacking is null, lacking?.FoodId ?? 0);
    }

    public static TimeSpan CookingTime(MemoryDatabase database, int cookingId, int count) =>
        TimeSpan.FromSeconds((double)database.CookingMasterTable.FindByCookingId(cookingId).Time * count);

    /// <summary>Whether every dish of the order is eaten.</summary>
    public static bool IsComplete(UserMission order, MissionAchievementSettingMaster dishes) =>
        dishes.GetDishes().All(dish => order.GetStatus(dish.Number) == (int)StatusType.CookingEnd);

    /// <summary>
    /// Whether the special order of the restaurant's level stands open. Once begun it stays so, even if its fund is
    /// spent on something else.
    /// </summary>
    public static bool IsKeyMissionOpen(MemoryDatabase database, UserData player, UserRestaurant restaurant) =>
        CanBeginKeyMission(database, restaurant)
        || (database.MissionKeyMasterTable.FindByCountryIdAndLevel(restaurant.CountryId, restaurant.CountryLevel) is { } order
            && player.FindUserMission(order.CountryId, order.MissionId) is { IsOpen: true });

    /// <summary>Whether the restaurant has saved enough for the special order of its level and can still grow.</summary>
    public static bool CanBeginKeyMission(MemoryDatabase database, UserRestaurant restaurant) =>
        database.MissionKeyMasterTable.FindByCountryIdAndLevel(restaurant.CountryId, restaurant.CountryLevel) is { } order
        && restaurant.Fund >= order.Fund
        && !database.RestaurantMasterTable.IsMaxLevel(restaurant.CountryId, restaurant.CountryLevel);

    /// <summary>The fund for which the restaurant saves: that of its level's special order. 0 without one.</summary>
    public static int GoalOf(MemoryDatabase database, UserRestaurant restaurant) =>
        database.MissionKeyMasterTable.FindByCountryIdAndLevel(restaurant.CountryId, restaurant.CountryLevel)?.Fund ?? 0;

    /// <summary>Whether the country's restaurant may grow to its next level.</summary>
    public static bool CanExtend(MemoryDatabase database, UserData player, int countryId) =>
        player.FindUserRestaurant(countryId) is { } restaurant
        && ExtendConditions(database, restaurant)
            .All(condition => HasLevel(player, condition.CountryId, condition.Level));

    /// <summary>The restaurants that must have grown before this one grows to its next level, met or not.</summary>
    public static IReadOnlyList<RestaurantExpandConditionMaster> ExtendConditions(
        MemoryDatabase database, UserRestaurant restaurant)
    {
        var next = (restaurant.CountryId, restaurant.CountryLevel + 1);
        if (!database.RestaurantExpandRestrictionMasterTable.TryFindByCountryIdAndLevel(next, out var restriction)) return [];
        return [.. database.RestaurantExpandConditionMasterTable.All.Where(row => row.ExpandConditionId == restriction.ExpandConditionId)];
    }

    /// <summary>
    /// Whether the player's restaurants have grown enough for a country to open. One without conditions never opens.
    /// </summary>
    public static bool IsOpen(MemoryDatabase database, UserData player, int countryId)
    {
        var conditions = database.RestaurantOpenConditionMasterTable.All.Where(condition => condition.OpenCountryId == countryId);
        return conditions.Any() && conditions.All(condition => HasLevel(player, condition.ConditionCountryId, condition.Level));
    }

    static bool HasLevel(UserData player, int countryId, int level) =>
        player.FindUserRestaurant(countryId) is { } restaurant && restaurant.CountryLevel >= level;

    static int StockOf(UserFood[]? foods, int foodId) =>
        foods?.FirstOrDefault(food => food.FoodId == foodId)?.Quantity ?? 0;
}
