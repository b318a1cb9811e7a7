namespace Gallery;

/// <summary>Tells how long its node has been held, and once in each press that it has been held long.</summary>
public sealed class LongPressButton : Component
{
    double startTime;

    /// <summary>Seconds.</summary>
    [Setting] public float IntervalAction { get; set; } = 0.2f;

    public event Action? LongPressed;

    /// <summary>In every frame of a press, with its seconds so far.</summary>
    public event Action<float>? Held;

    public bool Pressed { get; private set; }
    public bool IsExecutedLongPressEvent { get; private set; }

    protected override void OnCreate()
    {
        Pointer.Down.Subscribe(_ => (Pressed, IsExecutedLongPressEvent, startTime) = (true, false, Time.RealNow));
        Pointer.Up.Subscribe(_ => End());
        Pointer.Exit.Subscribe(_ => End());
    }

    protected override void OnUpdate(float dt)
    {
        if (!Pressed) return;
        var seconds = (float)(Time.RealNow - startTime);
        Held?.Invoke(seconds);
        if (IsExecutedLongPressEvent || seconds < IntervalAction) return;
        IsExecutedLongPressEvent = true;
        LongPressed?.Invoke();
    }

    protected override void OnHide() => End();

    void End() => (Pressed, IsExecutedLongPressEvent) = (false, false);
}
