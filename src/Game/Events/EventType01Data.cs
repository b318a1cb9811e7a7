namespace Game;

/// <summary>An event as the player finds it: its points, and the stories that they open, of which all but the first one are stamps.</summary>
public sealed class EventType01Data
{
    readonly HashSet<int> opened;

    /// <param name="rows">The event's stories with their points.</param>
    public EventType01Data(EventMaster master, IReadOnlyList<EventStoryPointMaster> rows, EventTokenListData reply)
    {
        (EventMaster, TotalToken, SuEventEndless) = (master, reply.Point, reply.SuEventEndless ?? []);
        opened = [.. reply.OpenStories ?? []];
        OpeningStoryId = rows.FirstOrDefault(row => row.Quantity == 0)?.StoryId ?? 0;
        Stamps = [.. rows.Where(row => row.Quantity > 0).OrderBy(row => row.Quantity)];
        AchievePointIndexList = [.. Enumerable.Range(0, Stamps.Count).Where(i => opened.Contains(Stamps[i].StoryId))];
    }

    public EventMaster EventMaster { get; }

    /// <summary>All tokens ever won in the event, spent ones included.</summary>
    public int TotalToken { get; }

    public IReadOnlyList<UserEventEndless> SuEventEndless { get; }

    /// <summary>The story of the first visit; 0 for an event without stories.</summary>
    public int OpeningStoryId { get; }

    /// <summary>The stories that points open, in the order of the card.</summary>
    public IReadOnlyList<EventStoryPointMaster> Stamps { get; }

    /// <summary>The stamps that have come since the last visit, by their places on the card.</summary>
    public IReadOnlyList<int> AchievePointIndexList { get; }

    /// <summary>Points have opened stories since the last visit.</summary>
    public bool IsAchievePoint => opened.Any(story => story != OpeningStoryId);

    public bool IsReached(EventStoryPointMaster stamp) => stamp.Quantity <= TotalToken;
}
