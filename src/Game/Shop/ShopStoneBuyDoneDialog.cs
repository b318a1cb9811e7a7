/*
 * Shows the gain as the difference between the crystals in the user data and the count that the
 * caller passes in. The caller must take that count before the purchase, and the user data must
 * hold the new total by the time Ask is called.
 */
namespace Game;

/// <summary>Tells how many crystals have been bought.</summary>
public sealed class ShopStoneBuyDoneDialog : DialogBase
{
    [Wired] Text topMessageText = null!;
    [Wired] Balance balance = null!;

    /// <param name="beforeStone">All crystals of the player before the purchase.</param>
    public static Task Ask(int beforeStone) =>
        DialogManager.Instance.ShowDialog<ShopStoneBuyDoneDialog>("Shop/Prefabs/Dialog/ShopStoneBuyDoneDialog", dialog =>
        {
            SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_REWORD);
            var after = UserDataCache.Instance.UserData.SuUserParam!.GetCurrentStone();
            // With 1200 before and 1700 after, the message names 500, while the balance shows both
            // totals.
            dialog.topMessageText.Value = string.Format(
                StringDefine.Shop.SHOP_STONE_BUY_DONE_DIALOG_MESSAGE, ObjectTypeExtensions.CurrencyName, $"<color=#F2684A>{(after - beforeStone).ToStringThousandSeparator()}</color>");
            dialog.balance.Show(beforeStone, after);
        });
}
