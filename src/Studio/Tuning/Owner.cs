namespace Studio.Tuning;

/// <summary>
/// Somebody who looks after his restaurants three times a day. He spends his hearts on stages, wins what his orders lack where
/// the game sends him, and never pays a crystal.
/// </summary>
sealed class Owner(MemoryDatabase database, StageOdds odds, int seed)
{
    /// <summary>The hours at which he comes. The first day begins with the middle one.</summary>
    static readonly int[] Hours = [8, 13, 20];

    static readonly TimeSpan FirstVisit = TimeSpan.FromMinutes(45), Visit = TimeSpan.FromMinutes(15);

    /// <summary>Into a stage and out of it.</summary>
    static readonly TimeSpan Way = TimeSpan.FromSeconds(30);

    static readonly DateTime Begin = new(2030, 1, 1, Hours[1], 0, 0);

    readonly Household house = new(database, seed, Begin);
    bool isOnward;

    public IReadOnlyDictionary<(int Country, int Level), TimeSpan> Levels => house.Levels;

    /// <summary>The first moment at which a restaurant had no order that he could work on.</summary>
    public string? Idle { get; private set; }

    public void Live(int days)
    {
        Stay(Begin + FirstVisit, isEnough: () => Levels.Count > 0);
        foreach (var visit in Enumerable.Range(0, days).SelectMany(day => Hours.Select(hour => Begin.Date.AddDays(day).AddHours(hour))))
        {
            if (visit <= house.Now) continue;
            house.WaitUntil(visit);
            Stay(visit + Visit, isEnough: () => false);
        }
    }

    void Stay(DateTime end, Func<bool> isEnough)
    {
        while (house.Now < end && !isEnough())
        {
            int[] countries = [.. house.State.SuRestaurant!.OrderBy(IsGrown).SelectMany(restaurant => ByNeed(restaurant.CountryId)).Distinct()];
            foreach (var country in countries) LookAfter(country);
            if (Play(countries)) continue;
            var done = house.State.SuRestaurantCooking!.Select(dish => Dates.Read(dish.CookingFinishAt)).DefaultIfEmpty(DateTime.MaxValue).Min();
            if (done > end) return;
            house.WaitUntil(done);
        }
    }

    bool IsGrown(UserRestaurant restaurant) => database.RestaurantMasterTable.IsMaxLevel(restaurant.CountryId, restaurant.CountryLevel);

    /// <summary>A restaurant after those that keep it from growing.</summary>
    IEnumerable<int> ByNeed(int country) =>
    [
        .. from condition in RestaurantRules.ExtendConditions(database, house.State.FindUserRestaurant(country)!)
           where house.State.FindUserRestaurant(condition.CountryId) is { } other && other.CountryLevel < condition.Level
           from needed in ByNeed(condition.CountryId)
           select needed,
        country,
    ];

    void LookAfter(int country)
    {
        do house.Serve(country); while (house.Grow(country));
        foreach (var (order, dish) in Wishes(country))
            if (house.HasFreeStove(country) && RestaurantRules.CanCook(database, house.State.SuFood, dish.CookingId, dish.Count).IsEnough)
                house.Cook(house.State.FindUserMission(country, order.MissionId)!, dish, isFirst: false);

        var canGoOn = house.State.FindUserRestaurantCookings(country).Length > 0 || house.Waiting(country).Any(wish => house.CanWin(country, wish.Dish));
        if (!canGoOn) Idle ??= $"country {country} at level {house.State.FindUserRestaurant(country)!.CountryLevel} after {house.Age:d\\.hh\\:mm}";
    }

    /// <summary>The dishes to cook next, the special guest's first. While only they keep the house from growing, nobody else is served.</summary>
    List<(UserMission Order, OrderedDish Dish)> Wishes(int country)
    {
        var wishes = house.Waiting(country).OrderBy(wish => house.IsNormal(wish.Order.MissionId)).ToList();
        var isGrowing = house.State.FindUserMissions(country).Any(order => order.IsOpen && !house.IsNormal(order.MissionId))
            && RestaurantRules.CanExtend(database, house.State, country);
        return isGrowing ? wishes.FindAll(wish => !house.IsNormal(wish.Order.MissionId)) : wishes;
    }

    /// <summary>Spends a heart, by turns on what the orders lack and on the next stage, which gives it back when cleared.</summary>
    bool Play(IReadOnlyList<int> countries)
    {
        isOnward = !isOnward;
        var (lacking, next) = (countries.Select(StageFor), countries.Select(house.NextStage));
        var stage = (isOnward ? next.Concat(lacking) : lacking.Concat(next)).FirstOrDefault(stage => stage != 0);
        if (stage == 0 || !house.TryTakeHeart()) return false;
        var (clears, time) = odds[stage];
        house.Wait(time + Way);
        if (house.Random.NextSingle() < clears) house.Clear(stage);
        return true;
    }

    /// <summary>
    /// Where the dish sends him that pays most for what it lacks: on through the course while its foods are out of reach.
    /// 0 when nothing is lacking.
    /// </summary>
    int StageFor(int country)
    {
        var dishes = Wishes(country).Select(wish => wish.Dish).Where(dish => house.Lacking(dish).Any()).ToList();
        if (dishes.Count == 0) return 0;
        var dish = dishes.Where(dish => house.CanWin(country, dish)).OrderByDescending(dish => dish.RewardFund / house.Lacking(dish).Count()).FirstOrDefault();
        return dish.Number == 0 ? house.NextStage(country) : FoodStages.Find(database, house.State, country, house.Lacking(dish).First());
    }
}
