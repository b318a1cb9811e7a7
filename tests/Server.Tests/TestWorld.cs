/*
 * Builds the in-memory master tables that the test servers run on, and edits stored players
 * directly. Create fills the tables of Database, and Course is made from that by replacing five of
 * them whole. Rows find each other through ids that are calculated from country, level and guest,
 * so a formula changed in one table has to be changed in the tables that refer to it. ChangePlayer
 * is apart from this: it rewrites one player's document within a store transaction.
 */
using Server.Storage;

namespace Server.Tests;

/// <summary>A small game: two countries, a few dishes, one of each product.</summary>
static class TestWorld
{
    /// <summary>
    /// The one food in the tables: dish 1 takes 2 of it, and the stage rewards that give food give
    /// this one.
    /// </summary>
    public const int Food = 10;
    public const int Token = 10000001;
    /// <summary>
    /// Belongs to event 1 and has type 2, while Token has type 1 and no event.
    /// </summary>
    public const int EventToken = 10000002;
    /// <summary>
    /// Always and Never bound a period that is open for any date between 2000 and 2099, so rows
    /// with them don't depend on where a test puts its clock. They are text because the tables hold
    /// dates as text in this format.
    /// </summary>
    public const string Always = "2000-01-01 00:00:00";
    public const string Never = "2099-01-01 00:00:00";

    /// <summary>
    /// Static initializers run in the order they are written, and the one of Course reads this
    /// property, so Database has to stay above it.
    /// </summary>
    public static MemoryDatabase Database { get; } = Create();

    /// <summary>The same game with the tutorial's stages, and its restaurant with one guest, whose pay brings the special one.</summary>
    public static MemoryDatabase Course { get; } = Database.ToImmutableBuilder()
        .ReplaceAll<StageMaster>([.. Enumerable.Range(10200001, 3).Select(id => new StageMaster { StageId = id, CountryId = 2, NextStageId = id + 1 })])
        .ReplaceAll<StageRewardMaster>([.. Enumerable.Range(10200001, 3).Select(id => Reward(id, id, RulesDefine.REWARD_NORMAL_CLEAR, ObjectType.Food, Food, 6))])
        .ReplaceAll<MissionNormalMaster>([.. Database.MissionNormalMasterTable.All.Where(order => order.CountryId != 99 || order.MissionId == 99104)])
        .ReplaceAll<MissionKeyMaster>([.. Database.MissionKeyMasterTable.All.Select(order => order.CountryId == 99 ? order with { Fund = 50 } : order)])
        .ReplaceAll<RestaurantMaster>([.. Database.RestaurantMasterTable.All, new() { RestaurantId = 993, CountryId = 99, Level = 3 }])
        .Build();

    /// <summary>Changes what a player has, behind the server's back.</summary>
    public static void ChangePlayer(Store store, string uuid, Action<PlayerDocument> change)
    {
        // Reading, changing and writing happen between Begin and Commit, and an exception from the
        // change skips both the write and the commit. The action edits the document in place, so
        // it returns nothing. An unknown uuid ends in an exception. A client's State knows nothing
        // of the change until it fetches again, which TestServer.Prepare does right after this
        // call.
        store.Begin();
        var player = store.FindPlayerByUuid(uuid)!.Id;
        var document = PlayerDocument.Read(store.ReadDocument(player));
        change(document);
        store.WriteDocument(player, document);
        store.Commit();
    }

    /// <summary>
    /// Each ReplaceAll sets the full content of one table, so a second call for the same table
    /// would discard the first. The guests 1 to 12 are shared out by the tables further down: 1
    /// cooks and 2 waits in each restaurant, 3 brings the key orders, and 4 to 9 bring the normal
    /// ones.
    /// </summary>
    static MemoryDatabase Create() => MemoryDatabase.Empty.ToImmutableBuilder()
        .ReplaceAll<CountryMaster>(
        [
            new() { CountryId = 2, CountryType = 1, Name = "日本" }, new() { CountryId = 3, CountryType = 1, Name = "フランス" },
            new() { CountryId = 99, CountryType = 3, Name = "練習" },
        ])
        .ReplaceAll<CharacterMaster>(
        [
            new() { CharacterId = 100010001, PersonId = 1, SkillId = 1, CostumeId = 11 },
            new() { CharacterId = 100020001, PersonId = 2, SkillId = 99, CostumeId = 12 },
            new() { CharacterId = 100050001, PersonId = 5, SkillId = 2, CostumeId = 15 },
            .. Enumerable.Range(1, 12).Select(id => new CharacterMaster
            {
                CharacterId = id,
                Name = $"客{id}",
                RestaurantLotType = id is 11 or 12 ? 1 : 0,
            }),
        ])
        .ReplaceAll<SkillMaster>([new() { SkillId = 1 }, new() { SkillId = 2 }])
        .ReplaceAll<CostumeMaster>([new() { CostumeId = 111, PersonId = 1 }])
        .ReplaceAll<CostumePermissionMaster>([new() { Id = 1, CostumeId = 111, CountryId = 1, CanEquipCook = 1 }])
        .ReplaceAll<StageMaster>(
        [
            new() { StageId = 201, CountryId = 2, NextStageId = 202 }, new() { StageId = 202, CountryId = 2, NextStageId = 203 },
            new() { StageId = 203, CountryId = 2 },
        ])
        .ReplaceAll<StageRewardMaster>(
        [
            Reward(1, 201, RulesDefine.REWARD_FIRST_CLEAR, ObjectType.Currency, 0, 5),
            Reward(2, 201, RulesDefine.REWARD_NORMAL_CLEAR, ObjectType.Food, Food, 3),
            Reward(3, 201, RulesDefine.REWARD_COMBO_FEVER_CLEAR, ObjectType.Food, Food, 10),
        ])
        .ReplaceAll<EndlessMaster>([new() { StageId = 901 }])
        .ReplaceAll<EndlessStageMaster>([.. Enumerable.Range(1, 3).Select(order => new EndlessStageMaster
        {
            Id = order,
            StageId = 901,
            StageOrder = order,
            Token = order * 10,
        })])
        .ReplaceAll<TokenMaster>([new() { TokenId = Token, Type = 1, Name = "クッキー" }, new() { TokenId = EventToken, Type = 2, EventId = 1 }])
        .ReplaceAll<EventMaster>([new()
        {
            // The test clock starts on 1 April 2026, so the event still lies ahead until a test
            // moves the clock to the 10th. It ends on the 12th but has a display end on the 14th,
            // which leaves two days in which it is over and still on show.
            EventId = 1,
            EventType = 1,
            TokenId = EventToken,
            StartAt = "2026-04-10 00:00:00",
            EndAt = "2026-04-12 00:00:00",
            DisplayEndAt = "2026-04-14 00:00:00",
        }])
        .ReplaceAll<EventStoryPointMaster>([new() { Id = 1, EventId = 1, StoryId = 71 }, new() { Id = 2, EventId = 1, StoryId = 72, Quantity = 20 }])
        .ReplaceAll<EventEndlessMaster>([new() { Id = 1, EventId = 1, StageId = 911 }])
        .ReplaceAll<EventEndlessStageMaster>([.. Enumerable.Range(1, 3).Select(order => new EventEndlessStageMaster
        {
            Id = order,
            EventId = 1,
            StageId = 911,
            StageOrder = order,
            Token = order * 10,
        })])
        .ReplaceAll<StarRewardMaster>(
        [
            new() { Star = 2, RewardObjectType = 1, RewardQuantity = 3 },
            new() { Star = 3, RewardObjectType = 4, RewardObjectId = RulesDefine.ITEM_HINT_ID, RewardQuantity = 1 },
        ])
        .ReplaceAll<ItemMaster>([new() { ItemId = RulesDefine.ITEM_HINT_ID, Name = "ヒント" }])
        .ReplaceAll<FoodMaster>([new() { FoodId = Food, Name = "米" }])
        .ReplaceAll<AdvertisementRewardMaster>([new()
        {
            // Pays 2 hints through the same pair of type 4 and hint id that the star and shop
            // rewards use.
            Id = 1,
            RewardObjectType = 4,
            RewardObjectId = RulesDefine.ITEM_HINT_ID,
            RewardQuantity = 2,
            Rate = 1,
        }])
        .ReplaceAll<LoginBonusMaster>(
        [
            new() { LoginBonusId = 1, BonusType = 1, StartAt = Always, EndAt = Never },
            new() { LoginBonusId = 2, BonusType = 2, StartAt = Always, EndAt = Never },
        ])
        .ReplaceAll<LoginBonusRewardMaster>([.. from id in Enumerable.Range(0, 4) select new LoginBonusRewardMaster
        {
            // Ids 0 to 3 are spread over two bonuses of two days each: the division picks the
            // bonus and the remainder the day. Id 3 gives bonus 2, day 2 and a quantity of 13. The
            // four quantities differ, so a test can tell from the amount which reward was paid.
            Id = id,
            LoginBonusId = 1 + id / 2,
            Days = 1 + id % 2,
            RewardObjectType = 1,
            RewardQuantity = 10 + id,
        }])
        .ReplaceAll<CookingMaster>([new() { CookingId = 1, Name = "おにぎり", Time = 100 }])
        .ReplaceAll<CookingRecipeMaster>([new() { CookingId = 1, FoodId = Food, Quantity = 2 }])
        .ReplaceAll<RestaurantMaster>(
        [
            .. from country in new[] { 2, 3, 99 } from level in new[] { 1, 2 }
               select new RestaurantMaster
               {
                   // Country 3 at level 2 becomes 32, and country 99 at level 1 becomes 991;
                   // Course adds 993 by the same rule. The limit on normal orders grows with the
                   // level, from 2 at level 1 to 3 at level 2.
                   RestaurantId = country * 10 + level,
                   CountryId = country,
                   Level = level,
                   CookCharacterId = 1,
                   WaiterCharacterId = 2,
                   NormalMissionMaxCount = 1 + level,
               },
        ])
        .ReplaceAll<RestaurantPositionMaster>([new() { PositionId = 1, CountryId = 2, Level = 2, Type = 4 }])
        .ReplaceAll<RestaurantOpenConditionMaster>([new() { OpenCountryId = 3, ConditionCountryId = 2, Level = 2 }])
        .ReplaceAll<MissionKeyMaster>([.. from country in new[] { 2, 3, 99 } select new MissionKeyMaster
        {
            // A key order has the round number of its country: 2000, 3000 and 99000. Only level 1
            // has one. Its stories are numbered like 21 and 22 for country 2. Course lowers the
            // fund of country 99 from 100 to 50.
            MissionId = country * 1000,
            CountryId = country,
            Level = 1,
            CharacterId = 3,
            Fund = 100,
            StartStoryId = country * 10 + 1,
            EndStoryId = country * 10 + 2,
        }])
        .ReplaceAll<MissionNormalMaster>(
        [
            .. from country in new[] { 2, 3, 99 } from level in new[] { 1, 2 } from guest in Enumerable.Range(4, 6)
               select new MissionNormalMaster
               {
                   // Country 2, level 1 and guest 4 give 2104. Guests run from 4 to 9, so each
                   // country has six orders at each level, 36 in all. Course keeps just 99104 of
                   // those in country 99, which TutorialTests names as a constant.
                   MissionId = country * 1000 + level * 100 + guest,
                   CountryId = country,
                   Level = level,
                   CharacterId = guest,
               },
        ])
        .ReplaceAll<MissionAchievementSettingMaster>(
        [
            .. from country in new[] { 2, 3, 99 } from mission in new[] { 0, 104, 105, 106, 107, 108, 109, 204, 205, 206, 207, 208, 209 }
               select new MissionAchievementSettingMaster
               {
                   // The list repeats the numbering of both order tables: 0 is the key order, 104
                   // to 109 and 204 to 209 are level and guest of the normal ones. That makes 39
                   // rows for 3 key and 36 normal orders, so a new level or guest needs its entry
                   // here too. The two payments, 30 and 20, come to 50, the fund that Course sets
                   // for the key order of country 99.
                   MissionId = country * 1000 + mission,
                   CookingId1 = 1,
                   Count1 = 3,
                   RewardFund1 = 30,
                   CompleteFund = 20,
               },
        ])
        .ReplaceAll<ShopItemMaster>(
        [
            new() { ShopItemId = 1, Type = 1, Name = "ヒント", Price = 10, LimitQuantity = 2, StartAt = Always, EndAt = Never, IsEnable = 1 },
            new() { ShopItemId = 2, Type = 2, Name = "ヒント", Price = 12, IsPaid = 1, StartAt = Always, EndAt = Never, IsEnable = 1 },
            new()
            {
                ShopItemId = 3,
                Type = 1,
                Price = 10,
                SalePrice = 4,
                SaleStartAt = Always,
                SaleEndAt = "2026-04-02 00:00:00",
                StartAt = Always,
                EndAt = Never,
                IsEnable = 1,
            },
        ])
        .ReplaceAll<ShopRewardMaster>([.. Enumerable.Range(1, 3).Select(id => new ShopRewardMaster
        {
            ShopRewardId = id,
            ShopItemId = id,
            RewardObjectType = 4,
            RewardObjectId = RulesDefine.ITEM_HINT_ID,
            RewardQuantity = 5,
        })])
        .ReplaceAll<ShopSpecialMaster>(
        [
            new()
            {
                // The sale ends at the start of 2 April, while the clock starts at noon on the
                // 1st. A test therefore begins within the sale, at 8 instead of 20, and can leave
                // it by letting a day pass. Shop item 3 has a sale with the same end.
                ShopSpecialId = 1,
                ProductType = 1,
                Price = 20,
                SalePrice = 8,
                SaleStartAt = Always,
                SaleEndAt = "2026-04-02 00:00:00",
                LimitQuantity = 1,
                StartAt = Always,
                EndAt = Never,
                IsEnable = 1,
            },
            new() { ShopSpecialId = 2, ProductType = 2, Price = 30, StartAt = Always, EndAt = Never, IsEnable = 1 },
        ])
        .ReplaceAll<ShopSpecialRewardMaster>([new()
        {
            // Ties the first special offer to costume 111, the only costume in the tables. The
            // exchange product gives the same costume, so a player can come to it in two ways.
            ShopSpecialRewardId = 1,
            ShopSpecialId = 1,
            RewardObjectType = 10,
            RewardObjectId = 111,
            RewardQuantity = 1,
        }])
        .ReplaceAll<ShopSubscriptionMaster>([new() { ShopSubscriptionId = 1, ShopSpecialId = 2, PeriodType = 1, Period = 7 }])
        .ReplaceAll<ShopSubscriptionObjectMaster>([.. Enumerable.Range(1, 2).Select(type => new ShopSubscriptionObjectMaster
        {
            ShopSubscriptionObjectId = type,
            ShopSubscriptionId = 1,
            ProcessType = type,
            ProcessObjectType = 1,
            ProcessQuantity = type,
        })])
        .ReplaceAll<ShopStoneMaster>([new()
        {
            // Free and purchased stones have different amounts, 5 and 50, so a mix-up of the two
            // shows in a test.
            ShopStoneId = 1,
            PaymentId = "stone_1",
            StoneFree = 5,
            StonePurchase = 50,
            StartAt = Always,
            EndAt = Never,
            IsEnable = 1,
        }])
        .ReplaceAll<TutorialStepMaster>(
        [
            .. Enumerable.Range(0, 12).Select(step => new TutorialStepMaster
            {
                TutorialStepId = step * 10, TutorialNextStepId = step == 11 ? RulesDefine.TutorialEndStep : step * 10 + 10, FrontTutorialActionId = step + 1,
            }),
        ])
        .ReplaceAll<ExchangeTokenMaster>([new()
        {
            // This row asks 10 of object type 6, id 2, for the token; the exchange product below
            // then takes 10 of that token as payment.
            ExchangeTokenId = 1,
            TokenId = Token,
            PaymentObjectType = 6,
            PaymentObjectId = 2,
            PaymentQuantity = 10,
            StartAt = Always,
            EndAt = Never,
        }])
        .ReplaceAll<ExchangeProductMaster>([new()
        {
            // Payment type 11 goes with a token id. The limit of 1 lets a test meet both the first
            // exchange and one beyond the limit.
            ExchangeId = 1,
            PaymentObjectType = 11,
            PaymentObjectId = Token,
            PaymentQuantity = 10,
            ExchangeLimit = 1,
            StartAt = Always,
            EndAt = Never,
        }])
        .ReplaceAll<ExchangeRewardMaster>([new() { ExchangeId = 1, RewardObjectType = 10, RewardObjectId = 111, RewardQuantity = 1 }])
        .Build();

    /// <summary>
    /// Keeps each reward row on one line and turns the enum into the number that the table holds.
    /// The thing is 0 where the type alone says what is given, as with Currency.
    /// </summary>
    static StageRewardMaster Reward(int id, int stage, int when, ObjectType type, int thing, int quantity) =>
        new() { Id = id, StageId = stage, RewardType = when, RewardObjectType = (int)type, RewardObjectId = thing, RewardQuantity = quantity };
}
