namespace Game;

/// <summary>An event: its banner, how long its goods can be had if that ends within the year, and the player's tokens for them.</summary>
public sealed class ExchangeBannerScrollerCellView : ListRow
{
    [Wired] Image bannerImage = null!;
    [Wired] Image eventTokenImage = null!;
    [Wired] CustomButton selectButton = null!;
    [Wired] Text limitTimeText = null!;
    [Wired] Text eventTokenValueText = null!;

    ExchangeGroup shown = null!;
    Action<ExchangeGroup> onSelect = null!;

    public void SetData(ExchangeGroup shown, ImageLoader imageLoader, Action<ExchangeGroup> onSelect)
    {
        (this.shown, this.onSelect) = (shown, onSelect);
        var end = DatabaseManager.Instance.EventMasterTable.FindByEventId(shown.Id).DisplayEndAt;
        limitTimeText.Value = !string.IsNullOrEmpty(end) && UtilDateTime.IsWithinYear(end)
            ? string.Format(StringDefine.Exchange.EXCHANGE_EVENT_LIMIT_DATE, UtilDateTime.GetChangeDateFormat(end))
            : "";
        eventTokenValueText.Value = UserDataCache.Instance.UserData.GetTokenCount(shown.TokenId).ToStringThousandSeparator();
        imageLoader.LoadEventBanner(shown.Id, bannerImage);
        imageLoader.LoadTokenIcon(shown.TokenId, eventTokenImage);
    }

    protected override void OnCreate() => selectButton.OnClick(() => onSelect(shown));
}
