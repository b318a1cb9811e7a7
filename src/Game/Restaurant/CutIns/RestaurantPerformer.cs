namespace Game;

/// <summary>
/// Plays the restaurant's cut-ins, one after the other, whenever no question is open. What waits is only noted: it is made when its turn
/// comes, and made again if the player has left in the middle.
/// </summary>
public sealed class RestaurantPerformer : Component
{
    [Wired] Template<FirstCookingPerformer> firstCookingPerformer = null!;
    [Wired] Template<KeyMissionPerformer> keyMissionPerformer = null!;
    [Wired] Template<StoreExpansionPerformer> storeExpansionPerformer = null!;
    [Wired] Node performerParent = null!;

    readonly Queue<Func<Task>> performers = new();
    Func<IDisposable>? hold;
    bool isExpanding;

    /// <summary>The player is at home and has heard its news.</summary>
    public bool IsOpen { get; private set; }

    bool CanPlay => IsOpen && !isExpanding && !DialogManager.Instance.IsOpen && !DialogManager.Instance.IsShow && TalkManager.Instance is null
        && !LoadingManager.Instance.IsShow && TutorialManager.Instance is not { IsPointing: true };

    /// <param name="hold">Stops all life on the floor until the result is disposed.</param>
    public void Initialize(Func<IDisposable> hold)
    {
        var isFirst = this.hold is null;
        this.hold = hold;
        if (isFirst) PlayAll().Forget();
    }

    /// <summary>Lets the cut-ins begin. Ends when none is left.</summary>
    public Task Open()
    {
        IsOpen = true;
        return Wait.Until(() => performers.Count == 0);
    }

    /// <summary>The player leaves home. What is playing plays again when he is back.</summary>
    public void Close()
    {
        IsOpen = false;
        if (!isExpanding) performerParent.DestroyChildren();
    }

    public void FirstCooking(int cookingId) => performers.Enqueue(() => Play(firstCookingPerformer, performer => performer.Run(cookingId)));

    /// <param name="isOpen">Asked when its turn comes: the medals may have been spent, and the guest has gone.</param>
    /// <param name="onComplete">Shows the icon to which the board has flown.</param>
    public void KeyMissionStart(RestaurantMissionData mission, Node goal, Func<bool> isOpen, Action onComplete) =>
        performers.Enqueue(() => isOpen() ? Play(keyMissionPerformer, performer => performer.Run(mission, goal, onComplete)) : Task.CompletedTask);

    /// <summary>Covers the screen while the new room is built, and shows its picture. Whatever fails, the cover opens.</summary>
    public async Task Expand(RestaurantMaster restaurant, Func<Task> rebuild)
    {
        isExpanding = true;
        using var held = hold!();
        var performer = storeExpansionPerformer.Copy(performerParent);
        try
        {
            await performer.FadeOut();
            if (!await TryRebuild(rebuild)) return;
            if (await AssetDataLoad.LoadAlbumImage(restaurant.RestaurantId).OrNothing() is { } picture)
                await performer.Run(picture, restaurant.Name ?? "", restaurant.Level);
            await performer.FadeIn();
        }
        finally
        {
            performer.Node.Destroy();
            isExpanding = false;
        }
    }

    /// <summary>Without the new room the whole screen begins anew, behind the cover.</summary>
    static async Task<bool> TryRebuild(Func<Task> rebuild)
    {
        try
        {
            await rebuild();
            return true;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error($"The restaurant cannot be rebuilt: {failure}");
            GameManager.Instance.SystemMain.ChangeScene(SceneName.HOME, null, FadeType.NormalFade);
            return false;
        }
    }

    async Task PlayAll()
    {
        while (true)
        {
            await Wait.Until(() => performers.Count > 0 && CanPlay);
            using var held = hold!();
            try
            {
                await performers.Peek()();
            }
            catch (OperationCanceledException) when (!Gone.IsCancellationRequested)
            {
                continue;
            }
            catch (Exception failure) when (failure is not OperationCanceledException)
            {
                Log.Error($"A cut-in has failed: {failure}");
            }
            performers.Dequeue();
        }
    }

    async Task Play<T>(Template<T> template, Func<T, Task> run) where T : Component
    {
        var performer = template.Copy(performerParent);
        await run(performer);
        performer.Node.Destroy();
    }
}
