namespace Game;

/// <summary>
/// Keeps one pending notice of each kind, and hands them to the machine only while the game is in the background.
/// </summary>
public sealed class NotificationManager
{
    const string Channel = "10001";

    static readonly PerLoop<NotificationManager> instance = new(() => new());

    readonly Dictionary<NotificationType, NotificationData> notifications = [];

    public static NotificationManager Instance => instance.Value;

    static IPreferences Preferences => UtilPreferences.Instance;

    public void CreateChannel(string title, string description) => Platform.Notifier.CreateChannel(Channel, title, description);

    /// <summary>Whether the player wants to be told at all.</summary>
    public bool CheckNotificationOption() => Preferences.GetBool(PreferencesDefine.NOTIFICATION_FLAG, false);

    /// <summary>A notice whose time has passed leaves the pending one in place.</summary>
    public void SetNotification(NotificationType type, NotificationData data)
    {
        if (IsAhead(data)) notifications[type] = data;
    }

    public void CancelNotifications(NotificationType type) => notifications.Remove(type);

    public void CancelAll() => notifications.Clear();

    public void OnEnterBackground()
    {
        var pending = notifications;
        if (CheckNotificationOption())
        {
            pending = notifications.Where(notice => IsAhead(notice.Value)).ToDictionary();
            foreach (var (type, notice) in pending)
                Platform.Notifier.Schedule(IdOf(type), Channel, notice.Title, notice.Message, notice.FireDate - UtilDateTime.Now);
        }
        Preferences.SetDict(PreferencesDefine.NOTIFICATION, pending);
    }

    public void OnEnterForeground()
    {
        foreach (var type in Enum.GetValues<NotificationType>()) Platform.Notifier.Cancel(IdOf(type));
        if (!CheckNotificationOption()) return;
        var saved = Preferences.GetDict<NotificationType, NotificationData>(PreferencesDefine.NOTIFICATION, null);
        foreach (var (type, notice) in saved ?? []) notifications[type] = notice;
    }

    /// <summary>Plans anew when all hearts will be back.</summary>
    public void AddStamina()
    {
        var player = UserDataCache.Instance.UserData.SuUserParam;
        Plan(NotificationType.RecoveryStamina, StringDefine.Common.NOTIFICATION_MESSAGE_STAMINA,
            player is null ? null : Hearts.FullAt(player.Stamina, player.StaminaLastUpdatedAt, UtilDateTime.Now));
    }

    /// <summary>Plans anew when the last dish of all restaurants will be done.</summary>
    public void AddCuisineComplete() => Plan(
        NotificationType.CookingAllComplete, StringDefine.Common.NOTIFICATION_MESSAGE_COMPLETE_COOK,
        UserDataCache.Instance.UserData.SuRestaurantCooking?.Select(dish => Dates.Read(dish.CookingFinishAt)).DefaultIfEmpty().Max());

    static string IdOf(NotificationType type) => $"{Channel} {type}";

    static bool IsAhead(NotificationData notice) => notice.FireDate > UtilDateTime.Now;

    /// <summary>Takes the place of the earlier plan, also when nothing is to come any more.</summary>
    void Plan(NotificationType type, string message, DateTime? at)
    {
        CancelNotifications(type);
        if (at is { } due) SetNotification(type, new(StringDefine.Common.NOTIFICATION_TITLE, message, due));
    }
}
