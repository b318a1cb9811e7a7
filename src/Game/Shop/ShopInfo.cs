namespace Game;

/// <summary>One product row of the shop, whatever list it comes from.</summary>
public sealed record ShopInfo
{
    public ShopInfo(ShopItem item)
    {
        (ShopPanelType, ObjectType, ShopItem) = (ShopPanelType.Item, ObjectType.Shop_Item, item);
        (ShopId, ItemName, Description, Price) = (item.ShopItemId, item.Name, item.Description, item.Price);
        (IsSale, IsPaid) = (item.IsSale.ToBool(), item.IsPaid.ToBool());
        (BoughtQuantity, LimitQuantity, ViewOrder) = (item.BoughtQuantity, item.LimitQuantity, item.ViewOrder);
        (StartAt, EndAt) = (item.StartAt, item.EndAt);
    }

    public ShopInfo(ShopStone stone)
    {
        (ShopPanelType, ObjectType, ShopStone) = (ShopPanelType.Stone, ObjectType.Shop_Stone, stone);
        (ShopId, ItemName, Description, Price) = (stone.ShopStoneId, stone.Name, stone.Description, stone.Price);
        IsSale = stone.IsSale.ToBool();
        (BoughtQuantity, LimitQuantity, ViewOrder) = (stone.BoughtQuantity, stone.LimitQuantity, stone.ViewOrder);
        (StartAt, EndAt) = (stone.StartAt, stone.EndAt);
    }

    public ShopInfo(ShopSpecial special)
    {
        (ShopPanelType, ObjectType, ShopSpecial) = (ShopPanelType.Special, ObjectType.Shop_Subscription, special);
        (ShopId, ItemName, Description, Price) = (special.ShopSpecialId, special.Name, special.Description, special.Price);
        (IsSale, IsPaid) = (special.IsSale.ToBool(), special.IsPaid.ToBool());
        (BoughtQuantity, LimitQuantity, ViewOrder) = (special.BoughtQuantity, special.LimitQuantity, special.ViewOrder);
        (StartAt, EndAt) = (special.StartAt, special.EndAt);
    }

    public ShopPanelType ShopPanelType { get; }
    public ObjectType ObjectType { get; }
    public int ShopId { get; }
    public string? ItemName { get; }
    public string? Description { get; }
    public int Price { get; }
    public bool IsSale { get; }

    /// <summary>Only bought crystals can pay for it.</summary>
    public bool IsPaid { get; }
    public int BoughtQuantity { get; }

    /// <summary>0: as often as one likes.</summary>
    public int LimitQuantity { get; }
    public int ViewOrder { get; }
    public string? StartAt { get; }
    public string? EndAt { get; }

    public bool IsNew => IsFresh(StartAt);

    /// <summary>How many things one purchase gives; empty for goods without contents.</summary>
    public string QuantityText => this switch
    {
        { ShopItem: { } item } => item.ShopRewardList is [{ } first, ..] ? UtilFormat.ToQuantityString(first.RewardQuantity) : "",
        { ShopStone: { } stone } => UtilFormat.ToQuantityString(stone.StoneFree + stone.StonePurchase),
        _ => UtilFormat.ToQuantityString(1),
    };

    /// <summary>How often it can be bought, and how often still.</summary>
    public string LimitText => string.Format(StringDefine.Shop.SHOP_BUY_LIMIT, LimitQuantity, LimitQuantity - BoughtQuantity);

    public ShopItem? ShopItem { get; }
    public ShopStone? ShopStone { get; }
    public ShopSpecial? ShopSpecial { get; }

    /// <summary>Whether something that began then still counts as new.</summary>
    public static bool IsFresh(string? startAt) => UtilDateTime.IsPeriodAgoForDay(startAt, ExchangeDefine.BADGE_DISPLAY_DAY);

    /// <summary>Dates are told without their year, so only those of the coming one are.</summary>
    public static bool IsNear(string? endAt) => UtilDateTime.IsPeriodAgo(endAt) && UtilDateTime.IsWithinYear(endAt);
}
