using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>The program's window.</summary>
sealed unsafe class DesktopWindow : IWindow
{
    const string Title = "Tovrik", Icon = "app/icon";
    const int SmallestSide = 240;

    /// <summary>After a change of the displays: most desktops move windows themselves.</summary>
    const int FramesToSettle = 30;

    const SDL_WindowFlags Flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
    const SDL_WindowFlags Unusual =
        SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_MINIMIZED;

    readonly IFiles files;
    readonly SDL_Window* window;
    readonly ISurface surface = null!;
    readonly WindowInput input;
    WindowPlace? place;
    bool owesTurn;
    int framesUntilLook;

    /// <exception cref="NoDisplayException">This machine has no display.</exception>
    public DesktopWindow(IFiles files, bool? drawOnCpu)
    {
        this.files = files;
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
        // The click that brings the window to the front counts like any other, except on macOS, where no program takes it.
        if (!OperatingSystem.IsMacOS()) SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        SDL_SetAppMetadata(Title, Platform.Device.Version, Title);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO)) throw Failure("There is no display");

        place = WindowPlace.Read(files);
        var (width, height) = place is null ? WindowPlace.FitSize(WindowPlace.RoomOn(SDL_GetPrimaryDisplay()), Screen.Lying) : (place.Width, place.Height);
        window = drawOnCpu == true ? null : CreateForGpu(width, height, acceptSlow: drawOnCpu == false, out surface);
        if (window is null)
        {
            window = SDL_CreateWindow(Title, width, height, Flags);
            if (window is null) throw Failure("There is no window");
            surface = new CpuSurface(window);
        }
        if (place is not null) SDL_SetWindowPosition(window, place.X, place.Y);
        SDL_SetWindowMinimumSize(window, SmallestSide, SmallestSide);
        Log.Info($"The {(surface is CpuSurface ? "processor" : "graphics card")} draws.");
        ShowIcon();
        input = new(window);
    }

    WindowPlace? PlaceNow
    {
        get
        {
            int x, y, width, height;
            return SDL_GetWindowPosition(window, &x, &y) && SDL_GetWindowSize(window, &width, &height) ? new(x, y, width, height) : null;
        }
    }

    public bool IsClosed { get; private set; }
    public bool IsMinimised => Has(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);
    public bool IsInUse => Has(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS | SDL_WindowFlags.SDL_WINDOW_MOUSE_FOCUS);

    public void ReadEvents()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            if (e.Type is SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED) IsClosed = true;
            else if (e.Type == SDL_EventType.SDL_EVENT_KEY_DOWN && e.key.key == SDL_Keycode.SDLK_F11 && !e.key.repeat) SwitchFullScreen();
            else if (e.Type is >= SDL_EventType.SDL_EVENT_DISPLAY_FIRST and <= SDL_EventType.SDL_EVENT_DISPLAY_LAST) framesUntilLook = FramesToSettle;
            else input.Take(e);
        }
        if (Has(Unusual)) return;
        if (owesTurn) Turn(Screen.Lying);
        if (framesUntilLook > 0 && --framesUntilLook == 0) ComeIntoView();
    }

    public void Show(Action<SKCanvas, int, int> draw)
    {
        if (Draw(draw) is not null) surface.End();
    }

    public Picture? Capture()
    {
        if (Draw(Renderer.Draw) is not { } drawn) return null;
        var seen = drawn.Snapshot();
        var pixels = seen.ToRasterImage(true);
        // What was drawn on the CPU is a raster image already: both are one object then.
        if (pixels != seen) seen.Dispose();
        var picture = new Picture(pixels);
        surface.End();
        return picture;
    }

    public void Turn(bool lying)
    {
        if (Has(Unusual))
        {
            // It comes back in the shape that it had before.
            owesTurn = !owesTurn;
            return;
        }
        owesTurn = false;
        if (lying) place = PlaceNow ?? place;
        if (!lying && place is not null && place.IsSeen()) GoBack(place);
        else FitDisplay(lying);
    }

    public void TakeText(Rect? caret) => input.TakeText(caret);

    /// <summary>Until the player looks at the window.</summary>
    public void AskForAttention() => SDL_FlashWindow(window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);

    public void Dispose()
    {
        RememberPlace();
        place?.Save(files);
        surface.Dispose();
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    /// <summary>Null when this machine has no OpenGL that can draw the game.</summary>
    static SDL_Window* CreateForGpu(int width, int height, bool acceptSlow, out ISurface surface)
    {
        surface = null!;
        GpuSurface.AskForContext();
        var window = SDL_CreateWindow(Title, width, height, Flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window is null) return null;
        if (GpuSurface.Open(window, acceptSlow) is { } opened)
        {
            surface = opened;
            return window;
        }
        SDL_DestroyWindow(window);
        return null;
    }

    SKSurface? Draw(Action<SKCanvas, int, int> draw)
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        var target = width > 0 && height > 0 ? surface.Begin(width, height) : null;
        if (target is not null) draw(target.Canvas, width, height);
        return target;
    }

    static NoDisplayException Failure(string what) => new($"{what}: {SDL_GetError()}");

    bool Has(SDL_WindowFlags any) => (SDL_GetWindowFlags(window) & any) != 0;

    void SwitchFullScreen()
    {
        RememberPlace();
        SDL_SetWindowFullscreen(window, !Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN));
    }

    /// <summary>As an upright window in its usual state.</summary>
    void RememberPlace()
    {
        if (!Has(Unusual) && !Screen.Lying) place = PlaceNow ?? place;
    }

    void GoBack(WindowPlace before)
    {
        SDL_SetWindowSize(window, before.Width, before.Height);
        SDL_SetWindowPosition(window, before.X, before.Y);
    }

    /// <summary>The display may have gone, or a smaller one have taken its place.</summary>
    void ComeIntoView()
    {
        if (PlaceNow is { } now && !now.IsSeen()) FitDisplay(Screen.Lying);
    }

    /// <summary>As large as the display allows, and moved so far that all of it can be seen.</summary>
    void FitDisplay(bool lying)
    {
        var room = WindowPlace.RoomOn(SDL_GetDisplayForWindow(window)) ?? WindowPlace.RoomOn(SDL_GetPrimaryDisplay());
        var (width, height) = WindowPlace.FitSize(room, lying);
        SDL_SetWindowSize(window, width, height);
        if (room is not { } around || PlaceNow is not { } now) return;
        int top, left, bottom, right;
        SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right);
        SDL_SetWindowPosition(
            window,
            Math.Max(around.x + left, Math.Min(now.X, around.x + around.w - width - right)),
            Math.Max(around.y + top, Math.Min(now.Y, around.y + around.h - height - bottom)));
    }

    void ShowIcon()
    {
        if (Resources.Get<Picture>(Icon) is not { } icon) return;
        using var plain = new SKBitmap(new SKImageInfo(icon.Image.Width, icon.Image.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        icon.Image.ReadPixels(plain.Info, plain.GetPixels(), plain.RowBytes, 0, 0);
        var picture = SDL_CreateSurfaceFrom(plain.Width, plain.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, plain.GetPixels(), plain.RowBytes);
        SDL_SetWindowIcon(window, picture);
        SDL_DestroySurface(picture);
    }
}
