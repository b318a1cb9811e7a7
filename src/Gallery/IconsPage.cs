namespace Gallery;

/// <summary>Icons of everything that can be owned, a row for each kind.</summary>
public sealed class IconsPage : Component
{
    readonly ImageLoader imageLoader = new();

    [Wired] ListView typeList = null!;
    [Wired] Template<ObjectTypeRow> typeRow = null!;

    protected override void OnCreate()
    {
        ObjectType[] types = [.. Enum.GetValues<ObjectType>().Where(static type => Ids(type).Any())];
        typeList.Source = new Rows<ObjectTypeRow>(typeRow, types.Length, 190, row => row.Show(types[row.Index], [.. Ids(types[row.Index])], imageLoader));
    }

    static IEnumerable<long> Ids(ObjectType type)
    {
        var masters = DatabaseManager.Instance;
        return type switch
        {
            ObjectType.Currency => [1, 2],
            ObjectType.Stamina or ObjectType.Fund => [1],
            ObjectType.Character => masters.CharacterMasterTable.All.Where(static row => row.SkillId > 0).Select(static row => (long)row.CharacterId),
            ObjectType.Item => masters.ItemMasterTable.All.Select(static row => (long)row.ItemId),
            ObjectType.Food => masters.FoodMasterTable.All.Select(static row => (long)row.FoodId),
            ObjectType.Shop_Item => masters.ShopItemMasterTable.All.Select(static row => (long)row.ShopItemId),
            ObjectType.Shop_Stone => masters.ShopStoneMasterTable.All.Select(static row => (long)row.ShopStoneId),
            ObjectType.Shop_Subscription => masters.ShopSubscriptionMasterTable.All.Select(static row => (long)row.ShopSubscriptionId),
            ObjectType.Costume => masters.CostumeMasterTable.All.Select(static row => row.CostumeId),
            ObjectType.Token => masters.TokenMasterTable.All.Select(static row => (long)row.TokenId),
            _ => [],
        };
    }
}
