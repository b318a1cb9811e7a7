namespace Engine;

/// <summary>A value on its way. Starts at once, or as a step of a sequence.</summary>
public abstract class Tween : Motion
{
    /// <summary>Done can still run backwards, Gone is over for good.</summary>
    enum State { Waiting, Running, Done, Gone }

    readonly Node? node;
    Ease ease;
    Listeners? listeners;
    double delay;
    double time;
    double passStart;
    double passEnd = double.NegativeInfinity;
    double perSecond;
    int passes = 1;
    int pass;
    State state;
    bool turnsBack;
    bool isPaused;
    bool isStep;
    bool isRealTime;

    /// <summary>Most tweens have none.</summary>
    sealed class Listeners
    {
        public Action? Started, Stepped, Done, Ended;
    }

    private protected Tween(Node? node, double seconds, Ease ease)
    {
        (this.node, Seconds, this.ease) = (node, Math.Max(0, seconds), ease);
        Runner.Add(this);
    }

    public override bool IsRunning => state < State.Done && !HasLostNode;

    /// <summary>How long one pass takes.</summary>
    internal double Seconds { get; private set; }

    /// <summary>From the first delay to the end of the last pass.</summary>
    internal double Length => passes == 0 ? double.PositiveInfinity : delay + Seconds * passes;

    /// <summary>The frame that made it; its time runs from the next.</summary>
    internal long Born { get; } = Time.FrameCount;

    /// <summary>Whether it runs by itself and not as part of a sequence.</summary>
    internal bool IsFree => state < State.Done && !isStep;

    private protected static TweenRunner Runner => Loop.Current.Tweens;

    /// <summary>Since the delay was over.</summary>
    private protected double Elapsed => time - delay;

    /// <summary>On its way back.</summary>
    bool IsTurned => turnsBack && (pass & 1) == 1;

    bool HasLostNode => node is { IsDestroyed: true };

    /// <summary>Stops where it is.</summary>
    public override void Stop()
    {
        if (!IsRunning) return;
        Leave(State.Gone);
        Call(listeners?.Ended);
    }

    /// <summary>Jumps to the end and runs its callbacks; without an end, to that of the pass it is in.</summary>
    public void Finish()
    {
        if (!IsRunning) return;
        if (passes == 0) passes = pass + 1;
        if (double.IsInfinity(Length)) Stop();
        else Seek(Length);
    }

    public void Pause() => isPaused = true;
    public void Resume() => isPaused = false;

    /// <summary>Hands over a number between two ends.</summary>
    public static Tween Value(float from, float to, float seconds, Action<float> set, Ease? ease = null) =>
        new NumberTween(from, to, seconds, set, ease ?? Ease.OutQuad);

    internal bool IsOn(Node top)
    {
        for (var above = node; above is not null; above = above.Parent)
            if (above == top) return true;
        return false;
    }

    internal void SetDelay(float seconds) => delay = seconds;
    internal void SetEase(Ease value) => ease = value;
    internal void SetRealTime() => isRealTime = true;

    internal void SetPasses(int times, bool back)
    {
        passes = back ? times * 2 : times;
        turnsBack = back;
    }

    internal void Listen(Action? onStarted = null, Action? onStepped = null, Action? onDone = null, Action? onEnded = null)
    {
        listeners ??= new();
        listeners.Started += onStarted;
        listeners.Stepped += onStepped;
        listeners.Done += onDone;
        listeners.Ended += onEnded;
    }

    /// <summary>Its sequence moves it from now on.</summary>
    internal void BecomeStep()
    {
        isStep = true;
        Runner.HasLeft = true;
    }

    /// <summary>Runs by itself for one frame.</summary>
    internal void Advance(float dt, float realDt)
    {
        if (HasLostNode) Leave(State.Gone);
        if (isPaused || !IsFree) return;
        var now = time + (isRealTime ? realDt : dt);
        if (now >= passEnd)
        {
            Seek(now);
            return;
        }
        time = now;
        var share = (float)((now - passStart) * perSecond);
        Write(ease.At(IsTurned ? 1 - share : share));
        if (listeners is not null) Call(listeners.Stepped);
    }

    /// <summary>Moves to a time of its own, forwards or backwards.</summary>
    internal void Seek(double to)
    {
        if (HasLostNode) Leave(State.Gone);
        var isForward = to >= time;
        if (state == State.Gone || state == State.Done && isForward) return;
        time = to;
        if (state == State.Waiting && to < delay) return;
        if (state != State.Running) Enter();

        var inPasses = Math.Max(0, to - delay);
        var isAtEnd = inPasses >= Length - delay - Waiting.Tolerance;
        var wanted = isAtEnd ? passes - 1 : Seconds > 0 ? (int)((inPasses + Waiting.Tolerance) / Seconds) : 0;
        while (pass != wanted && state == State.Running) TurnPass(wanted > pass);
        if (state != State.Running) return;

        passStart = pass == 0 ? delay : delay + Seconds * pass;
        passEnd = passStart + Seconds - Waiting.Tolerance;
        perSecond = 1 / Seconds;
        Show(isAtEnd ? Seconds : to - passStart);
        Call(listeners?.Stepped);
        if (isAtEnd && isForward && state == State.Running)
        {
            Leave(State.Done);
            Call(listeners?.Done);
            Call(listeners?.Ended);
        }
    }

    /// <summary>Back to before its start, for the next pass of its sequence.</summary>
    internal void Restart()
    {
        if (state is State.Waiting or State.Gone) return;
        pass = 0;
        if (state == State.Done) OnEnter();
        Show(0);
        Rewind();
        Leave(State.Waiting);
        time = 0;
        passEnd = double.NegativeInfinity;
    }

    /// <summary>Ends without a word.</summary>
    internal void Abandon()
    {
        if (state != State.Gone) Leave(State.Gone);
    }

    internal void Fail(Exception e)
    {
        Report(e);
        Abandon();
    }

    /// <summary>More steps have come.</summary>
    private protected void Lengthen(double seconds)
    {
        Seconds = seconds;
        passEnd = double.NegativeInfinity;
    }

    /// <summary>Begins to write, or writes again after it was done.</summary>
    private protected virtual void OnEnter() { }

    /// <summary>Writes no more.</summary>
    private protected virtual void OnLeave(bool forGood) { }

    /// <summary>A new pass begins at the start again.</summary>
    private protected virtual void Rewind() { }

    /// <summary>Shows a share of the way; below 0 and above 1 where the easing swings out.</summary>
    private protected abstract void Write(float share);

    void Show(double inPass)
    {
        var share = Seconds > 0 ? (float)Math.Clamp(inPass / Seconds, 0, 1) : 1;
        Write(ease.At(IsTurned ? 1 - share : share));
    }

    void Enter()
    {
        var isFirst = state == State.Waiting;
        state = State.Running;
        OnEnter();
        if (isFirst) Call(listeners?.Started);
    }

    void TurnPass(bool forward)
    {
        Show(forward ? Seconds : 0);
        pass += forward ? 1 : -1;
        if (turnsBack) return;
        if (forward) Rewind();
        else Show(Seconds);
    }

    void Leave(State next)
    {
        state = next;
        Runner.HasLeft = true;
        OnLeave(next == State.Gone);
    }

    private protected void Call(Action? callback)
    {
        if (callback is null) return;
        try { callback(); }
        catch (Exception e) { Report(e); }
    }

    void Report(Exception e) => Log.Error($"{node?.Path ?? "A tween"}: {e}");
}
