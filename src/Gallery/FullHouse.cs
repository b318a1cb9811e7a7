namespace Gallery;

/// <summary>
/// Keeps a restaurant busy without a player or a server: its foods never end, every dish is begun as soon as there is a stove, and
/// all is granted at once.
/// </summary>
public sealed class FullHouse : ITurn, IMissionServer
{
    const float Step = 0.05f, Breath = 2;
    const int ShortestDish = 8, LongestDish = 25;

    readonly RestaurantMaster restaurant;
    float breath;

    public FullHouse(MemoryDatabase database, RestaurantMaster restaurant)
    {
        (Database, this.restaurant) = (database, restaurant);
        State = new()
        {
            SuRestaurant = [new() { CountryId = restaurant.CountryId, CountryLevel = restaurant.Level }],
            SuFood = [.. database.FoodMasterTable.All.Select(food => new UserFood { FoodId = food.FoodId, Quantity = int.MaxValue / 2 })],
        };
        this.Staff(restaurant.CountryId);
        this.FillOrders(restaurant.CountryId);
    }

    public MemoryDatabase Database { get; }
    public UserData State { get; }
    public DateTime Now { get; private set; } = new(2026, 4, 1);
    public Random Random { get; } = new(1);

    public RestaurantSurroundings Surroundings => new(State, Database, null, this, Random, () => Now, FindRoute);

    /// <summary>Lets so much time pass at once.</summary>
    public void Begin(RestaurantModel model, float seconds)
    {
        for (var passed = 0f; passed < seconds; passed += Step)
        {
            Go(model, Step);
            model.Step(Step);
        }
    }

    /// <summary>The clock goes on, and now and then a dish is begun.</summary>
    public void Go(RestaurantModel model, float seconds)
    {
        Now += TimeSpan.FromSeconds(seconds);
        if ((breath -= seconds) > 0) return;
        breath = Breath;
        if (this.HasFreeStove(restaurant.CountryId) && model.Missions.GetAllCookOrder().FirstOrDefault(dish => dish.Status == StatusType.None) is { } dish)
            model.StartCook(dish).Forget();
    }

    public Task<bool> StartCooking(CookOrder dish) => Grant(() =>
    {
        OrderSteps.BeginDish(this, restaurant.CountryId, dish.MissionId, dish.Number, cooked: []);
        var finish = Dates.Write(Now.AddSeconds(Random.Next(ShortestDish, LongestDish)));
        State.SuRestaurantCooking = [.. State.SuRestaurantCooking!.Select(cooking =>
            (cooking.MissionId, cooking.CookingNumber) == (dish.MissionId, dish.Number) ? cooking with { CookingFinishAt = finish } : cooking)];
    });

    public Task<bool> FinishCooking(CookOrder dish) =>
        Grant(() => OrderSteps.FinishDish(this, restaurant.CountryId, dish.MissionId, dish.Number));

    public Task<bool> EndCooking(CookOrder dish) =>
        Grant(() => OrderSteps.EndDish(this, restaurant.CountryId, dish.MissionId, dish.Number));

    public Task<bool> Shorten(CookOrder dish, CookingShortenMethodType method) =>
        Grant(() => OrderSteps.ShortenDishForFree(this, restaurant.CountryId, dish.MissionId, dish.Number));

    public Task<bool> Cancel(RestaurantMissionData mission, MissionCancelMethodType method) => Task.FromResult(false);

    public Task<bool> StartKeyMission(int countryId) => Task.FromResult(false);

    public Task<bool> EndKeyMission(int countryId) => Task.FromResult(false);

    static Task<IReadOnlyList<Cell>?> FindRoute(FloorMap floor, Cell from, Cell to) => Task.FromResult(PathFinder.FindPath(floor, from, to));

    Task<bool> Grant(Action step)
    {
        step();
        State.UpdateIncremental(new(), Now);
        return Task.FromResult(true);
    }
}
