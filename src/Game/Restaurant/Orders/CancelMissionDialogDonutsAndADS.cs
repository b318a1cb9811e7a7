namespace Game;

/// <summary>Gives up an order for crystals or for a video, once the day's free cancels are used.</summary>
public sealed class CancelMissionDialogDonutsAndADS : CancelMissionDialogBase
{
    [Wired] Text consumeDiaText = null!;
    [Wired] Balance balance = null!;
    [Wired] Text adsCountText = null!;
    [Wired] CustomButton diaButton = null!;
    [Wired] CustomButton adsButton = null!;

    static int Stones => UserDataCache.Instance.UserData.SuUserParam!.GetCurrentStone();

    public static Task<MissionCancelMethodType?> Ask(Func<MissionCancelMethodType, Task<bool>> cancel) =>
        Ask<CancelMissionDialogDonutsAndADS>("Restaurant/Prefabs/Dialog/CancelMissionDialogDonutsAndADS", cancel);

    protected override void OnCreate()
    {
        base.OnCreate();
        consumeDiaText.Value = $"{CurrencyDefine.GetNormalMissionCancel()}";
        diaButton.OnClick(Pay);
        adsButton.OnClick(Watch);
    }

    protected override Task Initialize()
    {
        balance.Show(Stones, Math.Max(0, Stones - CurrencyDefine.GetNormalMissionCancel()));
        var views = UserDataCache.Instance.UserData.GetAdsCount(AdsCountType.DeleteRestaurantOrder);
        adsCountText.Value = string.Format(StringDefine.Restaurant.DIALOG_ADS_COUNT_COOKING, views, CurrencyDefine.GetAdsCountMax());
        adsButton.Interactable = views > 0;
        return Task.CompletedTask;
    }

    Task Pay()
    {
        if (Stones >= CurrencyDefine.GetNormalMissionCancel()) return Cancel(MissionCancelMethodType.Donuts);
        const string currency = ObjectTypeExtensions.CurrencyName;
        return DialogManager.Instance.ShowCommonDialog(
            string.Format(StringDefine.Restaurant.CANCEL_SHORTAGE_DONUTS_CONFIRM_TITLE, currency),
            string.Format(StringDefine.Restaurant.CANCEL_SHORTAGE_DONUTS_CONFIRM_MESSAGE, currency));
    }

    async Task Watch()
    {
        if (await RewardAdManager.Instance.Watch()) await Cancel(MissionCancelMethodType.ADS);
    }
}
