namespace Game;

/// <summary>Remembers which events the player has seen, as long as they are shown.</summary>
public static class EventVisits
{
    public static bool IsFirst(int eventId) => Read()?.ContainsKey(eventId) is not true;

    /// <summary>Keeps a first visit, and forgets events that are over. One that is shown longer now than it was then keeps its new date.</summary>
    public static void Keep(int eventId, DateTime displayEndAt)
    {
        var visits = new Dictionary<int, DateTime>();
        foreach (var (seen, until) in Read() ?? [])
        {
            if (UtilDateTime.IsPeriodAgo(until)) visits.Add(seen, until);
            else if (DatabaseManager.Instance.EventMasterTable.TryFindByEventId(seen, out var row) && UtilDateTime.IsPeriodAgo(row.DisplayEndAt))
                visits.Add(seen, Dates.Read(row.DisplayEndAt));
        }
        if (visits.TryAdd(eventId, displayEndAt)) UtilPreferences.Instance.SetDict(PreferencesDefine.EVENT_TOP_FIRST_TIME_DATA, visits);
    }

    static Dictionary<int, DateTime>? Read() => UtilPreferences.Instance.GetDict<int, DateTime>(PreferencesDefine.EVENT_TOP_FIRST_TIME_DATA, null);
}
