using static Game.StringDefine.Shop;

namespace Game;

/// <summary>Why something cannot be bought.</summary>
public static class ShopNotices
{
    /// <summary>Too few crystals; true when the player wants to buy some.</summary>
    public static Task<bool> ShowLack()
    {
        const string currency = ObjectTypeExtensions.CurrencyName;
        return DialogManager.Instance.ShowCommonDialog(
            string.Format(SHOP_STONE_LACK_TITLE, currency), string.Format(SHOP_STONE_LACK_MESSAGE, currency),
            SHOP_STONE_BUY_BUTTON_TITLE, SHOP_STONE_BUY_CANCEL_BUTTON_TITLE);
    }

    public static Task ShowLimit() => DialogManager.Instance.ShowCommonDialog(SHOP_PURCHASE_LIMIT_TITLE, SHOP_PURCHASE_LIMIT_MESSAGE);
}
