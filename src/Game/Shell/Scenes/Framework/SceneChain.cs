namespace Game;

/// <summary>A screen on the player's way, with the one before it and the scenes that were loaded behind it.</summary>
sealed class SceneChain(string name, SceneChain? previous)
{
    public string Name => name;
    public SceneChain? Previous => previous;
    public HashSet<string> SubScenes { get; } = [];

    /// <summary>The nearest earlier entry of that name.</summary>
    public SceneChain? Find(string sceneName)
    {
        var entry = previous;
        while (entry is not null && entry.Name != sceneName) entry = entry.Previous;
        return entry;
    }
}
