namespace Game;

/// <summary>Counts down to a moment on the server's clock. The text changes once a second, and only while it is seen.</summary>
public sealed class RemainTimeText : Component
{
    Text text = null!;
    DateTime end;
    long shownSeconds;

    public void SetEnd(string? date)
    {
        (end, shownSeconds) = (Dates.Read(date), -1);
        Show();
    }

    protected override void OnCreate() => text = Get<Text>()!;

    protected override void OnUpdate(float dt) => Show();

    void Show()
    {
        var remaining = end - UtilDateTime.Now;
        var seconds = Math.Max(0, (long)remaining.TotalSeconds);
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        text.Value = UtilDateTime.GetTotalMSDateFormat(TimeSpan.FromSeconds(seconds));
    }
}
