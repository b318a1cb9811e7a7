using Apis.Shop;

namespace Shops;

/// <summary>The crystal packs on sale.</summary>
/// <param name="ShopStoneProductList">The server's packs by payment id, in its order.</param>
public sealed record ShopPurchaseInfo(IReadOnlyDictionary<string, ShopStone> ShopStoneProductList, ShopBadge? ShopBadgeInfo)
{
    public IEnumerable<ShopInfo> Rows => ShopStoneProductList.Values.Select(stone => new ShopInfo(stone));
}
