namespace Gallery;

/// <summary>A restaurant with orders in every state. It is led without the server, and forgotten with the page.</summary>
sealed class SampleRestaurant : IDisposable
{
    const int Country = RulesDefine.DEFAULT_COUNTRY, Level = 9, Foods = 1200;

    readonly UserData before = LocalUserData.GetLocalUserData();
    readonly LocalAnswer? answer = NetWorkManager.Instance.LocalRequest;

    public SampleRestaurant(Component page)
    {
        var database = DatabaseManager.Instance.Current;
        Master = database.RestaurantMasterTable.FindByCountryIdAndCountryLevel(Country, Level)!;
        var special = database.MissionKeyMasterTable.FindByCountryIdAndLevel(Country, Level)!;
        var turn = new LocalTurn(before, database, UtilDateTime.Now, new(5));
        var state = turn.State;
        (state.SuMission, state.SuRestaurantCooking) = ([], []);
        state.SuRestaurant = [new() { CountryId = Country, CountryLevel = Level, Fund = special.Fund + 1234 }, new() { CountryId = 3, CountryLevel = 7 }];
        state.SuFood = [.. database.FoodMasterTable.All.Where((_, i) => i % 7 != 3).Select(food => new UserFood { FoodId = food.FoodId, Quantity = Foods })];
        (state.SuUserParam!.StoneFree, state.SuUserParam.FreeMissionCancelCount) = (200, 1);
        turn.AddOrder(special.MissionId, Country);
        turn.FillOrders(Country);
        CookSome(turn);
        Player.OverwriteFrom(state);
        NetWorkManager.Instance.LocalRequest = LocalRequest.GetResponse;

        var furniture = new FurnitureManager();
        furniture.SetLayout(database, Country, Level);
        var floor = new FloorMap();
        furniture.Block(floor);
        Model = new(new(Player, database, UtilPreferences.Instance, new MissionServer(page), turn.Random, () => UtilDateTime.Now, (map, from, to) => Task.FromResult(PathFinder.FindPath(map, from, to))), Master, furniture, floor);
    }

    public RestaurantMaster Master { get; }
    public RestaurantModel Model { get; }

    static UserData Player => UserDataCache.Instance.UserData;

    public void Dispose()
    {
        Model.Dispose();
        NetWorkManager.Instance.LocalRequest = answer;
        Player.OverwriteFrom(before);
    }

    /// <summary>One dish is done, the next ones are on their way.</summary>
    static void CookSome(ITurn turn)
    {
        StatusType[] statuses = [StatusType.CookingEnd, StatusType.CookingStart, StatusType.None];
        var dishes = turn.State.SuMission!.SelectMany(order => turn.Database.MissionAchievementSettingMasterTable.FindByMissionId(order.MissionId).GetDishes(), (order, dish) => (order.MissionId, dish));
        foreach (var (i, (missionId, dish)) in dishes.Index())
        {
            var order = turn.State.FindUserMission(Country, missionId)!;
            if (statuses[i % statuses.Length] == StatusType.CookingStart && turn.HasFreeStove(Country)
                && RestaurantRules.CanCook(turn.Database, turn.State.SuFood, dish.CookingId, dish.Count).IsEnough) turn.Cook(order, dish, isFirst: true);
            else if (statuses[i % statuses.Length] == StatusType.CookingEnd) turn.SetOrder(order.WithStatus(dish.Number, (int)StatusType.CookingEnd));
        }
    }
}
