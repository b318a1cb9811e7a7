namespace Game;

/// <summary>The special order, and the way to a larger house.</summary>
public sealed class KeyMissionDialog : OrderDialogBase
{
    [Wired] CustomButton restaurantExtendButton = null!;
    [Wired] Text restaurantExtendFundText = null!;
    [Wired] Node activeImage = null!;
    [Wired] Node disableImage = null!;

    MissionController Missions => Model.Missions;

    public static Task<OrderAnswer> Ask(RestaurantModel model) =>
        Ask<KeyMissionDialog>("Restaurant/Prefabs/Dialog/KeyMissionDialog", model, model.Missions.KeyMissionData!);

    protected override void OnCreate()
    {
        base.OnCreate();
        restaurantExtendButton.OnClick(Extend);
    }

    public override IEnumerable<Node>? Targets(string name) => name == "Extend" ? [restaurantExtendButton.Node] : base.Targets(name);

    protected override void Refresh()
    {
        base.Refresh();
        if (DatabaseManager.Instance.MissionKeyMasterTable.TryFindByMissionId(Mission.MissionId, out var order))
            restaurantExtendFundText.Value = order.Fund.ToStringThousandSeparator();
        activeImage.Visible = Missions.IsQuiet() && Mission.IsCookingEnd() && RestaurantUtility.CanExtend(Mission.CountryId);
        disableImage.Visible = !activeImage.Visible;
    }

    /// <summary>Leads on, or tells what is in the way.</summary>
    async Task Extend()
    {
        if (!Missions.IsQuiet())
            await Explain(StringDefine.Restaurant.NOT_YET_COOKING_END_CONFIRM_TITLE, StringDefine.Restaurant.NOT_YET_COOKING_END_CONFIRM_MESSAGE);
        else if (!Mission.IsCookingEnd())
            await Explain(StringDefine.Restaurant.KEY_MISSION_NOT_YET_ORDER_CONFIRM_TITLE, StringDefine.Restaurant.KEY_MISSION_NOT_YET_ORDER_CONFIRM_MESSAGE);
        else if (!RestaurantUtility.CanExtend(Mission.CountryId))
            await RestaurantUtility.ShowExtendRestrictionDialog(RestaurantRules.ExtendConditions(DatabaseManager.Instance.Current, Missions.UserRestaurant!));
        else End(OrderStep.Extend);
    }

    static Task Explain(string title, string message) =>
        DialogManager.Instance.ShowCommonDialog(title, message, accept: StringDefine.Common.BASE_BUTTON_TEXT_CLOSE);
}
