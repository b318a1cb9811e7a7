using static Data.AssetAddress;

namespace Game;

/// <summary>A dish on an order's card.</summary>
public sealed class CookIcon : Component
{
    static readonly Color Eaten = Color.White.WithAlpha(0.5f);

    [Wired] Image cookingImage = null!;
    [Wired] Node checkMarkImage = null!;

    public void SetData(CookOrder dish, ImageLoader imageLoader)
    {
        var isEaten = dish.Status == StatusType.CookingEnd;
        imageLoader.CacheLoad(AssetDataLoad.Address(TEXTURE_COOKING_PATH, dish.CookingId), cookingImage);
        cookingImage.Color = isEaten ? Eaten : Color.White;
        checkMarkImage.Visible = isEaten;
    }
}
