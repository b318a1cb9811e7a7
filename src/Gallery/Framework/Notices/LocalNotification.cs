namespace Gallery;

/// <summary>Notices of the desktop by number. All dates are this computer's own.</summary>
public static class LocalNotification
{
    static readonly PerLoop<HashSet<int>> Registered = new(static () => []);

    static DateTime Now => Time.Device.GetLocalNow().DateTime;

    /// <summary>Whole seconds; negative for what has passed.</summary>
    public static double GetRequiredSeconds(DateTime purposeDate) => Math.Round((purposeDate - Now).TotalSeconds, MidpointRounding.AwayFromZero);

    /// <summary>A date that has passed changes nothing.</summary>
    /// <param name="isRepeat">It comes again every day.</param>
    public static void Set(int noticeId, DateTime fireDate, string title, string message, string channel, bool isRepeat = false)
    {
        if (fireDate < Now) return;
        Platform.Notifier.Schedule(IdOf(noticeId), channel, title, message, TimeSpan.FromSeconds(GetRequiredSeconds(fireDate)), isRepeat);
        Registered.Value.Add(noticeId);
    }

    public static void Cancel(int noticeId)
    {
        Platform.Notifier.Cancel(IdOf(noticeId));
        Registered.Value.Remove(noticeId);
    }

    /// <summary>Cancels those that were set here, and no others.</summary>
    public static void Clear()
    {
        foreach (var noticeId in Registered.Value.ToArray()) Cancel(noticeId);
    }

    static string IdOf(int noticeId) => $"Brisolen {noticeId}";
}
