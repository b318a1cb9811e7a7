namespace Game;

/// <summary>Tells what has been bought for crystals, and what is left of them.</summary>
public sealed class ShopBuyDoneDialog : DialogBase
{
    [Wired] ItemIcon itemIcon = null!;
    [Wired] Text itemNameText = null!;
    [Wired] Text itemCountText = null!;
    [Wired] Balance balance = null!;
    [Wired] Node paidText = null!;

    readonly ImageLoader itemImageLoader = new();

    /// <param name="beforeStone">The crystals that could pay for it, before the purchase.</param>
    public static Task Ask(int objectId, ObjectType objectType, string itemName, string itemCount, int beforeStone, bool isPaid) =>
        DialogManager.Instance.ShowDialog<ShopBuyDoneDialog>("Shop/Prefabs/Dialog/ShopBuyDoneDialog", dialog =>
        {
            SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_REWORD);
            dialog.itemIcon.SetIconData(objectId, objectType, dialog.itemImageLoader, isQuantity: false);
            dialog.itemNameText.Value = string.Format(StringDefine.Shop.SHOP_BUY_DONE, itemName);
            dialog.itemCountText.Value = itemCount;
            dialog.paidText.Visible = isPaid;
            dialog.balance.Show(beforeStone, Sales.Purse(UserDataCache.Instance.UserData.SuUserParam!, isPaid));
        });
}
