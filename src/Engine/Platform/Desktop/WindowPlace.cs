using System.Text.Json;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Where the window stood, in the display's own units.</summary>
sealed record WindowPlace(int X, int Y, int Width, int Height)
{
    const string Place = FilePaths.Settings + "/window";
    const float ShareOfDisplay = 0.9f;

    /// <summary>The remembered place, if some display still shows it from top to bottom.</summary>
    public static WindowPlace? Read(IFiles files)
    {
        if (!files.Exists(Place)) return null;
        try
        {
            var place = JsonSerializer.Deserialize<WindowPlace>(files.Read(Place));
            return place is { Width: > 0, Height: > 0 } && place.IsSeen() ? place : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Where the disk is full, the next window opens where it did before.</summary>
    public void Save(IFiles files)
    {
        try
        {
            files.Write(Place, JsonSerializer.SerializeToUtf8Bytes(this));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The window's place cannot be saved: {e.Message}");
        }
    }

    /// <summary>As large as the canvas, or as the display allows.</summary>
    public static unsafe (int Width, int Height) FitSize(SDL_DisplayID display, bool lying)
    {
        var (width, height) = lying ? (Screen.Long, Screen.Short) : (Screen.Short, Screen.Long);
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(display, &room)) return ((int)width, (int)height);
        var share = Math.Min(room.w * ShareOfDisplay / width, room.h * ShareOfDisplay / height);
        return ((int)(width * share), (int)(height * share));
    }

    unsafe bool IsSeen()
    {
        using var displays = SDL_GetDisplays();
        if (displays is null) return false;
        for (var i = 0; i < displays.Count; i++)
        {
            SDL_Rect room, part, window = new() { x = X, y = Y, w = Width, h = Height };
            if (SDL_GetDisplayUsableBounds(displays[i], &room) && SDL_GetRectIntersection(&room, &window, &part)
                && part.w > Width / 2 && part.h > Height * 0.95f) return true;
        }
        return false;
    }
}
