namespace Game;

/// <summary>The tab of costumes and other goods, by the persons they belong to.</summary>
public sealed class ExchangeCharacterListPresenter : ExchangeGroupListPresenterBase
{
    [Wired] ExchangeCharacterScrollerController characterScrollerController = null!;

    public override string LockedText => StringDefine.Exchange.EXCHANGE_ZERO_PREVIEW_TEXT_COSTUME;

    public override string EmptyText => StringDefine.Exchange.EXCHANGE_ZERO_PREVIEW_TEXT_COSTUME_NO_PRODUCTS;

    public override Observable<ExchangeGroup> OnSelect => characterScrollerController.Chosen;

    protected override async Task<IReadOnlyList<ExchangeGroup>?> Fetch()
    {
        var repository = new ExchangeItemListRepository(this);
        await repository.ApiExchangeItemList();
        if (repository.IsError()) return null;

        var offers = ExchangeGroup.Sort(repository.Action.ExchangeProducts, repository.Action.SuExchangeSummaries, product => product.PersonId);
        return
        [
            .. from person in DatabaseManager.Instance.PersonMasterTable.All
               where offers.Contains(person.PersonId)
               orderby person.PersonId
               select new ExchangeGroup(person.PersonId, person.Name ?? "", ExchangeDefine.EXCHANGE_BASE_TOKEN_ID, [.. offers[person.PersonId]]),
        ];
    }

    protected override void Show(IReadOnlyList<ExchangeGroup> groups) => characterScrollerController.Show(groups);
}
