namespace Gallery;

/// <summary>The base of a class with one object, made at first use.</summary>
public abstract class Singleton<T> where T : class, new()
{
    static readonly PerLoop<T> Shared = new(static () => new());

    public static T Instance => Shared.Value;

    public static T GetInstance() => Instance;
}
