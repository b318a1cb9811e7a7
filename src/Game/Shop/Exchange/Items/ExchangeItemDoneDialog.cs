namespace Game;

/// <summary>Tells what the player has got, and what is left of the tokens.</summary>
public sealed class ExchangeItemDoneDialog : DialogBase
{
    [Wired] Text exchangeText = null!;
    [Wired] Balance tokenBalance = null!;
    [Wired] ItemIcon itemIcon = null!;
    [Wired] Image tokenIcon = null!;

    readonly ImageLoader imageLoader = new();

    /// <summary>To be asked when the exchange is in the player's state.</summary>
    public static Task Ask(ExchangeInfo offer) => DialogManager.Instance.ShowDialog<ExchangeItemDoneDialog>(
        "Exchange/Prefabs/Dialog/ExchangeItemDoneDialog", dialog => dialog.SetOffer(offer));

    void SetOffer(ExchangeInfo offer)
    {
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_REWORD);
        var product = offer.ProductMaster;
        var held = UserDataCache.Instance.UserData.GetTokenCount(product.PaymentObjectId);
        exchangeText.Value = string.Format(StringDefine.Exchange.EXCHANGE_ITEM_EXCHANGE_TEXT, product.Name);
        tokenBalance.Show(held + product.PaymentQuantity, held);
        imageLoader.LoadTokenIcon(product.PaymentObjectId, tokenIcon);
        itemIcon.SetReward(offer.Reward, imageLoader);
    }
}
