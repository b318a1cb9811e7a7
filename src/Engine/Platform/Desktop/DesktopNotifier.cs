using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Shows notices of the desktop while the program runs; where there are none, the window asks for attention.</summary>
sealed partial class DesktopNotifier : INotifier
{
    const double Day = 24 * 60 * 60;

    readonly List<Notice> waiting = [];

    /// <summary>The desktop groups notices by program, not by channel.</summary>
    public void CreateChannel(string id, string name, string description) { }

    public void Schedule(string id, string channel, string title, string text, TimeSpan after, bool isDaily = false)
    {
        Cancel(id);
        waiting.Add(new(id, title, text, isDaily) { Left = after.TotalSeconds });
    }

    public void Cancel(string id) => waiting.RemoveAll(notice => notice.Id == id);

    public void Step(float seconds)
    {
        for (var i = waiting.Count - 1; i >= 0; i--)
        {
            var notice = waiting[i];
            notice.Left -= seconds;
            if (notice.Left > 0) continue;
            if (notice.IsDaily) notice.Left += Day;
            else waiting.RemoveAt(i);
            if (!Show(notice)) (Loop.Current.Window as DesktopWindow)?.AskForAttention();
        }
    }

    static bool Show(Notice notice)
    {
        var properties = SDL_CreateProperties();
        SDL_SetStringProperty(properties, "SDL.notification.title", notice.Title);
        SDL_SetStringProperty(properties, "SDL.notification.message", notice.Text);
        var id = SDL_ShowNotificationWithProperties(properties);
        SDL_DestroyProperties(properties);
        return id != 0;
    }

    /// <summary>The binding does not know it yet.</summary>
    [LibraryImport("SDL3")]
    private static partial uint SDL_ShowNotificationWithProperties(SDL_PropertiesID properties);

    sealed record Notice(string Id, string Title, string Text, bool IsDaily)
    {
        public double Left { get; set; }
    }
}
