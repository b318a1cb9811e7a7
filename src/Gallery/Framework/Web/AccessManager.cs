namespace Gallery;

/// <summary>Knows all accesses from their first sending to their last answer. Those that are under way end with it.</summary>
public sealed class AccessManager : SingletonComponent<AccessManager>
{
    readonly HashSet<WebAccess> accesses = [];

    public static bool IsRequesting => Instance is { accesses.Count: > 0 };

    /// <exception cref="BrisolenException">No scene has a manager.</exception>
    public static void SendRequest(WebAccess request) =>
        (Instance ?? throw new BrisolenException($"No scene has an {nameof(AccessManager)}.")).Run(request).Forget();

    public static void RetryRequest(WebAccess request)
    {
        request.PrepareRetry();
        SendRequest(request);
    }

    public static void CancelRequest(WebAccess request)
    {
        if (Instance?.accesses.Remove(request) == true) request.Cancel();
    }

    public static void AllCancelRequest() => Instance?.CancelAll();

    protected override void OnDestroy() => CancelAll();

    async Task Run(WebAccess request)
    {
        accesses.Add(request);
        await request.Send();
        if (!request.IsRunning) accesses.Remove(request);
    }

    void CancelAll()
    {
        foreach (var request in accesses.ToArray())
        {
            accesses.Remove(request);
            request.Cancel();
        }
    }
}
