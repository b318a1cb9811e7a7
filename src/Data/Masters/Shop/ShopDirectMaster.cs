/*
 * Links an object to the shop product that sells it, keyed by the object, and checks that link
 * when the master data is validated.
 */
using MessagePack;

namespace Data;

/// <summary>The product that sells an object on the spot.</summary>
[MessagePackObject]
public sealed record ShopDirectMaster : IValidatable
{
    [Key("object_id"), MasterKey] public int ObjectId { get; init; }
    [Key("object_type")] public int ObjectType { get; init; }

    /// <summary>A <see cref="ShopType"/>.</summary>
    [Key("shop_type")] public int ShopType { get; init; }
    [Key("shop_id")] public int ShopId { get; init; }
    [Key("memo")] public string? Memo { get; init; }

    void IValidatable.Validate(MemoryDatabase database, ValidateResult result)
    {
        // Rows of other object types pass unchecked, whatever their ShopId; a missing item product
        // is recorded as a fault, not thrown.
        if (ObjectType == (int)Data.ObjectType.Item && !database.ShopItemMasterTable.TryFindByShopItemId(ShopId, out _))
            result.Add(this, $"ShopDirectMaster.ShopId -> ShopItemMaster.ShopItemId, value = {ShopId}, key = {ObjectId}");
    }
}
