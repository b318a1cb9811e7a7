namespace Game;

/// <summary>The banners of events, one below the other.</summary>
public sealed class ExchangeEventBannerScrollerController : ChoiceList<ExchangeBannerScrollerCellView, ExchangeGroup>
{
    protected override void SetData(ExchangeBannerScrollerCellView view, int dataIndex) => view.SetData(Items[dataIndex], ImageLoader, Choose);
}
