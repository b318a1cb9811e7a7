/*
 * Shows an owned thing by its kind and id. SetIconData decides whether the quantity is visible,
 * frames the image for the kind and asks the loader for what Address returns. SetQuantity only
 * writes the number, so the two may be called in either order.
 */
using static Data.AssetAddress;

namespace Game;

/// <summary>The picture of anything that can be owned, with its quantity.</summary>
public sealed class ItemIcon : Component
{
    const int FUND_BASE_ID = 1;

    /// <summary>Pictures of costumes have room for hats and tails around the figure.</summary>
    const float CostumeScale = 1.5f;

    [Wired] Image iconImage = null!;
    [Wired] Text? quantityText = null;
    [Setting] public Sprite? Waiting { get; set; }

    public void SetIconData(long id, ObjectType type, ImageLoader? imageLoader, bool isQuantity = true)
    {
        if (quantityText is not null) quantityText.Node.Visible = isQuantity;
        // Without a loader only the quantity's visibility changes; picture, pivot and scale stay
        // as they were.
        if (imageLoader is null) return;
        imageLoader.SetLoadingWaitSprite(Waiting);
        var isCostume = type == ObjectType.Costume;
        // Pivot and scale are set for every kind, not just costumes, or an icon used again for an
        // item would keep the costume's 0.2 and 1.5.
        iconImage.Node.Pivot = new(0.5f, isCostume ? 0.2f : 0.5f);
        iconImage.Node.Scale = new(isCostume ? CostumeScale : 1);
        // A kind without an address leaves the image with its previous picture.
        if (Address(id, type) is { } address) imageLoader.CacheLoad(address, iconImage);
    }

    public void SetQuantity(int quantity)
    {
        if (quantityText is not null) quantityText.Value = UtilFormat.ToQuantityString(quantity);
    }

    /// <summary>
    /// Null means that the kind has no picture here. Funds ignore the id: a fund with id 7 gets the
    /// same address as one with id 1.
    /// </summary>
    internal static string? Address(long id, ObjectType type) => type switch
    {
        ObjectType.Currency or ObjectType.Stamina or ObjectType.Item =>
            AssetDataLoad.Address(TEXTURE_ITEM_LARGE_ICON_PATH, (int)type, id),
        ObjectType.Character => AssetDataLoad.Address(TEXTURE_CHARACTER_PATH, id),
        ObjectType.Food => AssetDataLoad.Address(TEXTURE_FOOD_PATH, id),
        ObjectType.Fund => AssetDataLoad.Address(TEXTURE_ITEM_LARGE_ICON_PATH, (int)type, FUND_BASE_ID),
        ObjectType.Shop_Item or ObjectType.Shop_Stone or ObjectType.Shop_Subscription =>
            AssetDataLoad.Address(TEXTURE_SHOP_ICON_PATH, (int)type, id),
        ObjectType.Costume => AssetDataLoad.Address(TEXTURE_COSTUME_PATH, id),
        ObjectType.Token => AssetDataLoad.Address(TEXTURE_TOKEN_LARGE_ICON_PATH, id),
        _ => null,
    };
}
