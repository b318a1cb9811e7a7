using App;

namespace StageSelect;

/// <summary>Tells that crystals are missing and offers the shop.</summary>
public static class ShopInvitation
{
    /// <param name="toShop">Where "ショップへ" leads.</param>
    /// <param name="back">Opens the dialog again that asked.</param>
    public static void Show(Action? toShop, Action back)
    {
        const string currency = ObjectTypeExtensions.CurrencyName;
        var dialogs = DialogManager.Instance;
        dialogs.ShowCommonDialog($"{currency}不足", string.Format(StringDefine.Home.SHOP_INVITATION_MESSAGE, currency)).SetButtonEvent(
            () =>
            {
                dialogs.HideDialog();
                toShop?.Invoke();
            },
            back, StringDefine.Home.SHOP_INVITATION_BUTTON, StringDefine.Home.DIALOG_BUTTON_CANCEL_ADVERTISING_CONFIRM);
    }
}
