namespace Game;

/// <summary>A list of goods, in the order that the shop has given them.</summary>
public sealed class ShopScrollerController : ScrollerControllerBase<ShopListView>
{
    readonly Subject<ShopInfo> buys = new();
    readonly Subject<ShopInfo> details = new();
    ShopInfo[] cellList = [];

    /// <summary>The goods that the player wants to buy.</summary>
    public Observable<ShopInfo> ClickBuyEvent => buys;

    /// <summary>The goods that the player wants to know more about.</summary>
    public Observable<ShopInfo> ClickDetailEvent => details;

    public bool IsEmpty => cellList.Length == 0;

    public void SetCellData(IEnumerable<ShopInfo> goods)
    {
        cellList = [.. goods.OrderBy(row => row.ViewOrder)];
        Initialize();
    }

    protected override int GetNumberOfCells() => cellList.Length;

    protected override void SetData(ShopListView view, int dataIndex) => view.SetData(cellList[dataIndex], this);

    internal void Buy(ShopInfo goods) => buys.OnNext(goods);

    internal void ShowDetail(ShopInfo goods) => details.OnNext(goods);
}
