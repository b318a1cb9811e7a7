using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>Draws in memory and lets the window show the picture.</summary>
sealed unsafe class CpuSurface : ISurface
{
    readonly SDL_Window* window;
    SKSurface? surface;
    (nint Pixels, int Width, int Height) target;

    public CpuSurface(SDL_Window* window)
    {
        this.window = window;
        // SDL would show the picture through an imitated OpenGL, which keeps all cores busy. Proven under X11 only.
        if (SDL_GetCurrentVideoDriver() == "x11") SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
    }

    public SKSurface? Begin(int width, int height)
    {
        // The window's surface is another one after each change of its size.
        var shown = SDL_GetWindowSurface(window);
        if (shown is null || shown->w != width || shown->h != height) return null;
        if (surface is null || target != (shown->pixels, width, height))
        {
            target = (shown->pixels, width, height);
            surface?.Dispose();
            surface = SKSurface.Create(new SKImageInfo(width, height, Colors(shown->format), SKAlphaType.Premul), shown->pixels, shown->pitch);
        }
        return surface;
    }

    public void End() => SDL_UpdateWindowSurface(window);

    public void Dispose() => surface?.Dispose();

    static SKColorType Colors(SDL_PixelFormat format) =>
        format is SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 ? SKColorType.Rgba8888 : SKColorType.Bgra8888;
}
