namespace Game;

/// <summary>Sells so many of one thing as the player types, right where they are lacking.</summary>
public sealed class ItemBuyDialog : DialogBase
{
    [Wired] StoneCount stoneCount = null!;
    [Wired] ItemIcon itemIcon = null!;
    [Wired] Text itemNameText = null!;
    [Wired] Text itemDescription = null!;
    [Wired] CountField itemCount = null!;
    [Wired] Balance itemBalance = null!;
    [Wired] Text needStoneTitleText = null!;
    [Wired] Text needStoneCount = null!;
    [Wired] Balance stoneBalance = null!;
    [Wired] Text paidDetailText = null!;
    [Wired] CustomButton buyButton = null!;

    readonly ImageLoader imageLoader = new();
    ShopDirectMaster offer = null!;
    string itemName = "";
    int price;
    bool isPaid;

    static UserData Player => UserDataCache.Instance.UserData;

    ObjectType ObjectType => (ObjectType)offer.ObjectType;

    /// <summary>How many the player holds.</summary>
    int Held => ObjectType == ObjectType.Food
        ? Player.SuFood?.FirstOrDefault(food => food.FoodId == offer.ObjectId)?.Quantity ?? 0
        : Player.SuItem?.FirstOrDefault(item => item.ItemId == offer.ObjectId)?.Quantity ?? 0;

    /// <summary>Ends when some have been bought, or without them.</summary>
    public static Task Ask(int itemId) => DialogManager.Instance.ShowDialog<ItemBuyDialog>(
        "Shop/Prefabs/Dialog/ItemBuyDialog", dialog => dialog.SetOffer(DatabaseManager.Instance.ShopDirectMasterTable.FindByObjectId(itemId)));

    protected override void OnCreate()
    {
        base.OnCreate();
        itemCount.Changed.Subscribe(_ => ShowFigures()).AddTo(this);
        Opened.Subscribe(_ => itemCount.SelectAll()).AddTo(this);
        // The player has not asked to type: Escape leaves the dialog, not just the field.
        itemCount.EndEdit.Where(_ => Input.KeyDown("Escape")).Subscribe(_ => AndroidBackKey()).AddTo(this);
        buyButton.OnClick(Buy);
    }

    /// <summary>Whoever comes back, from a refusal or with more crystals, begins anew.</summary>
    protected override Task Initialize()
    {
        stoneCount.Refresh();
        itemCount.Count = 1;
        ShowFigures();
        return Task.CompletedTask;
    }

    void SetOffer(ShopDirectMaster offer)
    {
        this.offer = offer;
        var masters = DatabaseManager.Instance;
        if (offer.ShopType == (int)ShopType.Item
            && masters.ShopItemMasterTable.FindByShopItemIdAndType(offer.ShopId, (int)ProductType.Direct) is { } product)
            (price, isPaid) = (product.Price, product.IsPaid.ToBool());
        itemName = ObjectType.GetName(offer.ObjectId);
        itemNameText.Value = itemName;
        itemDescription.Value = (ObjectType == ObjectType.Food
            ? masters.FoodMasterTable.FindByFoodId(offer.ObjectId).Description
            : masters.ItemMasterTable.FindByItemId(offer.ObjectId).Description) ?? "";
        itemIcon.SetIconData(offer.ObjectId, ObjectType, imageLoader, isQuantity: false);
        needStoneTitleText.Value = isPaid
            ? StringDefine.Shop.SHOP_CONFIRM_DIALOG_MIDDLE_PAID_MESSAGE
            : StringDefine.Shop.SHOP_CONFIRM_DIALOG_MIDDLE_MESSAGE;
        paidDetailText.Value = isPaid ? string.Format(StringDefine.Shop.SHOP_PAID_DETAIL, ObjectTypeExtensions.CurrencyName) : "";
    }

    void ShowFigures()
    {
        var (count, stones) = (itemCount.Count, Sales.Purse(Player.SuUserParam!, isPaid));
        itemBalance.Show(Held, Held + count);
        needStoneCount.Value = (price * count).ToStringThousandSeparator();
        stoneBalance.Show(stones, stones - price * count);
        buyButton.Interactable = count > 0;
    }

    async Task Buy()
    {
        var count = itemCount.Count;
        if (!Sales.CanPay(Player.SuUserParam!, price, count, isPaid))
        {
            if (!await ShopNotices.ShowLack() || !await ShopStoneDialog.Ask()) Hide();
            return;
        }

        var before = Sales.Purse(Player.SuUserParam!, isPaid);
        if (await this.Send(new ShopBuyRequest { ShopItemId = offer.ShopId, Purchase = count }) is null) return;
        await ShopBuyDoneDialog.Ask(offer.ObjectId, ObjectType, itemName, UtilFormat.ToQuantityString(count), before, isPaid);
        Hide();
    }
}
