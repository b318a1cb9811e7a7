/*
 * Drives a Turn over small in-memory tables and checks what it leaves in the player's state:
 * crystals, daily allowances, restaurant orders and stage results. Each test builds its own
 * database and state around the fixed time Now, so the outcome does not hang on the day it runs.
 * The Turn changes the objects it was given, which is why the tests read results from the state
 * they passed in.
 */
namespace Data.Tests;

/// <summary>The rules of play on a player's state alone.</summary>
public sealed class PlayTests
{
    const int Country = 2;

    static readonly DateTime Now = new(2026, 4, 1, 12, 0, 0);

    /// <summary>
    /// Every case starts with 10 free and 5 bought crystals. A price of 12 takes the 10 free ones
    /// and 2 bought, leaving 3; 16 is more than the 15 there are, so nothing at all is taken. With
    /// onlyBought the free ones do not count, and 6 fails. The price 1L &lt;&lt; 32 would become 0
    /// if it were cut down to an int, and so would wrongly pass.
    /// </summary>
    [Theory]
    [InlineData(10, false, true, 0, 5)]
    [InlineData(3, false, true, 7, 5)]
    [InlineData(12, false, true, 0, 3)]
    [InlineData(15, false, true, 0, 0)]
    [InlineData(16, false, false, 10, 5)]
    [InlineData(5, true, true, 10, 0)]
    [InlineData(6, true, false, 10, 5)]
    [InlineData(1L << 32, false, false, 10, 5)]
    public void Free_crystals_pay_first_and_only_whole_prices(long price, bool onlyBought, bool paid, int free, int bought)
    {
        var param = new UserParam { StoneFree = 10, StonePurchase = 5 };
        var turn = new Turn(MemoryDatabase.Empty, new() { SuUserParam = param }, Now);
        // The tuple is filled from left to right, so TryPay has run before the two balances are
        // read.
        Assert.Equal((paid, free, bought), (turn.TryPay(price, onlyBought), param.StoneFree, param.StonePurchase));
    }

    [Fact]
    public void A_day_has_three_free_cancels_and_three_videos_of_each_kind()
    {
        var turn = new Turn(MemoryDatabase.Empty, new() { SuUserParam = new() }, Now);
        Assert.Equal([true, true, true, false], Enumerable.Range(0, 4).Select(_ => turn.TryTakeFreeCancel()).ToArray());
        Assert.Equal([true, true, true, false], Enumerable.Range(0, 4).Select(_ => Watch(turn)).ToArray());
        Assert.True(turn.TryTakeVideo(AdsCountType.PuzzleContinue));

        // Midnight is only twelve hours after Now: the allowances come back with the calendar day,
        // not after 24 hours. The copy keeps the same player state, so RenewDay has the used-up
        // counts before it.
        var next = turn with { Now = Now.Date.AddDays(1) };
        next.RenewDay();
        Assert.Equal((true, true), (next.TryTakeFreeCancel(), Watch(next)));

        static bool Watch(Turn turn) => turn.TryTakeVideo(AdsCountType.GetItemInRestaurant);
    }

    [Fact]
    public void An_order_is_cooked_eaten_and_paid_and_the_next_guest_comes()
    {
        // The order uses dish places 1 and 3 and leaves 2 empty, so the second entry of dishes has
        // Number 3. Both places ask for the same cooking, which shows whether they are told apart
        // by place. The limit of one open order makes mission 2 wait until mission 1 is done.
        var database = MemoryDatabase.Empty.ToImmutableBuilder()
            .ReplaceAll<RestaurantMaster>([new() { RestaurantId = 1, CountryId = Country, Level = 1, NormalMissionMaxCount = 1 }])
            .ReplaceAll<MissionNormalMaster>(
            [
                new() { MissionId = 1, CountryId = Country, Level = 1, CharacterId = 11 },
                new() { MissionId = 2, CountryId = Country, Level = 1, CharacterId = 12 },
            ])
            .ReplaceAll<MissionAchievementSettingMaster>(
            [
                new() { MissionId = 1, CookingId1 = 7, Count1 = 2, RewardFund1 = 30, CookingId3 = 7, Count3 = 1, RewardFund3 = 20, CompleteFund = 100 },
            ])
            .ReplaceAll<CookingMaster>([new() { CookingId = 7, Time = 60 }])
            .ReplaceAll<CookingRecipeMaster>([new() { CookingId = 7, FoodId = 5, Quantity = 2 }])
            .Build();
        var state = new UserData
        {
            SuRestaurant = [new() { CountryId = Country, CountryLevel = 1 }],
            SuFood = [new() { FoodId = 5, Quantity = 7 }],
        };
        var turn = new Turn(database, state, Now);
        turn.AddOrder(1, Country);
        var dishes = database.MissionAchievementSettingMasterTable.FindByMissionId(1).GetDishes().ToArray();
        Assert.True(turn.CanCancel(Order()));

        foreach (var dish in dishes) turn.Cook(Order(), dish, isFirst: false);
        // Two portions and one portion at 2 foods each use 6 of the 7. Cooking time grows with the
        // portions too: 2 × 60 and 1 × 60 seconds.
        Assert.Equal(1, turn.CountFoods(5));
        Assert.Equal([120, 60], state.SuRestaurantCooking!.Select(cooking => (Dates.Read(cooking.CookingFinishAt) - Now).TotalSeconds));
        Assert.False(turn.CanCancel(Order()));

        foreach (var dish in dishes) turn.PutOnCounter(Order(), dish.Number);
        // Dish 3 is eaten first and pays its own 20 only. Its status becomes 99 while dish 1 stays
        // at 2; the last dish then pays its 30 and the 100 for the whole order.
        Assert.Equal([20], turn.Eat(Order(), dishes[1]));
        Assert.Equal((2, 99), (Order().Status1, Order().Status3));
        Assert.Equal([30, 100], turn.Eat(Order(), dishes[0]));
        Assert.Empty(state.SuRestaurantCooking!);
        Assert.Equal([(1, false), (2, true)], state.SuMission!.Select(order => (order.MissionId, order.IsOpen)));

        // Looks the order up again on each call, so every check sees the state as it is by then.
        UserMission Order() => state.FindUserMission(Country, 1)!;
    }

    [Fact]
    public void A_cleared_stage_keeps_its_best_and_brings_its_first_reward_once()
    {
        var database = MemoryDatabase.Empty.ToImmutableBuilder()
            .ReplaceAll<StageMaster>([new() { StageId = 1, CountryId = Country }])
            .ReplaceAll(new[] { RulesDefine.REWARD_FIRST_CLEAR, RulesDefine.REWARD_NORMAL_CLEAR, RulesDefine.REWARD_COMBO_FEVER_CLEAR }
                .Select(type => new StageRewardMaster { Id = type, StageId = 1, RewardType = type }))
            .Build();
        var turn = new Turn(database, new() { SuUserParam = new(), SuStageProgress = [] }, Now);

        Assert.Equal([RulesDefine.REWARD_NORMAL_CLEAR, RulesDefine.REWARD_FIRST_CLEAR], Clear(new(500, true, false, false), false));
        // The second run scores less and earns the other star. The first-clear reward must not
        // come again, the fever reward comes because isFever is set, and the saved row keeps the
        // 500 and joins both stars, which makes 2 in the player's total.
        Assert.Equal([RulesDefine.REWARD_NORMAL_CLEAR, RulesDefine.REWARD_COMBO_FEVER_CLEAR], Clear(new(400, false, true, false), true));
        var best = new UserStage { CountryId = Country, StageId = 1, HighScore = 500, IsClearStar1 = 1, IsClearStar2 = 1 };
        Assert.Equal((best, 2), (turn.StageOf(1), turn.State.SuUserParam!.Star));

        IEnumerable<int> Clear(PlayResult result, bool isFever) => turn.ClearStage(1, result, isFever).Select(reward => reward.RewardType);
    }
}
