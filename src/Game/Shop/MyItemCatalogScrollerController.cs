namespace Game;

/// <summary>The rows of what the player owns.</summary>
public sealed class MyItemCatalogScrollerController : ScrollerControllerBase<MyItemCatalogScrollerCellView>
{
    MyItem[] cellList = [];

    public void SetCellData(MyItem[] things)
    {
        cellList = things;
        Initialize();
    }

    protected override int GetNumberOfCells() => cellList.Length;

    protected override void SetData(MyItemCatalogScrollerCellView view, int dataIndex) => view.SetData(cellList[dataIndex]);
}
