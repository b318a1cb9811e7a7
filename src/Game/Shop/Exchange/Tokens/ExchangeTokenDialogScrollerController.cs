namespace Game;

/// <summary>The countries in the two dialogs of an exchange, those that give nothing included.</summary>
public sealed class ExchangeTokenDialogScrollerController : ScrollerControllerBase<ExchangeTokenDialogScrollerCellView>
{
    readonly ImageLoader imageLoader = new();
    IReadOnlyList<ExchangeTokenInfo> cellList = [];

    public void SetCellData(IReadOnlyList<ExchangeTokenInfo> rows)
    {
        cellList = rows;
        Initialize();
    }

    protected override int GetNumberOfCells() => cellList.Count;

    protected override void SetData(ExchangeTokenDialogScrollerCellView view, int dataIndex) => view.SetData(cellList[dataIndex], imageLoader);
}
