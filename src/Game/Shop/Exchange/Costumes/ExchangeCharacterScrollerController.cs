namespace Game;

/// <summary>Persons in rows of three.</summary>
public sealed class ExchangeCharacterScrollerController : ChoiceList<ExchangeCharacterScrollerGridCellView, ExchangeGroup>
{
    protected override int Columns => ExchangeDefine.EXCHANGE_CHARACTER_GRID_CELLS_ROW;

    protected override void SetData(ExchangeCharacterScrollerGridCellView view, int dataIndex) => view.SetData(Items, dataIndex, ImageLoader, Choose);
}
