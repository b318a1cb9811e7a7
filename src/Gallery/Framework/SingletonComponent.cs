namespace Gallery;

/// <summary>The base of a component that lives once: a second one removes itself.</summary>
public abstract class SingletonComponent<T> : Component where T : SingletonComponent<T>
{
    static readonly PerLoop<T> Held = new(static () => throw new InvalidOperationException($"There is no {typeof(T).Name}."));

    /// <summary>Null while no scene has one that is shown.</summary>
    public static T? Instance
    {
        get
        {
            if (Living is null && Scenes.AllOf<T>().FirstOrDefault() is { } found) Held.Value = found;
            return Living;
        }
    }

    static T? Living => Held.OrNull.OrNull() is { Gone.IsCancellationRequested: false } held ? held : null;

    protected override void OnCreate()
    {
        if (Living is null) Held.Value = (T)this;
        else Node.Remove<T>();
    }
}
