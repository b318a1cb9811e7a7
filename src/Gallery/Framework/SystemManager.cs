namespace Gallery;

/// <summary>Keeps one object of each class.</summary>
public sealed class SystemManager : Singleton<SystemManager>, IDisposable
{
    Dictionary<Type, object>? components = [];

    /// <summary>Begins anew after <see cref="Dispose"/>.</summary>
    public void Initialize() => components ??= [];

    /// <returns>False when its class has one already.</returns>
    public bool Add(object? component)
    {
        if (component is not null) return components?.TryAdd(component.GetType(), component) ?? false;
        UtilDebug.LogWarning("Add component is missing");
        return false;
    }

    public T? Get<T>() where T : class
    {
        if (components?.GetValueOrDefault(typeof(T)) is T component) return component;
        UtilDebug.LogWarning("Get component is missing");
        return null;
    }

    /// <summary>Lets go of all, and takes none until it is initialised.</summary>
    public void Dispose() => components = null;
}
