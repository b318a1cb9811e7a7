/*
 * Fills one place of the card: the points are written in either case, while the stamp is visible
 * only once the place is reached.
 */
namespace Game;

/// <summary>A place on the stamp card.</summary>
public sealed class EventStampView : Component
{
    [Wired] Image stampIcon = null!;
    [Wired] Text eventPoint = null!;

    public void SetDisplayData(Sprite stamp, int eventPoint, bool isStamped)
    {
        stampIcon.Sprite = stamp;
        stampIcon.Node.Visible = isStamped;
        this.eventPoint.Value = eventPoint.ToStringThousandSeparator();
    }
}
