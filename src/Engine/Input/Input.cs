namespace Engine;

/// <summary>A target under a point.</summary>
public readonly record struct Hit(Node Node, string? Layer);

/// <summary>The state of mouse and keys in this frame; places are canvas units from the canvas centre.</summary>
public static class Input
{
    /// <summary>The left button, which is the finger, went down in this frame.</summary>
    public static bool Pressed => State.Pressed;
    public static bool Held => State.Held;
    public static bool Released => State.Released;
    public static Vector2 Position => State.Position;

    /// <summary>Fingers on the screen; one that has left is listed in that frame still.</summary>
    public static IReadOnlyList<Touch> Touches => State.Touches;

    /// <summary>Notches turned in this frame, upwards positive.</summary>
    public static float Wheel => State.Wheel;

    /// <summary>Escape went down in this frame and no text field took it.</summary>
    public static bool Back => State.Back;

    /// <summary>Whether targets outside canvases can be tapped.</summary>
    public static bool WorldTaps { get => State.WorldTaps; set => State.WorldTaps = value; }

    /// <summary>All targets under a point, front first.</summary>
    public static IReadOnlyList<Hit> Hits(Vector2 position) => Loop.Current.Pointers.Hits(position);

    /// <summary>Whether a key of that name ("F1", "A", "Ctrl+S") went down in this frame.</summary>
    public static bool KeyDown(string key) => State.WentDown(key);

    /// <summary>Forgets what is pressed or went down in this frame.</summary>
    public static void Reset() => State.Reset();

    static InputState State => Loop.Current.Input;
}
