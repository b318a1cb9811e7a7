namespace Game;

/// <summary>One row of goods: what the player gets, and what it costs.</summary>
public abstract class ShopListView : ListRow
{
    static readonly Color SaleColor = Color.Parse("#FFD9B1");

    [Wired] ItemIcon itemIcon = null!;
    [Wired] Text itemNameText = null!;
    [Wired] Text priceText = null!;
    [Wired] Node newIcon = null!;
    [Wired] Node saleLimitObject = null!;
    [Wired] Text saleLimitText = null!;
    [Wired] CustomButton buyButton = null!;
    [Wired] CustomButton itemButton = null!;

    readonly ImageLoader itemImageLoader = new();
    ShopInfo? shopInfo;

    public void SetData(ShopInfo shopInfo)
    {
        this.shopInfo = shopInfo;
        itemIcon.SetIconData(shopInfo.ShopId, shopInfo.ObjectType, itemImageLoader, isQuantity: false);
        itemNameText.Value = shopInfo.ItemName ?? "";
        priceText.Value = WritePrice(shopInfo.Price);
        newIcon.Visible = shopInfo.IsNew;
        Get<Image>()!.Color = shopInfo.IsSale ? SaleColor : Color.White;
        saleLimitObject.Visible = shopInfo.IsSale && ShopInfo.IsNear(shopInfo.EndAt);
        saleLimitText.Value = string.Format(StringDefine.Shop.SHOP_SALE_LIMIT_DATE, UtilDateTime.GetChangeDateFormatRemoveYear(shopInfo.EndAt));
        ShowDetails(shopInfo);
    }

    protected override void OnCreate()
    {
        buyButton.OnClick(() => Above<IShop>()!.Buy(shopInfo!));
        itemButton.OnClick(() => ItemDetailDialog.Ask(shopInfo!));
    }

    protected virtual string WritePrice(int price) => price.ToStringThousandSeparator();

    /// <summary>Shows what only this kind of goods has.</summary>
    protected abstract void ShowDetails(ShopInfo shopInfo);
}
