namespace Game;

/// <summary>A restaurant of the player as it looks now.</summary>
public sealed class HousePicture : Component
{
    [Wired] Image album = null!;

    readonly ImageLoader imageLoader = new();

    public void Show(UserRestaurant held)
    {
        if (DatabaseManager.Instance.RestaurantMasterTable.FindByCountryIdAndCountryLevel(held.CountryId, held.CountryLevel) is { } restaurant)
            imageLoader.CacheLoad(AssetDataLoad.Address(AssetAddress.TEXTURE_ALBUM_IMAGE, restaurant.RestaurantId), album);
    }
}
