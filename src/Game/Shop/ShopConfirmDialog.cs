namespace Game;

/// <summary>Asks once more before crystals are spent.</summary>
public sealed class ShopConfirmDialog : DialogBase
{
    [Wired] ItemIcon itemIcon = null!;
    [Wired] Text itemNameText = null!;
    [Wired] Text itemCountText = null!;
    [Wired] Text middleMessageText = null!;
    [Wired] Text needStone = null!;
    [Wired] Balance balance = null!;
    [Wired] Node paidText = null!;
    [Wired] Text paidDetailText = null!;
    [Wired] CustomButton okButton = null!;

    readonly ImageLoader itemImageLoader = new();

    /// <summary>True when the player buys.</summary>
    public static async Task<bool> Ask(ShopInfo goods) =>
        (await DialogManager.Instance.ShowDialog<ShopConfirmDialog>("Shop/Prefabs/Dialog/ShopConfirmDialog", dialog => dialog.SetData(goods))).IsAccepted;

    protected override void OnCreate()
    {
        base.OnCreate();
        okButton.OnClick(Accept);
    }

    void SetData(ShopInfo goods)
    {
        var stones = Sales.Purse(UserDataCache.Instance.UserData.SuUserParam!, goods.IsPaid);
        itemIcon.SetIconData(goods.ShopId, goods.ObjectType, itemImageLoader, isQuantity: false);
        itemNameText.Value = goods.ItemName ?? "";
        itemCountText.Value = goods.QuantityText;
        middleMessageText.Value = goods.IsPaid
            ? StringDefine.Shop.SHOP_CONFIRM_DIALOG_MIDDLE_PAID_MESSAGE
            : StringDefine.Shop.SHOP_CONFIRM_DIALOG_MIDDLE_MESSAGE;
        needStone.Value = goods.Price.ToStringThousandSeparator();
        balance.Show(stones, stones - goods.Price);
        paidText.Visible = goods.IsPaid;
        paidDetailText.Value = goods.IsPaid ? string.Format(StringDefine.Shop.SHOP_PAID_DETAIL, ObjectTypeExtensions.CurrencyName) : "";
    }
}
