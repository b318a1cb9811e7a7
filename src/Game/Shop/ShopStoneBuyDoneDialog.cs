using App;
using Networks;

namespace Shops;

/// <summary>Tells how many crystals have been bought.</summary>
public sealed class ShopStoneBuyDoneDialog : DialogBase
{
    [Wired] Text topMessageText = null!;
    [Wired] Balance balance = null!;

    /// <param name="beforeStone">All crystals of the player before the purchase.</param>
    public static Task Ask(int beforeStone) =>
        DialogManager.Instance.ShowDialog<ShopStoneBuyDoneDialog>("Shop/Prefabs/Dialog/ShopStoneBuyDoneDialog", dialog =>
        {
            var after = UserDataCache.Instance.UserData.SuUserParam!.GetCurrentStone();
            dialog.topMessageText.Value = string.Format(
                StringDefine.Shop.SHOP_STONE_BUY_DONE_DIALOG_MESSAGE, ObjectTypeExtensions.CurrencyName, (after - beforeStone).ToStringThousandSeparator());
            dialog.balance.Show(beforeStone, after);
        });
}
