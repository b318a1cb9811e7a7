namespace Game;

/// <summary>The main component of a scene, as the transitioner knows it.</summary>
public abstract class SceneBase : Component
{
    SceneLoad? load;

    /// <summary>The record received from the screen before, or held for the next one.</summary>
    public object? Args { get; internal set; }

    /// <summary>Whether a replacing change unloads this scene.</summary>
    public virtual bool IsReplace => true;

    /// <summary>Overtaken by another change while it was loading.</summary>
    protected bool IsDropped => load is { IsDropped: true };

    public string GetSceneName() => Node.Scene.Name;

    protected override void OnCreate()
    {
        load = SceneTransitioner.Instance.Claim(GetSceneName());
        // It must not start in the frame that is left to it.
        if (IsDropped) Node.Visible = false;
    }

    /// <summary>Takes the record and becomes the current scene.</summary>
    protected void Register()
    {
        Args = load?.Args;
        SceneTransitioner.Instance.CurrentScene = this;
    }
}
