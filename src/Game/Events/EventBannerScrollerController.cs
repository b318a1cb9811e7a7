/*
 * Fills a row with the item at its index and hands it Choose as the answer to a tap.
 */
namespace Game;

/// <summary>The banners of events.</summary>
public sealed class EventBannerScrollerController : ChoiceList<EventBannerScrollerCellView, EventMaster>
{
    protected override void SetData(EventBannerScrollerCellView view, int dataIndex) => view.SetData(Items[dataIndex], ImageLoader, Choose);
}
