namespace Game;

/// <summary>Keeps a player in the tutorial from tapping anything but what the arrow points at.</summary>
public static class TapGuard
{
    static readonly PerLoop<Subject<Node>> tapped = new(static () => new());
    static readonly PerLoop<List<Node>> targets = new(static () => []);

    /// <summary>A control that may be tapped has been tapped.</summary>
    public static Observable<Node> Tapped => tapped.Value;

    /// <summary>What may be tapped now. Empty: nothing.</summary>
    public static List<Node> Targets => targets.Value;

    /// <summary>Whether a tap on the control counts.</summary>
    internal static bool Takes(Node control)
    {
        if (!UserDataCache.Instance.IsTutorial || control.Above<ITutorialAction>() is not { IsGuarded: true }) return true;
        if (!Targets.Exists(target => control.IsWithin(target) || target.IsWithin(control))) return false;
        tapped.Value.OnNext(control);
        return true;
    }
}
