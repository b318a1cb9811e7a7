namespace Game;

/// <summary>The last question before the house grows: what it costs.</summary>
public sealed class PreExtendDialog : DialogBase, ITutorialAction
{
    [Wired] HousePicture housePicture = null!;
    [Wired] Text needCoinText = null!;
    [Wired] Balance balance = null!;
    [Wired] CustomButton extendButton = null!;

    Func<Task<bool>> extend = null!;
    bool isExtended;

    /// <summary>Whether the house has grown.</summary>
    /// <param name="extend">Asks the server while the dialog is open; a refusal leaves it open.</param>
    public static async Task<bool> Ask(Func<Task<bool>> extend) =>
        (await DialogManager.Instance.ShowDialog<PreExtendDialog>("Restaurant/Prefabs/Dialog/PreExtendDialog", dialog => dialog.extend = extend)).isExtended;

    protected override void OnCreate()
    {
        base.OnCreate();
        extendButton.OnClick(Extend);
        this.AskForCommand();
    }

    IEnumerable<Node>? ITutorialAction.Targets(string name) => name == "Extend" ? [extendButton.Node] : null;

    protected override Task Initialize()
    {
        if (UserDataCache.Instance.UserData.FindUserRestaurant(RestaurantLocalSaveData.GetCurrentCountryId()) is not { } restaurant) return Task.CompletedTask;
        var goal = RestaurantRules.GoalOf(DatabaseManager.Instance.Current, restaurant);
        housePicture.Show(restaurant);
        needCoinText.Value = goal.ToStringThousandSeparator();
        balance.Show(restaurant.Fund, restaurant.Fund - goal);
        return Task.CompletedTask;
    }

    async Task Extend()
    {
        if (!await extend()) return;
        isExtended = true;
        Hide();
    }
}
