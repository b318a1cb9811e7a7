namespace Data;

/// <summary>
/// The steps of orders and dishes, each with all that it asks for. A step that is refused may have taken its price
/// already: whoever runs it keeps the player's state from before.
/// </summary>
public static class OrderSteps
{
    /// <summary>The client's clock may be a little ahead when it reports a dish as done.</summary>
    static readonly TimeSpan Tolerance = TimeSpan.FromSeconds(2);

    /// <returns>The special order that is open now.</returns>
    public static int BeginSpecial(ITurn turn, int countryId)
    {
        var restaurant = turn.FindRestaurant(countryId);
        var special = turn.FindSpecial(restaurant);
        if (turn.State.FindUserMission(countryId, special.MissionId) is { IsOpen: true }) throw Refusal.Already(RuleTexts.SpecialBegun);
        if (!RestaurantRules.CanBeginKeyMission(turn.Database, restaurant)) throw Refusal.Lack(ObjectTypeExtensions.FundName);

        turn.AddOrder(special.MissionId, countryId);
        return special.MissionId;
    }

    /// <summary>Pays for the restaurant's next level.</summary>
    /// <returns>The special order that has ended, and the countries that open with the new level.</returns>
    public static (int MissionId, int[] OpenedCountries) EndSpecial(ITurn turn, int countryId)
    {
        var restaurant = turn.FindRestaurant(countryId);
        var special = turn.FindSpecial(restaurant);
        var order = turn.FindOrder(countryId, special.MissionId);
        if (!RestaurantRules.IsComplete(order, turn.DishesOf(order))) throw Refusal.NotNow(RuleTexts.SpecialNotEaten);
        if (turn.State.FindUserRestaurantCookings(countryId).Length > 0)
            throw new Refusal(ErrorCodeDefine.Restaurant.RestaurantIsCookingAtExpand, RuleTexts.StillCookingTitle, RuleTexts.StillCooking);

        turn.TakeFund(countryId, special.Fund);
        if (!RestaurantRules.CanExtend(turn.Database, turn.State, countryId))
        {
            throw new Refusal(
                ErrorCodeDefine.Restaurant.OtherRestaurantLevelNotEnoughAtExpand,
                RuleTexts.ExtendLimitTitle,
                RuleTexts.ExtendLimit + string.Concat(RestaurantRules.ExtendConditions(turn.Database, restaurant).Select(condition =>
                    string.Format(RuleTexts.ExtendCondition, turn.CountryName(condition.CountryId), condition.Level))));
        }

        return (special.MissionId, turn.Expand(countryId));
    }

    public static void Cancel(ITurn turn, int countryId, int missionId, int method)
    {
        var order = turn.FindOrder(countryId, missionId);
        if (!turn.CanCancel(order)) throw Refusal.NotNow(RuleTexts.NotCancelled);

        switch ((MissionCancelMethodType)method)
        {
            case MissionCancelMethodType.UpToThreeADay:
                if (!turn.TryTakeFreeCancel()) throw Refusal.Full(RuleTexts.NoFreeCancel);
                break;
            case MissionCancelMethodType.Donuts:
                turn.Pay(CurrencyDefine.GetNormalMissionCancel(), code: ErrorCodeDefine.Common.IllegalError);
                break;
            case MissionCancelMethodType.ADS:
                turn.TakeVideo(AdsCountType.DeleteRestaurantOrder, ErrorCodeDefine.Common.IllegalError);
                break;
            default:
                throw Refusal.NotNow(RuleTexts.Failed);
        }

        turn.ReplaceOrder(order);
    }

    /// <param name="cooked">The dishes that the player has cooked before.</param>
    /// <returns>The dish that is on the stove now.</returns>
    public static int BeginDish(ITurn turn, int countryId, int missionId, int number, int[] cooked)
    {
        var order = turn.FindOrder(countryId, missionId);
        var dish = turn.FindDish(order, number);
        if (order.GetStatus(number) != (int)StatusType.None) throw Refusal.Already(RuleTexts.DishBegun);
        if (!turn.HasFreeStove(countryId)) throw Refusal.Full(string.Format(RuleTexts.StovesTaken, Dishes.MaxDishes));

        var (canCook, lacking) = RestaurantRules.CanCook(turn.Database, turn.State.SuFood, dish.CookingId, dish.Count);
        if (!canCook) throw Refusal.Lack(turn.NameOf(ObjectType.Food, lacking));

        turn.Cook(order, dish, isFirst: !cooked.Contains(dish.CookingId));
        return dish.CookingId;
    }

    public static void FinishDish(ITurn turn, int countryId, int missionId, int number)
    {
        var order = turn.FindOrder(countryId, missionId);
        var cooking = turn.FindCooking(order, number, StatusType.CookingStart);
        if (!Dates.HasCome(cooking.CookingFinishAt, turn.Now + Tolerance)) throw Refusal.NotNow(RuleTexts.DishNotReady);
        turn.PutOnCounter(order, number);
    }

    /// <returns>What the guest pays into the fund; it is still to be given.</returns>
    public static int[] EndDish(ITurn turn, int countryId, int missionId, int number)
    {
        var order = turn.FindOrder(countryId, missionId);
        turn.FindCooking(order, number, StatusType.CookingFinish);
        return turn.Eat(order, turn.FindDish(order, number));
    }

    public static void ShortenDish(ITurn turn, int countryId, int missionId, int number, int method)
    {
        var cooking = turn.FindCooking(turn.FindOrder(countryId, missionId), number, StatusType.CookingStart);
        switch ((CookingShortenMethodType)method)
        {
            case CookingShortenMethodType.Donuts:
                var remaining = Dates.Read(cooking.CookingFinishAt) - turn.Now;
                turn.Pay(CurrencyDefine.GetCookingShorten(remaining), code: ErrorCodeDefine.Common.IllegalError);
                break;
            case CookingShortenMethodType.ADS:
                turn.TakeVideo(AdsCountType.CompleteRestaurantCook, ErrorCodeDefine.Common.IllegalError);
                break;
            default:
                throw Refusal.NotNow(RuleTexts.Failed);
        }

        turn.FinishNow(cooking);
    }

    /// <summary>The tutorial shows how a dish is finished at once, and takes nothing for it.</summary>
    public static void ShortenDishForFree(ITurn turn, int countryId, int missionId, int number) =>
        turn.FinishNow(turn.FindCooking(turn.FindOrder(countryId, missionId), number, StatusType.CookingStart));

    static string CountryName(this ITurn turn, int countryId) =>
        turn.Database.CountryMasterTable.TryFindByCountryId(countryId, out var country) ? country.Name ?? "" : "";

    static UserRestaurant FindRestaurant(this ITurn turn, int countryId) =>
        turn.State.FindUserRestaurant(countryId) ?? throw Refusal.NotFound();

    static MissionKeyMaster FindSpecial(this ITurn turn, UserRestaurant restaurant) =>
        turn.Database.MissionKeyMasterTable.FindByCountryIdAndLevel(restaurant.CountryId, restaurant.CountryLevel)
        ?? throw Refusal.NotFound();

    static UserMission FindOrder(this ITurn turn, int countryId, int missionId) =>
        turn.State.FindUserMission(countryId, missionId) is { IsOpen: true } order ? order : throw Refusal.NotFound();

    static MissionAchievementSettingMaster DishesOf(this ITurn turn, UserMission order) =>
        turn.Database.MissionAchievementSettingMasterTable.TryFindByMissionId(order.MissionId, out var dishes)
            ? dishes
            : throw Refusal.NotFound();

    static OrderedDish FindDish(this ITurn turn, UserMission order, int number)
    {
        var dish = turn.DishesOf(order).GetDishes().FirstOrDefault(dish => dish.Number == number);
        return dish.Number == 0 ? throw Refusal.NotFound() : dish;
    }

    static UserRestaurantCooking FindCooking(this ITurn turn, UserMission order, int number, StatusType status) =>
        order.GetStatus(number) == (int)status
        && turn.State.FindUserRestaurantCooking(order.CountryId, order.MissionId, number) is { } cooking
            ? cooking
            : throw Refusal.NotNow(RuleTexts.DishNotThere);
}
