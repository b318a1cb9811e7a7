namespace Game;

/// <summary>The tab of events whose goods are paid in their own tokens, the newest first.</summary>
public sealed class ExchangeEventListPresenter : ExchangeGroupListPresenterBase
{
    [Wired] ExchangeEventBannerScrollerController eventBannerScrollerController = null!;

    public override string EmptyText => StringDefine.Exchange.EXCHANGE_ZERO_PREVIEW_TEXT_EVENT;

    protected override async Task<IReadOnlyList<ExchangeGroup>?> Fetch()
    {
        if (await this.Send(new ExchangeEventItemListRequest()) is not { Action: var reply }) return null;
        var offers = ExchangeGroup.Sort(reply.ExchangeProducts, reply.SuExchangeSummaries, product => product.EventId);
        return
        [
            .. from held in DatabaseManager.Instance.EventMasterTable.All
               where offers.Contains(held.EventId) && reply.EventExchanges?.Any(exchange => exchange.EventId == held.EventId) is true
               orderby held.EventId descending
               select new ExchangeGroup(held.EventId, held.Name ?? "", held.TokenId, [.. offers[held.EventId]]),
        ];
    }

    protected override void Show(IReadOnlyList<ExchangeGroup> groups) => eventBannerScrollerController.Show(groups, Open);
}
