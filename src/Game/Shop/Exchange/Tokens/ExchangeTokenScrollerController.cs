namespace Game;

/// <summary>The countries whose medals can be exchanged.</summary>
public sealed class ExchangeTokenScrollerController : ScrollerControllerBase<ExchangeTokenScrollerCellView>
{
    readonly ImageLoader imageLoader = new();
    IReadOnlyList<ExchangeTokenInfo> rows = [];

    public void SetCellData(IReadOnlyList<ExchangeTokenInfo> rows)
    {
        this.rows = rows;
        Initialize();
    }

    protected override int GetNumberOfCells() => rows.Count;

    protected override void SetData(ExchangeTokenScrollerCellView view, int dataIndex) => view.SetData(rows[dataIndex], imageLoader);
}
