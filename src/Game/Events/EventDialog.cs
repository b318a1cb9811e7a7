namespace Game;

/// <summary>Offers the banners of several events, the latest first.</summary>
public sealed class EventDialog : DialogBase
{
    [Wired] EventBannerScrollerController scrollerController = null!;

    int? chosen;

    /// <summary>The event that the player has chosen; null for none.</summary>
    public static async Task<int?> Ask(IEnumerable<EventMaster> events) =>
        (await DialogManager.Instance.ShowDialog<EventDialog>("Events/Prefab/Dialog/EventDialog", dialog => dialog.scrollerController.Show([.. events.OrderByDescending(row => row.EventId)], dialog.Choose))).chosen;

    void Choose(EventMaster row)
    {
        chosen = row.EventId;
        Hide();
    }
}
