namespace Data;

/// <summary>Names what rewards, presents and prices consist of.</summary>
public static class ObjectTypeExtensions
{
    public const string CurrencyName = "ぺろクリスタル";
    public const string StaminaName = "ハート";
    public const string FundName = "グルメダル";

    /// <summary>The name that the player sees; empty when there is no such thing.</summary>
    public static string GetName(this ObjectType objectType, long objectId, MemoryDatabase database)
    {
        var id = unchecked((int)objectId);
        return objectType switch
        {
            ObjectType.Currency or ObjectType.Shop_Stone => CurrencyName,
            ObjectType.Stamina => StaminaName,
            ObjectType.Character when database.CharacterMasterTable.TryFindByCharacterId(id, out var row) => row.Name,
            ObjectType.Item when database.ItemMasterTable.TryFindByItemId(id, out var row) => row.Name,
            ObjectType.Food when database.FoodMasterTable.TryFindByFoodId(id, out var row) => row.Name,
            ObjectType.Fund => (database.CountryMasterTable.TryFindByCountryId(id, out var row) ? row.Name : "") + FundName,
            ObjectType.Shop_Item when database.ShopItemMasterTable.TryFindByShopItemId(id, out var row) => row.Name,
            ObjectType.Costume when database.CostumeMasterTable.TryFindByCostumeId(objectId, out var row) => row.Name,
            ObjectType.Token when database.TokenMasterTable.TryFindByTokenId(id, out var row) => row.Name,
            _ => null,
        } ?? "";
    }
}
