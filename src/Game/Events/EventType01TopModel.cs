namespace Game;

/// <summary>What a visit to an event finds new, and whether there is still something to play.</summary>
public sealed class EventType01TopModel
{
    public EventType01TopModel(EventType01Data data)
    {
        Data = data;
        IsFirstTime = EventVisits.IsFirst(EventId);
        if (data.IsAchievePoint || IsFirstTime && data.OpeningStoryId > 0) UtilPreferences.Instance.SetBool(PreferencesDefine.NEW_EVENT_STORY_BADGE, true);
    }

    public EventType01Data Data { get; }
    public int EventId => Data.EventMaster.EventId;
    public bool IsFirstTime { get; }

    /// <summary>There are stories that the player has not looked at; the list of stories clears it.</summary>
    public static bool IsNewStoryBadge => UtilPreferences.Instance.GetBool(PreferencesDefine.NEW_EVENT_STORY_BADGE, true);

    /// <summary>An ended event is still shown for a while.</summary>
    public bool IsOpen => UtilDateTime.IsPeriodAgo(Data.EventMaster.EndAt);

    /// <summary>From now on a visit is no longer the first one.</summary>
    public void KeepVisit() => EventVisits.Keep(EventId, Dates.Read(Data.EventMaster.DisplayEndAt));
}
