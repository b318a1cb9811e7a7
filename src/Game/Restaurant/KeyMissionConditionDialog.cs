namespace Game;

/// <summary>Tells how many medals are missing for the special order.</summary>
public sealed class KeyMissionConditionDialog : CountryDialogBase
{
    const int TOVRIK_CHARACTER_ID = 100020001;

    [Wired] FrameCoin frameCoin = null!;
    [Wired] Text keyMissionFundText = null!;
    [Wired] Text remainFundText = null!;

    readonly ImageLoader imageLoader = new();

    public static Task Ask() =>
        DialogManager.Instance.ShowDialog<KeyMissionConditionDialog>("Restaurant/Prefabs/Dialog/KeyMissionConditionDialog");

    protected override void OnCreate()
    {
        base.OnCreate();
        SetTitle(StringDefine.Restaurant.DIALOG_TITLE_KEYMISSION_CONDITION);
        frameCoin.PlusButton.Node.Visible = false;
    }

    protected override Task Initialize()
    {
        var countryId = RestaurantLocalSaveData.GetCurrentCountryId();
        SetCountryId(countryId);
        SetIconData(TOVRIK_CHARACTER_ID, countryId, CostumeType.Cook, imageLoader);
        if (UserDataCache.Instance.UserData.FindUserRestaurant(countryId) is not { } restaurant) return Task.CompletedTask;
        if (DatabaseManager.Instance.MissionKeyMasterTable.FindByCountryIdAndLevel(countryId, restaurant.CountryLevel) is not { } order)
            return Task.CompletedTask;

        frameCoin.SetColor(Util.GetColor(DatabaseManager.Instance.CountryMasterTable.FindByCountryId(countryId).MainColor));
        frameCoin.SetLevelText($"{restaurant.CountryLevel}");
        frameCoin.SetCoinText(restaurant.Fund);
        frameCoin.UpdateCoinGauge(restaurant.Fund, order.Fund);
        keyMissionFundText.Value = order.Fund.ToStringThousandSeparator();
        remainFundText.Value = (order.Fund - restaurant.Fund).ToStringThousandSeparator();
        return Task.CompletedTask;
    }
}
