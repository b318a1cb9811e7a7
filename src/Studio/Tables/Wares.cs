/*
 * Fills in the descriptions of shop goods from other tables. Describe first builds lookups by id,
 * then rewrites the rows of three shop tables through Complete. A lookup gives an empty sequence
 * for an unknown id, so a missing item or reward leads to an empty or null text and no exception.
 */
namespace Studio.Tables;

/// <summary>No screen lists what a set or a subscription holds, so each says it itself. Packs tell how good a bargain they are.</summary>
static class Wares
{
    public static void Describe(MasterRows rows)
    {
        var items = rows.Get<ItemMaster>().ToLookup(row => row.ItemId);
        var foods = rows.Get<FoodMaster>().ToLookup(row => row.FoodId, row => row.Name);
        var ofItems = rows.Get<ShopRewardMaster>().ToLookup(row => row.ShopItemId, row => items[row.RewardObjectId].FirstOrDefault()?.Description);
        var ofSpecials = rows.Get<ShopSpecialRewardMaster>().ToLookup(row => row.ShopSpecialId, row => Words(row.RewardObjectType, row.RewardObjectId, row.RewardQuantity));
        // Two steps lead from a special to its daily goods: its id to its subscriptions here, then
        // each subscription to its contents.
        var terms = rows.Get<ShopSubscriptionMaster>().ToLookup(row => row.ShopSpecialId, row => row.ShopSubscriptionId);
        var daily = rows.Get<ShopSubscriptionObjectMaster>().ToLookup(row => row.ShopSubscriptionId, row => Words(row.ProcessObjectType, row.ProcessObjectId, row.ProcessQuantity));

        // Takes the first reward's description alone; without a reward it is null.
        rows.Complete<ShopItemMaster>(row => row with { Description = ofItems[row.ShopItemId].FirstOrDefault() });
        rows.Complete<ShopSpecialMaster>(row =>
        {
            string everyDay = List(terms[row.ShopSpecialId].SelectMany(term => daily[term])), atOnce = List(ofSpecials[row.ShopSpecialId]);
            return row with { Description = everyDay == "" ? atOnce : $"まいにち {everyDay}\nすぐに {atOnce}" };
        });

        // DefaultIfEmpty yields 0 when there are no packs, where Max would otherwise throw.
        var dearest = rows.Get<ShopStoneMaster>().Select(PriceOfOne).DefaultIfEmpty().Max();
        rows.Complete<ShopStoneMaster>(row =>
        {
            // If the dearest costs 1.0 a stone, 480 for 600 stones is 0.8 and saves 20. The
            // dearest itself saves 0 and gets the other text.
            var saved = (int)Math.Round(100 - 100 * PriceOfOne(row) / dearest);
            return row with { Description = (row.LimitQuantity > 0 ? "おひとり いちどだけ " : "") + (saved > 0 ? $"{saved}％ おとく" : "ちょっと たりない ときに") };
        });

        string Words(int type, int id, int quantity) => $"{Name((ObjectType)type, id)} {quantity}こ";

        string? Name(ObjectType type, int id) => type switch
        {
            ObjectType.Currency => ObjectTypeExtensions.CurrencyName,
            ObjectType.Stamina => ObjectTypeExtensions.StaminaName,
            ObjectType.Food => foods[id].FirstOrDefault(),
            _ => items[id].FirstOrDefault()?.Name,
        };
    }

    static double PriceOfOne(ShopStoneMaster pack) => (double)pack.Price / (pack.StoneFree + pack.StonePurchase);

    /// <summary>Two things a line.</summary>
    static string List(IEnumerable<string> parts) => string.Join("\n", parts.Chunk(2).Select(pair => string.Join("・", pair)));
}
