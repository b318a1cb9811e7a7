namespace Game;

/// <summary>The subscriptions that still run.</summary>
public sealed class ProfileItemScrollerController : ScrollerControllerBase<ProfileItemScrollerCellView>
{
    [Wired] Node itemZeroObject = null!;

    UserSubscription[] subscriptions = [];

    public override void Initialize()
    {
        subscriptions = [.. (UserDataCache.Instance.UserData.SuSubscription ?? []).Where(subscription => UtilDateTime.IsPeriodAgo(subscription.LimitAt))];
        itemZeroObject.Visible = subscriptions.Length == 0;
        base.Initialize();
    }

    protected override int GetNumberOfCells() => subscriptions.Length;

    protected override void SetData(ProfileItemScrollerCellView view, int dataIndex) => view.SetData(subscriptions[dataIndex]);
}

/// <summary>A subscription, and how long it runs.</summary>
public sealed class ProfileItemScrollerCellView : ListRow
{
    [Wired] Text nameText = null!;
    [Wired] Text limitText = null!;

    public void SetData(UserSubscription subscription)
    {
        nameText.Value = DatabaseManager.Instance.ShopSpecialMasterTable.TryFindByShopSpecialId(subscription.ShopSubscriptionId, out var special) ? special.Name ?? "" : "";
        limitText.Value = $"{UtilDateTime.GetChangeDateFormat(subscription.LimitAt)}まで有効";
    }
}
