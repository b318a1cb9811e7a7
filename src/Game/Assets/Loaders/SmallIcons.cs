/*
 * Adds shorthands to ImageLoader that build an address from an id and hand it to CacheLoad, so its
 * caching and its rule that the last request wins hold here too. The waiting sprite is not set, so
 * the loader's present one is used.
 */
using static Data.AssetAddress;

namespace Game;

/// <summary>Loads the pictures that stand beside names and numbers.</summary>
public static class SmallIcons
{
    public static void LoadTokenIcon(this ImageLoader imageLoader, int tokenId, Image image) =>
        imageLoader.CacheLoad(AssetDataLoad.Address(TEXTURE_TOKEN_SMALL_ICON_PATH, tokenId), image);

    public static void LoadCountryIcon(this ImageLoader imageLoader, int countryId, Image image) =>
        imageLoader.CacheLoad(AssetDataLoad.Address(TEXTURE_COUNTRY_ICON_PATH, countryId), image);

    public static void LoadEventBanner(this ImageLoader imageLoader, int eventId, Image image) =>
        imageLoader.CacheLoad(AssetDataLoad.Address(TEXTURE_EVENT_BANNER_PATH, eventId), image);
}
