/*
 * Shows one event as a row and reports a tap on it. The click handler set in OnCreate reads the
 * fields only when tapped, so a row filled again by SetData reports its present event.
 */
namespace Game;

/// <summary>The banner of an event with its end, if that is near.</summary>
public sealed class EventBannerScrollerCellView : ListRow
{
    [Wired] Text eventPeriod = null!;
    [Wired] Image eventBanner = null!;
    [Wired] CustomButton selectButton = null!;

    EventMaster shown = null!;
    Action<EventMaster> onSelect = null!;

    public void SetData(EventMaster row, ImageLoader imageLoader, Action<EventMaster> onSelect)
    {
        (shown, this.onSelect) = (row, onSelect);
        // Becomes empty text when the end is not within the year.
        eventPeriod.Value = EventTerm.Write(StringDefine.Event.EVENT_BANNER_PERIOD_FORMAT, row.EndAt);
        imageLoader.LoadEventBanner(row.EventId, eventBanner);
    }

    protected override void OnCreate() => selectButton.OnClick(() => onSelect(shown));
}
