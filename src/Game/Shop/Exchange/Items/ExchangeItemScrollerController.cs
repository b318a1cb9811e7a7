using Ui.ScrollView;
using Utility;

namespace Exchanges;

/// <summary>Offers in rows of two.</summary>
public sealed class ExchangeItemScrollerController : ScrollerControllerBase<ExchangeItemScrollerGridCellView>
{
    readonly ImageLoader imageLoader = new();
    readonly Subject<ExchangeInfo> onSelect = new();
    IReadOnlyList<ExchangeInfo> offers = [];

    public Observable<ExchangeInfo> OnSelect => onSelect;

    public void SetCellData(IReadOnlyList<ExchangeInfo> offers)
    {
        this.offers = offers;
        Initialize();
    }

    protected override int GetNumberOfCells() =>
        (offers.Count + ExchangeDefine.EXCHANGE_ITEM_GRID_CELLS_ROW - 1) / ExchangeDefine.EXCHANGE_ITEM_GRID_CELLS_ROW;

    protected override void SetData(ExchangeItemScrollerGridCellView view, int dataIndex)
    {
        for (var i = 0; i < ExchangeDefine.EXCHANGE_ITEM_GRID_CELLS_ROW; i++)
        {
            var offer = offers.ElementAtOrDefault(dataIndex * ExchangeDefine.EXCHANGE_ITEM_GRID_CELLS_ROW + i);
            view.CellViews[i].SetData(offer, imageLoader, onSelect.OnNext);
        }
    }
}
