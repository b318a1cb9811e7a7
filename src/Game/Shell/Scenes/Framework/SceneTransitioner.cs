namespace Game;

/// <summary>Loads and unloads the scenes, one change at a time, hands each its record and remembers the way back.</summary>
public sealed class SceneTransitioner
{
    static readonly PerLoop<SceneTransitioner> instance = new(() => new());

    readonly List<SceneLoad> loads = [];

    /// <summary>The present screen; null before the first one.</summary>
    SceneChain? chain;

    /// <summary>The load of the present screen, until its Main exists: from then on it may lead on at once.</summary>
    SceneLoad? screenLoad;

    public static SceneTransitioner Instance => instance.Value;

    /// <summary>The Main that has started last.</summary>
    public SceneBase? CurrentScene { get => field.OrNull(); internal set; }

    /// <summary>Until the screen of a change has come, every other change is refused.</summary>
    public bool IsSceneLoading => screenLoad is not null;

    /// <summary>Where <see cref="PrevScene"/> leads; empty when the present screen is the first.</summary>
    public string PrevSceneName => chain?.Previous?.Name ?? "";

    /// <summary>Names each scene that is taken from behind a screen, also one that has not come yet.</summary>
    public event Action<string>? SubSceneRemoved;

    /// <summary>Loads a scene that stays beside the first screen and all that follow.</summary>
    public void FirstLoad(string sceneName)
    {
        chain = new(Scenes.Active.Name, previous: null);
        Load(new(sceneName, null)).Forget();
    }

    /// <summary>Puts a screen in place of the present one; the scenes behind it stay.</summary>
    public bool NextScene(string sceneName, object? args)
    {
        if (IsSceneLoading) return false;
        var present = chain?.Name;
        Change(new(sceneName, chain), args, scene => scene.Name == present);
        return true;
    }

    /// <summary>Puts a screen in place of all that may go, scenes still on their way included.</summary>
    public bool ReplaceScene(string sceneName, object? args)
    {
        if (IsSceneLoading) return false;
        foreach (var load in loads) load.IsDropped = true;
        Change(new(sceneName, previous: null), args, static scene => scene.Node.Get<SceneBase>() is not { IsReplace: false });
        return true;
    }

    /// <summary>Leads back to the screen before this one, or to the nearest earlier one of that name.</summary>
    public bool PrevScene(string? sceneName, object? args)
    {
        var target = string.IsNullOrEmpty(sceneName) ? chain?.Previous : chain?.Find(sceneName);
        if (target is null && string.IsNullOrEmpty(sceneName)) Log.Info("前の画面の履歴がありません");
        if (target is null || IsSceneLoading) return false;
        var present = chain!.Name;
        for (var left = chain; left != target; left = left.Previous!)
            foreach (var subScene in left.SubScenes) Drop(subScene);
        Change(target, args, scene => scene.Name == present);
        return true;
    }

    /// <summary>Whether the player has come by a screen of that name.</summary>
    public bool HasPrev(string sceneName) => chain?.Find(sceneName) is not null;

    /// <summary>Makes a screen the present one without loading it: the way to a history for a screen that was opened directly.</summary>
    public void RegisterSceneChain(string sceneName) => chain = new(sceneName, chain);

    /// <summary>Forgets the way, the present screen included.</summary>
    public void ResetSceneChain() => chain = null;

    /// <summary>Loads a scene behind the present screen, unless it is there or on its way.</summary>
    public void AddSubScene(string sceneName)
    {
        if (chain!.SubScenes.Add(sceneName)) Load(new(sceneName, null)).Forget();
    }

    public void RemoveSubScene(string sceneName)
    {
        if (chain!.SubScenes.Remove(sceneName)) Drop(sceneName);
    }

    /// <summary>The load that has just brought a scene of this name; the first scene of all has none.</summary>
    internal SceneLoad? Claim(string sceneName)
    {
        var load = loads.Find(load => !load.IsClaimed && load.Name == sceneName);
        load?.IsClaimed = true;
        if (load == screenLoad) screenLoad = null;
        return load;
    }

    static void Unload(Func<Scene, bool> goes)
    {
        foreach (var scene in Scenes.All.Where(goes).ToArray()) Scenes.Unload(scene).Forget();
    }

    /// <summary>Takes a scene from behind its screen, wherever it is on its way.</summary>
    void Drop(string subScene)
    {
        foreach (var load in loads)
            if (load.Name == subScene) load.IsDropped = true;
        Unload(scene => scene.Name == subScene);
        SubSceneRemoved?.Invoke(subScene);
    }

    void Change(SceneChain next, object? args, Func<Scene, bool> goes)
    {
        UtilDebug.LogBlue($"{chain?.Name} → {next.Name}");
        chain = next;
        // Unloads come first, so that the old screen is gone before the new one is made.
        Unload(goes);
        screenLoad = new(next.Name, args);
        Load(screenLoad).Forget();
    }

    async Task Load(SceneLoad load)
    {
        loads.Add(load);
        try
        {
            var scene = await Scenes.Load(load.Name);
            if (load.IsDropped) Scenes.Unload(scene).Forget();
        }
        finally
        {
            loads.Remove(load);
            if (load == screenLoad) screenLoad = null;
        }
    }
}
