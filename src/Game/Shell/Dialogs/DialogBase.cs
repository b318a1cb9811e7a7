namespace Game;

/// <summary>
/// A question to the player, in a copy of its own: made when it is asked, gone when it is answered. Each dialog has
/// a static <c>Ask</c> that takes all it shows and returns the answer.
/// </summary>
public abstract class DialogBase : Component
{
    const float MinScale = 0.5f;
    const float OpenAnimationDuration = 0.15f;
    const float CloseAnimationDuration = 0.1f;

    enum State { Hidden, Opening, Shown, Closing }

    [Wired] Node body = null!;
    [Wired] CustomButton? cornerButton = null;
    [Wired] CustomButton? closeButton = null;

    readonly TaskCompletionSource answered = new(TaskCreationOptions.RunContinuationsAsynchronously);
    readonly Subject<Unit> opened = new();
    State state;
    int turn;

    /// <summary>From the end of the opening to the end of the closing.</summary>
    public bool IsShow => state is State.Shown or State.Closing;

    /// <summary>On its way in or out.</summary>
    public bool IsWait => state is State.Opening or State.Closing;

    /// <summary>The dialog is fully shown, for the first time or again.</summary>
    public Observable<Unit> Opened => opened;

    /// <summary>The player has said yes, and not just closed the dialog.</summary>
    internal bool IsAccepted { get; private set; }

    /// <summary>Not seen: still to come, or covered by another question.</summary>
    internal bool IsHidden => state == State.Hidden;

    internal DialogType Layer { get; set; }

    /// <summary>Ends with the question: whole when it is answered, by cancellation when its screen goes.</summary>
    internal Task Answered => answered.Task;

    static DialogManager Manager => DialogManager.Instance;

    /// <summary>Ends the question. The answer counts from now on, the closing motion follows.</summary>
    public void Hide()
    {
        if (answered.TrySetResult()) Manager.Drop(this);
    }

    /// <summary>Ends the question with a yes.</summary>
    protected void Accept()
    {
        IsAccepted = true;
        Hide();
    }

    /// <summary>Escape, "×" and "とじる".</summary>
    public virtual void AndroidBackKey() => Hide();

    /// <summary>
    /// Shows what may have changed meanwhile: runs before the dialog appears, and again before it comes back from under
    /// another one.
    /// </summary>
    protected virtual Task Initialize() => Task.CompletedTask;

    protected override void OnCreate()
    {
        cornerButton.OnClick(AndroidBackKey);
        closeButton.OnClick(AndroidBackKey);
    }

    protected override void OnDestroy()
    {
        Cancel();
        if (state != State.Hidden && DialogManager.IsLoaded) End();
        opened.OnCompleted();
    }

    /// <summary>Takes the question back.</summary>
    internal void Cancel()
    {
        if (answered.TrySetCanceled(new(true)) && DialogManager.IsLoaded) Manager.Drop(this);
    }

    internal void Appear()
    {
        Begin(State.Opening);
        Open(turn).Forget();
    }

    internal void Disappear()
    {
        Begin(State.Closing);
        Close(turn).Forget();
    }

    async Task Open(int turn)
    {
        try
        {
            await Wait.For(Initialize());
        }
        catch (Exception e) when (!Gone.IsCancellationRequested)
        {
            Log.Error($"{Node.Path}: {e}");
        }
        if (turn != this.turn) return;
        Node.Visible = true;
        Node.Alpha = 0;
        Node.FadeTo(1, OpenAnimationDuration);
        body.Scale = new(MinScale);
        await Wait.For(body.ScaleTo(1, OpenAnimationDuration, Ease.OutBack));
        if (turn != this.turn) return;
        state = State.Shown;
        Manager.SetActiveFrontTapGuard(false);
        opened.OnNext(Unit.Default);
    }

    async Task Close(int turn)
    {
        if (Node.Visible)
        {
            Node.FadeTo(0, CloseAnimationDuration);
            await Wait.For(body.ScaleTo(MinScale, CloseAnimationDuration));
        }
        if (turn != this.turn) return;
        Node.Visible = false;
        End();
        if (answered.Task.IsCompleted) Node.Destroy();
    }

    /// <summary>Overtakes a motion that is under way. All taps rest until the new one has ended.</summary>
    void Begin(State next)
    {
        turn++;
        if (!IsWait) Manager.SetActiveFrontTapGuard(true);
        if (state == State.Hidden) Manager.SetActiveBlur(true);
        state = next;
    }

    void End()
    {
        if (IsWait) Manager.SetActiveFrontTapGuard(false);
        state = State.Hidden;
        Manager.SetActiveBlur(false);
    }
}
