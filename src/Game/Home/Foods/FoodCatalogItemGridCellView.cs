namespace Game;

/// <summary>A row of foods; the last one may be shorter.</summary>
public sealed class FoodCatalogItemGridCellView : ListRow
{
    [Wired] FoodCatalogItemScrollerCellView[] rowCellViews = null!;

    public void SetData(ReadOnlySpan<FoodCatalogItemScrollerCellData> data, ImageLoader imageLoader)
    {
        for (var i = 0; i < rowCellViews.Length; i++)
        {
            rowCellViews[i].Node.Visible = i < data.Length;
            if (i < data.Length) rowCellViews[i].SetData(data[i], imageLoader);
        }
    }
}
