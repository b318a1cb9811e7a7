namespace Game;

/// <summary>The way of a dish from the stove to the empty plate: who may take it next, and what the server is told.</summary>
public sealed partial class RestaurantModel
{
    static readonly TimeSpan AskAgain = TimeSpan.FromSeconds(10);

    readonly Subject<string> onSound = new();
    readonly Subject<CookOrder> onStartCook = new(), onFinishCook = new(), onFinishServe = new(), onFinishEat = new();
    readonly Subject<CharacterCustomer> onSit = new();
    readonly Subject<CharacterBase> onEnter = new(), onFinishExit = new();

    /// <summary>An effect to be heard now.</summary>
    public Observable<string> OnSound => onSound;

    /// <summary>The server has let a dish be begun.</summary>
    public Observable<CookOrder> OnStartCook => onStartCook;

    /// <summary>The server knows that a dish is done.</summary>
    public Observable<CookOrder> OnFinishCook => onFinishCook;

    /// <summary>A dish stands before its guest.</summary>
    public Observable<CookOrder> OnFinishServe => onFinishServe;

    /// <summary>A guest has paid for a dish.</summary>
    public Observable<CookOrder> OnFinishEat => onFinishEat;

    /// <summary>A guest has taken his seat.</summary>
    public Observable<CharacterCustomer> OnSit => onSit;

    /// <summary>Somebody has come onto the floor, or left it.</summary>
    public Observable<CharacterBase> OnEnter => onEnter;
    public Observable<CharacterBase> OnFinishExit => onFinishExit;

    /// <summary>Puts a dish on the stove.</summary>
    public async Task<StartCookResult> StartCook(CookOrder order)
    {
        if (order.Status != StatusType.None || order.IsAsking || !Missions.RestaurantMissionDatas.Contains(order.Mission)) return StartCookResult.Refused;
        if (surroundings.Player.FindUserRestaurantCookings(restaurant.CountryId).Length >= Dishes.MaxDishes) return StartCookResult.Full;
        if (!await Request(order, surroundings.Server.StartCooking)) return StartCookResult.Refused;
        if (!isCleared) onStartCook.OnNext(order);
        return StartCookResult.Started;
    }

    public async Task<bool> ApiShortenCooking(CookOrder order, CookingShortenMethodType method)
    {
        if (!await Request(order, asked => surroundings.Server.Shorten(asked, method))) return false;
        order.WaitsForPlayer = false;
        return true;
    }

    public Task<bool> ApiMissionCancel(RestaurantMissionData mission, MissionCancelMethodType method) => surroundings.Server.Cancel(mission, method);

    public Task<bool> ApiMissionStart() => surroundings.Server.StartKeyMission(restaurant.CountryId);

    /// <summary>Lets the house grow.</summary>
    public Task<bool> ApiMissionEnd() => surroundings.Server.EndKeyMission(restaurant.CountryId);

    internal void Sound(string name) => onSound.OnNext(name);

    /// <summary>Some dish of the cook is on the stove, done or not.</summary>
    internal bool IsCookingAny(CharacterStaff cook, CookOrder? except = null)
    {
        foreach (var order in Missions.GetAllCookOrder())
            if (order != except && order.Cook == cook && order is { Status: StatusType.CookingStart, Place: null, IsResting: false }) return true;
        return false;
    }

    /// <summary>A dish of the cook that is done and has somewhere to go.</summary>
    internal CookOrder? FindFinished(CharacterStaff cook)
    {
        if (IsStartAd) return null;
        foreach (var order in Missions.GetAllCookOrder())
            if (order.Cook == cook && order is { Status: StatusType.CookingStart, Place: null, IsFree: true, IsResting: false } && !order.IsCooking(Now) && FindSpot(order) is not null)
                return order;
        return null;
    }

    /// <summary>Where a dish goes next: from the stove to a counter, unless its guest sits at one; from there to the guest.</summary>
    internal FurnitureActionReservation? FindSpot(CookOrder order)
    {
        var before = SeatOf(order)?.Links ?? [];
        var isServed = order.Status is StatusType.Serve or StatusType.Eat || before is [{ Furniture.Type: FurnitureType.Counter }, ..];
        return isServed ? FirstFree(before) : order.Counter?.GetFreeActionPosition(ActionType.Storage, Random);
    }

    /// <summary>Asked for in every frame while a dish waits for a place.</summary>
    static FurnitureActionReservation? FirstFree(IReadOnlyList<FurnitureActionReservation> spots)
    {
        for (var i = 0; i < spots.Count; i++)
            if (spots[i].IsFree) return spots[i];
        return null;
    }

    /// <summary>The dish that has waited longest on one of the waiter's counters.</summary>
    internal CookOrder? FindServe(CharacterStaff waiter)
    {
        CookOrder? first = null;
        foreach (var order in Missions.GetAllCookOrder())
            if (order is { Status: StatusType.CookingFinish, IsFree: true, Place.ActionType: ActionType.Storage } && Serves(waiter, order) && HasRoom(order)
                && (first is null || order.FinishAt < first.FinishAt))
                first = order;
        return first;
    }

    /// <summary>The dish that a guest eats next. One for which there was no room before him comes as soon as there is.</summary>
    internal CookOrder? FindMeal(CharacterCustomer guest)
    {
        foreach (var order in Missions.GetAllCookOrder())
        {
            if (order.Mission != guest.Mission || order is not { Status: StatusType.Eat, IsFree: true, IsResting: false }) continue;
            if (order.Place is null) order.Put(FindSpot(order));
            if (order.Place is not null) return order;
        }
        return null;
    }

    /// <summary>The cook has set the dish down and goes on; the server is told beside.</summary>
    internal async Task FinishCooking(CookOrder order)
    {
        // A late reply may have told that the server knows already.
        if (order.Status == StatusType.CookingStart && !await Request(order, surroundings.Server.FinishCooking))
        {
            // Done by a clock that was ahead and has been put right since: back on the stove.
            if (order.IsCooking(Now)) order.Put(null);
            else order.Refuse(Now + AskAgain);
            // Before its guest it would keep the place of his next dish.
            if (order is { IsResting: true, Place.ActionType: not ActionType.Storage }) order.Put(null);
            return;
        }
        if (isCleared) return;
        onFinishCook.OnNext(order);
        if (order.Place is { ActionType: not ActionType.Storage }) FinishServe(order);
    }

    internal void FinishServe(CookOrder order)
    {
        Missions.SetCookOrderStatus(order, StatusType.Eat);
        onFinishServe.OnNext(order);
    }

    /// <summary>The guest pays. When the server refuses, he eats once more; after that the dish rests until the next start.</summary>
    internal async Task FinishEat(CookOrder order)
    {
        if (order.Status != StatusType.Eat) return; // a late reply has told that it was paid before
        if (!await Request(order, surroundings.Server.EndCooking)) order.Refuse(Now);
        else if (!isCleared) onFinishEat.OnNext(order);
    }

    internal void Sit(CharacterCustomer guest)
    {
        if (guest.Mission is not { } mission) return;
        characterStates.SetState(mission.MissionId, CharacterStateController.CharacterState.Sit, guest.Seat!.Id);
        onSit.OnNext(guest);
    }

    internal void Exit(CharacterCustomer guest)
    {
        characterModelList.Remove(guest);
        askedIn.Remove(guest);
        guestsIn = 0;
        onFinishExit.OnNext(guest);
    }

    /// <summary>One request for a dish at a time. After the restaurant has been left nobody is told.</summary>
    static async Task<bool> Request(CookOrder order, Func<CookOrder, Task<bool>> send)
    {
        if (order.IsAsking) return false;
        order.IsAsking = true;
        try
        {
            if (!await send(order)) return false;
            order.Grant();
            return true;
        }
        finally
        {
            order.IsAsking = false;
        }
    }

    /// <summary>
    /// Tells the server again of a finished dish that it has refused before. One that a late reply calls finished, or whose waiter
    /// was called away, goes where it would be by now.
    /// </summary>
    void LookAfterDishes()
    {
        foreach (var order in Missions.GetAllCookOrder())
            if (order is { Status: StatusType.CookingStart, Place: not null, IsFree: true, IsResting: false } && Now >= order.AskAgainAt)
                FinishCooking(order).Forget();
            else if (order is { Status: StatusType.CookingFinish, Place: null, IsFree: true } or { Status: StatusType.Serve, IsFree: true }) Resume(order);
    }

    /// <summary>A cook whose stoves can make the dish, or else the main cook; and the counter on which it will stand.</summary>
    void Assign(CookOrder order)
    {
        if (order.Cook is not null) return;
        var cooks = characterModelList.OfType<CharacterStaff>().Where(staff => staff.CharacterRole == CharacterRole.Cook).ToArray();
        var stoves = surroundings.Masters.CookingFurnitureMasterTable.All.Where(row => row.CookingId == order.CookingId).Select(row => row.LayoutId).ToHashSet();
        var cook = cooks.FirstOrDefault(cook => cook.Kitchenwares.Any(stove => stoves.Contains(stove.LayoutId))) ?? cooks.FirstOrDefault(cook => cook.IsMain);
        order.Cook = cook;
        order.Counter = cook is { Counters.Count: > 0 } ? cook.Counters[Random.Next(cook.Counters.Count)] : null;
    }

    /// <summary>Puts a dish where it would be by now. What a waiter carried stands before the guest.</summary>
    void Resume(CookOrder order)
    {
        if (order.Status is not (StatusType.CookingFinish or StatusType.Serve or StatusType.Eat)) return;
        order.Put(FindSpot(order));
        if (order.Place is not { ActionType: ActionType.Storage }) Missions.SetCookOrderStatus(order, StatusType.Eat);
    }

    FurnitureActionReservation? SeatOf(CookOrder order)
    {
        foreach (var character in characterModelList)
            if (character is CharacterCustomer guest && guest.Mission == order.Mission) return guest.Seat;
        return null;
    }

    /// <summary>The main waiter also takes what no other would.</summary>
    bool Serves(CharacterStaff waiter, CookOrder order) =>
        HasCounter(waiter, order) || waiter.IsMain && !characterModelList.OfType<CharacterStaff>().Any(other => HasCounter(other, order));

    static bool HasCounter(CharacterStaff staff, CookOrder order) =>
        staff.CharacterRole == CharacterRole.Waiter && staff.Counters.Contains(order.Place!.Furniture);

    /// <summary>Its guest sits, or will sit, before a free place.</summary>
    bool HasRoom(CookOrder order) => SeatOf(order) is { } seat && FirstFree(seat.Links) is not null;
}
