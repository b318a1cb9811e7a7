/*
 * Turns posted input events into the state of one frame. Step wipes the flags of the last frame,
 * ages both touches, sends the waiting events through Take in order of arrival and then builds the
 * touch list. The loop calls it before the pointers step and the updates, so these find the state
 * complete. A paused loop does not call it, and what is posted meanwhile waits for the next frame
 * that runs.
 */
namespace Engine;

/// <summary>Gathers the events of window or driver and shows them as the state of one frame.</summary>
sealed class InputState
{
    readonly Queue<InputEvent> waiting = new();
    readonly List<InputEvent> events = [];
    readonly List<Touch> touches = [];
    Touch? first, second;

    /// <summary>What happened since the last frame, in order.</summary>
    public IReadOnlyList<InputEvent> Events => events;
    public IReadOnlyList<Touch> Touches => touches;

    public bool Pressed { get; private set; }
    /// <summary>
    /// Down and Up within one frame give Pressed and Released but not Held, since the touch has
    /// already reached Up.
    /// </summary>
    public bool Held => first is { Phase: not TouchPhase.Up };
    public bool Released { get; private set; }
    public Vector2 Position { get; private set; }
    public float Wheel { get; private set; }
    public bool Back { get; private set; }
    public bool WorldTaps { get; set; } = true;

    public void Post(InputEvent e) => waiting.Enqueue(e);

    /// <summary>Begins a frame: what has been posted becomes the state that <see cref="Input"/> shows.</summary>
    public void Step()
    {
        events.Clear();
        (Pressed, Released, Wheel) = (false, false, 0);
        (first, second) = (Next(first), Next(second));
        while (waiting.TryDequeue(out var e))
        {
            events.Add(e);
            Take(e);
        }
        // Needs the drained events, so it comes after the loop; focus is as it stood before this
        // frame's pointers step.
        Back = WentDown("Escape") && !Loop.Current.Pointers.Focus.Exists() && !SystemSheet.IsOpen;
        touches.Clear();
        if (first is { } a) touches.Add(a);
        if (second is { } b) touches.Add(b);
    }

    /// <summary>
    /// Leaves the waiting queue alone, so events not yet taken still arrive in the next Step;
    /// Position stays too.
    /// </summary>
    public void Reset()
    {
        events.Clear();
        touches.Clear();
        (first, second) = (null, null);
        (Pressed, Released, Wheel, Back) = (false, false, 0, false);
    }

    public bool WentDown(string key)
    {
        foreach (var e in events)
            if (e.Kind == InputKind.KeyDown && e.Text == key) return true;
        return false;
    }

    void Take(in InputEvent e)
    {
        switch (e.Kind)
        {
            case InputKind.Down:
                (Pressed, Position, first) = (true, e.Position, new(e.Position, TouchPhase.Down));
                break;
            case InputKind.Move:
                Position = e.Position;
                first = Moved(first, e.Position);
                break;
            case InputKind.Up or InputKind.Cancel:
                (Released, Position) = (true, e.Position);
                // An Up after Reset finds no touch: Released is set, but no finger is listed.
                first = first is null ? null : new(e.Position, TouchPhase.Up);
                break;
            case InputKind.SecondDown: second = new(e.Position, TouchPhase.Down); break;
            case InputKind.SecondMove: second = Moved(second, e.Position); break;
            case InputKind.SecondUp: second = second is null ? null : new(e.Position, TouchPhase.Up); break;
            case InputKind.Wheel: Wheel += e.Amount; break;
        }
    }

    /// <summary>
    /// Runs before the new events: a Down becomes Rest, which a Move in this frame turns into Move.
    /// </summary>
    static Touch? Next(Touch? touch) =>
        touch is null or { Phase: TouchPhase.Up } ? null : touch.Value with { Phase = TouchPhase.Rest };

    /// <summary>A finger that goes down stays so for its first frame; one that has left does not come back with the mouse.</summary>
    static Touch? Moved(Touch? touch, Vector2 position) => touch switch
    {
        null or { Phase: TouchPhase.Up } => touch,
        { Phase: TouchPhase.Down } => new(position, TouchPhase.Down),
        _ => new(position, TouchPhase.Move),
    };
}
