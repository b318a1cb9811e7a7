namespace Engine;

/// <summary>What the pointer did: places in canvas units from the canvas centre.</summary>
public readonly record struct PointerEvent(Vector2 Position, Vector2 Delta, Vector2 Start);

/// <summary>Makes its node a target of taps and drags.</summary>
public sealed class Pointer : Component, IPointerListener
{
    readonly Subject<PointerEvent>?[] streams = new Subject<PointerEvent>?[(int)PointerPhase.DragEnd + 1];

    public Observable<PointerEvent> Down => Stream(PointerPhase.Down);
    public Observable<PointerEvent> Up => Stream(PointerPhase.Up);
    public Observable<PointerEvent> Clicked => Stream(PointerPhase.Clicked);
    public Observable<PointerEvent> Enter => Stream(PointerPhase.Enter);
    public Observable<PointerEvent> Exit => Stream(PointerPhase.Exit);
    public Observable<PointerEvent> DragStart => Stream(PointerPhase.DragStart);
    public Observable<PointerEvent> Drag => Stream(PointerPhase.Drag);
    public Observable<PointerEvent> DragEnd => Stream(PointerPhase.DragEnd);

    /// <summary>A tap box of its own around the node's middle; null is the node's rectangle.</summary>
    public Vector2? Size { get; set; }

    internal override bool BlocksTaps => true;

    bool IPointerListener.TakesDrag(Vector2 direction) =>
        streams[(int)PointerPhase.DragStart] is not null || streams[(int)PointerPhase.Drag] is not null;

    void IPointerListener.OnPointer(PointerPhase phase, in PointerEvent e) => streams[(int)phase]?.OnNext(e);

    protected internal override void OnDestroy()
    {
        foreach (var stream in streams) stream?.OnCompleted();
    }

    Subject<PointerEvent> Stream(PointerPhase phase) => streams[(int)phase] ??= new();
}
