using static Data.AssetAddress;

namespace Game;

/// <summary>A food of a recipe, or an empty place.</summary>
public sealed class NeedFood : Component
{
    static readonly Color Enough = Color.Parse("#2DC1A0");
    static readonly Color Lacking = Color.Parse("#E84B4B");

    [Wired] Node content = null!;
    [Wired] Image foodImage = null!;
    [Wired] Text foodNameText = null!;
    [Wired] Text currentFoodText = null!;
    [Wired] Text needFoodText = null!;
    [Wired] Node emptyImage = null!;

    public void SetEmpty() => (content.Visible, emptyImage.Visible) = (false, true);

    public void SetData(int foodId, int count, ImageLoader imageLoader)
    {
        (content.Visible, emptyImage.Visible) = (true, false);
        var held = UserDataCache.Instance.UserData.SuFood?.FirstOrDefault(food => food.FoodId == foodId)?.Quantity ?? 0;
        foodNameText.Value = DatabaseManager.Instance.FoodMasterTable.TryFindByFoodId(foodId, out var food) ? food.Name ?? "" : "";
        currentFoodText.Value = $"{held}";
        currentFoodText.Color = held >= count ? Enough : Lacking;
        needFoodText.Value = $"/ {count}";
        imageLoader.CacheLoad(AssetDataLoad.Address(TEXTURE_FOOD_PATH, foodId), foodImage);
    }
}
