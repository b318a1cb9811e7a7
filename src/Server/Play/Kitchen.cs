using Apis.User;
using App;
using Database.Missions;
using Networks;
using Restaurants;
using Rules;
using Server.Hosting;
using Utility;

namespace Server.Play;

/// <summary>Orders and dishes of the player's restaurants; the tutorial's restaurant works the same way.</summary>
static class Kitchen
{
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

        session.TakeFund(countryId, special.Fund);
        if (!RestaurantRules.IsCanExtend(session.Database, session.State, countryId))
        {
            throw new Refusal(
                ErrorCodeDefine.Restaurant.OtherRestaurantLevelNotEnoughAtExpand,
                Texts.ExtendLimitTitle,
                Texts.ExtendLimit + string.Concat(RestaurantRules.ExtendConditions(session.Database, restaurant).Select(condition =>
                    string.Format(Texts.ExtendCondition, session.CountryName(condition.CountryId), condition.Level))));
        }

        session.Player.SpecialEnded = [.. session.Player.SpecialEnded, special.MissionId];
        return session.Expand(countryId);
    }

    public static void Cancel(this Session session, int countryId, int missionId, int method)
    {
        var order = session.FindOrder(countryId, missionId);
        if (!session.CanCancel(order)) throw Refusal.NotNow(Texts.NotCancelled);

        switch ((MissionCancelMethodType)method)
        {
            case MissionCancelMethodType.UpToThreeADay:
                if (!session.TryTakeFreeCancel()) throw Refusal.Full(Texts.NoFreeCancel);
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

        session.ReplaceOrder(order);
    }

    public static void BeginDish(this Session session, int countryId, int missionId, int number)
    {
        var order = session.FindOrder(countryId, missionId);
        var dish = session.FindDish(order, number);
        if (order.GetStatus(number) != (int)StatusType.None) throw Refusal.Already(Texts.DishBegun);
        if (!session.HasFreeStove(countryId)) throw Refusal.Full(Texts.StovesTaken);

        var (canCook, lacking) = RestaurantRules.IsCanCook(session.Database, session.State.SuFood, dish.CookingId, dish.Count);
        if (!canCook) throw Refusal.Lack(Goods.NameOf(session, ObjectType.Food, lacking));

        var isFirst = !session.Player.Cooked.Contains(dish.CookingId);
        if (isFirst) session.Player.Cooked = [.. session.Player.Cooked, dish.CookingId];
        session.Cook(order, dish, isFirst);
    }

    public static void FinishDish(this Session session, int countryId, int missionId, int number)
    {
        var order = session.FindOrder(countryId, missionId);
        var cooking = session.FindCooking(order, number, StatusType.CookingStart);
        if (!Dates.HasCome(cooking.CookingFinishAt, session.Now + Tolerance)) throw Refusal.NotNow(Texts.DishNotReady);
        session.PutOnCounter(order, number);
    }

    public static void EndDish(this Session session, int countryId, int missionId, int number)
    {
        var order = session.FindOrder(countryId, missionId);
        session.FindCooking(order, number, StatusType.CookingFinish);
        foreach (var payment in session.Eat(order, session.FindDish(order, number)))
            session.Grant((int)ObjectType.Fund, countryId, payment);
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

        session.FinishNow(cooking);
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
}
