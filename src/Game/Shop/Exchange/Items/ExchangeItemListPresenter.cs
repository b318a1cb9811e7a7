namespace Game;

/// <summary>The offers of one group, which the player takes one by one.</summary>
public sealed class ExchangeItemListPresenter : Component
{
    [Wired] Text selectName = null!;
    [Wired] ExchangeItemScrollerController itemScrollerController = null!;

    ExchangeGroupListPresenterBase tab = null!;
    ExchangeGroup? shown;

    /// <param name="tab">Where the group comes from.</param>
    public void Show(ExchangeGroupListPresenterBase tab, ExchangeGroup group)
    {
        (this.tab, shown) = (tab, group);
        selectName.Value = group.Name;
        itemScrollerController.Show(group.Offers, offer => Exchange(offer).Forget());
    }

    async Task Exchange(ExchangeInfo offer)
    {
        if (!await ExchangeItemConfirmDialog.Ask(offer)) return;
        var product = offer.ProductMaster;
        if (UserDataCache.Instance.UserData.GetTokenCount(product.PaymentObjectId) < product.PaymentQuantity)
        {
            var token = ObjectType.Token.GetName(product.PaymentObjectId);
            await DialogManager.Instance.ShowCommonDialog(
                string.Format(StringDefine.Exchange.EXCHANGE_ITEM_FAILURE_TITLE, token),
                string.Format(StringDefine.Exchange.EXCHANGE_ITEM_FAILURE_TEXT, token));
            return;
        }

        var (_, error) = await this.Try(new ExchangeToProductRequest { ExchangeToProductContents = [new() { ExchangeId = product.ExchangeId, Quantity = 1 }] });
        if (error is { ErrorTransitionId: not 0 }) return;
        if (error is null)
        {
            await ExchangeItemDoneDialog.Ask(offer);
            var type = (ObjectType)offer.Reward.RewardObjectType;
            if (NewArrivalDialog.Presents(type)) await NewArrivalDialog.Ask(type, offer.Reward.RewardObjectId);
        }
        await Refresh();
    }

    /// <summary>After a refusal too: an offer that has ended must not stand there any longer.</summary>
    async Task Refresh()
    {
        var group = shown!;
        await tab.DisplayUpdate();
        if (shown == group) Show(tab, tab.Find(group.Id) ?? group with { Offers = [] });
    }
}
