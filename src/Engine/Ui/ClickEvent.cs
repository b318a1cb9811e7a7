namespace Engine;

/// <summary>Clicks as a list of actions or as a stream.</summary>
public sealed class ClickEvent : Observable<Unit>
{
    readonly Subject<Unit> stream = new();
    Action[] actions = [];

    public bool HasActions => actions.Length > 0;

    public void Add(Action action) => actions = [.. actions, action];

    public void Remove(Action action)
    {
        var index = Array.IndexOf(actions, action);
        if (index >= 0) actions = [.. actions[..index], .. actions[(index + 1)..]];
    }

    /// <summary>Removes all actions; streams go on.</summary>
    public void Clear() => actions = [];

    /// <summary>Clicks by code.</summary>
    public void Invoke()
    {
        foreach (var action in actions)
        {
            try { action(); }
            catch (Exception e) { Log.Error(e.ToString()); }
        }
        stream.OnNext(Unit.Default);
    }

    internal void Complete() => stream.OnCompleted();

    protected override IDisposable SubscribeCore(Observer<Unit> observer) => stream.Subscribe(observer.Wrap());
}
