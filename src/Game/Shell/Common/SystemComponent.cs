namespace Game;

/// <summary>A component of the scene "System", which is loaded beside the first screen and stays.</summary>
public abstract class SystemComponent<T> : Component where T : SystemComponent<T>
{
    static readonly PerLoop<T> instance = new(static () =>
        throw new InvalidOperationException($"{typeof(T).Name} lives in the scene \"System\", which is not loaded."));

    public static T Instance => instance.Value;

    public static bool IsLoaded => instance.OrNull is not null;

    protected override void OnCreate() => instance.Value = (T)this;
}
