namespace Game;

/// <summary>What a tab of the shop offers.</summary>
/// <param name="Badge">When the newest goods of each tab came.</param>
public sealed record ShopGoods(ShopInfo[] Rows, ShopBadge? Badge)
{
    /// <summary>Whether a tab has something new.</summary>
    public bool IsNew(ShopPanelType tab) => ShopInfo.IsFresh(tab switch
    {
        ShopPanelType.Item => Badge?.ShopItemBadgeTargetStartAt,
        ShopPanelType.Stone => Badge?.ShopStoneBadgeTargetStartAt,
        _ => Badge?.ShopSpecialBadgeTargetStartAt,
    });
}
