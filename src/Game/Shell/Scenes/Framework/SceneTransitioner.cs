namespace Brisolen;

/// <summary>Loads and unloads the scenes, one change at a time, and hands each its record.</summary>
public sealed class SceneTransitioner
{
    static readonly PerLoop<SceneTransitioner> instance = new(() => new());

    readonly List<SceneLoad> loads = [];
    readonly HashSet<string> subScenes = [];
    string screen = "";

    public static SceneTransitioner Instance => instance.Value;

    /// <summary>The Main that has started last.</summary>
    public SceneBase? CurrentScene { get => field.OrNull(); internal set; }

    /// <summary>Until the screen of a change has come, every other change is refused.</summary>
    public bool IsSceneLoading { get; private set; }

    /// <summary>Loads a scene that stays beside the first screen and all that follow.</summary>
    public void FirstLoad(string sceneName)
    {
        screen = Scenes.Active.Name;
        Load(sceneName, null).Forget();
    }

    /// <summary>Puts a screen in place of the present one; the scenes behind it stay.</summary>
    public bool NextScene(string sceneName, object? args)
    {
        if (IsSceneLoading) return false;
        var present = screen;
        Change(sceneName, args, scene => scene.Name == present);
        return true;
    }

    /// <summary>Puts a screen in place of all that may go, scenes still on their way included.</summary>
    public bool ReplaceScene(string sceneName, object? args)
    {
        if (IsSceneLoading) return false;
        foreach (var load in loads) load.IsDropped = true;
        Change(sceneName, args, static scene => scene.Node.Get<SceneBase>() is not { IsReplace: false });
        return true;
    }

    /// <summary>Loads a scene behind the present screen, unless it is there or on its way.</summary>
    public void AddSubScene(string sceneName)
    {
        if (subScenes.Add(sceneName)) Load(sceneName, null).Forget();
    }

    public void RemoveSubScene(string sceneName)
    {
        if (!subScenes.Remove(sceneName)) return;
        foreach (var load in loads)
            if (load.Name == sceneName) load.IsDropped = true;
        Unload(scene => scene.Name == sceneName);
    }

    /// <summary>The load that has just brought a scene of this name; the first scene of all has none.</summary>
    internal SceneLoad? Claim(string sceneName)
    {
        var load = loads.Find(load => !load.IsClaimed && load.Name == sceneName);
        load?.IsClaimed = true;
        return load;
    }

    static void Unload(Func<Scene, bool> goes)
    {
        foreach (var scene in Scenes.All.Where(goes).ToArray()) Scenes.Unload(scene).Forget();
    }

    void Change(string sceneName, object? args, Func<Scene, bool> goes)
    {
        IsSceneLoading = true;
        screen = sceneName;
        subScenes.Clear();
        // Unloads come first, so that the old screen is gone before the new one is made.
        Unload(goes);
        LoadScreen(sceneName, args).Forget();
    }

    async Task LoadScreen(string sceneName, object? args)
    {
        try
        {
            await Load(sceneName, args);
        }
        finally
        {
            IsSceneLoading = false;
        }
    }

    async Task Load(string sceneName, object? args)
    {
        var load = new SceneLoad(sceneName, args);
        loads.Add(load);
        try
        {
            var scene = await Scenes.Load(sceneName);
            if (load.IsDropped) Scenes.Unload(scene).Forget();
        }
        finally
        {
            loads.Remove(load);
        }
    }
}
