namespace Data.Tests;

public sealed class RulesTests
{
    static readonly DateTime Now = new(2026, 4, 1, 12, 0, 0);

    [Theory]
    [InlineData(7, 0, 7)]
    [InlineData(5, 600, 5)]
    [InlineData(0, 14.99, 0)]
    [InlineData(0, 15, 1)]
    [InlineData(0, 74.99, 4)]
    [InlineData(0, 75, 5)]
    [InlineData(3, 45, 5)]
    [InlineData(2, -10, 2)]
    public void A_heart_comes_back_every_quarter_of_an_hour(int stored, double minutes, int expected) =>
        Assert.Equal(expected, Hearts.Count(stored, Dates.Write(Now), Now.AddMinutes(minutes)));

    [Fact]
    public void Hearts_without_a_time_do_not_grow() =>
        Assert.Equal((2, 2, 5), (Hearts.Count(2, null, Now), Hearts.Count(2, "", Now), Hearts.Count(2, "abc", Now)));

    [Fact]
    public void Spending_and_refilling_keeps_the_running_quarter()
    {
        var (stored, countedAt) = Hearts.Change(5, null, -1, Now);
        Assert.Equal(Now.AddMinutes(15), Hearts.NextAt(stored, countedAt, Now));
        (stored, countedAt) = Hearts.Change(stored, countedAt, -3, Now.AddMinutes(10));
        Assert.Equal(Now.AddMinutes(15), Hearts.NextAt(stored, countedAt, Now.AddMinutes(10)));
        (stored, countedAt) = Hearts.Change(stored, countedAt, +1, Now.AddMinutes(20));
        Assert.Equal((3, Dates.Write(Now.AddMinutes(15))), (stored, countedAt));

        (stored, countedAt) = Hearts.Change(stored, countedAt, -1, Now.AddMinutes(200));
        Assert.Equal((4, Dates.Write(Now.AddMinutes(200))), (stored, countedAt));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(299, 15)]
    [InlineData(300, 15)]
    [InlineData(301, 30)]
    [InlineData(3601, 195)]
    public void Finishing_a_dish_costs_by_the_five_minutes(int seconds, int price) =>
        Assert.Equal(price, CurrencyDefine.GetCookingShorten(TimeSpan.FromSeconds(seconds)));

    [Fact]
    public void The_same_seed_gives_the_same_numbers()
    {
        var random = new RandomUtil(1);
        Assert.Equal([3, 3, 6, 2, 8], Enumerable.Range(0, 5).Select(_ => random.Range(0, 9)));
        Assert.Equal(5, random.Range(5, 5));
    }

    [Theory]
    [InlineData("ぺろ", true)]
    [InlineData("山田々１23！", true)]
    [InlineData("", false)]
    [InlineData(null, false)]
    [InlineData("あいうえおかきくけこ", true)]
    [InlineData("あいうえおかきくけこさ", false)]
    [InlineData("abc", false)]
    [InlineData("Ａ", false)]
    [InlineData("あ い", false)]
    [InlineData("😀", false)]
    public void Names_are_short_and_japanese(string? name, bool allowed) => Assert.Equal(allowed, UtilCharacterCheck.IsName(name));

    [Fact]
    public void A_dish_needs_every_food_of_its_recipe()
    {
        var database = MemoryDatabase.Empty.ToImmutableBuilder()
            .ReplaceAll<CookingRecipeMaster>([new() { CookingId = 1, FoodId = 5, Quantity = 2 }, new() { CookingId = 1, FoodId = 2, Quantity = 1 }])
            .Build();
        Assert.Equal((false, 0), Cook([], 9));
        Assert.Equal((false, 2), Cook(null, 1));
        Assert.Equal((false, 5), Cook([Food(5, 5), Food(2, 3)], 1));
        Assert.Equal((true, 0), Cook([Food(5, 6), Food(2, 3)], 1));

        (bool, int) Cook(UserFood[]? foods, int dish) => RestaurantRules.CanCook(database, foods, dish, 3);
        static UserFood Food(int id, int quantity) => new() { FoodId = id, Quantity = quantity };
    }

    [Fact]
    public void A_restaurant_grows_when_the_others_have()
    {
        var database = MemoryDatabase.Empty.ToImmutableBuilder()
            .ReplaceAll<RestaurantMaster>(
            [
                new() { RestaurantId = 1, CountryId = 2, Level = 1 },
                new() { RestaurantId = 2, CountryId = 2, Level = 2 },
            ])
            .ReplaceAll<MissionKeyMaster>(
            [
                new() { MissionId = 1, CountryId = 2, Level = 1, Fund = 100 },
                new() { MissionId = 2, CountryId = 2, Level = 2 },
            ])
            .ReplaceAll<RestaurantExpandRestrictionMaster>([new() { CountryId = 2, Level = 2, ExpandConditionId = 7 }])
            .ReplaceAll<RestaurantExpandConditionMaster>(
            [
                new() { ExpandConditionId = 7, CountryId = 3, Level = 2 },
                new() { ExpandConditionId = 7, CountryId = 4, Level = 1 },
            ])
            .ReplaceAll<RestaurantOpenConditionMaster>([new() { OpenCountryId = 5, ConditionCountryId = 3, Level = 2 }])
            .Build();
        var player = new UserData { SuRestaurant = [At(2, 1), At(3, 1), At(4, 1)] };
        Assert.Equal((false, false, true), (Extend(2), RestaurantRules.IsOpen(database, player, 5), Extend(3)));
        player.SuRestaurant = [At(2, 1), At(3, 2), At(4, 1)];
        Assert.Equal((true, true, false), (Extend(2), RestaurantRules.IsOpen(database, player, 5), Extend(9)));
        player.SuRestaurant = [At(2, 1), At(3, 2)];
        Assert.False(Extend(2));
        Assert.Equal([3, 4], RestaurantRules.ExtendConditions(database, At(2, 1)).Select(condition => condition.CountryId));

        Assert.False(RestaurantRules.CanBeginKeyMission(database, At(2, 1) with { Fund = 99 }));
        Assert.True(RestaurantRules.CanBeginKeyMission(database, At(2, 1) with { Fund = 100 }));
        Assert.False(RestaurantRules.CanBeginKeyMission(database, At(2, 2) with { Fund = 100 }));
        player.SuMission = [new() { CountryId = 2, MissionId = 1 }];
        Assert.True(RestaurantRules.IsKeyMissionOpen(database, player, At(2, 1)));

        bool Extend(int country) => RestaurantRules.CanExtend(database, player, country);
        static UserRestaurant At(int country, int level) => new() { CountryId = country, CountryLevel = level };
    }

    [Theory]
    [InlineData(1, 0, true)]
    [InlineData(0, 1, false)]    // the first country has a new stage
    [InlineData(2, 0, false)]    // the second one has opened
    public void The_endless_course_is_open_while_every_stage_of_today_is_cleared(int day, int newStages, bool expected)
    {
        var database = MemoryDatabase.Empty.ToImmutableBuilder()
            .ReplaceAll<CountryMaster>([Country(2, Now.AddDays(-1)), Country(3, Now.AddDays(2))])
            .ReplaceAll<StageMaster>([.. Enumerable.Range(1, 2 + newStages).Select(id => new StageMaster { StageId = id, CountryId = 2 }), new() { StageId = 9, CountryId = 3 }])
            .Build();
        var player = new UserData { SuUserParam = new(), SuStage = [new() { StageId = 1 }, new() { StageId = 2 }] };
        new Turn(database, player, Now.AddDays(day)).CheckEndless();
        Assert.Equal(expected, player.SuUserParam.CanPlayEndless.ToBool());

        static CountryMaster Country(int id, DateTime start) => new() { CountryId = id, CountryType = (int)CountryType.Normal, StartAt = Dates.Write(start) };
    }

    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(99, 0, true)]
    [InlineData(99, 1, false)]
    [InlineData(2, 0, false)]
    public void An_order_can_be_cancelled_while_none_of_its_dishes_is_under_way(int status1, int status2, bool expected)
    {
        var database = MemoryDatabase.Empty.ToImmutableBuilder().ReplaceAll<MissionNormalMaster>([new() { MissionId = 1 }]).Build();
        var turn = new Turn(database, new UserData(), Now);
        Assert.Equal(expected, turn.CanCancel(new() { MissionId = 1, Status1 = status1, Status2 = status2 }));
        Assert.False(turn.CanCancel(new() { MissionId = 2 }));
    }

    [Theory]
    [InlineData(30, 5, false, true)]
    [InlineData(31, 5, false, false)]
    [InlineData(10, 5, true, true)]
    [InlineData(11, 5, true, false)]
    [InlineData(int.MaxValue, 2, false, false)]
    public void Goods_are_paid_with_all_crystals_or_with_bought_ones(int price, int count, bool onlyBought, bool expected) =>
        Assert.Equal(expected, Sales.CanPay(new() { StoneFree = 100, StonePurchase = 50 }, price, count, onlyBought));

    /// <summary>Person 1 begins with costume 10. 11 is for cooks everywhere, 12 for guests in country 3, 21 for the cook that is person 2.</summary>
    [Theory]
    [InlineData(10, 2, CostumeType.Staff, true)]
    [InlineData(11, 2, CostumeType.Cook, true)]
    [InlineData(11, 2, CostumeType.Staff, false)]
    [InlineData(12, 3, CostumeType.Customer, true)]
    [InlineData(12, 2, CostumeType.Customer, false)]
    [InlineData(13, 2, CostumeType.Cook, false)]
    [InlineData(20, 2, CostumeType.Cook, false)]
    [InlineData(21, 2, CostumeType.Cook, false)]
    [InlineData(Costumes.Plain, 2, CostumeType.Customer, true)]
    [InlineData(Costumes.Plain, 2, CostumeType.Cook, false)]
    public void Costumes_are_worn_where_and_as_what_they_are_made_for(int costume, int country, CostumeType role, bool expected)
    {
        var database = MemoryDatabase.Empty.ToImmutableBuilder()
            .ReplaceAll<CharacterMaster>([new() { CharacterId = 1, PersonId = 1, CostumeId = 10 }, new() { CharacterId = 2, PersonId = 2, CostumeId = 20 }])
            .ReplaceAll<CostumePermissionMaster>(
            [
                new() { Id = 1, CostumeId = 11, CountryId = 1, CanEquipCook = 1 }, new() { Id = 2, CostumeId = 12, CountryId = 3, CanEquipCustomer = 1 },
                new() { Id = 3, CostumeId = 13, CountryId = 1, CanEquipCook = 1 }, new() { Id = 4, CostumeId = 21, CountryId = 1, CanEquipCook = 1 },
            ])
            .Build();
        UserCostume[] owned = [new() { CostumeId = 11, PersonId = 1 }, new() { CostumeId = 12, PersonId = 1 }, new() { CostumeId = 21, PersonId = 2 }];
        Assert.Equal(expected, Costumes.CanWear(database, owned, personId: 1, country, role, costume));
    }

    /// <summary>The person's uniform is 10. In country 2 the cook wears 11, and the others were never dressed; in 3 the guest wears 12.</summary>
    [Theory]
    [InlineData(2, 11, 10, Costumes.Plain)]
    [InlineData(3, 10, 10, 12)]
    [InlineData(4, 10, 10, Costumes.Plain)]
    public void Staff_wears_its_uniform_and_a_guest_plain_clothes_unless_the_player_dresses_them(int country, long cook, long waiter, long guest)
    {
        var player = new UserData
        {
            SuCostumeEquip =
            [
                new() { PersonId = 1, CountryId = 2, CookCostumeId = 11, StaffCostumeId = 10, CustomerCostumeId = 10 },
                new() { PersonId = 1, CountryId = 3, CookCostumeId = 10, StaffCostumeId = 10, CustomerCostumeId = 12 },
            ],
        };
        Assert.Equal([cook, waiter, guest], Enum.GetValues<CostumeType>().Select(role => Costumes.WornBy(player, 1, uniform: 10, country, role)));
    }

    [Fact]
    public void No_guest_comes_who_works_there_or_has_ordered()
    {
        var restaurant = new RestaurantMaster { RestaurantId = 1, CountryId = 2, Level = 1, CookCharacterId = 1, WaiterCharacterId = 2 };
        var database = MemoryDatabase.Empty.ToImmutableBuilder()
            .ReplaceAll<MissionKeyMaster>([new() { MissionId = 100, CountryId = 2, Level = 1, CharacterId = 3 }])
            .ReplaceAll(Enumerable.Range(1, 8).Select(id => new MissionNormalMaster
            {
                MissionId = id,
                CountryId = 2,
                Level = 1,
                CharacterId = id % 7,
            }))
            .Build();
        var player = new UserData
        {
            SuRestaurantCharacter = [new() { CountryId = 2, CharacterId = 4 }, new() { CountryId = 3, CharacterId = 6 }],
            SuMission = [new() { MissionId = 5, CountryId = 2 }],
        };
        Assert.Equal([6, 7], NormalOrders.Candidates(database, player, restaurant).Select(order => order.MissionId));
        Assert.Equal(7, NormalOrders.Draw(database, player, restaurant, Random.Shared, closedMissionId: 6)!.MissionId);
        player.SuMission = [.. player.SuMission, new() { MissionId = 7, CountryId = 2 }];
        Assert.Null(NormalOrders.Draw(database, player, restaurant, Random.Shared, closedMissionId: 6));
    }

    [Fact]
    public void An_endless_run_earns_the_tokens_of_the_board_it_reached()
    {
        EndlessStageMaster[] boards = [.. Enumerable.Range(1, 3).Select(order => new EndlessStageMaster { StageOrder = order, Token = order * 10 })];
        Assert.Equal([10, 10, 20, 30, 0], new[] { 0, 1, 2, 3, 4 }.Select(cleared => EndlessTokens.Earned(boards, cleared)));
    }

    [Fact]
    public void Things_have_the_names_of_their_rows()
    {
        var database = MemoryDatabase.Empty.ToImmutableBuilder()
            .ReplaceAll<CountryMaster>([new() { CountryId = 2, Name = "日本" }])
            .ReplaceAll<CostumeMaster>([new() { CostumeId = 1L << 40, Name = "着物" }])
            .Build();
        (ObjectType Type, long Id, string Name)[] cases =
        [
            (ObjectType.Currency, 9, "ぺろクリスタル"), (ObjectType.Fund, 2, "日本グルメダル"), (ObjectType.Fund, 3, "グルメダル"),
            (ObjectType.Costume, 1L << 40, "着物"), (ObjectType.Costume, 0, ""), (ObjectType.Shop_Subscription, 1, ""), ((ObjectType)99, 1, ""),
        ];
        Assert.All(cases, thing => Assert.Equal(thing.Name, thing.Type.GetName(thing.Id, database)));
    }
}
