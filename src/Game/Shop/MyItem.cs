namespace Game;

/// <summary>Something that the player owns: so many of an item, or a subscription that still runs.</summary>
public sealed record MyItem(int Id, ObjectType ObjectType, string? Name, string? Description, string CountText)
{
    const int MAX_DISPLAY_COUNT = 99;

    /// <summary>How many the detail dialog tells of: a subscription is one thing.</summary>
    public string QuantityText => ObjectType == ObjectType.Item ? CountText : UtilFormat.ToQuantityString(1);

    /// <summary>Subscriptions first, then items by their ids.</summary>
    public static MyItem[] ReadAll() => [.. Subscriptions(), .. Items()];

    static IEnumerable<MyItem> Subscriptions() =>
        from held in UserDataCache.Instance.UserData.SuSubscription ?? []
        where UtilDateTime.IsPeriodAgo(held.LimitAt)
        join product in DatabaseManager.Instance.ShopSpecialMasterTable.All on held.ShopSubscriptionId equals product.ShopSpecialId
        select new MyItem(
            product.ShopSpecialId, ObjectType.Shop_Subscription, product.Name, product.Description,
            string.Format(StringDefine.Shop.SHOP_ITEM_CATALOG_LIMIT_TIME, UtilDateTime.GetLimitTime(held.LimitAt)));

    static IEnumerable<MyItem> Items() =>
        from item in DatabaseManager.Instance.ItemMasterTable.All
        where UtilDateTime.IsPeriodDuring(item.StartAt, item.EndAt)
        join held in UserDataCache.Instance.UserData.SuItem ?? [] on item.ItemId equals held.ItemId
        select new MyItem(
            item.ItemId, ObjectType.Item, item.Name, item.Description,
            held.Quantity > MAX_DISPLAY_COUNT ? StringDefine.Shop.SHOP_ITEM_OVER_COUNT : UtilFormat.ToQuantityString(held.Quantity));
}
