using System.Globalization;
using App;
using Utility;

namespace StageSelect;

/// <summary>One booster in the start dialog: how many the player holds, and what one costs.</summary>
public sealed class StageStartItem : Component
{
    [Wired] ItemIcon icon = null!;
    [Wired] Text countText = null!;
    [Wired] Text priceText = null!;
    [Wired] CustomButton buyButton = null!;

    public void SetData(int itemId, int stock, int price, int limit, ImageLoader imageLoader, Action buy)
    {
        icon.SetIconData(itemId, ObjectType.Item, imageLoader, isQuantity: false);
        countText.Value = UtilFormat.CountRestrictionAddPlus(stock, limit);
        countText.Node.Parent!.Get<Image>()?.Color = stock > 0 ? Color.White : Util.GetColor("D8CBBB");
        priceText.Value = price.ToString(CultureInfo.InvariantCulture);
        buyButton.OnClick(buy);
    }
}
