namespace Game;

/// <summary>The tab of costumes and other goods, by the persons they belong to.</summary>
public sealed class ExchangeCharacterListPresenter : ExchangeGroupListPresenterBase
{
    [Wired] ExchangeCharacterScrollerController characterScrollerController = null!;

    public override string LockedText => StringDefine.Exchange.EXCHANGE_ZERO_PREVIEW_TEXT_COSTUME;

    public override string EmptyText => StringDefine.Exchange.EXCHANGE_ZERO_PREVIEW_TEXT_COSTUME_NO_PRODUCTS;

    protected override async Task<IReadOnlyList<ExchangeGroup>?> Fetch()
    {
        if (await this.Send(new ExchangeItemListRequest()) is not { Action: var reply }) return null;
        var offers = ExchangeGroup.Sort(reply.ExchangeProducts, reply.SuExchangeSummaries, product => product.PersonId);
        return
        [
            .. from person in DatabaseManager.Instance.PersonMasterTable.All
               where offers.Contains(person.PersonId)
               orderby person.PersonId
               select new ExchangeGroup(person.PersonId, person.Name ?? "", ExchangeDefine.EXCHANGE_BASE_TOKEN_ID, [.. offers[person.PersonId]]),
        ];
    }

    protected override void Show(IReadOnlyList<ExchangeGroup> groups) => characterScrollerController.Show(groups, Open);
}
