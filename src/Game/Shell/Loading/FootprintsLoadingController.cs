namespace Game;

/// <summary>The cover of short waits. Its picture comes late, or every tap would flicker.</summary>
public sealed class FootprintsLoadingController : LoadingBase
{
    const float Patience = 0.3f;

    [Wired] FootprintsLoadingPerformer performer = null!;

    float waited;

    protected override void OnCreate()
    {
        Node.Blocks = false;
        performer.Initialize();
    }

    protected override void OnUpdate(float dt)
    {
        // While a sheet is open, the player is waited for.
        waited = Node.Blocks && !SystemSheet.IsOpen ? waited + Time.RealDelta : 0;
        // The cover between two screens has a sign of its own.
        if (waited >= Patience && !Fade.Instance.IsCovering) performer.Run();
        else performer.EndPerformer();
    }

    internal override void SetActive(bool isActive) => Node.Blocks = isActive;
}
