namespace Game;

/// <summary>Tells that crystals are missing and offers the shop.</summary>
public static class ShopInvitation
{
    public static async Task Ask()
    {
        const string currency = ObjectTypeExtensions.CurrencyName;
        if (await DialogManager.Instance.ShowCommonDialog(
            $"{currency}不足", string.Format(StringDefine.Home.SHOP_INVITATION_MESSAGE, currency),
            StringDefine.Home.SHOP_INVITATION_BUTTON, StringDefine.Home.DIALOG_BUTTON_CANCEL_ADVERTISING_CONFIRM)) await OpenShop();
    }

    /// <summary>Leads to the crystal packs. A running play must not be left for them.</summary>
    public static Task OpenShop() => SceneCustomBase.Present == SceneName.PUZZLE
        ? ShopStoneDialog.Ask()
        : SceneCustomBase.Go(SceneName.SHOP, new ShopSceneData(ShopPanelType.Stone));
}
