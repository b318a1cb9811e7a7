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
        if (this.HasFreeStove(restaurant.CountryId) && model.Missions.GetAllCookOrder().FirstOrDefault(order => order.Status == StatusType.None) is { } order)
            model.StartCook(order).Forget();
    }

    public Task<bool> StartCooking(CookOrder order) => Grant(() =>
    {
        OrderSteps.BeginDish(this, restaurant.CountryId, order.MissionId, order.Number, cooked: []);
        var finish = Dates.Write(Now.AddSeconds(Random.Next(ShortestDish, LongestDish)));
        State.SuRestaurantCooking = [.. State.SuRestaurantCooking!.Select(dish =>
            (dish.MissionId, dish.CookingNumber) == (order.MissionId, order.Number) ? dish with { CookingFinishAt = finish } : dish)];
    });

    public Task<bool> FinishCooking(CookOrder order) =>
        Grant(() => OrderSteps.FinishDish(this, restaurant.CountryId, order.MissionId, order.Number));

    public Task<bool> EndCooking(CookOrder order) =>
        Grant(() => OrderSteps.EndDish(this, restaurant.CountryId, order.MissionId, order.Number));

    public Task<bool> Shorten(CookOrder order, CookingShortenMethodType method) =>
        Grant(() => OrderSteps.ShortenDishForFree(this, restaurant.CountryId, order.MissionId, order.Number));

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
