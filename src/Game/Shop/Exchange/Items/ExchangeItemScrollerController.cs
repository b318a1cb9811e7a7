namespace Game;

/// <summary>Offers in rows of two.</summary>
public sealed class ExchangeItemScrollerController : ChoiceList<ExchangeItemScrollerGridCellView, ExchangeInfo>
{
    protected override int Columns => ExchangeDefine.EXCHANGE_ITEM_GRID_CELLS_ROW;

    protected override void SetData(ExchangeItemScrollerGridCellView view, int dataIndex) => view.SetData(Items, dataIndex, ImageLoader, Choose);
}
