using Ui.ScrollView;
using Utility;

namespace Exchanges;

/// <summary>The banners of events, one below the other.</summary>
public sealed class ExchangeEventBannerScrollerController : ScrollerControllerBase<ExchangeBannerScrollerCellView>
{
    readonly ImageLoader imageLoader = new();
    readonly Subject<ExchangeGroup> onSelect = new();
    IReadOnlyList<ExchangeGroup> events = [];

    public Observable<ExchangeGroup> OnSelect => onSelect;

    public void SetCellData(IReadOnlyList<ExchangeGroup> events)
    {
        this.events = events;
        Initialize();
    }

    protected override int GetNumberOfCells() => events.Count;

    protected override void SetData(ExchangeBannerScrollerCellView view, int dataIndex) =>
        view.SetData(events[dataIndex], imageLoader, onSelect.OnNext);
}
