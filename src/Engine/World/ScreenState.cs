/*
 * Keeps the canvas settings and delays a turn: Turn notes the wanted shape, Step counts down and
 * then switches Lying, the window and the layouts before Turned fires.
 */
namespace Engine;

/// <summary>The shape of one loop's canvas.</summary>
sealed class ScreenState
{
    const int FramesToTurn = 3;

    int framesLeft;
    bool wanted;

    /// <summary>Pixels in one canvas unit when a frame was last shown.</summary>
    public float Zoom { get; set; } = 1;

    public int FrameRate { get; set; } = 60;
    public bool Lying { get; private set; }
    public IReadOnlyList<string> Layers { get; set; } = [];
    public Sprite? Surround { get; set; }
    public Subject<Unit> Turned { get; } = new();

    public void Turn(bool lying)
    {
        // Asking again for the same shape does not restart the count.
        if (wanted != lying) (wanted, framesLeft) = (lying, FramesToTurn);
    }

    public void Step(Loop loop)
    {
        // From 3, the third Step turns. If the wish was taken back meanwhile, wanted equals Lying
        // and nothing happens.
        if (framesLeft == 0 || --framesLeft > 0 || Lying == wanted) return;
        Lying = wanted;
        loop.Window?.Turn(Lying);
        loop.World.Tell(static component =>
        {
            if (component is Canvas) component.Node.Parent?.ChangeLayout();
        });
        loop.World.DrawVersion++;
        Turned.OnNext(Unit.Default);
    }
}
