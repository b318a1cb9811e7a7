using App;
using Database.Items;
using Database.Restaurants;
using Database.Shops;

namespace Studio.Tables;

/// <summary>No screen lists what a set or a subscription holds, so each says it itself.</summary>
static class Wares
{
    public static void Describe(MasterRows rows)
    {
        var items = rows.Get<ItemMaster>().ToLookup(row => row.ItemId, row => row.Name);
        var foods = rows.Get<FoodMaster>().ToLookup(row => row.FoodId, row => row.Name);
        var ofItems = rows.Get<ShopRewardMaster>().ToLookup(row => row.ShopItemId, row => Words(row.RewardObjectType, row.RewardObjectId, row.RewardQuantity));
        var ofSpecials = rows.Get<ShopSpecialRewardMaster>().ToLookup(row => row.ShopSpecialId, row => Words(row.RewardObjectType, row.RewardObjectId, row.RewardQuantity));
        var terms = rows.Get<ShopSubscriptionMaster>().ToLookup(row => row.ShopSpecialId, row => row.ShopSubscriptionId);
        var daily = rows.Get<ShopSubscriptionObjectMaster>().ToLookup(row => row.ShopSubscriptionId, row => Words(row.ProcessObjectType, row.ProcessObjectId, row.ProcessQuantity));

        rows.Complete<ShopItemMaster>(row => row with { Description = List(ofItems[row.ShopItemId]) });
        rows.Complete<ShopSpecialMaster>(row =>
        {
            string everyDay = List(terms[row.ShopSpecialId].SelectMany(term => daily[term])), atOnce = List(ofSpecials[row.ShopSpecialId]);
            return row with { Description = everyDay == "" ? atOnce : $"まいにち {everyDay}、すぐに {atOnce}" };
        });

        string Words(int type, int id, int quantity) => $"{Name((ObjectType)type, id)} {quantity}こ";

        string? Name(ObjectType type, int id) => type switch
        {
            ObjectType.Currency => ObjectTypeExtensions.CurrencyName,
            ObjectType.Stamina => ObjectTypeExtensions.StaminaName,
            ObjectType.Food => foods[id].FirstOrDefault(),
            _ => items[id].FirstOrDefault(),
        };
    }

    static string List(IEnumerable<string> parts) => string.Join("と ", parts);
}
