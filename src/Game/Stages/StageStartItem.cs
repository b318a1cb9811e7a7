/*
 * Shows one booster slot from values that its caller has looked up; SetData writes them into icon,
 * count, badge and price and stores none of them, so a changed stock appears only after another
 * call.
 */
using System.Globalization;

namespace Game;

/// <summary>One booster in the start dialog: how many the player holds, and what one costs.</summary>
public sealed class StageStartItem : Component
{
    [Wired] ItemIcon icon = null!;
    [Wired] Text countText = null!;
    [Wired] Image countBadge = null!;
    [Wired] Text priceText = null!;
    [Wired] CustomButton buyButton = null!;

    [Setting] public Sprite? Stocked { get; set; }
    [Setting] public Sprite? Missing { get; set; }

    public void SetData(int itemId, int stock, int price, int limit, ImageLoader imageLoader, Func<Task> buy)
    {
        icon.SetIconData(itemId, ObjectType.Item, imageLoader, isQuantity: false);
        countText.Value = UtilFormat.CountRestrictionAddPlus(stock, limit);
        // Style and badge switch together at a stock of 0; the buy button is bound either way.
        countText.Style = stock > 0 ? "onCoral" : "onOff";
        countBadge.Sprite = stock > 0 ? Stocked : Missing;
        priceText.Value = price.ToString(CultureInfo.InvariantCulture);
        buyButton.OnClick(buy);
    }
}
