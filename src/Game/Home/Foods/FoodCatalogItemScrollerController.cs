namespace Game;

/// <summary>The foods of the catalogue, three in a row.</summary>
public sealed class FoodCatalogItemScrollerController : ScrollerControllerBase<FoodCatalogItemGridCellView>
{
    const int CELLS_ROW = 3;

    readonly ImageLoader imageLoader = new();
    FoodCatalogItemScrollerCellData[] cellAllList = [];
    FoodCatalogItemScrollerCellData[] cellList = [];

    public override void Initialize()
    {
        var held = (UserDataCache.Instance.UserData.SuFood ?? []).ToLookup(food => food.FoodId, food => food.Quantity);
        cellList = cellAllList =
        [
            .. DatabaseManager.Instance.FoodMasterTable.All
                .Where(food => UtilDateTime.IsPeriodDuring(food.StartAt, food.EndAt)).OrderBy(food => food.FoodId)
                .Select(food => new FoodCatalogItemScrollerCellData(food, held.Contains(food.FoodId) ? held[food.FoodId].Last() : null)),
        ];
        base.Initialize();
    }

    /// <summary>Shows the foods of one country, or all.</summary>
    public void ReLoadFilter(int? countryId)
    {
        cellList = countryId is null ? cellAllList : Array.FindAll(cellAllList, cell => cell.FoodMaster.CountryId == countryId);
        ReloadData();
    }

    protected override int GetNumberOfCells() => (cellList.Length + CELLS_ROW - 1) / CELLS_ROW;

    protected override void SetData(FoodCatalogItemGridCellView view, int dataIndex) =>
        view.SetData(cellList.AsSpan(dataIndex * CELLS_ROW), imageLoader);
}
