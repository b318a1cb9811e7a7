namespace Game;

/// <summary>The countries whose medals can be exchanged.</summary>
public sealed class ExchangeTokenScrollerController : ScrollerControllerBase<ExchangeTokenScrollerCellView>
{
    readonly ImageLoader imageLoader = new();
    readonly Subject<Unit> changed = new();
    IReadOnlyList<ExchangeTokenInfo> rows = [];

    /// <summary>The player has typed another number.</summary>
    public Observable<Unit> Changed => changed;

    public void SetCellData(IReadOnlyList<ExchangeTokenInfo> rows)
    {
        this.rows = rows;
        Initialize();
    }

    protected override int GetNumberOfCells() => rows.Count;

    protected override void SetData(ExchangeTokenScrollerCellView view, int dataIndex) =>
        view.SetData(rows[dataIndex], imageLoader, () => changed.OnNext(Unit.Default));
}
