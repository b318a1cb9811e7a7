using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Says what has to be said without the game.</summary>
public static class MessageBox
{
    /// <summary>Returns when the player has closed it, or at once where no window can open.</summary>
    /// <param name="text">Its first paragraph is large.</param>
    public static unsafe void Show(string title, string text)
    {
        try
        {
            using var window = new MessageWindow(title, text);
            window.Run();
        }
        catch (Exception e)
        {
            Log.Warning($"The system shows the message: {e.Message}");
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
        }
    }
}
