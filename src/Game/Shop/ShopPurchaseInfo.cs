using Apis.Shop;

namespace Shops;

/// <summary>The crystal packs on sale.</summary>
/// <param name="ShopStoneProductList">The server's packs by payment id, in its order.</param>
/// <param name="StoreProducts">The same packs as the store knows them; empty when it cannot be reached.</param>
public sealed record ShopPurchaseInfo(
    IReadOnlyDictionary<string, ShopStone> ShopStoneProductList, IReadOnlyList<StoreProduct> StoreProducts, ShopBadge? ShopBadgeInfo);
