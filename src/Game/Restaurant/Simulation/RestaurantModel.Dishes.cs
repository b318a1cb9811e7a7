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
    public async Task<StartCookResult> StartCook(CookOrder dish)
    {
        if (dish.Status != StatusType.None || dish.IsAsking || !Missions.RestaurantMissionDatas.Contains(dish.Mission)) return StartCookResult.Refused;
        if (surroundings.Player.FindUserRestaurantCookings(restaurant.CountryId).Length >= Dishes.MaxDishes) return StartCookResult.Full;
        if (!await Request(dish, surroundings.Server.StartCooking)) return StartCookResult.Refused;
        if (!isCleared) onStartCook.OnNext(dish);
        return StartCookResult.Started;
    }

    public async Task<bool> ApiShortenCooking(CookOrder dish, CookingShortenMethodType method)
    {
        if (!await Request(dish, asked => surroundings.Server.Shorten(asked, method))) return false;
        dish.WaitsForPlayer = false;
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
        foreach (var dish in Missions.GetAllCookOrder())
            if (dish != except && dish.Cook == cook && dish is { Status: StatusType.CookingStart, Place: null, IsResting: false }) return true;
        return false;
    }

    /// <summary>A dish of the cook that is done and has somewhere to go.</summary>
    internal CookOrder? FindFinished(CharacterStaff cook)
    {
        if (IsStartAd) return null;
        foreach (var dish in Missions.GetAllCookOrder())
            if (dish.Cook == cook && dish is { Status: StatusType.CookingStart, Place: null, IsFree: true, IsResting: false } && !dish.IsCooking(Now) && FindSpot(dish) is not null)
                return dish;
        return null;
    }

    /// <summary>Where a dish goes next: from the stove to a counter, unless its guest sits at one; from there to the guest.</summary>
    internal FurnitureActionReservation? FindSpot(CookOrder dish)
    {
        var before = SeatOf(dish)?.Links ?? [];
        var isServed = dish.Status is StatusType.Serve or StatusType.Eat || before is [{ Furniture.Type: FurnitureType.Counter }, ..];
        return isServed ? FirstFree(before) : dish.Counter?.GetFreeActionPosition(ActionType.Storage, Random);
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
        foreach (var dish in Missions.GetAllCookOrder())
            if (dish is { Status: StatusType.CookingFinish, IsFree: true, Place.ActionType: ActionType.Storage } && Serves(waiter, dish) && HasRoom(dish)
                && (first is null || dish.FinishAt < first.FinishAt))
                first = dish;
        return first;
    }

    /// <summary>The dish that a guest eats next. One for which there was no room before him comes as soon as there is.</summary>
    internal CookOrder? FindMeal(CharacterCustomer guest)
    {
        foreach (var dish in Missions.GetAllCookOrder())
        {
            if (dish.Mission != guest.Mission || dish is not { Status: StatusType.Eat, IsFree: true, IsResting: false }) continue;
            if (dish.Place is null) dish.Put(FindSpot(dish));
            if (dish.Place is not null) return dish;
        }
        return null;
    }

    /// <summary>The cook has set the dish down and goes on; the server is told beside.</summary>
    internal async Task FinishCooking(CookOrder dish)
    {
        // A late reply may have told that the server knows already.
        if (dish.Status == StatusType.CookingStart && !await Request(dish, surroundings.Server.FinishCooking))
        {
            // Done by a clock that was ahead and has been put right since: back on the stove, and its time on the card.
            if (dish.IsCooking(Now))
            {
                dish.Put(null);
                Missions.Tell(dish);
            }
            else dish.Refuse(Now + AskAgain);
            // Before its guest it would keep the place of his next dish.
            if (dish is { IsResting: true, Place.ActionType: not ActionType.Storage }) dish.Put(null);
            return;
        }
        if (isCleared) return;
        onFinishCook.OnNext(dish);
        if (dish.Place is { ActionType: not ActionType.Storage }) FinishServe(dish);
    }

    internal void FinishServe(CookOrder dish)
    {
        Missions.SetCookOrderStatus(dish, StatusType.Eat);
        onFinishServe.OnNext(dish);
    }

    /// <summary>The guest pays. When the server refuses, he eats once more; after that the dish rests until the next start.</summary>
    internal async Task FinishEat(CookOrder dish)
    {
        if (dish.Status != StatusType.Eat) return; // a late reply has told that it was paid before
        if (!await Request(dish, surroundings.Server.EndCooking)) dish.Refuse(Now);
        else if (!isCleared) onFinishEat.OnNext(dish);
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
    static async Task<bool> Request(CookOrder dish, Func<CookOrder, Task<bool>> send)
    {
        if (dish.IsAsking) return false;
        dish.IsAsking = true;
        try
        {
            if (!await send(dish)) return false;
            dish.Grant();
            return true;
        }
        finally
        {
            dish.IsAsking = false;
        }
    }

    /// <summary>
    /// Tells the server again of a finished dish that it has refused before. One that a late reply calls finished, or whose waiter
    /// was called away, goes where it would be by now.
    /// </summary>
    void LookAfterDishes()
    {
        foreach (var dish in Missions.GetAllCookOrder())
            if (dish is { Status: StatusType.CookingStart, Place: not null, IsFree: true, IsResting: false } && Now >= dish.AskAgainAt)
                FinishCooking(dish).Forget();
            else if (dish is { Status: StatusType.CookingFinish, Place: null, IsFree: true } or { Status: StatusType.Serve, IsFree: true }) Resume(dish);
    }

    /// <summary>A cook whose stoves can make the dish, or else the main cook; and the counter on which it will stand.</summary>
    void Assign(CookOrder dish)
    {
        if (dish.Cook is not null) return;
        var cooks = characterModelList.OfType<CharacterStaff>().Where(staff => staff.CharacterRole == CharacterRole.Cook).ToArray();
        var stoves = surroundings.Masters.CookingFurnitureMasterTable.All.Where(row => row.CookingId == dish.CookingId).Select(row => row.LayoutId).ToHashSet();
        var cook = cooks.FirstOrDefault(cook => cook.Kitchenwares.Any(stove => stoves.Contains(stove.LayoutId))) ?? cooks.FirstOrDefault(cook => cook.IsMain);
        dish.Cook = cook;
        dish.Counter = cook is { Counters.Count: > 0 } ? cook.Counters[Random.Next(cook.Counters.Count)] : null;
    }

    /// <summary>Puts a dish where it would be by now. What a waiter carried stands before the guest.</summary>
    void Resume(CookOrder dish)
    {
        if (dish.Status is not (StatusType.CookingFinish or StatusType.Serve or StatusType.Eat)) return;
        dish.Put(FindSpot(dish));
        if (dish.Place is not { ActionType: ActionType.Storage }) Missions.SetCookOrderStatus(dish, StatusType.Eat);
    }

    FurnitureActionReservation? SeatOf(CookOrder dish)
    {
        foreach (var character in characterModelList)
            if (character is CharacterCustomer guest && guest.Mission == dish.Mission) return guest.Seat;
        return null;
    }

    /// <summary>The main waiter also takes what no other would.</summary>
    bool Serves(CharacterStaff waiter, CookOrder dish) =>
        HasCounter(waiter, dish) || waiter.IsMain && !characterModelList.OfType<CharacterStaff>().Any(other => HasCounter(other, dish));

    static bool HasCounter(CharacterStaff staff, CookOrder dish) =>
        staff.CharacterRole == CharacterRole.Waiter && staff.Counters.Contains(dish.Place!.Furniture);

    /// <summary>Its guest sits, or will sit, before a free place.</summary>
    bool HasRoom(CookOrder dish) => SeatOf(dish) is { } seat && FirstFree(seat.Links) is not null;
}
