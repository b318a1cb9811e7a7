using static Data.AssetAddress;

namespace Game;

/// <summary>A dish on an order's card.</summary>
public sealed class CookIcon : Component
{
    static readonly Color Served = Color.White.WithAlpha(0.5f);

    [Wired] Image cookingImage = null!;
    [Wired] Node checkMarkImage = null!;

    public void SetData(CookOrder dish, ImageLoader imageLoader)
    {
        var isServed = dish.Status == StatusType.CookingEnd;
        imageLoader.CacheLoad(AssetDataLoad.Address(TEXTURE_COOKING_PATH, dish.CookingId), cookingImage);
        cookingImage.Color = isServed ? Served : Color.White;
        checkMarkImage.Visible = isServed;
    }
}
