/*
 * Looks up by key, then gives null unless the type matches too.
 */
namespace Data;

public sealed partial class ShopItemMasterTable
{
    public ShopItemMaster? FindByShopItemIdAndType(int key, int type) =>
        TryFind(key, out var row) && row.Type == type ? row : null;
}
