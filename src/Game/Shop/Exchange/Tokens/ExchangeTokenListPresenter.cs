namespace Game;

/// <summary>The tab that turns the restaurants' medals into tokens.</summary>
public sealed class ExchangeTokenListPresenter : ExchangeListPresenterBase
{
    [Wired] ExchangeTokenListView exchangeTokenListView = null!;
    [Wired] CustomButton tokenExchangeButton = null!;

    public override string LockedText => StringDefine.Exchange.EXCHANGE_ZERO_PREVIEW_TEXT_TOKEN;

    public override string EmptyText => StringDefine.Exchange.EXCHANGE_ZERO_PREVIEW_TEXT_EVENT;

    public override async Task<bool> DisplayUpdate()
    {
        if (await this.Send(new ExchangeTokenListRequest()) is not { Action.ExchangeTokens: { Length: > 0 } offers }) return false;

        var player = UserDataCache.Instance.UserData;
        exchangeTokenListView.Show(
        [
            .. from offer in offers
               let master = DatabaseManager.Instance.ExchangeTokenMasterTable.TryFindByExchangeTokenId(offer.ExchangeTokenId, out var row) ? row : null
               where master is not null
               orderby master.ExchangeTokenId
               select new ExchangeTokenInfo(master, player.FindUserRestaurant(master.PaymentObjectId)?.Fund ?? 0),
        ]);
        return true;
    }

    protected override void OnCreate() => tokenExchangeButton.OnClick(Exchange);

    async Task Exchange()
    {
        if (await ExchangeTokenConfirmDialog.Ask(exchangeTokenListView.Rows)) await DisplayUpdate();
    }
}
