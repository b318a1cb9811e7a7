using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>Draws through OpenGL.</summary>
sealed unsafe class GpuSurface : ISurface
{
    const uint Rgba8 = 0x8058;
    const uint RendererName = 0x1F01;
    const int StencilBits = 8;

    static readonly string[] Imitations = ["llvmpipe", "softpipe", "swiftshader", "software", "gdi generic"];

    readonly SDL_Window* window;
    readonly SDL_GLContextState* state;
    readonly GRContext context;
    GRBackendRenderTarget? target;
    SKSurface? surface;

    GpuSurface(SDL_Window* window, SDL_GLContextState* state, GRContext context)
    {
        this.window = window;
        this.state = state;
        this.context = context;
    }

    public static void AskForContext()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
    }

    /// <summary>Null when this machine has no OpenGL that can draw the game.</summary>
    /// <param name="acceptSlow">Also one that only imitates a graphics card: drawing without it is ten times as fast.</param>
    public static GpuSurface? Open(SDL_Window* window, bool acceptSlow)
    {
        var state = SDL_GL_CreateContext(window);
        if (state is null) return null;
        if (!acceptSlow && IsImitation())
        {
            SDL_GL_DestroyContext(state);
            return null;
        }
        // Asking GLX for a name of EGL ends in a crash.
        using var functions = GRGlInterface.CreateOpenGl(
            static name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        var context = functions is null ? null : GRContext.CreateGl(functions);
        if (context is null)
        {
            SDL_GL_DestroyContext(state);
            return null;
        }
        SDL_GL_SetSwapInterval(1);
        return new(window, state, context);
    }

    public SKSurface? Begin(int width, int height)
    {
        if (surface is null || target!.Width != width || target.Height != height) Resize(width, height);
        return surface;
    }

    public void End()
    {
        context.Flush();
        SDL_GL_SwapWindow(window);
    }

    public void Dispose()
    {
        surface?.Dispose();
        target?.Dispose();
        context.Dispose();
        SDL_GL_DestroyContext(state);
    }

    static bool IsImitation()
    {
        var getString = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString");
        var renderer = getString is null ? "" : Marshal.PtrToStringUTF8((nint)getString(RendererName)) ?? "";
        return Imitations.Any(name => renderer.Contains(name, StringComparison.OrdinalIgnoreCase));
    }

    void Resize(int width, int height)
    {
        surface?.Dispose();
        target?.Dispose();
        target = new(width, height, 0, StencilBits, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }
}
