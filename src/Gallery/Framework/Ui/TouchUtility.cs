namespace Gallery;

/// <summary>Reads the pointer for those who are no target of it: its phase, its way, and in which direction it was flicked.</summary>
public sealed class TouchUtility
{
    public enum TouchState { None = -1, Began, Moved, Stationary, Ended, Canceled }
    public enum FlickDirection { Up, Down, Right, Left, None }

    const float LeastUpOrRight = 30;
    const float LeastDownOrLeft = 40;

    /// <summary>Up to where the way has been told.</summary>
    Vector2 measuredPosition;

    /// <summary>Where the last press began.</summary>
    public Vector2 StartPosition { get; private set; }

    /// <summary>That of the last flick; a new press forgets it.</summary>
    public FlickDirection Flick { get; private set; } = FlickDirection.None;

    public TouchInfo GetPhase()
    {
        if (Input.Pressed)
        {
            (StartPosition, measuredPosition, Flick) = (Input.Position, Input.Position, FlickDirection.None);
            return new(TouchState.Began, Input.Touches.Count);
        }
        if (Input.Held) return new(TouchState.Moved, Input.Touches.Count);
        if (!Input.Released) return new(TouchState.None, 0);
        Flick = DirectionOf(Input.Position - StartPosition) ?? Flick;
        return new(TouchState.Ended, Input.Touches.Count);
    }

    /// <summary>In canvas units from the canvas centre; zero while nothing is pressed.</summary>
    public Vector2 GetPosition() => GetPhase().State == TouchState.None ? Vector2.Zero : Input.Position;

    /// <summary>The pointer in the world that a camera sees; zero while nothing is pressed.</summary>
    public Vector2 GetWorldPosition(Camera? camera = null) =>
        GetPhase().State == TouchState.None ? Vector2.Zero : (camera ?? Scenes.Active.Camera).ToWorld(Input.Position);

    /// <summary>The pointer in a node's own space, seen from its pivot.</summary>
    public static Vector2 GetUIPosition(Node rect) => rect.ToLocal(Input.Position);

    /// <summary>The way of a press since it was last asked for, in canvas units; zero while nothing is pressed.</summary>
    public Vector2 GetDeltaPosition()
    {
        if (GetPhase().State == TouchState.None) return Vector2.Zero;
        var way = Input.Position - measuredPosition;
        measuredPosition = Input.Position;
        return way;
    }

    /// <summary>A press begins that no widget takes.</summary>
    public bool IsTouchBegan() => GetPhase().State == TouchState.Began && !IsTouchEventSystem();

    /// <summary>A press ends where no widget takes it.</summary>
    public bool IsTouchEnded() => GetPhase().State is TouchState.Ended or TouchState.Canceled && !IsTouchEventSystem();

    /// <summary>A widget lies under the pointer.</summary>
    public static bool IsTouchEventSystem() => Input.Hits(Input.Position).Any(static hit => hit.Node.Above<Canvas>() is not null);

    /// <summary>Null: too short a way to be a flick.</summary>
    public static FlickDirection? DirectionOf(Vector2 way)
    {
        var size = Vector2.Abs(way);
        if (size.X == size.Y) return FlickDirection.None;
        var along = size.X > size.Y ? way.X : way.Y;
        if (along is <= LeastUpOrRight and >= -LeastDownOrLeft) return null;
        return size.X > size.Y ? along > 0 ? FlickDirection.Right : FlickDirection.Left
            : along > 0 ? FlickDirection.Up : FlickDirection.Down;
    }
}
