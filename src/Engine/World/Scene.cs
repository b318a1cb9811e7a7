namespace Engine;

/// <summary>One loaded screen.</summary>
public sealed class Scene
{
    internal Scene(string name, World world)
    {
        Name = name;
        Node = new(name, null, world) { SceneOrNull = this };
        Camera = new();
    }

    public string Name { get; }

    /// <summary>The root of all its nodes.</summary>
    public Node Node { get; }
    public Camera Camera { get; }
    public bool IsLoaded => !Node.IsDestroyed;
}
