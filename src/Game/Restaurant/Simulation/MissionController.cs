namespace Game;

/// <summary>The open orders of one restaurant level. They follow the player's state, whatever reply has changed it.</summary>
public sealed class MissionController : IDisposable
{
    readonly RestaurantSurroundings surroundings;
    readonly RestaurantMaster restaurant;
    readonly CookOrderStatusController cookOrderStatusController;
    readonly List<RestaurantMissionData> restaurantMissionDatas = [];
    readonly Subject<CookOrder> onUpdateCookOrder = new();
    readonly Subject<Unit> onUpdateMissions = new();
    readonly IDisposable updates;
    CookOrder[] dishes = [];

    public MissionController(RestaurantSurroundings surroundings, RestaurantMaster restaurant)
    {
        (this.surroundings, this.restaurant) = (surroundings, restaurant);
        cookOrderStatusController = new(surroundings.Preferences);
        if (surroundings.Masters.MissionKeyMasterTable.FindByCountryIdAndLevel(restaurant.CountryId, restaurant.Level) is { } key)
            KeyMissionData = Create(MissionType.Key, key.MissionId, key.CharacterId);
        Refresh();
        updates = surroundings.Player.OnUpdateUserData.Subscribe(_ => Refresh());
    }

    /// <summary>The special order, open or not; the highest level has none.</summary>
    public RestaurantMissionData? KeyMissionData { get; }

    /// <summary>The special order first, then the others in the order of their coming.</summary>
    public IReadOnlyList<RestaurantMissionData> RestaurantMissionDatas => restaurantMissionDatas;
    public IEnumerable<RestaurantMissionData> NormalMissionDatas => restaurantMissionDatas.Where(mission => !mission.IsKeyMission);

    /// <summary>Status, finish time or place of a dish has changed.</summary>
    public Observable<CookOrder> OnUpdateCookOrder => onUpdateCookOrder;

    /// <summary>An order has come or gone.</summary>
    public Observable<Unit> OnUpdateMissions => onUpdateMissions;

    public UserRestaurant? UserRestaurant => surroundings.Player.FindUserRestaurant(restaurant.CountryId);

    /// <summary>The fund suffices for the special order, or it has been begun.</summary>
    public bool IsKeyMissionOpen => UserRestaurant is { } held && held.CountryLevel == restaurant.Level
        && RestaurantRules.IsKeyMissionOpen(surroundings.Masters, surroundings.Player, held);

    public void Dispose() => updates.Dispose();

    public RestaurantMissionData? GetMissionData(int missionId) => restaurantMissionDatas.Find(mission => mission.MissionId == missionId);

    public CookOrder? GetCookOrder(int missionId, int cookingNumber) => GetMissionData(missionId)?.GetCookOrder(cookingNumber);

    /// <summary>The dishes of all open orders; another array when an order comes or goes.</summary>
    public CookOrder[] GetAllCookOrder() => dishes;

    /// <summary>An order can be given up while none of its dishes is under way, and something is still to be cooked.</summary>
    public bool CanCancel(RestaurantMissionData mission) => !mission.IsKeyMission && restaurantMissionDatas.Contains(mission)
        && !mission.IsUnderWay() && !mission.IsCookingEnd();

    /// <summary>No dish holds up an expansion.</summary>
    public bool IsQuiet() => dishes.All(dish => dish.Status is StatusType.None or StatusType.CookingEnd);

    /// <summary>Steps of which the server does not know.</summary>
    internal void SetCookOrderStatus(CookOrder dish, StatusType status)
    {
        cookOrderStatusController.SaveCookOrderStatus(dish.MissionId, dish.Number, (int)status);
        dish.Status = status;
        if (status is StatusType.None or StatusType.CookingEnd) dish.Put(null);
        onUpdateCookOrder.OnNext(dish);
    }

    internal void Tell(CookOrder dish) => onUpdateCookOrder.OnNext(dish);

    /// <summary>
    /// The server's status counts, and none where it has no record. Only of serving and eating it does not know: a dish that is
    /// done there may have come further here.
    /// </summary>
    internal static StatusType Resolve(int server, int device) =>
        (StatusType)server == StatusType.CookingFinish && (StatusType)device is StatusType.Serve or StatusType.Eat ? (StatusType)device : (StatusType)server;

    void Refresh()
    {
        var open = surroundings.Player.FindUserMissions(restaurant.CountryId).Where(mission => mission.IsOpen)
            .OrderBy(mission => Dates.Read(mission.CreatedAt)).Select(mission => mission.MissionId).ToArray();
        var before = restaurantMissionDatas.Count;
        restaurantMissionDatas.RemoveAll(mission => !mission.IsKeyMission && !open.Contains(mission.MissionId));
        var isChanged = restaurantMissionDatas.Count != before;
        if (KeyMissionData is { } key && IsKeyMissionOpen != restaurantMissionDatas.Contains(key))
        {
            if (IsKeyMissionOpen) restaurantMissionDatas.Insert(0, key);
            else restaurantMissionDatas.Remove(key);
            isChanged = true;
        }
        foreach (var missionId in open)
        {
            if (GetMissionData(missionId) is not null) continue;
            if (!surroundings.Masters.MissionNormalMasterTable.TryFindByMissionId(missionId, out var row) || row.Level != restaurant.Level) continue;
            restaurantMissionDatas.Add(Create(MissionType.Normal, missionId, row.CharacterId));
            isChanged = true;
        }
        if (isChanged) dishes = [.. restaurantMissionDatas.SelectMany(mission => mission.CookOrders)];
        foreach (var dish in dishes) Refresh(dish);
        if (isChanged) onUpdateMissions.OnNext(Unit.Default);
    }

    void Refresh(CookOrder dish)
    {
        var server = surroundings.Player.GetUserMissionStatus(dish.Mission.CountryId, dish.MissionId, dish.Number);
        var status = Resolve(server, cookOrderStatusController.GetStatus(dish.MissionId, dish.Number));
        var time = surroundings.Player.FindUserRestaurantCooking(dish.Mission.CountryId, dish.MissionId, dish.Number)?.CookingFinishAt;
        if (dish.Status == status && dish.CookingFinishTime == time) return;
        dish.CookingFinishTime = time;
        SetCookOrderStatus(dish, status);
    }

    RestaurantMissionData Create(MissionType type, int missionId, int characterId)
    {
        surroundings.Masters.MissionAchievementSettingMasterTable.TryFindByMissionId(missionId, out var setting);
        if (setting is null) Log.Warning($"Order {missionId} names no dishes.");
        var mission = new RestaurantMissionData(type, restaurant.CountryId, missionId, characterId, setting);
        foreach (var dish in mission.CookOrders) dish.WaitsForPlayer = surroundings.IsTutorial;
        return mission;
    }
}
