using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The system's own box, for what has to be said without the game's window.</summary>
public static class MessageBox
{
    /// <summary>Returns when the player has closed it, or at once where none can open.</summary>
    public static unsafe void Show(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
}
