using SkiaSharp;

namespace Engine;

/// <summary>What a window's frames are drawn on.</summary>
interface ISurface : IDisposable
{
    /// <summary>Of that size in pixels; null when there is none at the moment.</summary>
    SKSurface? Begin(int width, int height);

    /// <summary>Shows what has been drawn.</summary>
    void End();
}
