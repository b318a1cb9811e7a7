namespace Game;

/// <summary>Tells what the day's gift for a video was.</summary>
public sealed class ItemGetAdvertisingDoneDialog : DialogBase
{
    [Wired] ItemIcon itemIcon = null!;
    [Wired] Text quantityText = null!;
    [Wired] Text itemNameText = null!;
    [Wired] Text limitCountText = null!;
    [Wired] CustomButton okButton = null!;

    readonly ImageLoader imageLoader = new();

    public static Task Ask(ObjectType type, long id, int quantity) => DialogManager.Instance.ShowDialog<ItemGetAdvertisingDoneDialog>(
        "Home/Prefabs/Dialog/ItemGetAdvertisingDoneDialog", dialog => dialog.SetGift(type, id, quantity));

    protected override void OnCreate()
    {
        base.OnCreate();
        okButton.OnClick(Hide);
    }

    void SetGift(ObjectType type, long id, int quantity)
    {
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_REWORD);
        var remaining = UserDataCache.Instance.UserData.GetAdsCount(AdsCountType.GetItemInRestaurant);
        itemIcon.SetIconData(id, type, imageLoader, isQuantity: false);
        quantityText.Value = $"×{quantity}";
        itemNameText.Value = string.Format(StringDefine.Home.DIALOG_MESSAGE_ADVERTISING_DONE, type.GetName(id));
        limitCountText.Value = string.Format(
            StringDefine.Home.DIALOG_LIMIT_MESSAGE_ADVERTISING_DONE, remaining, CurrencyDefine.GetAdsCountMax());
    }
}
