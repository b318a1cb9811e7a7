namespace Game;

/// <summary>The last question before the house grows: what it costs.</summary>
public sealed class PreExtendDialog : DialogBase, ITutorialAction
{
    [Wired] HousePicture housePicture = null!;
    [Wired] Text needCoinText = null!;
    [Wired] Balance balance = null!;
    [Wired] CustomButton extendButton = null!;

    Func<Task<int[]?>> extend = null!;
    int[]? opened;

    /// <summary>The countries that open with the expansion; null when the player lets it be.</summary>
    /// <param name="extend">Asks the server while the dialog is open; null is a refusal, which leaves it open.</param>
    public static async Task<int[]?> Ask(Func<Task<int[]?>> extend) =>
        (await DialogManager.Instance.ShowDialog<PreExtendDialog>("Restaurant/Prefabs/Dialog/PreExtendDialog", dialog => dialog.extend = extend)).opened;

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
        var goal = DatabaseManager.Instance.MissionKeyMasterTable.FindByCountryIdAndLevel(restaurant.CountryId, restaurant.CountryLevel)?.Fund ?? 0;
        housePicture.Show(restaurant);
        needCoinText.Value = goal.ToStringThousandSeparator();
        balance.Show(restaurant.Fund, restaurant.Fund - goal);
        return Task.CompletedTask;
    }

    async Task Extend()
    {
        if (await extend() is not { } countries) return;
        opened = countries;
        Hide();
    }
}
