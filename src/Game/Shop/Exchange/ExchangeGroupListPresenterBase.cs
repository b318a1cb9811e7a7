namespace Game;

/// <summary>A tab that lists groups of offers.</summary>
public abstract class ExchangeGroupListPresenterBase : ExchangeListPresenterBase
{
    IReadOnlyList<ExchangeGroup> groups = [];

    public override async Task<bool> DisplayUpdate()
    {
        if (await Fetch() is not { } fetched) return false;
        Show(groups = fetched);
        return groups.Count > 0;
    }

    /// <summary>A group of the last list.</summary>
    public ExchangeGroup? Find(int id) => groups.FirstOrDefault(group => group.Id == id);

    /// <summary>Null after an error, of which the player has been told.</summary>
    protected abstract Task<IReadOnlyList<ExchangeGroup>?> Fetch();

    protected abstract void Show(IReadOnlyList<ExchangeGroup> groups);

    /// <summary>Leads to the offers of a group that was tapped.</summary>
    protected void Open(ExchangeGroup group) => Above<ExchangePresenter>()!.ShowItems(this, group);
}
