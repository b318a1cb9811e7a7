namespace Studio.Tuning;

/// <summary>The restaurants of one player under the game's own rules, with a clock that the simulation turns.</summary>
sealed class Household : ITurn
{
    /// <summary>Carrying the dishes and eating them; the stories and the new room.</summary>
    static readonly TimeSpan Meal = TimeSpan.FromSeconds(30), Growth = TimeSpan.FromMinutes(2);

    const int StagesOfTutorial = 2;

    readonly DateTime begin;
    readonly Dictionary<(int Country, int Level), TimeSpan> levels = [];

    public Household(MemoryDatabase database, int seed, DateTime begin)
    {
        (Database, Random, Now, this.begin) = (database, new(seed), begin, begin);
        State = UserData.OfNewPlayer(Now);
        this.Staff(RulesDefine.DEFAULT_COUNTRY);
        this.FillOrders(RulesDefine.DEFAULT_COUNTRY);
        for (var i = 0; i < StagesOfTutorial; i++) Clear(NextStage(RulesDefine.DEFAULT_COUNTRY));
    }

    public MemoryDatabase Database { get; }
    public UserData State { get; }
    public DateTime Now { get; private set; }
    public Random Random { get; }

    public TimeSpan Age => Now - begin;

    /// <summary>When each restaurant reached its levels.</summary>
    public IReadOnlyDictionary<(int Country, int Level), TimeSpan> Levels => levels;

    public void Wait(TimeSpan time) => Now += time;

    public void WaitUntil(DateTime moment) => Now = Now > moment ? Now : moment;

    /// <summary>Brings what is done to the tables, and takes the money.</summary>
    public void Serve(int country)
    {
        UserRestaurantCooking[] done = [.. State.FindUserRestaurantCookings(country).Where(dish => Dates.HasCome(dish.CookingFinishAt, Now))];
        foreach (var cooked in done)
        {
            this.PutOnCounter(State.FindUserMission(country, cooked.MissionId)!, cooked.CookingNumber);
            var dish = DishesOf(cooked.MissionId).First(dish => dish.Number == cooked.CookingNumber);
            foreach (var payment in this.Eat(State.FindUserMission(country, cooked.MissionId)!, dish)) this.Add(ObjectType.Fund, country, payment);
        }
        if (done.Length > 0) Wait(Meal);
    }

    /// <summary>Lets the special guest in when there are enough medals, and the house grow when he has eaten. True when it has grown.</summary>
    public bool Grow(int country)
    {
        var restaurant = State.FindUserRestaurant(country)!;
        var special = Database.MissionKeyMasterTable.FindByCountryIdAndLevel(country, restaurant.CountryLevel)!;
        if (State.FindUserMission(country, special.MissionId) is not { } order)
        {
            if (RestaurantRules.CanBeginKeyMission(Database, restaurant)) this.AddOrder(special.MissionId, country);
            return false;
        }
        if (!RestaurantRules.IsComplete(order, Database.MissionAchievementSettingMasterTable.FindByMissionId(special.MissionId))
            || State.FindUserRestaurantCookings(country).Length > 0 || !RestaurantRules.CanExtend(Database, State, country)) return false;

        this.TryTakeFund(country, special.Fund);
        var opened = this.Expand(country);
        Wait(Growth);
        foreach (var grown in opened.Append(country)) levels[(grown, State.FindUserRestaurant(grown)!.CountryLevel)] = Age;
        return true;
    }

    public void Clear(int stage)
    {
        foreach (var reward in this.ClearStage(stage, new(1, true, false, false), isFeverFinish: false))
            this.Add((ObjectType)reward.RewardObjectType, reward.RewardObjectId, reward.RewardQuantity);
    }

    /// <summary>The first stage not yet cleared; 0 at the end of the course.</summary>
    public int NextStage(int country) =>
        Database.StageMasterTable.GetStageMastersForCountryId(country).Select(stage => stage.StageId).FirstOrDefault(stage => !this.IsCleared(stage));

    /// <summary>The dishes that wait to be cooked, each with its order.</summary>
    public IEnumerable<(UserMission Order, OrderedDish Dish)> Waiting(int country) =>
        from order in State.FindUserMissions(country)
        where order.IsOpen
        from dish in DishesOf(order.MissionId)
        where order.GetStatus(dish.Number) == (int)StatusType.None
        select (order, dish);

    public IEnumerable<int> Lacking(OrderedDish dish) =>
        from part in Database.CookingRecipeMasterTable.FindRangeByCookingId(dish.CookingId)
        where this.CountFoods(part.FoodId) < part.Quantity * dish.Count
        select part.FoodId;

    /// <summary>Whether all foods of a dish are there or can be won.</summary>
    public bool CanWin(int country, OrderedDish dish) => Lacking(dish).All(food => FoodStages.Find(Database, State, country, food) != 0);

    IEnumerable<OrderedDish> DishesOf(int mission) => Database.MissionAchievementSettingMasterTable.FindByMissionId(mission).GetDishes();
}
