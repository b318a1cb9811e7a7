namespace Game;

/// <summary>A screen's way to the scenes that stay loaded behind it; all screens share one list of them.</summary>
public sealed class PermanentScene(List<PermanentSceneInfo> backgroundSceneInfos, SceneCustomBase owner)
{
    /// <summary>Makes sure that a background scene is there: loads it, or has it refreshed.</summary>
    public async Task<PermanentSceneInfo> LoadBackgroundScene(string name)
    {
        if (Find(name) is { IsLoaded: true } present)
        {
            await owner.Wait.For(present.Scene!.Reload());
            return present;
        }
        if (Find(name) is not { } info)
        {
            info = new(name);
            backgroundSceneInfos.Add(info);
            SceneTransitioner.Instance.AddSubScene(name);
        }
        await owner.Wait.Until(() => info.IsLoaded);
        return info;
    }

    public bool IsBackgroundSceneLoaded(string name) => Find(name) is { IsLoaded: true };

    /// <summary>The owner has registered: if it was asked for as a background scene, it stands in its record.</summary>
    public void SetPermanentScene()
    {
        if (Find(owner.GetSceneName()) is { } info) info.Scene = owner;
    }

    public void OnLoadComplete()
    {
        if (Find(owner.GetSceneName()) is { } info) info.IsLoaded = true;
    }

    public void RemoveBackgroundScene() => backgroundSceneInfos.RemoveAll(info => info.Scene == owner);

    PermanentSceneInfo? Find(string name) => backgroundSceneInfos.Find(info => info.Name == name);
}
