namespace Game;

/// <summary>Counts who needs which loading cover and draws the most important one.</summary>
public sealed class LoadingManager : SystemComponent<LoadingManager>
{
    static readonly LoadingType[] Priority = [LoadingType.Download, LoadingType.Restaurant, LoadingType.Footprints];

    [Wired] Node loadingLayer = null!;
    [Wired] FootprintsLoadingController footprintsLoading = null!;
    [Wired] RestaurantLoadingController restaurantLoading = null!;

    readonly Dictionary<LoadingType, LoadingBase> loadings = [];

    /// <summary>A cover keeps the player from the screen.</summary>
    public bool IsShow => loadings.Values.Any(static loading => loading.IsShow);

    public void ShowLoading(LoadingType loadingType = LoadingType.Footprints)
    {
        if (loadings.GetValueOrDefault(loadingType) is not { } loading) return;
        loading.Show();
        SwitchDraw();
    }

    /// <summary>Takes back one show; forced, all of them.</summary>
    public void HideLoading(LoadingType loadingType = LoadingType.Footprints, bool force = false)
    {
        if (loadings.GetValueOrDefault(loadingType) is not { } loading) return;
        if (force) loading.Reset();
        else loading.Hide();
        SwitchDraw();
    }

    public void HideAll()
    {
        foreach (var loading in loadings.Values) loading.Reset();
        SwitchDraw();
    }

    /// <summary>Shows a cover until the result is disposed. Covers taken away by a reset do not count twice.</summary>
    public IDisposable Cover(LoadingType loadingType = LoadingType.Footprints)
    {
        ShowLoading(loadingType);
        var loading = loadings[loadingType];
        var round = loading.Round;
        return Disposable.Create(() =>
        {
            if (loading.Round == round) HideLoading(loadingType);
        });
    }

    /// <summary>Makes a cover that ships as a template; there is one of each type.</summary>
    public T Load<T>(LoadingType loadingType, Template<T> template) where T : LoadingBase
    {
        if (loadings.GetValueOrDefault(loadingType) is T present) return present;
        var loading = template.Copy(loadingLayer);
        loadings[loadingType] = loading;
        return loading;
    }

    /// <summary>The same by the template's name.</summary>
    public async Task Load(LoadingType loadingType, string name)
    {
        if (loadings.ContainsKey(loadingType)) return;
        if (await AssetDataLoad.LoadLoadingTemplate<LoadingBase>(name) is { } template) Load(loadingType, template);
    }

    /// <summary>Gives up the cover of a type, whoever still needs it.</summary>
    public void UnLoad(LoadingType loadingType)
    {
        if (!loadings.Remove(loadingType, out var loading)) return;
        loading.Reset();
        loading.Node.Destroy();
        SwitchDraw();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        loadings[LoadingType.Footprints] = footprintsLoading;
        loadings[LoadingType.Restaurant] = restaurantLoading;
    }

    void SwitchDraw()
    {
        var isDrawn = false;
        foreach (var type in Priority)
        {
            if (!loadings.TryGetValue(type, out var loading)) continue;
            loading.SetActive(loading.IsShow && !isDrawn);
            isDrawn |= loading.IsShow;
        }
    }
}
