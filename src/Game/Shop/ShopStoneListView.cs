namespace Game;

/// <summary>A pack of crystals, for play money.</summary>
public sealed class ShopStoneListView : ShopListView
{
    [Wired] Text stoneText = null!;

    protected override string WritePrice(int price) => string.Format(StringDefine.Shop.SHOP_PRICE, price);

    protected override void ShowDetails(ShopInfo shopInfo) => stoneText.Value = shopInfo.Description ?? "";
}
