namespace Game;

/// <summary>Boosters for crystals.</summary>
public sealed class ShopItemListView : ShopListView
{
    [Wired] Text itemCountText = null!;
    [Wired] Text descriptionText = null!;
    [Wired] Text limitText = null!;
    [Wired] Node limitObject = null!;
    [Wired] Node paidObject = null!;

    protected override void ShowDetails(ShopInfo shopInfo)
    {
        itemCountText.Value = shopInfo.QuantityText;
        descriptionText.Value = shopInfo.Description ?? "";
        limitText.Value = shopInfo.LimitText;
        limitObject.Visible = shopInfo.LimitQuantity > 0;
        paidObject.Visible = shopInfo.IsPaid;
    }
}
