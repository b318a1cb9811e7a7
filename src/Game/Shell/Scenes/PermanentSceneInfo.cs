namespace Game;

/// <summary>A background scene that some screen has asked for.</summary>
public sealed class PermanentSceneInfo(string name)
{
    public string Name => name;

    /// <summary>Its Main, once that has registered.</summary>
    public SceneCustomBase? Scene { get; internal set; }

    /// <summary>Its Main has finished its start.</summary>
    public bool IsLoaded { get; internal set; }
}
