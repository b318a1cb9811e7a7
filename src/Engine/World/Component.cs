namespace Engine;

/// <summary>The base of all behaviour and of every widget: lives on a node and ends with it.</summary>
public abstract class Component : IHasNode
{
    readonly Notices notices;
    CancellationTokenSource? life;
    List<IDisposable>? owned;
    bool enabled = true;
    bool isCreated;
    bool isDead;

    protected Component() => notices = NoticeTable.Of(GetType());

    public Node Node { get; internal set; } = null!;

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value || isDead) return;
            enabled = value;
            Node?.ChangeLayout();
            UpdateActive();
        }
    }

    /// <summary>Makes its node a target of taps and drags as soon as it is asked for.</summary>
    public Pointer Pointer => Node.Pointer;

    /// <summary>Fires when the component is destroyed.</summary>
    public CancellationToken Gone => isDead ? new(true) : (life ??= new()).Token;

    /// <summary>Waits that end with this component.</summary>
    public Waits Wait => field ??= new(Gone);

    /// <summary>Shown and enabled.</summary>
    internal bool IsActive { get; private set; }
    internal bool HasStarted { get; private set; }

    /// <summary>Whether it takes part in updates: they never come before its OnStart.</summary>
    internal bool IsRunning => IsActive && !Node.IsDestroyed && (HasStarted || !Has(Notices.Start));

    internal bool Has(Notices notice) => (notices & notice) != 0;

    public T? Get<T>() where T : class => Node.Get<T>();
    public T? Find<T>(string name) where T : class => Node.Find<T>(name);
    public Node? Find(string name) => Node.Find(name);
    public IReadOnlyList<T> All<T>() where T : class => Node.All<T>();
    public T? Above<T>() where T : class => Node.Above<T>();

    protected internal virtual void OnCreate() { }
    protected internal virtual void OnShow() { }
    protected internal virtual void OnStart() { }
    protected internal virtual void OnUpdate(float dt) { }
    protected internal virtual void OnLateUpdate(float dt) { }
    protected internal virtual void OnHide() { }
    protected internal virtual void OnDestroy() { }
    protected internal virtual void OnPause(bool paused) { }

    /// <summary>The player has turned to another window. Some windows never have the focus, and so never lose it.</summary>
    protected internal virtual void OnFocusLost() { }
    protected internal virtual void OnQuit() { }

    /// <summary>Whether its node blocks taps without being told to.</summary>
    internal virtual bool BlocksTaps => false;

    /// <summary>The clips-and-skeletons step of the frame, while shown.</summary>
    internal virtual void OnAnimate(float dt) { }

    internal void Create()
    {
        if (isCreated || isDead) return;
        isCreated = true;
        Try(static c => c.OnCreate());
    }

    internal void Start()
    {
        HasStarted = true;
        Try(static c => c.OnStart());
    }

    internal void UpdateActive()
    {
        var active = isCreated && enabled && !isDead && Node.IsShown;
        if (IsActive == active) return;
        IsActive = active;
        Node.World.Change();
        if (active && !HasStarted && Has(Notices.Start)) Node.World.Starting.Add(this);
        if (active) Try(static c => c.OnShow());
        else Try(static c => c.OnHide());
    }

    internal void Die()
    {
        if (isDead) return;
        if (IsActive)
        {
            IsActive = false;
            Try(static c => c.OnHide());
        }
        isDead = true;
        if (isCreated) Try(static c => c.OnDestroy());
        if (life is not null) Try(static c => c.life!.Cancel());
        if (owned is null) return;
        foreach (var subscription in owned) subscription.Dispose();
        owned = null;
    }

    internal void Own(IDisposable subscription)
    {
        if (isDead) subscription.Dispose();
        else (owned ??= []).Add(subscription);
    }

    /// <summary>Runs a notice; its failure is logged and the frame goes on.</summary>
    internal void Try(Action<Component> notice)
    {
        try
        {
            notice(this);
        }
        catch (Exception e)
        {
            Report(e);
        }
    }

    internal void Report(Exception e) => Log.Error($"{Node.Path} ({GetType().Name}): {e}");
}
