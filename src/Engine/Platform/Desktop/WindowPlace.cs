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

    /// <summary>Where windows may stand on a display; null if that is not known, or if it was switched off.</summary>
    public static unsafe SDL_Rect? RoomOn(SDL_DisplayID display)
    {
        SDL_Rect room;
        return SDL_GetDisplayUsableBounds(display, &room) && room.w > 0 ? room : null;
    }

    /// <summary>As large as the room allows; as the canvas if it is not known.</summary>
    public static (int Width, int Height) FitSize(SDL_Rect? room, bool lying)
    {
        var (width, height) = lying ? (Screen.Long, Screen.Short) : (Screen.Short, Screen.Long);
        if (room is not { } free) return ((int)width, (int)height);
        var share = Math.Min(free.w * ShareOfDisplay / width, free.h * ShareOfDisplay / height);
        return ((int)(width * share), (int)(height * share));
    }

    /// <summary>Some display shows it from top to bottom.</summary>
    public unsafe bool IsSeen()
    {
        using var displays = SDL_GetDisplays();
        if (displays is null) return false;
        for (var i = 0; i < displays.Count; i++)
        {
            SDL_Rect part, window = new() { x = X, y = Y, w = Width, h = Height };
            if (RoomOn(displays[i]) is { } room && SDL_GetRectIntersection(&room, &window, &part)
                && part.w > Width / 2 && part.h > Height * 0.95f) return true;
        }
        return false;
    }
}
