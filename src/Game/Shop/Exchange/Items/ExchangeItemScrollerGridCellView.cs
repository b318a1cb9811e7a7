namespace Exchanges;

/// <summary>Two offers side by side.</summary>
public sealed class ExchangeItemScrollerGridCellView : ListRow
{
    [Wired] ExchangeItemScrollerCellView[] cellViews = null!;

    public IReadOnlyList<ExchangeItemScrollerCellView> CellViews => cellViews;
}
