using Apis.CommonResponse;
using Apis.User;
using App;
using Database;
using Database.Restaurants;
using Networks;
using Restaurants;
using Rules;
using Utility;

namespace Gallery;

/// <summary>A restaurant with orders in every state. Its server sits beside it, and forgets everything with the page.</summary>
sealed class SampleRestaurant : ITurn, IMissionServer
{
    const int Country = Common.DEFAULT_COUNTRY, Level = 9, Foods = 1200;

    readonly UserData shown = UserDataCache.Instance.UserData;

    public SampleRestaurant()
    {
        Master = Database.RestaurantMasterTable.FindByCountryIdAndCountryLevel(Country, Level)!;
        var special = Database.MissionKeyMasterTable.FindByCountryIdAndLevel(Country, Level)!;
        State = Wire.Copy(shown);
        (State.SuMission, State.SuRestaurantCooking) = ([], []);
        State.SuRestaurant = [new() { CountryId = Country, CountryLevel = Level, Fund = special.Fund + 1234 }, new() { CountryId = 3, CountryLevel = 7 }];
        State.SuFood = [.. Database.FoodMasterTable.All.Where((_, i) => i % 7 != 3).Select(food => new UserFood { FoodId = food.FoodId, Quantity = Foods })];
        (State.SuUserParam!.StoneFree, State.SuUserParam.FreeMissionCancelCount) = (200, 1);
        this.AddOrder(special.MissionId, Country);
        this.FillOrders(Country);
        CookSome();
        shown.OverwriteFrom(Wire.Copy(State));
        var furniture = new FurnitureManager();
        furniture.SetLayout(Database, Country, Level);
        var floor = new FloorMap();
        furniture.Block(floor);
        Model = new(new(shown, Database, UtilPreferences.Instance, this, Random, () => Now, (map, from, to) => Task.FromResult(PathFinder.FindPath(map, from, to))), Master, furniture, floor);
    }

    public RestaurantMaster Master { get; }
    public RestaurantModel Model { get; }
    public MemoryDatabase Database => DatabaseManager.Instance.Current;
    public UserData State { get; }
    public DateTime Now => UtilDateTime.Now;
    public Random Random { get; } = new(5);

    public Task<bool> StartCooking(CookOrder order) => Do(() => OrderSteps.BeginDish(this, Country, order.MissionId, order.Number, cooked: []));
    public Task<bool> FinishCooking(CookOrder order) => Do(() => OrderSteps.FinishDish(this, Country, order.MissionId, order.Number));
    public Task<bool> EndCooking(CookOrder order) => Do(() => OrderSteps.EndDish(this, Country, order.MissionId, order.Number));
    public Task<bool> Shorten(CookOrder order, CookingShortenMethodType method) =>
        Do(() => OrderSteps.ShortenDish(this, Country, order.MissionId, order.Number, (int)method));
    public Task<bool> Cancel(RestaurantMissionData mission, MissionCancelMethodType method) =>
        Do(() => OrderSteps.Cancel(this, Country, mission.MissionId, (int)method));
    public Task<bool> StartKeyMission(int countryId) => Task.FromResult(false);
    public Task<int[]?> EndKeyMission(int countryId) => Task.FromResult<int[]?>(null);

    /// <summary>One dish is done, the next ones are on their way.</summary>
    void CookSome()
    {
        StatusType[] statuses = [StatusType.CookingEnd, StatusType.CookingStart, StatusType.None];
        var dishes = State.SuMission!.SelectMany(order => Database.MissionAchievementSettingMasterTable.FindByMissionId(order.MissionId).GetDishes(), (order, dish) => (order.MissionId, dish));
        foreach (var (i, (missionId, dish)) in dishes.Index())
        {
            var order = State.FindUserMission(Country, missionId)!;
            if (statuses[i % statuses.Length] == StatusType.CookingStart && this.HasFreeStove(Country)
                && RestaurantRules.IsCanCook(Database, State.SuFood, dish.CookingId, dish.Count).CanCook) this.Cook(order, dish, isFirst: true);
            else if (statuses[i % statuses.Length] == StatusType.CookingEnd) this.SetOrder(order.WithStatus(dish.Number, (int)StatusType.CookingEnd));
        }
    }

    Task<bool> Do(Action step)
    {
        var before = Wire.Copy(State);
        try
        {
            step();
        }
        catch (Refusal)
        {
            return Task.FromResult(false);
        }
        shown.UpdateIncremental(State.ChangesSince(before, Now), Now);
        return Task.FromResult(true);
    }
}
