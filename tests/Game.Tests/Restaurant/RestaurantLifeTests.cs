using System.Numerics;
using Engine;

public sealed class RestaurantLifeTests : IDisposable
{
    internal static readonly Lazy<MemoryDatabase> Masters = new(() =>
        new(File.ReadAllBytes(Path.Combine(new TestMachine().ContentFolders[^1], "..", "RawAssets", "MasterData.bytes"))));

    readonly Driver driver = new(new TestMachine(), typeof(SceneCustomBase).Assembly);
    readonly List<string> errors = [];

    public RestaurantLifeTests() => Log.Written += Note;

    public static IEnumerable<TheoryDataRow<int, int, int>> Floors => Masters.Value.RestaurantMasterTable.All
        .GroupBy(row => row.CountryId)
        .SelectMany(country => country.Select(row => new TheoryDataRow<int, int, int>(row.CountryId, row.Level, row.Level == country.Max(other => other.Level) ? 60 : 10)));

    /// <summary>Nobody waits beside work, nothing is done twice, and every dish finds its guest.</summary>
    [Theory]
    [MemberData(nameof(Floors))]
    public void Life_goes_on(int countryId, int level, int minutes)
    {
        var restaurant = Masters.Value.RestaurantMasterTable.FindByCountryIdAndCountryLevel(countryId, level)!;
        using var life = new RestaurantLife(Masters.Value, restaurant, seed: countryId * 100 + level, refusals: 0.02);
        for (var minute = 0; minute < minutes; minute++)
        {
            life.Run(60, life.Play);
            if (life.Random.Next(8) == 0) life.Leave(TimeSpan.FromSeconds(life.Random.Next(600)));
            else if (life.Random.Next(8) == 0) life.Minimise(TimeSpan.FromSeconds(life.Random.Next(3600)));
        }
        if (countryId != RulesDefine.TutorialCountry) Assert.True(life.Eaten >= minutes / 2, $"Only {life.Eaten} dishes were eaten in {minutes} minutes.");
        Assert.True(errors.Count == 0, string.Join('\n', errors));
    }

    /// <summary>The debug panel calls people away from whatever they are at, with full hands too.</summary>
    [Fact]
    public void Who_is_called_away_finds_back_and_every_dish_its_guest()
    {
        using var life = new RestaurantLife(Masters.Value, Level(10), seed: 1);
        life.Run(3600, () =>
        {
            life.Play();
            var (model, person) = (life.Model, life.Model.CharacterModelList[life.Random.Next(life.Model.CharacterModelList.Count)]);
            if (life.Random.Next(2) == 0) model.Works.WorkLast(person);
            else model.Works.AddCommand(new WaitCommand(model, person));
        });
        Assert.True(life.Eaten > 60, $"Only {life.Eaten} dishes were eaten in an hour.");
        Assert.Empty(errors);
    }

    /// <summary>After a moment elsewhere, or an hour behind other windows, the guest sits on his chair, and his dish is where it would be by now.</summary>
    [Theory]
    [InlineData(FurnitureType.Table, StatusType.CookingStart, StatusType.CookingStart, null)]
    [InlineData(FurnitureType.Table, StatusType.CookingFinish, StatusType.CookingFinish, ActionType.Storage)]
    [InlineData(FurnitureType.Table, StatusType.Serve, StatusType.Eat, ActionType.Serve)]
    [InlineData(FurnitureType.Table, StatusType.Eat, StatusType.Eat, ActionType.Serve)]
    [InlineData(FurnitureType.Counter, StatusType.CookingStart, StatusType.CookingStart, null)]
    [InlineData(FurnitureType.Counter, StatusType.Eat, StatusType.Eat, ActionType.Serve)]
    public void A_return_finds_everything_in_its_place(FurnitureType table, StatusType left, StatusType found, ActionType? place)
    {
        foreach (var isMinimised in (bool[])[false, true])
        {
            using var life = new RestaurantLife(Masters.Value, Level(4), seed: 1);
            CookOrder? dish;
            while ((dish = life.Model.Missions.GetAllCookOrder().FirstOrDefault(dish => dish.Status == left && IsAt(life.GuestOf(dish)))) is null) life.Run(0.5, life.Play);
            var seat = life.GuestOf(dish).Seat!.AnimationPoint;

            Away(life, isMinimised);

            dish = life.Model.Missions.GetCookOrder(dish.MissionId, dish.Number)!;
            Assert.Equal((found, place), (dish.Status, dish.Place?.ActionType));
            Assert.True(life.GuestOf(dish) is { IsSitting: true, Seat: { } now } && now.AnimationPoint == seat);
            Assert.All(life.Model.CharacterModelList.OfType<CharacterStaff>(), staff =>
                Assert.True(life.Model.IsCookingAny(staff) || staff.Position == FloorGeometry.ToWorld(staff.GetRestaurantPosition()), $"{staff} is not at his post."));
        }

        bool IsAt(CharacterCustomer guest) => guest is { IsSitting: true, Seat.Links: [var spot, ..] } && spot.Furniture.Type == table;
    }

    [Fact]
    public void The_special_guest_stays_and_strolls_about_when_he_has_eaten()
    {
        using var life = new RestaurantLife(Masters.Value, Level(1), seed: 1);
        while (!life.Model.Missions.KeyMissionData!.IsCookingEnd()) life.Run(1, life.Play);
        life.Run(10);
        Check();
        foreach (var isMinimised in (bool[])[false, true])
        {
            Away(life, isMinimised);
            Check();
        }

        void Check() => Assert.True(life.GuestOf(life.Model.Missions.KeyMissionData!.CookOrders[0]) is { CustomerType: CustomerType.Hangaround, IsSitting: false });
    }

    /// <summary>Whoever strolls about finds places where he covers neither the staff nor another visitor, also in the fullest house.</summary>
    [Fact]
    public void Nobody_stands_before_somebody_else_for_long()
    {
        const int Seconds = 600;
        using var life = new RestaurantLife(Masters.Value, Level(10), seed: 1);
        var covered = 0;
        life.Run(Seconds, () =>
        {
            life.Play();
            var standing = life.Model.CharacterModelList.Where(person => person.Animation == RestaurantModelType.Idle).ToArray();
            covered += standing.Count(person => person is CharacterCustomer && standing.Any(other => other != person && IsClose(person.Position - other.Position)));
        });
        Assert.True(covered < Seconds / 20, $"Somebody is covered in {covered} of {Seconds} seconds.");

        static bool IsClose(Vector2 way) => Math.Abs(way.X) < 0.45f && Math.Abs(way.Y) < 0.6f;
    }

    [Fact]
    public void Two_quick_taps_begin_a_dish_once()
    {
        using var life = new RestaurantLife(Masters.Value, Level(4), seed: 1);
        var dish = life.Model.Missions.NormalMissionDatas.First().CookOrders[0];
        Task<StartCookResult>[] taps = [life.Model.StartCook(dish), life.Model.StartCook(dish)];
        life.Run(10);
        Assert.Equal([StartCookResult.Started, StartCookResult.Refused], taps.Select(tap => tap.Result));
        Assert.Single(life.State.SuRestaurantCooking!);
    }

    /// <summary>Its dialog may still be open.</summary>
    [Fact]
    public void Nobody_asks_for_a_dish_of_an_order_that_was_given_up()
    {
        using var life = new RestaurantLife(Masters.Value, Level(4), seed: 1);
        var order = life.Model.Missions.NormalMissionDatas.First();
        life.Model.ApiMissionCancel(order, MissionCancelMethodType.Donuts).Forget();
        life.Run(10);
        Assert.Equal(StartCookResult.Refused, life.Model.StartCook(order.CookOrders[0]).Result);
        Assert.Empty(life.State.SuRestaurantCooking ?? []);
    }

    /// <summary>A fault in the content, or in what this machine has kept, costs no more than the thing itself.</summary>
    [Fact]
    public void Faulty_data_costs_only_what_it_names()
    {
        var level = Level(4);
        var masters = Masters.Value;
        var everybody = People(masters);
        Assert.Empty(People(masters.ToImmutableBuilder()
            .ReplaceAll(masters.RestaurantPositionMasterTable.All.Where(row => row.Type != (int)RestaurantPositionType.Entrance)).Build()));
        Assert.Equal(
            everybody.Where(person => person != level.WaiterCharacterId),
            People(masters.ToImmutableBuilder().ReplaceAll(masters.CharacterMasterTable.All.Where(row => row.CharacterId != level.WaiterCharacterId)).Build()));
        foreach (var key in (string[])[PreferencesDefine.RESTAURANT_CHARACTER_STATE, PreferencesDefine.RESTAURANT_COOKORDER_STATE])
            UtilPreferences.Instance.SetList<string>(key, ["?"]);
        Assert.Equal(everybody, People(masters));
        Assert.Empty(errors);

        int[] People(MemoryDatabase masters)
        {
            using var life = new RestaurantLife(masters, level, seed: 1);
            life.Run(60);
            return [.. life.Model.CharacterModelList.Select(person => person.CharacterId).Order()];
        }
    }

    /// <summary>The server may refuse each request for a dish once, and the guest eats and pays all the same.</summary>
    [Fact]
    public void One_refusal_of_each_request_stops_no_dish()
    {
        using var life = new RestaurantLife(Masters.Value, Level(4), seed: 1);
        life.Run(60);
        var (dish, isPaid) = (life.Model.Missions.NormalMissionDatas.First().CookOrders[0], false);
        life.Model.OnFinishEat.Subscribe(_ => isPaid = true);
        life.Model.StartCook(dish).Forget();
        life.Run(1);
        life.Model.ApiShortenCooking(dish, CookingShortenMethodType.Donuts).Forget();
        for (var request = 0; request < 2; request++)
        {
            var before = dish.AskAgainAt;
            life.Refusals = 1;
            for (var second = 0; second < 120 && (dish.AskAgainAt == before || dish.AskAgainAt == default); second++) life.Run(1);
            life.Refusals = 0;
            life.Run(11);
        }
        life.Run(10);
        Assert.True(isPaid);
    }

    [Fact]
    public void A_dish_that_a_wrong_clock_has_called_done_twice_is_eaten_all_the_same()
    {
        using var life = new RestaurantLife(Masters.Value, Level(4), seed: 1);
        life.Run(60);
        var dish = life.Model.Missions.NormalMissionDatas.First().CookOrders[0];
        life.Model.StartCook(dish).Forget();
        life.Run(1);
        life.Refusals = 1;
        var backOnStove = 0;
        using var updates = life.Model.Missions.OnUpdateCookOrder.Subscribe(told => backOnStove += (told == dish && life.Ahead == default).ToInt());
        for (var i = 0; i < 2; i++)
        {
            life.Ahead = TimeSpan.FromDays(1);
            while (life.Ahead != default) life.Run(0.1);
        }
        life.Run(1);
        Assert.Equal(2, backOnStove);
        life.Refusals = 0;
        life.Run((dish.FinishAt - life.Now).TotalSeconds + 60);
        Assert.Equal(1, life.Eaten);
    }

    /// <summary>Before a counter seat there is room for one dish. One that the server refuses for good must not keep it.</summary>
    [Fact]
    public void A_dish_that_rests_leaves_its_place_to_the_next_one()
    {
        var level = Masters.Value.RestaurantMasterTable.FindByCountryIdAndCountryLevel(2, 4)!;
        for (var seed = 1; ; seed++)
        {
            using var life = new RestaurantLife(Masters.Value, level, seed);
            life.Run(60);
            var guest = life.Model.CharacterModelList.OfType<CharacterCustomer>().FirstOrDefault(guest =>
                guest is { IsSitting: true, Mission.CookOrders.Count: > 1, Seat.Links: [{ Furniture.Type: FurnitureType.Counter }, ..] });
            if (guest is null) continue;

            var (first, next) = (guest.Mission!.CookOrders[0], guest.Mission.CookOrders[1]);
            Cook(first);
            life.Refusals = 1;
            while (!first.IsResting) life.Run(1);
            life.Refusals = 0;
            Cook(next);
            life.Run(60);
            Assert.Equal(StatusType.CookingEnd, next.Status);
            return;

            void Cook(CookOrder dish)
            {
                life.Model.StartCook(dish).Forget();
                while (dish.Status == StatusType.None) life.Run(1);
                life.Model.ApiShortenCooking(dish, CookingShortenMethodType.Donuts).Forget();
                while (dish.IsCooking(life.Now)) life.Run(0.1);
            }
        }
    }

    /// <summary>The server's word counts; only of serving and eating it does not know.</summary>
    [Fact]
    public void What_this_machine_has_stored_only_counts_for_a_dish_that_the_server_calls_done()
    {
        foreach (var server in Enum.GetValues<StatusType>())
            foreach (var device in Enum.GetValues<StatusType>())
                Assert.Equal(
                    server == StatusType.CookingFinish && device is StatusType.Serve or StatusType.Eat ? device : server,
                    MissionController.Resolve((int)server, (int)device));
    }

    static RestaurantMaster Level(int level) => Masters.Value.RestaurantMasterTable.FindByCountryIdAndCountryLevel(RulesDefine.DEFAULT_COUNTRY, level)!;

    static void Away(RestaurantLife life, bool isMinimised)
    {
        if (isMinimised) life.Minimise(TimeSpan.FromHours(1));
        else life.Leave(TimeSpan.FromSeconds(0.1));
        life.Run(0.01);
    }

    public void Dispose()
    {
        Log.Written -= Note;
        driver.Dispose();
    }

    void Note(LogLevel level, string message)
    {
        if (level == LogLevel.Error) errors.Add(message);
    }
}
