namespace Engine;

/// <summary>All loaded scenes.</summary>
public static class Scenes
{
    /// <summary>Gets the nodes that are made without a parent: the scene loaded last.</summary>
    public static Scene Active => Loop.Current.World.Active;
    public static IReadOnlyList<Scene> All => Loop.Current.World.Scenes;
    public static Observable<Scene> Loaded => Loop.Current.Changes.Loaded;
    public static Observable<Scene> Unloaded => Loop.Current.Changes.Unloaded;

    /// <summary>Loads a scene in one of the next frames; a single one replaces all that are loaded by then.</summary>
    public static Task<Scene> Load(string name, bool single = false) => Loop.Current.Changes.Load(name, single);

    /// <summary>Unloads exactly this instance at the beginning of the next frame.</summary>
    public static Task Unload(Scene scene) => Loop.Current.Changes.Unload(scene);

    /// <summary>Whether there is such a scene, loaded or not.</summary>
    public static bool Exists(string name) => Loop.Current.Content.HasTemplate($"Scenes/{name}");

    /// <summary>The shown components of a type or interface in all scenes.</summary>
    public static IReadOnlyList<T> AllOf<T>() where T : class
    {
        var found = new List<T>();
        foreach (var scene in All) scene.Node.Collect(found, shownOnly: true);
        Loop.Current.World.Kept.Node.Collect(found, shownOnly: true);
        return found;
    }

    /// <summary>Lets a node survive every unload.</summary>
    public static void Keep(Node node) => node.SetParent(Loop.Current.World.Kept.Node, keepWorldPlace: true);
}
