namespace Gallery;

/// <summary>The life to which the framework's loads are bound: it outlasts every scene.</summary>
public sealed class ResourcesSystem : Component
{
    static readonly PerLoop<ResourcesSystem> Host = new(static () => throw new BrisolenException($"{nameof(UResources)} is not initialised."));

    /// <exception cref="BrisolenException">There is none yet.</exception>
    public static ResourcesSystem Instance => Host.Value;

    /// <returns>False when there is one already.</returns>
    public static bool Create()
    {
        if (Host.OrNull is not null) return false;
        var node = new Node(nameof(ResourcesSystem));
        Scenes.Keep(node);
        Host.Value = node.Add<ResourcesSystem>();
        return true;
    }
}
