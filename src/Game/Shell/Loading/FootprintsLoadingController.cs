namespace Game;

/// <summary>The cover of short waits. Its picture comes late, or every tap would flicker.</summary>
public sealed class FootprintsLoadingController : LoadingBase
{
    const float Patience = 0.3f;

    [Wired] FootprintsLoadingPerformer performer = null!;

    int shownTimes;

    protected override void OnCreate()
    {
        Node.Blocks = false;
        performer.Initialize();
    }

    internal override void SetActive(bool isActive)
    {
        if (Node.Blocks == isActive) return;
        Node.Blocks = isActive;
        if (isActive) RunLate(++shownTimes).Forget();
        else performer.EndPerformer();
    }

    async Task RunLate(int time)
    {
        await Wait.RealSeconds(Patience);
        // The cover between two screens has a sign of its own.
        await Wait.Until(static () => !Fade.Instance.IsCovering);
        if (Node.Blocks && time == shownTimes) performer.Run();
    }
}
