namespace Game;

/// <summary>A list of goods, in the order that the shop has given them.</summary>
public sealed class ShopScrollerController : ScrollerControllerBase<ShopListView>
{
    ShopInfo[] cellList = [];

    public bool IsEmpty => cellList.Length == 0;

    public void SetCellData(IEnumerable<ShopInfo> goods)
    {
        cellList = [.. goods.OrderBy(row => row.ViewOrder)];
        Initialize();
    }

    protected override int GetNumberOfCells() => cellList.Length;

    protected override void SetData(ShopListView view, int dataIndex) => view.SetData(cellList[dataIndex]);
}
