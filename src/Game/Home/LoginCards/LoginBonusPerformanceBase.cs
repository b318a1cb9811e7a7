namespace Game;

/// <summary>A card that shows the gifts of a login campaign.</summary>
public abstract class LoginBonusPerformanceBase : Component
{
    protected ImageLoader ImageLoader { get; } = new();

    /// <summary>Fills the card's slots, today's gift first. Gifts beyond the last slot are not shown.</summary>
    public abstract void Initialize(IReadOnlyList<LoginBonusRewardMaster> rewards);

    /// <summary>Comes, waits for a tap or the signal, and goes.</summary>
    public abstract Task Run(Observable<Unit> moveOnEvent);
}
