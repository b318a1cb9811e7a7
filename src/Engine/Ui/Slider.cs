/*
 * Keeps a value between Min and Max and translates between it and a place along the node's width.
 * A click or drag sets Value from the point; its setter asks for a new layout and tells
 * subscribers, and Arrange then places "fill" and "handle" by the same share.
 */
namespace Engine;

/// <summary>A value between two ends; moves the nodes "fill" and "handle".</summary>
public class Slider : Component, IArranger, IPointerListener
{
    readonly Subject<float> changed = new();

    /// <summary>
    /// Stores the value as cut by the new end: 0.8 under a Max of 0.5 stays 0.5 when Max returns to
    /// 1.
    /// </summary>
    [Setting] public float Min { get; set { field = value; Value = Value; } }
    [Setting] public float Max { get; set { field = value; Value = Value; } } = 1;

    [Setting]
    public float Value
    {
        get => Math.Clamp(field, Min, Math.Max(Min, Max));
        set
        {
            var before = Value;
            field = value;
            if (Value == before) return;
            Node?.ChangeLayout();
            changed.OnNext(Value);
        }
    }

    public Observable<float> Changed => changed;

    internal override bool BlocksTaps => true;
    /// <summary>
    /// Steeper drags are refused, so a list above can take them.
    /// </summary>
    bool IPointerListener.TakesDrag(Vector2 direction) => Math.Abs(direction.X) >= Math.Abs(direction.Y);

    float Share => Max > Min ? (Value - Min) / (Max - Min) : 0;

    void IPointerListener.OnPointer(PointerPhase phase, in PointerEvent e)
    {
        if (phase is not (PointerPhase.Clicked or PointerPhase.DragStart or PointerPhase.Drag) || Node.Size.X <= 0) return;
        // With width 200, pivot 0.5 and a local X of 50, the share is 0.75.
        var share = Node.ToLocal(e.Position).X / Node.Size.X + Node.Pivot.X;
        Value = Min + (Max - Min) * Math.Clamp(share, 0, 1);
    }

    void IArranger.Arrange()
    {
        for (var i = 0; i < Node.Children.Count; i++)
        {
            var child = Node.Children[i];
            Layout.Hang(child, Node);
            float reach = Node.Size.X * Share, top = Node.Size.Y / 2 - child.Position.Y - child.Size.Y / 2;
            // A filled part keeps its round ends, however short it is; an empty one is not there.
            if (child.Name == "fill") Stack.Put(child, child.Size with { X = reach > 0 ? Math.Max(reach, Math.Min(child.Size.Y, Node.Size.X)) : 0 }, 0, top, Node.Size, Node.Pivot);
            if (child.Name == "handle") Stack.Put(child, child.Size, reach - child.Size.X / 2, top, Node.Size, Node.Pivot);
        }
    }

    protected internal override void OnDestroy() => changed.OnCompleted();
}
