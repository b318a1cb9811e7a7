/*
 * Fills images from a cache of load tasks keyed by path, so that images asking for the same path
 * await the same task. CacheLoad shows a finished picture at once; otherwise Wait puts up the
 * placeholder, turns the image and goes on when the task ends. The requests table holds the
 * pending request of each image, and a wait that no longer finds its own request there leaves the
 * image alone.
 */
namespace Game;

/// <summary>Fills images with downloaded pictures. Each path is loaded once; a placeholder turns until it is there.</summary>
public sealed class ImageLoader(Sprite? loadingWaitSprite = null)
{
    const float TurnSeconds = 4;

    readonly Dictionary<string, Task<Sprite?>> cache = new(StringComparer.Ordinal);
    readonly Dictionary<Image, Request> requests = [];
    readonly Subject<Image> onComplete = new();
    Sprite? loadingWaitSprite = loadingWaitSprite;

    /// <summary>Sends each image that has got its picture.</summary>
    public Observable<Image> OnComplete => onComplete;

    /// <summary>
    /// Null keeps the sprite set before; it does not clear it.
    /// </summary>
    public void SetLoadingWaitSprite(Sprite? sprite) => loadingWaitSprite = sprite ?? loadingWaitSprite;

    /// <summary>Shows the picture of a path; an image shows what it was asked for last.</summary>
    public void CacheLoad(string iconPath, Image image)
    {
        // The earlier wait is not cancelled. It runs to its end, finds its entry gone or replaced,
        // and returns without showing its picture.
        if (requests.Remove(image, out var earlier)) earlier.Spinner?.Stop();
        if (!cache.TryGetValue(iconPath, out var picture)) cache[iconPath] = picture = Load(iconPath);

        // A failed load is a finished task with null, so it goes to Wait too: the placeholder
        // stays, the turning stops and OnComplete is not sent. The null stays cached until Unload.
        if (picture is { IsCompletedSuccessfully: true, Result: { } sprite }) Show(sprite, image);
        else Wait(picture, image).Forget();
    }

    /// <summary>
    /// Forgets only the task; images already waiting hold it themselves and still get their
    /// picture.
    /// </summary>
    public void Unload(string iconPath) => cache.Remove(iconPath);
    public void Unload() => cache.Clear();

    static async Task<Sprite?> Load(string iconPath)
    {
        try
        {
            return await AssetManager.GetAssetManager().LoadImmediatelyAsync<Sprite>(iconPath);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Warning($"No picture for '{iconPath}': {failure.Message}");
            return null;
        }
    }

    async Task Wait(Task<Sprite?> picture, Image image)
    {
        if (loadingWaitSprite is not null) image.Sprite = loadingWaitSprite;
        var request = requests[image] = new(image.TurnBy(-360, TurnSeconds, Ease.Linear).Loop());

        var sprite = await picture;
        if (!requests.TryGetValue(image, out var latest) || latest != request) return;
        requests.Remove(image);
        request.Spinner?.Stop();
        if (image.Exists() && sprite is not null) Show(sprite, image);
    }

    void Show(Sprite sprite, Image image)
    {
        // The turning may have stopped at any angle, so the picture is set upright.
        image.Node.Rotation = 0;
        image.Sprite = sprite;
        onComplete.OnNext(image);
    }

    sealed record Request(Tween? Spinner);
}
