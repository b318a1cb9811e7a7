namespace Game;

/// <summary>Gives up an order for one of the day's free cancels.</summary>
public sealed class CancelMissionDialogFree : CancelMissionDialogBase
{
    [Wired] Text remainFreeCancelText = null!;
    [Wired] Text bottomMessageText = null!;
    [Wired] CustomButton freeCancelButton = null!;

    public static Task<MissionCancelMethodType?> Ask(Func<MissionCancelMethodType, Task<bool>> cancel) =>
        Ask<CancelMissionDialogFree>("Restaurant/Prefabs/Dialog/CancelMissionDialogFree", cancel);

    protected override void OnCreate()
    {
        base.OnCreate();
        bottomMessageText.Value = string.Format(
            StringDefine.Restaurant.DIALOG_BOTTOM_MESSAGE_CANCEL_MISSION_FREE, Payments.FreeCancels, ObjectTypeExtensions.CurrencyName);
        freeCancelButton.OnClick(() => Cancel(MissionCancelMethodType.UpToThreeADay));
    }

    protected override Task Initialize()
    {
        remainFreeCancelText.Value = $"{Payments.FreeCancels - UserDataCache.Instance.UserData.SuUserParam!.FreeMissionCancelCount}/{Payments.FreeCancels}";
        return Task.CompletedTask;
    }
}
