using System.Globalization;

namespace Studio.Checks;

/// <summary>No row makes the game ask for an asset that does not exist.</summary>
sealed class AddressCheck : ICheck
{
    readonly HashSet<string> known = [.. new AssetTargetInfo().GetAssetBundleTargets().Select(target => target.LoadPath)];
    CheckContext context = null!;

    public void Run(CheckContext context)
    {
        this.context = context;
        Ask<FoodMaster>(AssetAddress.TEXTURE_FOOD_PATH, row => [row.FoodId]);
        Ask<FoodMaster>(AssetAddress.TEXTURE_TILE_FOOD_PATH, row => [row.FoodId]);
        Ask<CookingMaster>(AssetAddress.TEXTURE_COOKING_PATH, row => [row.CookingId]);
        Ask<ItemMaster>(AssetAddress.TEXTURE_ITEM_LARGE_ICON_PATH, row => [(int)ObjectType.Item, row.ItemId]);
        Ask<TokenMaster>(AssetAddress.TEXTURE_TOKEN_LARGE_ICON_PATH, row => [row.TokenId]);
        Ask<TokenMaster>(AssetAddress.TEXTURE_TOKEN_SMALL_ICON_PATH, row => [row.TokenId]);
        Ask<PersonMaster>(AssetAddress.TEXTURE_PERSON_PATH, row => [row.PersonId]);
        Ask<CharacterMaster>(AssetAddress.MODEL_TYPE1_JSON_PATH, row => [row.CharacterId]);
        Ask<CharacterMaster>(AssetAddress.TEXTURE_CHARACTER_PLAIN_PATH, row => [row.CharacterId]);
        Ask<CharacterMaster>(AssetAddress.TEXTURE_CHARACTER_PATH, row => row.SkillId > 0 ? [row.CharacterId] : null);
        Ask<CostumeMaster>(AssetAddress.TEXTURE_COSTUME_PATH, row => row.CostumeId == Costumes.Plain ? null : [row.CostumeId]);
        var wearers = context.All<CharacterMaster>().ToLookup(row => row.PersonId, row => row.CharacterId);
        Ask<CostumeMaster>(AssetAddress.MODEL_TYPE1_SKIN_PATH, row => row.CostumeId == Costumes.Plain ? null : [wearers[row.PersonId].First(), row.CostumeId]);

        Ask<CountryMaster>(AssetAddress.TEXTURE_MAP_PATH, row => IsOnMap(row) ? [row.MapId] : null);
        Ask<CountryMaster>(AssetAddress.TEXTURE_COUNTRY_ICON_PATH, row => IsOnMap(row) ? [row.CountryId] : null);
        Ask<CountryMaster>(AssetAddress.TEXTURE_MAP_COURSE_ICON_PATH, row => IsOnMap(row) ? [row.CountryId] : null);
        Ask<CountryMaster>(AssetAddress.TEXTURE_MAP_CLOUD_PREFAB_PATH, row => IsOnMap(row) && row.CountryId != RulesDefine.DEFAULT_COUNTRY ? [row.CountryId] : null);

        Ask<StageMaster>(AssetAddress.PUZZLE_STAGE_PATH, row => [row.Pattern]);
        Ask<EndlessStageMaster>(AssetAddress.PUZZLE_STAGE_PATH, row => [row.Pattern]);
        Ask<EventEndlessStageMaster>(AssetAddress.PUZZLE_STAGE_PATH, row => [row.Pattern]);

        Ask<RestaurantMaster>(AssetAddress.TEXTURE_ALBUM_IMAGE, row => [row.RestaurantId]);
        Ask<RestaurantMaster>(AssetAddress.TEXTURE_WALL_LEFT_PATH, row => [row.WallImgId]);
        Ask<RestaurantMaster>(AssetAddress.TEXTURE_FLOOR_LEFT_PATH, row => [row.FloorImgId]);
        Ask<RestaurantMaster>(AssetAddress.TEXTURE_BACK_GROUND_TOP_LEFT_PATH, row => [row.BackgroundImgId]);
        Ask<RestaurantMaster>(AssetAddress.SOUND_BGM_PATH, row => [row.BgmFile!]);
        Ask<RestaurantMaster>(AssetAddress.TEXTURE_MAP_ICON_PATH, row => row.CountryId == RulesDefine.TutorialCountry ? null : [row.CountryId, row.Level]);
        AskFurniture();

        Ask<EventMaster>(AssetAddress.TEXTURE_EVENT_BANNER_PATH, row => [row.EventId]);
        Ask<EventMaster>(AssetAddress.EVENT_TOP_PRESENTER_PREFAB_PATH, row => [row.EventId]);
        Ask<LoginBonusMaster>(AssetAddress.LOGIN_BONUS_ANIMATION_PATH, row => [row.AnimationId]);
        Ask<StoryMaster>(AssetAddress.STORY_SCENARIO_PATH, row => [row.StoryId]);
        Ask<StoryMaster>(AssetAddress.STORY_BG_PATH, row => [row.PerformerFile!]);
        Ask<EventStoryMaster>(AssetAddress.STORY_SCENARIO_PATH, row => [row.StoryId]);
        Ask<EventStoryMaster>(AssetAddress.STORY_BG_PATH, row => [row.PerformerFile!]);
        Ask<TutorialExplainMaster>(AssetAddress.EXPLAIN_IMAGE_PATH, row => row.ImageName is { } image ? [image] : null);

        Ask<ShopItemMaster>(AssetAddress.TEXTURE_SHOP_ICON_PATH, row => row.Type == (int)ProductType.Shop ? [(int)ObjectType.Shop_Item, row.ShopItemId] : null);
        Ask<ShopStoneMaster>(AssetAddress.TEXTURE_SHOP_ICON_PATH, row => [(int)ObjectType.Shop_Stone, row.ShopStoneId]);
        Ask<ShopSpecialMaster>(AssetAddress.TEXTURE_SHOP_ICON_PATH, row => [(int)ObjectType.Shop_Subscription, row.ShopSpecialId]);
    }

    static bool IsOnMap(CountryMaster country) => country.CountryType == (int)CountryType.Normal;

    /// <summary>Pieces that face right are drawn from the picture that faces left, and the other way round.</summary>
    void AskFurniture()
    {
        var furniture = context.All<FurnitureMaster>().ToLookup(row => row.FurnitureId);
        Ask<RestaurantLayoutMaster>(AssetAddress.TEXTURE_FURNITURE_PATH, row => row.FurnitureId == Tables.Furnishing.Wall || Piece(row) is (FurnitureType.Chair, _) or (_, 1) ? null : Art(row));
        Ask<RestaurantLayoutMaster>(AssetAddress.TEXTURE_FURNITURE_BACK_PATH, row => Piece(row) is (FurnitureType.Chair, _) ? Art(row) : null);

        (FurnitureType Type, int Content) Piece(RestaurantLayoutMaster row) =>
            furniture[row.FurnitureId].Select(piece => ((FurnitureType)piece.Type, piece.ContentType)).FirstOrDefault();

        static object[] Art(RestaurantLayoutMaster row) => [row.FurnitureId, (Direction)row.Direction is Direction.SE or Direction.SW ? "se" : "ne"];
    }

    void Ask<TRow>(string template, Func<TRow, object[]?> ids) where TRow : class
    {
        foreach (var row in context.All<TRow>())
            if (ids(row) is { } values && string.Format(CultureInfo.InvariantCulture, template, values) is var path && !known.Contains(path))
                context.Report(row, $"there is no asset {path}");
    }
}
