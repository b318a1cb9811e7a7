namespace Studio.Checks;

/// <summary>Every id names a row that exists.</summary>
sealed class ReferenceCheck : ICheck
{
    CheckContext context = null!;

    public void Run(CheckContext context)
    {
        this.context = context;
        var countries = Keys<CountryMaster>(row => row.CountryId);
        var characters = Keys<CharacterMaster>(row => row.CharacterId);
        var people = Keys<PersonMaster>(row => row.PersonId);
        var costumes = Keys<CostumeMaster>(row => row.CostumeId);
        var stages = Keys<StageMaster>(row => row.StageId);
        var tasks = Keys<TaskMaster>(row => row.TaskId);
        var events = Keys<EventMaster>(row => row.EventId);
        var stories = Keys<StoryMaster>(row => row.StoryId);
        var eventStories = Keys<EventStoryMaster>(row => row.StoryId);
        var dishes = Keys<CookingMaster>(row => row.CookingId);
        var furniture = Keys<FurnitureMaster>(row => row.FurnitureId);
        var layouts = Keys<RestaurantLayoutMaster>(row => row.LayoutId);
        var points = Keys<ActionPositionMaster>(row => row.ActionPositionId);
        var tokens = Keys<TokenMaster>(row => row.TokenId);

        Refer<CharacterMaster>(costumes, "costume", row => row.CostumeId);
        Refer<CharacterMaster>(people, "person", row => row.PersonId, orNone: true);
        Refer<CharacterMaster>(Keys<SkillMaster>(row => row.SkillId), "skill", row => row.SkillId, orNone: true);
        Refer<CostumeMaster>(people, "person", row => row.PersonId, orNone: true);
        Refer<CostumePermissionMaster>(costumes, "costume", row => row.CostumeId);
        Refer<FoodMaster>(countries, "country", row => row.CountryId);

        Refer<StageMaster>(countries, "country", row => row.CountryId);
        Refer<StageMaster>(stages, "stage", row => row.NextStageId, orNone: true);
        Refer<StageMaster>(tasks, "star task", row => row.Task1Id, row => row.Task2Id, row => row.Task3Id);
        Refer<EndlessMaster>(tasks, "star task", row => row.Task1Id, row => row.Task2Id, row => row.Task3Id);
        Refer<EventEndlessMaster>(tasks, "star task", row => row.Task1Id, row => row.Task2Id, row => row.Task3Id);
        Refer<StageRewardMaster>(stages, "stage", row => row.StageId);
        Refer<FieldSettingMaster>(Keys<FoodMaster>(row => row.GroupId), "food group", row => row.GroupId);

        Refer<RestaurantMaster>(countries, "country", row => row.CountryId);
        Refer<RestaurantMaster>(characters, "character", row => row.CookCharacterId, row => row.WaiterCharacterId);
        Refer<RestaurantLayoutMaster>(furniture, "furniture", row => row.FurnitureId);
        Refer<FurnitureGroupMaster>(furniture, "furniture", row => row.FurnitureId);
        Refer<RestaurantPositionsFurnitureMaster>(layouts, "placed furniture", row => row.LayoutId);
        Refer<ActionPositionMaster>(layouts, "placed furniture", row => row.LayoutId);
        Refer<ActionLinkMaster>(points, "action point", row => row.ActionPositionId);
        Refer<CookingFurnitureMaster>(layouts, "placed furniture", row => row.LayoutId);
        Refer<CookingFurnitureMaster>(dishes, "dish", row => row.CookingId);
        Refer<HangaroundCharacterMaster>(characters, "character", row => row.CharacterId);

        Refer<MissionKeyMaster>(characters, "character", row => row.CharacterId);
        Refer<MissionKeyMaster>(stories, "story", row => row.StartStoryId, row => row.EndStoryId, orNone: true);
        Refer<MissionNormalMaster>(characters, "character", row => row.CharacterId);
        Refer<MissionAchievementSettingMaster>(dishes, "dish", row => row.CookingId1, row => row.CookingId2, row => row.CookingId3, orNone: true);

        Refer<EventMaster>(tokens, "token", row => row.TokenId);
        Refer<EventStoryPointMaster>(eventStories, "event story", row => row.StoryId);
        Refer<EventStoryMaster>(events, "event", row => row.EventId);
        Refer<StoryMaster>(countries, "country", row => row.CountryId);
        Refer<ExchangeTokenMaster>(tokens, "token", row => row.TokenId);
        Refer<ExchangeProductMaster>(tokens, "token", row => row.PaymentObjectId);
        Refer<ExchangeProductMaster>(people, "person", row => row.PersonId, orNone: true);
        Refer<ExchangeProductMaster>(Keys<ExchangeRewardMaster>(row => row.ExchangeId), "reward", row => row.ExchangeId);
        Refer<LoginBonusRewardMaster>(Keys<LoginBonusMaster>(row => row.LoginBonusId), "campaign", row => row.LoginBonusId);
        Refer<ShopRewardMaster>(Keys<ShopItemMaster>(row => row.ShopItemId), "product", row => row.ShopItemId);
        Refer<ShopSpecialRewardMaster>(Keys<ShopSpecialMaster>(row => row.ShopSpecialId), "product", row => row.ShopSpecialId);
        Refer<TutorialActionMaster>(Keys<TutorialExplainMaster>(row => row.ExplainId), "explanation", row => row.ExplainId, orNone: true);

        Reward<StageRewardMaster>(row => (row.RewardObjectType, row.RewardObjectId));
        Reward<StarRewardMaster>(row => (row.RewardObjectType, row.RewardObjectId));
        Reward<LoginBonusRewardMaster>(row => (row.RewardObjectType, row.RewardObjectId));
        Reward<AdvertisementRewardMaster>(row => (row.RewardObjectType, row.RewardObjectId));
        Reward<ExchangeRewardMaster>(row => (row.RewardObjectType, row.RewardObjectId));
        Reward<ShopRewardMaster>(row => (row.RewardObjectType, row.RewardObjectId));
        Reward<ShopSpecialRewardMaster>(row => (row.RewardObjectType, row.RewardObjectId));
        Reward<ShopSubscriptionObjectMaster>(row => (row.ProcessObjectType, row.ProcessObjectId));
    }

    HashSet<long> Keys<TRow>(Func<TRow, long> key) where TRow : class => [.. context.All<TRow>().Select(key)];

    void Refer<TRow>(HashSet<long> known, string what, Func<TRow, long> id, bool orNone = false) where TRow : class => Refer(known, what, [id], orNone);

    void Refer<TRow>(HashSet<long> known, string what, Func<TRow, long> first, Func<TRow, long> second, bool orNone = false) where TRow : class =>
        Refer(known, what, [first, second], orNone);

    void Refer<TRow>(HashSet<long> known, string what, Func<TRow, long> first, Func<TRow, long> second, Func<TRow, long> third, bool orNone = false) where TRow : class =>
        Refer(known, what, [first, second, third], orNone);

    void Refer<TRow>(HashSet<long> known, string what, Func<TRow, long>[] ids, bool orNone) where TRow : class
    {
        foreach (var row in context.All<TRow>())
            foreach (var id in ids.Select(id => id(row)))
                if (!known.Contains(id) && !(orNone && id == 0)) context.Report(row, $"there is no {what} {id}");
    }

    /// <summary>Objects are named by their kind and an id within it.</summary>
    void Reward<TRow>(Func<TRow, (int Kind, long Id)> reward) where TRow : class
    {
        var known = new Dictionary<ObjectType, HashSet<long>>
        {
            [ObjectType.Currency] = [1, 2],
            [ObjectType.Stamina] = [1],
            [ObjectType.Character] = Keys<CharacterMaster>(row => row.CharacterId),
            [ObjectType.Item] = Keys<ItemMaster>(row => row.ItemId),
            [ObjectType.Food] = Keys<FoodMaster>(row => row.FoodId),
            [ObjectType.Fund] = Keys<CountryMaster>(row => row.CountryId),
            [ObjectType.Shop_Item] = Keys<ShopItemMaster>(row => row.ShopItemId),
            [ObjectType.Costume] = Keys<CostumeMaster>(row => row.CostumeId),
            [ObjectType.Token] = Keys<TokenMaster>(row => row.TokenId),
        };
        foreach (var row in context.All<TRow>())
            if (reward(row) is var (kind, id) && !(known.TryGetValue((ObjectType)kind, out var ids) && ids.Contains(id)))
                context.Report(row, $"there is no reward {kind} {id}");
    }
}
