namespace Game;

/// <summary>The stamp card: a place for each threshold, and a stamp on those that have been reached.</summary>
public sealed class EventStampController : Component
{
    [Wired] EventStampView[] eventStamps = null!;

    /// <summary>The stamps' pictures, which take turns.</summary>
    [Setting] public Sprite[] StampImages { get; set; } = [];

    public void Initialize(EventType01Data data)
    {
        for (var i = 0; i < eventStamps.Length; i++)
        {
            eventStamps[i].Node.Visible = i < data.Stamps.Count;
            if (i < data.Stamps.Count) eventStamps[i].SetDisplayData(StampImages[i % StampImages.Length], data.Stamps[i].Quantity, data.IsReached(data.Stamps[i]));
        }
    }
}
