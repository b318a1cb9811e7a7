/*
 * Fills a row for a set or for a subscription, two kinds of goods that share one layout.
 * ShowDetails sets the parts common to both and picks by product type which of the others are
 * seen. For a subscription it then hands over to ShowTerm, which writes the term and the time
 * left. The row expects ShopSpecial to be present on the ShopInfo it is given.
 */
namespace Game;

/// <summary>A set of things, or a subscription with what is left of it.</summary>
public sealed class ShopSpecialListView : ShopListView
{
    [Wired] Text descriptionText = null!;
    [Wired] Text limitText = null!;
    [Wired] Node limitObject = null!;
    [Wired] Text salePeriodText = null!;
    [Wired] Node subscriptionObject = null!;
    [Wired] Text remainingPeriodText = null!;
    [Wired] Node addBuyObject = null!;
    [Wired] Text remainingText = null!;
    [Wired] Node paidObject = null!;
    [Wired] Node buyOffButton = null!;
    [Wired("buyButton")] Node buyObject = null!;

    protected override void ShowDetails(ShopInfo shopInfo)
    {
        var special = shopInfo.ShopSpecial!;
        var isSubscription = special.ProductType == (int)SpecialProductType.Subscription;
        descriptionText.Value = shopInfo.Description ?? "";
        paidObject.Visible = shopInfo.IsPaid;
        salePeriodText.Value = ShopInfo.IsNear(shopInfo.EndAt)
            ? string.Format(StringDefine.Shop.SHOP_SALE_TERM, UtilDateTime.GetChangeDateFormatDayOnly(shopInfo.EndAt))
            : "";
        limitText.Value = shopInfo.LimitText;
        // A limit of 0 means that there is none to show.
        limitObject.Visible = !isSubscription && shopInfo.LimitQuantity > 0;
        subscriptionObject.Visible = isSubscription;
        // Hidden first, since ShowTerm alone can show it and does not run for a set; a view that
        // held a subscription before would otherwise keep it.
        addBuyObject.Visible = false;
        if (isSubscription) ShowTerm(special);

        // A subscription goes by its own CanBuy flag, a set by how many of the allowed number have
        // been bought.
        var canBuy = isSubscription ? special.CanBuy.ToBool() : !Sales.IsLimitReached(shopInfo.LimitQuantity, shopInfo.BoughtQuantity);
        buyObject.Visible = canBuy;
        buyOffButton.Visible = !canBuy;
    }

    /// <summary>How long it runs from a purchase, and how long the player's own still does.</summary>
    void ShowTerm(ShopSpecial special)
    {
        var (isRunning, canBuy) = (UtilDateTime.IsPeriodAgo(special.LimitAt), special.CanBuy.ToBool());
        var remaining = isRunning ? string.Format(StringDefine.Shop.SHOP_TIME_LIMIT, UtilDateTime.GetLimitTime(special.LimitAt)) : "";
        addBuyObject.Visible = isRunning && canBuy;
        remainingText.Value = remaining;
        // The time left stands here only while a running subscription can't be bought again. If it
        // can, that time goes to remainingText and this line tells what a further purchase gives,
        // as it does when nothing is running.
        remainingPeriodText.Value = isRunning && !canBuy ? remaining : WriteTerm(special);
    }

    /// <summary>
    /// An event term has no number, so Period is left out of it; an unknown period type gives an
    /// empty text.
    /// </summary>
    static string WriteTerm(ShopSpecial special) => (PeriodType)special.PeriodType switch
    {
        PeriodType.Day => string.Format(StringDefine.Shop.SHOP_TIME_LIMIT_DAY, special.Period),
        PeriodType.Week => string.Format(StringDefine.Shop.SHOP_TIME_LIMIT_WEEK, special.Period),
        PeriodType.Month => string.Format(StringDefine.Shop.SHOP_TIME_LIMIT_MONTH, special.Period),
        PeriodType.Event => StringDefine.Shop.SHOP_TIME_LIMIT_EVENT,
        _ => "",
    };
}
