namespace Exchanges;

/// <summary>Three persons side by side.</summary>
public sealed class ExchangeCharacterScrollerGridCellView : ListRow
{
    [Wired] ExchangeCharacterScrollerCellView[] cellViews = null!;

    public IReadOnlyList<ExchangeCharacterScrollerCellView> CellViews => cellViews;
}
