using Engine;

/// <summary>
/// One restaurant over the server's rules and a clock of its own, without a window. Its player cooks whenever he may, leaves and
/// comes back; the server is slow at times, or refuses.
/// </summary>
sealed class RestaurantLife : ITurn, IMissionServer, IDisposable
{
    const float Frame = 1 / 30f;
    const int Patience = 2, LongestWay = 180;

    readonly RestaurantMaster restaurant;
    readonly UserData player;
    readonly Queue<(DateTime At, Action Arrive)> replies = [];
    readonly Dictionary<CharacterBase, DateTime> idleSince = [];
    readonly Dictionary<CookOrder, DateTime> doneSince = [];
    readonly HashSet<(int, int)> refused = [];
    RestaurantModel model = null!;
    double sinceCheck;

    /// <param name="player">What the game's screens read; a state of its own where there are none.</param>
    public RestaurantLife(MemoryDatabase database, RestaurantMaster restaurant, int seed, double refusals = 0, UserData? player = null)
    {
        (Database, this.restaurant, Random, Refusals) = (database, restaurant, new(seed), refusals);
        State = new()
        {
            SuUserParam = new() { StonePurchase = 1_000_000, TutorialStep = RulesDefine.TutorialEndStep }, SuRestaurant = [new() { CountryId = restaurant.CountryId, CountryLevel = restaurant.Level }],
            SuFood = [.. database.FoodMasterTable.All.Select(food => new UserFood { FoodId = food.FoodId, Quantity = 1_000_000 })],
        };
        this.Staff(restaurant.CountryId);
        this.FillOrders(restaurant.CountryId);
        this.player = player ?? new();
        this.player.OverwriteFrom(Wire.Copy(State));
        Return();
    }

    public MemoryDatabase Database { get; }
    public UserData State { get; }
    public DateTime Now { get; private set; } = new(2026, 4, 1, 9, 0, 0);
    public Random Random { get; }

    /// <summary>The share of requests that the server refuses.</summary>
    public double Refusals { get; set; }

    /// <summary>How far the game's clock is ahead of the server's, until a refusal puts it right.</summary>
    public TimeSpan Ahead { get; set; }

    public int Eaten { get; private set; }

    public RestaurantModel Model => model;

    public CharacterCustomer GuestOf(CookOrder dish) => model.CharacterModelList.OfType<CharacterCustomer>().Single(guest => guest.Mission == dish.Mission);

    /// <summary>Lets time pass, and looks at everything once a second.</summary>
    public void Run(double seconds, Action? everySecond = null)
    {
        for (double passed = 0; passed < seconds; passed += Frame)
        {
            Now += TimeSpan.FromSeconds(Frame);
            while (replies.TryPeek(out var reply) && reply.At <= Now) replies.Dequeue().Arrive();
            model.Step(Frame);
            if ((sinceCheck += Frame) < 1) continue;
            sinceCheck = 0;
            Check();
            everySecond?.Invoke();
        }
    }

    /// <summary>The player cooks all that he can, and has some of it finished early.</summary>
    public void Play()
    {
        foreach (var dish in model.Missions.GetAllCookOrder().ToArray())
        {
            if (dish.Mission.IsKeyMission && State.FindUserMission(restaurant.CountryId, dish.MissionId) is not { IsOpen: true }) model.ApiMissionStart().Forget();
            else if (dish is { Status: StatusType.None, IsAsking: false } && Random.Next(5) == 0) model.StartCook(dish).Forget();
            else if (dish.IsCooking(Now) && Random.Next(20) == 0) model.ApiShortenCooking(dish, CookingShortenMethodType.Donuts).Forget();
        }
    }

    public void Leave(TimeSpan pause)
    {
        model.Dispose();
        Now += pause;
        Return();
    }

    /// <summary>The window is hidden for a while, and its frames stand still.</summary>
    public void Minimise(TimeSpan pause)
    {
        Now += pause;
        idleSince.Clear();
        doneSince.Clear();
    }

    void Return()
    {
        idleSince.Clear();
        doneSince.Clear();
        refused.Clear();
        var furniture = new FurnitureManager();
        furniture.SetLayout(Database, restaurant.CountryId, restaurant.Level);
        var floor = new FloorMap();
        furniture.Block(floor);
        model = new(new(player, Database, UtilPreferences.Instance, this, Random, () => Now + Ahead, Search), restaurant, furniture, floor);
        model.OnFinishEat.Subscribe(_ => Eaten++);
    }

    static Task<IReadOnlyList<Cell>?> Search(FloorMap floor, Cell from, Cell to) => Task.FromResult(PathFinder.FindPath(floor, from, to));

    public void Dispose() => model.Dispose();

    void Check()
    {
        foreach (var person in model.CharacterModelList)
        {
            Expect(person.IsSitting || !IsWalled(person), $"{person} stands in furniture");
            Expect(!CouldWork(person) || model.Works.IsBusy(person) || Now - Since(idleSince, person) < TimeSpan.FromSeconds(Patience), $"{person} stands idle");
            if (!CouldWork(person) || model.Works.IsBusy(person)) idleSince.Remove(person);
        }
        Expect(model.CharacterModelList.DistinctBy(person => person.CharacterId).Count() == model.CharacterModelList.Count, "somebody is here twice");

        var dishes = model.Missions.GetAllCookOrder().ToArray();
        foreach (var spot in model.Furniture.Furnitures.SelectMany(furniture => furniture.ActionReservations))
        {
            Expect(spot.Holder is null || model.CharacterModelList.Contains(spot.Holder), $"{spot.Holder} has left and keeps {spot.Furniture}");
            Expect(spot.Holder is null || model.Works.IsBusy(spot.Holder) || spot.Holder.Seat == spot, $"{spot.Holder} keeps {spot.Furniture} for nothing");
            Expect(spot.Dish is null || spot.Dish.Place == spot && dishes.Contains(spot.Dish), $"{spot.Dish} is forgotten on {spot.Furniture}");
            Expect(spot.Dish is not ({ Status: StatusType.None or StatusType.CookingEnd } or { Status: StatusType.Serve, Hands: null }), $"{spot.Dish} stands on {spot.Furniture}");
        }
        foreach (var dish in dishes)
        {
            var isDone = dish.Status is not (StatusType.None or StatusType.CookingEnd) && !dish.IsCooking(Now);
            if (!isDone || refused.Contains((dish.MissionId, dish.Number))) doneSince.Remove(dish);
            else Expect(Now - Since(doneSince, dish) < TimeSpan.FromSeconds(LongestWay), $"{dish} has not been eaten");
        }
    }

    bool CouldWork(CharacterBase person) => person switch
    {
        CharacterStaff { CharacterRole: CharacterRole.Cook } cook => model.IsCookingAny(cook),
        CharacterStaff { CharacterRole: CharacterRole.Waiter } waiter => model.FindServe(waiter) is not null,
        CharacterCustomer { CustomerType: CustomerType.Normal, IsSitting: true } guest => model.FindMeal(guest) is not null,
        _ => false,
    };

    bool IsWalled(CharacterBase person) => model.Floor.IsFurniture(person.CurrentMassPosition.Y, person.CurrentMassPosition.X);

    DateTime Since<T>(Dictionary<T, DateTime> times, T key) where T : notnull => times.TryGetValue(key, out var since) ? since : times[key] = Now;

    void Expect(bool isRight, string fault) => Assert.True(isRight, $"{Now:HH:mm:ss} in country {restaurant.CountryId}, level {restaurant.Level}: {fault}.");

    public Task<bool> StartCooking(CookOrder dish) => Answer(dish, () => OrderSteps.BeginDish(this, restaurant.CountryId, dish.MissionId, dish.Number, cooked: []));

    public Task<bool> FinishCooking(CookOrder dish) => Answer(dish, () => OrderSteps.FinishDish(this, restaurant.CountryId, dish.MissionId, dish.Number));

    public Task<bool> EndCooking(CookOrder dish) => Answer(dish, () =>
    {
        foreach (var payment in OrderSteps.EndDish(this, restaurant.CountryId, dish.MissionId, dish.Number)) this.Add(ObjectType.Fund, restaurant.CountryId, payment);
    });

    public Task<bool> Shorten(CookOrder dish, CookingShortenMethodType method) =>
        Answer(dish, () => OrderSteps.ShortenDish(this, restaurant.CountryId, dish.MissionId, dish.Number, (int)method));

    public Task<bool> Cancel(RestaurantMissionData mission, MissionCancelMethodType method) =>
        Reply(() => OrderSteps.Cancel(this, mission.CountryId, mission.MissionId, (int)method));

    public Task<bool> StartKeyMission(int countryId) => Reply(() => OrderSteps.BeginSpecial(this, countryId));

    public Task<bool> EndKeyMission(int countryId) => throw new NotSupportedException();

    Task<bool> Answer(CookOrder dish, Action step)
    {
        if (Random.NextDouble() >= Refusals) return Reply(step);
        refused.Add((dish.MissionId, dish.Number));
        Ahead = default;
        return Task.FromResult(false);
    }

    /// <summary>
    /// The server acts at once, its reply comes later; one after the other, as they were asked for. It refuses only a dish for which
    /// there is no stove, because the reply to the one before was still on its way.
    /// </summary>
    Task<bool> Reply(Action step)
    {
        var before = Wire.Copy(State);
        try
        {
            step();
        }
        catch (Refusal refusal)
        {
            Expect(refusal.Code == ErrorCodeDefine.Common.ExcessError, refusal.Message);
            return Task.FromResult(false);
        }
        var changes = State.ChangesSince(before, Now);
        State.SuMission = [.. State.SuMission!.Where(mission => mission.IsOpen)];

        var answer = new TaskCompletionSource<bool>();
        var at = Now.AddSeconds(Random.Next(20) == 0 ? 8 : 0.1);
        if (replies.Count > 0 && replies.Last().At > at) at = replies.Last().At;
        replies.Enqueue((at, () =>
        {
            player.UpdateIncremental(changes, Now);
            answer.SetResult(true);
        }));
        return answer.Task;
    }
}
