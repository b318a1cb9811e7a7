namespace Engine;

/// <summary>What is built into the program, by name.</summary>
public static class Resources
{
    /// <summary>At once; null and one log line when it is missing or of another type.</summary>
    public static T? Get<T>(string name) where T : class => Store.Get(typeof(T), name) as T;

    /// <summary>Read and decoded on another thread.</summary>
    public static async Task<T?> Load<T>(string name) where T : class
    {
        var store = Store;
        using (Loop.Work()) return await Task.Run(() => store.Get(typeof(T), name)) as T;
    }

    /// <exception cref="TemplateException">The template holds mistakes.</exception>
    public static Template<T>? Template<T>(string path) where T : class
    {
        if (Store.HasTemplate(path)) return new(Store.Plan(path));
        Log.Warning($"There is no template \"{path}\".");
        return null;
    }

    static ContentStore Store => Loop.Current.Content;
}
