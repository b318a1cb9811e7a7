using Server.Storage;

namespace Robot.Journeys;

/// <summary>
/// Turns the player of a profile into one who has cleared everything, with medals, cookies and a full present box, so that a person
/// can see the screens of that time: <c>collector FOLDER</c>, between two starts of the program with <c>--profile FOLDER</c>.
/// </summary>
sealed class Collector : Journey
{
    public const int Medals = 12_345;

    const int Presents = 250;
    const int Cookies = 200;

    /// <summary>More than two of them cannot be had.</summary>
    const int Hints = 997;

    static readonly (ObjectType Type, long Id, int Quantity, string Message)[] Kinds =
    [
        (ObjectType.Currency, 1, 10, "ログインボーナス"),
        (ObjectType.Stamina, 1, 1, "こむぎさんからのハート"),
        (ObjectType.Item, RulesDefine.ITEM_SWAP_ID, 2, "ログインボーナス"),
        (ObjectType.Food, 10100001, 5, "定期アイテムのお届け"),
        (ObjectType.Fund, 2, 5, "定期アイテムのお届け"),
        (ObjectType.Token, ExchangeDefine.EXCHANGE_BASE_TOKEN_ID, 1, "所持上限を超えた報酬"),
        (ObjectType.Item, RulesDefine.ITEM_HINT_ID, 3, "所持上限を超えた報酬"),
        (ObjectType.Costume, 10001030001, 1, "ログインボーナス"),
        (ObjectType.Item, RulesDefine.ITEM_PELLOWIND_ID, 1, "定期アイテムのお届け"),
        (ObjectType.Food, 10200001, 3, "ログインボーナス"),
    ];

    public override bool NeedsWords => true;

    public override void Run(Driver driver, Arguments arguments)
    {
        if (arguments.Words is not [var profile]) throw new ArgumentException("Expected the folder of a profile.");
        new Start().Run(driver, new([]));
        ChangeDocument(Path.Combine(profile, "server"), player =>
        {
            FillBox(player, DateTime.UtcNow.AddHours(9));
            ClearEverything(player, DatabaseManager.Instance.Current);
            player.State.SuToken = [new() { TokenId = ExchangeDefine.EXCHANGE_BASE_TOKEN_ID, Quantity = Cookies }];
        });
    }

    /// <summary>A present box that nobody has opened: a tenth has expired, another tenth does not fit.</summary>
    public static void FillBox(PlayerDocument player, DateTime now)
    {
        player.State.SuItem = player.State.SuItem.With(
            new() { ItemId = RulesDefine.ITEM_HINT_ID, Quantity = Hints }, item => item.ItemId == RulesDefine.ITEM_HINT_ID);
        player.Presents = [.. Enumerable.Range(1, Presents).Select(id => Present(id, now))];
        player.LastPresentId = Presents;
    }

    /// <summary>Every stage is cleared, and the restaurants have earned well.</summary>
    public static void ClearEverything(PlayerDocument player, MemoryDatabase database)
    {
        var state = player.State;
        state.SuStage = [.. database.StageMasterTable.All.Select(stage => new UserStage
        {
            CountryId = stage.CountryId, StageId = stage.StageId, HighScore = 5000, IsClearStar1 = 1,
        })];
        state.SuStageProgress =
        [
            .. from stage in state.SuStage
               group stage.StageId by stage.CountryId into course
               select new UserStageProgress { CountryId = course.Key, StageId = course.Max(), StageClearNum = course.Count(), Star = course.Count() },
        ];
        state.SuUserParam!.Star = state.SuStage.Length;
        state.SuRestaurant =
        [
            .. from restaurant in database.RestaurantMasterTable.All
               where restaurant.CountryId != RulesDefine.TutorialCountry
               group restaurant.Level by restaurant.CountryId into levels
               select new UserRestaurant { CountryId = levels.Key, CountryLevel = levels.Max(), Fund = Medals },
        ];
        // The guests of the smaller houses would hold places for ever.
        (state.SuMission, state.SuRestaurantCooking) = ([], []);
    }

    static UserPresent Present(int id, DateTime now)
    {
        var (type, objectId, quantity, message) = Kinds[id % Kinds.Length];
        var limit = (id % Kinds.Length, id % 3) switch
        {
            (8, _) => now.AddDays(-1),
            (_, 0) => now.AddDays(id % 30 + 1),
            (_, 1) => now.AddHours(id % 20 + 2),
            _ => (DateTime?)null,
        };
        return new()
        {
            Id = id, Quantity = 1, RewardObjectType = (int)type, RewardObjectId = objectId, RewardQuantity = quantity, Message = message,
            LimitedAt = limit is { } date ? Dates.Write(date) : "", CreatedAt = Dates.Write(now.AddDays(-30)),
        };
    }
}
