/*
 * Walks the frame's input events in order and sends what the pointer does to the listening
 * components of a single node at a time. A press picks the front node under the point, or the
 * scroll view above it; a move beyond the slack hands that press to the nearest node, from the
 * pressed one upward, that takes the direction; the release ends the press or the drag. The
 * handlers share the hovered, pressed and dragged nodes and the points. Keys go to the focused
 * text field, otherwise to the keyboard focus.
 */
namespace Engine;

/// <summary>Turns what the pointer does into events of the targets under it.</summary>
sealed class PointerDispatch
{
    /// <summary>So far a finger may move without dragging.</summary>
    const float Slack = 10;

    readonly HitSearch search = new();
    Node? hovered;
    Node? pressed;
    Node? dragged;
    /// <summary>
    /// While held, last trails position by one move, so their difference is the step a Drag event
    /// carries; start stays at the press.
    /// </summary>
    Vector2 position, start, last;
    bool isHeld;

    public PointerDispatch() => Keyboard = new(this);

    public KeyboardFocus Keyboard { get; }

    /// <summary>The field that takes what is typed.</summary>
    public TextField? Focus { get; set; }

    /// <summary>Runs once a frame, after <see cref="InputState.Step"/>.</summary>
    public void Step()
    {
        // Nodes hidden or destroyed since the last frame are forgotten before any event is read,
        // so they get no late Exit, Up or DragEnd.
        Drop(ref hovered);
        Drop(ref pressed);
        Drop(ref dragged);
        var events = Loop.Current.Input.Events;
        for (var i = 0; i < events.Count; i++)
        {
            var e = events[i];
            switch (e.Kind)
            {
                case InputKind.Move: Move(e.Position); break;
                case InputKind.Down: Press(e.Position); break;
                case InputKind.Up or InputKind.Cancel: Release(e.Position, canClick: e.Kind == InputKind.Up); break;
                case InputKind.Wheel: Wheel(e); break;
                case InputKind.KeyDown or InputKind.Text or InputKind.Composition: Type(e); break;
            }
        }
        // Searched even when the pointer rests, since nodes can move, appear or go beneath it.
        if (!isHeld) Hover(Front(position));
    }

    /// <summary>All targets under a point, front first.</summary>
    public IReadOnlyList<Hit> Hits(Vector2 point) => [.. search.Find(point, all: true)];

    /// <summary>Whether a tap in its middle would reach a node.</summary>
    public bool CanTap(Node node) => Front(node.ScreenRect.Center) == node && CanInteract(node);

    /// <summary>Clicks a node without the pointer.</summary>
    public void Click(Node node) => Send(node, PointerPhase.Clicked, new(node.ScreenRect.Center, default, node.ScreenRect.Center));

    void Type(in InputEvent e)
    {
        // A live field keeps all of these events except a KeyDown of Tab or Shift+Tab, which ends
        // the editing and then goes to the keyboard focus.
        if (Focus.Exists() && e is not { Kind: InputKind.KeyDown, Text: "Tab" or "Shift+Tab" })
        {
            Focus.OnInput(e);
            return;
        }
        if (e.Kind != InputKind.KeyDown) return;
        Focus?.StopEditing();
        Keyboard.Press(e.Text);
    }

    Node? Front(Vector2 point) => search.Find(point, all: false) is [var front, ..] ? front.Node : null;

    void Press(Vector2 point)
    {
        // With nothing held, Move only stores the point, so the way to the press is not taken for
        // a drag.
        Move(point);
        (isHeld, start, last) = (true, point, point);
        Keyboard.Clear();
        var target = Front(point);
        if (Focus.Exists() && target != Focus.Node)
        {
            Focus.StopEditing();
            // Searched again, as the end of editing may change what lies under the point.
            target = Front(point);
        }
        Hover(target);
        if (target is null) return;
        // A finger on a gliding list only stops it, and what is disabled in a list can still drag it.
        if (Scroll.Above(target) is { } scroll && (scroll.Catch() || !CanInteract(target))) target = scroll.Node;
        // As after a press on nothing, isHeld stays set, so Step looks for no new hover until the
        // release.
        if (!CanInteract(target)) return;
        pressed = target;
        Send(pressed, PointerPhase.Down, Event());
    }

    void Move(Vector2 point)
    {
        if (point == position) return;
        position = point;
        if (!isHeld) return;
        // From a start at (100, 100), a move to (106, 108) is exactly 10 long and still a press;
        // (107, 108) starts the drag. If no node takes it, the press goes on and the next move
        // asks again.
        if (dragged is null && pressed is not null && Vector2.Distance(start, position) > Slack) StartDrag();
        if (dragged is not null) Send(dragged, PointerPhase.Drag, Event());
        else if (pressed is not null) Hover(HitSearch.Contains(pressed, position) ? pressed : null);
        last = position;
    }

    void StartDrag()
    {
        for (var node = pressed; node is not null; node = node.Parent)
        {
            if (!TakesDrag(node, position - start)) continue;
            dragged = node;
            // Whoever drags does not click.
            if (pressed != dragged) Hover(null);
            var left = pressed!;
            // Cleared before the sends, so that the release finds nothing pressed and sends no
            // click.
            pressed = null;
            Send(left, PointerPhase.Up, Event());
            Send(dragged, PointerPhase.DragStart, Event());
            // Makes the Drag that Move sends next carry a zero step, so the contents do not jump
            // by the slack.
            last = position;
            return;
        }
    }

    void Release(Vector2 point, bool canClick)
    {
        // The way to the release point still counts and can start or continue a drag.
        Move(point);
        isHeld = false;
        var (wasPressed, wasDragged) = (pressed, dragged);
        (pressed, dragged) = (null, null);
        if (wasDragged.Exists()) Send(wasDragged, PointerPhase.DragEnd, Event());
        if (!wasPressed.Exists()) return;
        // Decided before Up is sent, because its listeners may move, disable or destroy the node.
        var isClick = canClick && Front(point) == wasPressed && CanInteract(wasPressed);
        Send(wasPressed, PointerPhase.Up, Event());
        if (isClick && wasPressed.Exists()) Send(wasPressed, PointerPhase.Clicked, Event());
    }

    void Wheel(in InputEvent e)
    {
        // Passes outward over lists with nothing to scroll. A list at its end still takes the
        // turn, since Turn asks for room and not for place.
        for (var scroll = Scroll.Above(Front(e.Position)); scroll is not null; scroll = Scroll.Above(scroll.Node.Parent))
            if (scroll.Turn(e.Amount)) return;
    }

    void Hover(Node? target)
    {
        if (target == hovered) return;
        var left = hovered;
        // Stored before the events go out; the target is then checked after Exit, whose listeners
        // may destroy it.
        hovered = target;
        if (left.Exists()) Send(left, PointerPhase.Exit, Event());
        if (target.Exists() && CanInteract(target)) Send(target, PointerPhase.Enter, Event());
    }

    PointerEvent Event() => new(position, position - last, start);

    static void Send(Node target, PointerPhase phase, in PointerEvent e)
    {
        for (var i = 0; i < target.Components.Count; i++)
        {
            if (target.Components[i] is not IPointerListener listener || !target.Components[i].Enabled) continue;
            // One failing listener is logged, and the node's other components still hear the
            // event.
            try { listener.OnPointer(phase, e); }
            catch (Exception x) { Log.Error($"{target.Path}: {x}"); }
        }
    }

    static bool TakesDrag(Node node, Vector2 direction)
    {
        foreach (var component in node.Components)
            if (component is IPointerListener listener && component.Enabled && listener.TakesDrag(direction)) return true;
        return false;
    }

    static bool CanInteract(Node node)
    {
        for (var above = node; above is not null; above = above.Parent)
            if (!above.Interactable) return false;
        return true;
    }

    /// <summary>What has gone or been hidden hears nothing more.</summary>
    static void Drop(ref Node? node)
    {
        if (node is { IsDestroyed: true } or { IsShown: false }) node = null;
    }
}
