namespace Game;

/// <summary>Tells what an offer gives and costs, and asks whether the player wants it.</summary>
public sealed class ExchangeItemConfirmDialog : DialogBase
{
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] Text descriptionText = null!;
    [Wired] Text needTokenText = null!;
    [Wired] Text costText = null!;
    [Wired] Balance tokenBalance = null!;
    [Wired] ItemIcon itemIcon = null!;
    [Wired] Image tokenIcon = null!;
    [Wired] CustomButton exchangeButton = null!;

    readonly ImageLoader imageLoader = new();

    public static async Task<bool> Ask(ExchangeInfo offer) => (await DialogManager.Instance.ShowDialog<ExchangeItemConfirmDialog>(
        "Exchange/Prefabs/Dialog/ExchangeItemConfirmDialog", dialog => dialog.SetOffer(offer))).IsAccepted;

    protected override void OnCreate()
    {
        base.OnCreate();
        exchangeButton.OnClick(Accept);
    }

    void SetOffer(ExchangeInfo offer)
    {
        var product = offer.ProductMaster;
        var held = UserDataCache.Instance.UserData.GetTokenCount(product.PaymentObjectId);
        dialogTitle.SetTitleText(product.Name ?? "");
        descriptionText.Value = product.Description ?? "";
        needTokenText.Value = string.Format(
            StringDefine.Exchange.EXCHANGE_ITEM_CONFIRM_PRICE_TEXT, ObjectType.Token.GetName(product.PaymentObjectId));
        costText.Value = product.PaymentQuantity.ToStringThousandSeparator();
        tokenBalance.Show(held, held - product.PaymentQuantity);
        imageLoader.LoadTokenIcon(product.PaymentObjectId, tokenIcon);
        itemIcon.SetReward(offer.Reward, imageLoader);
    }
}
