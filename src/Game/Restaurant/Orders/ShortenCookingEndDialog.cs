using static Data.AssetAddress;

namespace Game;

/// <summary>A dish has been finished at once: what it has cost.</summary>
public sealed class ShortenCookingEndDialog : DialogBase
{
    [Wired] Image cookIcon = null!;
    [Wired] Text messageText = null!;
    [Wired] Balance balance = null!;

    public static Task Ask(int beforeDia, int cookingId, string dish) =>
        DialogManager.Instance.ShowDialog<ShortenCookingEndDialog>("Restaurant/Prefabs/Dialog/ShortenCookingEndDialog", dialog =>
        {
            new ImageLoader().CacheLoad(AssetDataLoad.Address(TEXTURE_COOKING_PATH, cookingId), dialog.cookIcon);
            dialog.messageText.Value = string.Format(StringDefine.Restaurant.DIALOG_MESSAGE_SHORTED, ObjectTypeExtensions.CurrencyName, dish);
            dialog.balance.Show(beforeDia, UserDataCache.Instance.UserData.SuUserParam!.GetCurrentStone());
        });
}
