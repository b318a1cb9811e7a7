namespace Game;

/// <summary>The order of a guest.</summary>
public sealed class MissionDialog : OrderDialogBase
{
    [Wired] Node completeBonus = null!;
    [Wired] Text completeBonusCoinText = null!;
    [Wired] CustomButton cancelButton = null!;
    [Wired] Node cancelNote = null!;

    public static Task<OrderAnswer> Ask(RestaurantModel model, RestaurantMissionData mission) =>
        Ask<MissionDialog>("Restaurant/Prefabs/Dialog/MissionDialog", model, mission);

    protected override void OnCreate()
    {
        base.OnCreate();
        cancelButton.OnClick(() => End(OrderStep.Cancel));
    }

    protected override void Refresh()
    {
        base.Refresh();
        completeBonusCoinText.Value = Mission.CompleteFund.ToStringThousandSeparator();
        completeBonus.Visible = Mission.CompleteFund > 0;
        cancelButton.Interactable = Model.Missions.CanCancel(Mission);
        cancelNote.Visible = !cancelButton.Interactable;
        if (UserDataCache.Instance.IsTutorial) cancelButton.Node.Visible = cancelNote.Visible = false;
    }
}
