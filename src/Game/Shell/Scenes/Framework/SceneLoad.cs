namespace Game;

/// <summary>One load of a scene, with the record that its Main receives.</summary>
sealed class SceneLoad(string name, object? args)
{
    public string Name => name;
    public object? Args => args;

    /// <summary>The scene's Main exists and has taken the record.</summary>
    public bool IsClaimed { get; set; }

    /// <summary>A change has overtaken it: the scene goes as soon as it has come.</summary>
    public bool IsDropped { get; set; }
}
