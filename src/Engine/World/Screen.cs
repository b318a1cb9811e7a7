namespace Engine;

/// <summary>The canvas of the window, in canvas units.</summary>
public static class Screen
{
    internal const float Long = 1334, Short = 750;

    public static float Width => Lying ? Long : Short;
    public static float Height => Lying ? Short : Long;

    /// <summary>From the canvas centre; no desktop display has a notch.</summary>
    public static Rect SafeArea => new(-Width / 2, -Height / 2, Width, Height);

    /// <summary>Frames a second at most.</summary>
    public static int FrameRate { get => State.FrameRate; set => State.FrameRate = value; }
    public static bool Lying => State.Lying;
    public static Observable<Unit> Turned => State.Turned;

    /// <summary>The game's drawing layers, back to front.</summary>
    public static IReadOnlyList<string> Layers { get => State.Layers; set => State.Layers = value; }

    /// <summary>Repeated around the canvas, where the window has another shape.</summary>
    public static Sprite? Surround { get => State.Surround; set => State.Surround = value; }

    /// <summary>Gives the window the other shape some frames later; then <see cref="Turned"/> fires.</summary>
    public static void Turn(bool lying) => State.Turn(lying);

    /// <summary>What the next frame will show, in canvas units as pixels.</summary>
    public static Picture Capture() => Renderer.Capture((int)Width, (int)Height);

    static ScreenState State => Loop.Current.Screen;
}
