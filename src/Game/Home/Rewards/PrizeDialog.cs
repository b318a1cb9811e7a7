namespace Game;

/// <summary>Shows one thing that the player has been given.</summary>
public sealed class PrizeDialog : DialogBase
{
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] ItemIcon itemIcon = null!;
    [Wired] Text quantityText = null!;
    [Wired] Text itemNameText = null!;
    [Wired] Text limitCountText = null!;
    [Wired] CustomButton okButton = null!;

    readonly ImageLoader imageLoader = new();

    public static Task Ask(ObjectType type, long id, int quantity) => Show(dialog =>
    {
        dialog.dialogTitle.SetTitleText(StringDefine.PRESENT_ITEM_GET_TITLE);
        dialog.SetPrize(type, id, quantity, StringDefine.PRESENT_ITEM_GET_ONE_MESSAGE);
    });

    /// <summary>The day's gift for a video, and how many are still to be had.</summary>
    public static Task AskGift(ObjectType type, long id, int quantity) => Show(dialog =>
    {
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_REWORD);
        dialog.SetPrize(type, id, quantity, StringDefine.Home.DIALOG_MESSAGE_ADVERTISING_DONE);
        dialog.limitCountText.Value = string.Format(
            StringDefine.Home.DIALOG_LIMIT_MESSAGE_ADVERTISING_DONE,
            UserDataCache.Instance.UserData.GetAdsCount(AdsCountType.GetItemInRestaurant), CurrencyDefine.GetAdsCountMax());
    });

    protected override void OnCreate()
    {
        base.OnCreate();
        okButton.OnClick(Hide);
    }

    static Task Show(Action<PrizeDialog> fill) => DialogManager.Instance.ShowDialog("Home/Prefabs/Dialog/ItemGetAdvertisingDoneDialog", fill);

    void SetPrize(ObjectType type, long id, int quantity, string message)
    {
        itemIcon.SetIconData(id, type, imageLoader, isQuantity: false);
        quantityText.Value = $"×{quantity}";
        itemNameText.Value = string.Format(message, type.GetName(id));
    }
}
