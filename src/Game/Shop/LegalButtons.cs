namespace Game;

/// <summary>The two notices that the law wants beside goods for money.</summary>
public sealed class LegalButtons : Component
{
    [Wired] CustomButton specialCommercialButton = null!;
    [Wired] CustomButton fundSettlementButton = null!;

    protected override void OnCreate()
    {
        specialCommercialButton.OnClick(() =>
            WebViewDialog.Ask(StringDefine.Shop.SHOP_DIALOG_SPECIAL_COMMERCIAL_CODE_TITLE, UrlDefine.SPECIAL_COMMERCIAL_URL));
        fundSettlementButton.OnClick(() =>
            WebViewDialog.Ask(StringDefine.Shop.SHOP_DIALOG_ASSET_SETTLEMENT_METHOD_TITLE, UrlDefine.FUND_SETTLEMENT_URL));
    }
}
