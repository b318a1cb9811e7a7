using Database.Events;
using Ui.ScrollView;
using Utility;

namespace Events;

/// <summary>The banners of events, the latest first.</summary>
public sealed class EventBannerScrollerController : ScrollerControllerBase<EventBannerScrollerCellView>
{
    readonly Subject<int> chosen = new();
    readonly ImageLoader imageLoader = new();
    EventMaster[] events = [];

    public Observable<int> Chosen => chosen;

    public void Show(IEnumerable<EventMaster> events)
    {
        this.events = [.. events.OrderByDescending(row => row.EventId)];
        Initialize();
    }

    protected override int GetNumberOfCells() => events.Length;

    protected override void SetData(EventBannerScrollerCellView view, int dataIndex) => view.SetData(events[dataIndex], imageLoader, chosen.OnNext);
}
