namespace Game;

/// <summary>The one scene change that may be under way.</summary>
sealed class SceneChange
{
    static readonly PerLoop<SceneChange> instance = new(() => new());

    public static SceneChange Instance => instance.Value;

    /// <summary>The Main of the present screen; nothing between two screens.</summary>
    public SceneCustomBase? Screen { get => field.OrNull(); set; }

    /// <summary>From the request of a main screen until the next one has started; other requests are dropped meanwhile.</summary>
    public bool IsLocked { get; set; }

    /// <summary>Changes that are asked for but have not begun to load: they fade, or wait for another to end.</summary>
    public int Waiting { get; set; }

    /// <summary>The present screen is about to go.</summary>
    public bool IsLeaving => Waiting > 0 || Screen is null;
}
