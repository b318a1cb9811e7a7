using SkiaSharp;

namespace Engine;

/// <summary>The window of the program: where its events come from and its frames go.</summary>
public interface IWindow : IDisposable
{
    bool IsClosed { get; }
    bool IsMinimised { get; }

    /// <summary>It has the focus, or the mouse is over it.</summary>
    bool IsInUse { get; }

    /// <summary>Posts what has happened to the loop's input.</summary>
    void ReadEvents();

    /// <summary>Calls back with a canvas and its size in pixels, then shows it. Waits for the display's next frame.</summary>
    void Show(Action<SKCanvas, int, int> draw);

    /// <summary>Shows the last frame again and gives its pixels as they were drawn, back from the graphics card too; null while nothing can be shown.</summary>
    Picture? Capture();

    /// <summary>Gives the window the shape of the canvas.</summary>
    void Turn(bool lying);

    /// <summary>Text is typed where the caret stands, in canvas units from the canvas centre; null: no longer.</summary>
    void TakeText(Rect? caret);
}
