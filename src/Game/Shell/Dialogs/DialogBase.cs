using Networks;

namespace App;

/// <summary>The base of every window that opens above a screen.</summary>
public abstract class DialogBase : Component, INetWork
{
    const float MinScale = 0.5f;
    const float OpenAnimationDuration = 0.15f;
    const float CloseAnimationDuration = 0.1f;

    enum State { Closed, Opening, Shown, Closing }

    [Wired] Node body = null!;

    readonly Subject<Unit> opened = new();
    readonly Subject<Unit> closed = new();
    State state;
    Motion? closing;
    bool isGuarding;

    Component INetWork.GetOwner => this;

    /// <summary>From the end of the opening to the end of the closing.</summary>
    public bool IsShow => state is State.Shown or State.Closing;

    /// <summary>On its way in or out.</summary>
    public bool IsWait => state is State.Opening or State.Closing;

    /// <summary>Open, or about to be.</summary>
    internal bool IsOpen => state is State.Opening or State.Shown;

    /// <summary>Replaces what the back key does; nothing set, it closes the dialog.</summary>
    public Action? AndroidBackKeyEvent { get; set; }

    /// <summary>The dialog is fully shown and may be closed from now on.</summary>
    public Observable<Unit> OnStartCloseAnimation => opened;

    /// <summary>The dialog has closed; ends with the dialog.</summary>
    public Observable<Unit> OnFinishCloseAnimation => closed;

    static DialogManager Manager => DialogManager.Instance;

    /// <summary>Opens the dialog without making it the current one; false if it is open already.</summary>
    public bool Show()
    {
        if (IsOpen) return false;
        Manager.SetActiveBlur(true);
        EndClosing();
        state = State.Opening;
        Open().Forget();
        return true;
    }

    /// <summary>Closes the dialog; while it is on its way in or out, nothing happens.</summary>
    public void Hide()
    {
        if (state == State.Shown) Close().Forget();
    }

    public virtual void AndroidBackKey()
    {
        if (AndroidBackKeyEvent is { } action) action();
        else Manager.HideDialog();
    }

    /// <summary>Runs at every opening, a frame after the call that asked for it: the caller has filled the dialog by then.</summary>
    protected virtual Task Initialize() => Task.CompletedTask;

    /// <summary>Opens the dialog again after a request of its own was refused, unless the error led to another scene.</summary>
    protected void ReopenAfter(ApiRepository repository)
    {
        if (repository.ApiErrorInfo is { ErrorTransitionId: 0 }) Manager.Show(this);
    }

    protected override void OnDestroy()
    {
        if (!DialogManager.IsLoaded) return;
        Guard(false);
        if (state != State.Closed) Manager.SetActiveBlur(false);
        state = State.Closed;
        Manager.Forget(this);
        opened.OnCompleted();
        closed.OnCompleted();
    }

    async Task Open()
    {
        await Wait.Frame();
        try
        {
            await Initialize();
        }
        catch (Exception e) when (!Gone.IsCancellationRequested)
        {
            Log.Error($"{Node.Path}: {e}");
        }
        Guard(true);
        Node.Visible = true;
        Node.Alpha = 0;
        Node.FadeTo(1, OpenAnimationDuration);
        body.Scale = new(MinScale);
        await Wait.For(body.ScaleTo(1, OpenAnimationDuration, Ease.OutBack));
        state = State.Shown;
        Guard(false);
        Manager.OnOpened(this);
        opened.OnNext(Unit.Default);
    }

    async Task Close()
    {
        state = State.Closing;
        Guard(true);
        Node.FadeTo(0, CloseAnimationDuration);
        var motion = closing = body.ScaleTo(MinScale, CloseAnimationDuration);
        await Wait.For(motion);
        if (closing == motion) EndClosing();
    }

    void EndClosing()
    {
        if (state != State.Closing) return;
        state = State.Closed;
        closing?.Stop();
        closing = null;
        Node.Visible = false;
        Guard(false);
        Manager.SetActiveBlur(false);
        closed.OnNext(Unit.Default);
    }

    /// <summary>Keeps all taps away while the dialog moves.</summary>
    void Guard(bool on)
    {
        if (isGuarding == on) return;
        isGuarding = on;
        Manager.SetActiveFrontTapGuard(on);
    }
}
