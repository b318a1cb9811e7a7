using App;
using Networks;

namespace Restaurants;

/// <summary>A dish has been finished at once: what it has cost.</summary>
public sealed class ShortenCookingEndDialog : DialogBase
{
    [Wired] Text messageText = null!;
    [Wired] Balance balance = null!;

    public static Task Ask(int beforeDia, string dish) =>
        DialogManager.Instance.ShowDialog<ShortenCookingEndDialog>("Restaurant/Prefabs/Dialog/ShortenCookingEndDialog", dialog =>
        {
            dialog.messageText.Value = string.Format(StringDefine.Restaurant.DIALOG_MESSAGE_SHORTED, ObjectTypeExtensions.CurrencyName, dish);
            dialog.balance.Show(beforeDia, UserDataCache.Instance.UserData.SuUserParam!.GetCurrentStone());
        });
}
