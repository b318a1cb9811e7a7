using Ui.ScrollView;
using Utility;

namespace Exchanges;

/// <summary>Persons in rows of three.</summary>
public sealed class ExchangeCharacterScrollerController : ScrollerControllerBase<ExchangeCharacterScrollerGridCellView>
{
    readonly ImageLoader imageLoader = new();
    readonly Subject<ExchangeGroup> onSelect = new();
    IReadOnlyList<ExchangeGroup> persons = [];

    public Observable<ExchangeGroup> OnSelect => onSelect;

    public void SetCellData(IReadOnlyList<ExchangeGroup> persons)
    {
        this.persons = persons;
        Initialize();
    }

    protected override int GetNumberOfCells() =>
        (persons.Count + ExchangeDefine.EXCHANGE_CHARACTER_GRID_CELLS_ROW - 1) / ExchangeDefine.EXCHANGE_CHARACTER_GRID_CELLS_ROW;

    protected override void SetData(ExchangeCharacterScrollerGridCellView view, int dataIndex)
    {
        for (var i = 0; i < ExchangeDefine.EXCHANGE_CHARACTER_GRID_CELLS_ROW; i++)
        {
            var person = persons.ElementAtOrDefault(dataIndex * ExchangeDefine.EXCHANGE_CHARACTER_GRID_CELLS_ROW + i);
            view.CellViews[i].SetData(person, imageLoader, onSelect.OnNext);
        }
    }
}
