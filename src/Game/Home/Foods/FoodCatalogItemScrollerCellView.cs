using static Data.AssetAddress;

namespace Game;

/// <summary>A food of the catalogue. One never held shows only its shape.</summary>
public sealed class FoodCatalogItemScrollerCellView : Component
{
    const int FOOD_QUANTITY_MAX = 999;

    [Wired] CustomImage itemImage = null!;
    [Wired] Text foodStuffNameText = null!;
    [Wired] Text countText = null!;

    public void SetData(FoodCatalogItemScrollerCellData cellData, ImageLoader imageLoader)
    {
        foodStuffNameText.Value = cellData.Quantity is null ? "？？？" : cellData.FoodMaster.Name ?? "";
        countText.Value = "x" + UtilFormat.CountRestrictionAddPlus(cellData.Quantity ?? 0, FOOD_QUANTITY_MAX);
        if (cellData.Quantity is null) itemImage.SetSilhouetteColor();
        else itemImage.ResetSilhouetteColor();
        imageLoader.CacheLoad(AssetDataLoad.Address(TEXTURE_FOOD_PATH, cellData.FoodMaster.FoodId), itemImage);
    }
}
