using Apis.User;
using App;
using Database.Missions;
using Networks;
using Restaurants;
using Server.Hosting;
using Utility;

namespace Server.Play;

/// <summary>Orders and dishes of the player's restaurants; the tutorial's restaurant works the same way.</summary>
static class Kitchen
{
    const int MaxDishes = 3;
    const int FreeCancels = 3;

    /// <summary>The client's clock may be a little ahead when it reports a dish as done.</summary>
    static readonly TimeSpan Tolerance = TimeSpan.FromSeconds(2);

    public static void BeginSpecial(this Session session, int countryId)
    {
        var restaurant = session.FindRestaurant(countryId);
        var special = session.FindSpecial(restaurant);
        if (session.Player.SpecialBegun.Contains(special.MissionId)) throw Refusal.Already(Texts.SpecialBegun);
        if (!RestaurantRules.IsKeyMissionOpen(session.Database, restaurant)) throw Refusal.Lack(ObjectTypeExtensions.FundName);

        session.AddOrder(special.MissionId, countryId);
        session.Player.SpecialBegun = [.. session.Player.SpecialBegun, special.MissionId];
    }

    /// <summary>Pays for the restaurant's next level, and names the countries that open with it.</summary>
    public static int[] EndSpecial(this Session session, int countryId)
    {
        var restaurant = session.FindRestaurant(countryId);
        var special = session.FindSpecial(restaurant);
        var order = session.FindOrder(countryId, special.MissionId);
        if (!RestaurantRules.IsComplete(order, session.DishesOf(order))) throw Refusal.NotNow(Texts.SpecialNotEaten);
        if (session.State.FindUserRestaurantCookings(countryId).Length > 0)
        {
            throw new Refusal(
                ErrorCodeDefine.Restaurant.RestaurantIsCookingAtExpand, Texts.NotExtendedTitle, Texts.StillCooking);
        }

        if (restaurant.Fund < special.Fund) throw Refusal.Lack(ObjectTypeExtensions.FundName);
        if (!RestaurantRules.IsCanExtend(session.Database, session.State, countryId))
        {
            throw new Refusal(
                ErrorCodeDefine.Restaurant.OtherRestaurantLevelNotEnoughAtExpand,
                Texts.ExtendLimitTitle,
                Texts.ExtendLimit + string.Concat(RestaurantRules.ExtendConditions(session.Database, restaurant).Select(condition =>
                    string.Format(Texts.ExtendCondition, session.CountryName(condition.CountryId), condition.Level))));
        }

        session.SetRestaurant(restaurant with { Fund = restaurant.Fund - special.Fund, CountryLevel = restaurant.CountryLevel + 1 });
        session.Player.SpecialEnded = [.. session.Player.SpecialEnded, special.MissionId];
        foreach (var old in session.State.FindUserMissions(countryId).ToArray()) session.Close(old);
        session.Staff(countryId);
        session.FillOrders(countryId);
        return session.OpenCountries();
    }

    public static void Cancel(this Session session, int countryId, int missionId, int method)
    {
        var order = session.FindOrder(countryId, missionId);
        if (!session.IsNormal(missionId) || (order.Status1, order.Status2, order.Status3) != (0, 0, 0)) throw Refusal.NotNow(Texts.NotCancelled);

        switch ((MissionCancelMethodType)method)
        {
            case MissionCancelMethodType.UpToThreeADay:
                if (session.Param.FreeMissionCancelCount >= FreeCancels) throw Refusal.Full(Texts.NoFreeCancel);
                session.Param.FreeMissionCancelCount++;
                break;
            case MissionCancelMethodType.Donuts:
                session.Pay(CurrencyDefine.GetNormalMissionCancel(), code: ErrorCodeDefine.Common.IllegalError);
                break;
            case MissionCancelMethodType.ADS:
                session.TakeVideo(AdsCountType.DeleteRestaurantOrder, ErrorCodeDefine.Common.IllegalError);
                break;
            default:
                throw Refusal.NotNow(Texts.Failed);
        }

        session.Close(order);
        session.FillOrders(countryId, missionId);
    }

    public static void BeginDish(this Session session, int countryId, int missionId, int number)
    {
        var order = session.FindOrder(countryId, missionId);
        var dish = session.FindDish(order, number);
        if (order.GetStatus(number) != (int)StatusType.None) throw Refusal.Already(Texts.DishBegun);
        if (session.State.FindUserRestaurantCookings(countryId).Length >= MaxDishes) throw Refusal.Full(Texts.StovesTaken);

        var (canCook, lacking) = RestaurantRules.IsCanCook(session.Database, session.State.SuFood, dish.CookingId, dish.Count);
        if (!canCook) throw Refusal.Lack(Goods.NameOf(session, ObjectType.Food, lacking));

        foreach (var part in session.Database.CookingRecipeMasterTable.FindRangeByCookingId(dish.CookingId))
            session.TakeFood(part.FoodId, part.Quantity * dish.Count);
        var isFirst = !session.Player.Cooked.Contains(dish.CookingId);
        if (isFirst) session.Player.Cooked = [.. session.Player.Cooked, dish.CookingId];
        session.SetStatus(order, number, StatusType.CookingStart);
        session.SetCooking(new()
        {
            CountryId = countryId,
            MissionId = missionId,
            CookingNumber = number,
            IsFirstCooking = isFirst ? 1 : 0,
            CookingFinishAt = Dates.Write(session.Now + RestaurantRules.CookingTime(session.Database, dish.CookingId, dish.Count)),
        });
    }

    /// <summary>The dish stands on the counter. Its record stays until it is eaten: a waiter finds the dish by it.</summary>
    public static void FinishDish(this Session session, int countryId, int missionId, int number)
    {
        var order = session.FindOrder(countryId, missionId);
        var cooking = session.FindCooking(order, number, StatusType.CookingStart);
        if (!Dates.HasCome(cooking.CookingFinishAt, session.Now + Tolerance)) throw Refusal.NotNow(Texts.DishNotReady);
        session.SetStatus(order, number, StatusType.CookingFinish);
    }

    /// <summary>The dish is eaten and paid. With the last one the order is complete, and the next guest comes.</summary>
    public static void EndDish(this Session session, int countryId, int missionId, int number)
    {
        var order = session.FindOrder(countryId, missionId);
        var cooking = session.FindCooking(order, number, StatusType.CookingFinish);
        session.State.SuRestaurantCooking = session.State.SuRestaurantCooking.Without(entry => entry == cooking);
        session.Grant((int)ObjectType.Fund, countryId, session.FindDish(order, number).RewardFund);

        order = session.SetStatus(order, number, StatusType.CookingEnd);
        var dishes = session.DishesOf(order);
        if (!RestaurantRules.IsComplete(order, dishes)) return;

        session.Grant((int)ObjectType.Fund, countryId, dishes.CompleteFund);
        if (!session.IsNormal(missionId)) return;

        session.Close(order);
        session.FillOrders(countryId, missionId);
    }

    public static void ShortenDish(this Session session, int countryId, int missionId, int number, int method, bool isFree = false)
    {
        var order = session.FindOrder(countryId, missionId);
        var cooking = session.FindCooking(order, number, StatusType.CookingStart);
        if (!isFree)
        {
            switch ((CookingShortenMethodType)method)
            {
                case CookingShortenMethodType.Donuts:
                    var remaining = Dates.Read(cooking.CookingFinishAt) - session.Now;
                    session.Pay(CurrencyDefine.GetCookingShorten(remaining), code: ErrorCodeDefine.Common.IllegalError);
                    break;
                case CookingShortenMethodType.ADS:
                    session.TakeVideo(AdsCountType.CompleteRestaurantCook, ErrorCodeDefine.Common.IllegalError);
                    break;
                default:
                    throw Refusal.NotNow(Texts.Failed);
            }
        }

        session.SetCooking(cooking with { CookingFinishAt = Dates.Write(session.Now) });
    }

    static string CountryName(this Session session, int countryId) =>
        session.Database.CountryMasterTable.TryFindByCountryId(countryId, out var country) ? country.Name ?? "" : "";

    static UserRestaurant FindRestaurant(this Session session, int countryId) =>
        session.State.FindUserRestaurant(countryId) ?? throw Refusal.NotFound();

    static MissionKeyMaster FindSpecial(this Session session, UserRestaurant restaurant) =>
        session.Database.MissionKeyMasterTable.FindByCountryIdAndLevel(restaurant.CountryId, restaurant.CountryLevel)
        ?? throw Refusal.NotFound();

    static UserMission FindOrder(this Session session, int countryId, int missionId) =>
        session.State.FindUserMission(countryId, missionId) is { IsOpen: true } order ? order : throw Refusal.NotFound();

    static MissionAchievementSettingMaster DishesOf(this Session session, UserMission order) =>
        session.Database.MissionAchievementSettingMasterTable.TryFindByMissionId(order.MissionId, out var dishes)
            ? dishes
            : throw Refusal.NotFound();

    static OrderedDish FindDish(this Session session, UserMission order, int number)
    {
        var dish = session.DishesOf(order).GetDishes().FirstOrDefault(dish => dish.Number == number);
        return dish.Number == 0 ? throw Refusal.NotFound() : dish;
    }

    static UserRestaurantCooking FindCooking(this Session session, UserMission order, int number, StatusType status) =>
        order.GetStatus(number) == (int)status
        && session.State.FindUserRestaurantCooking(order.CountryId, order.MissionId, number) is { } cooking
            ? cooking
            : throw Refusal.NotNow(Texts.DishNotThere);

    static UserMission SetStatus(this Session session, UserMission order, int number, StatusType status)
    {
        order = order.WithStatus(number, (int)status);
        session.SetOrder(order);
        return order;
    }

    static void Close(this Session session, UserMission order)
    {
        if (order.IsOpen) session.SetOrder(order with { DeletedAt = Dates.Write(session.Now) });
    }

    static void SetOrder(this Session session, UserMission order) =>
        session.State.SuMission = session.State.SuMission.With(order, held => held.MissionId == order.MissionId);

    static void SetCooking(this Session session, UserRestaurantCooking cooking) => session.State.SuRestaurantCooking =
        session.State.SuRestaurantCooking.With(cooking, held =>
            (held.CountryId, held.MissionId, held.CookingNumber) == (cooking.CountryId, cooking.MissionId, cooking.CookingNumber));

    static void TakeFood(this Session session, int foodId, int quantity) => session.State.SuFood =
        [.. session.State.SuFood!.Select(food => food.FoodId == foodId ? food with { Quantity = food.Quantity - quantity } : food)];
}
