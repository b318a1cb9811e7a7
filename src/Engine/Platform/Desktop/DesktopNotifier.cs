using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Shows notices of the desktop while the program runs; where there are none, the window asks for attention.</summary>
sealed partial class DesktopNotifier : INotifier
{
    static readonly TimeSpan Day = TimeSpan.FromDays(1);

    readonly List<Notice> waiting = [];

    /// <summary>The wall clock: the frames' time stands still while the computer sleeps.</summary>
    static DateTimeOffset Now => Time.Device.GetUtcNow();

    /// <summary>The desktop groups notices by program, not by channel.</summary>
    public void CreateChannel(string id, string name, string description) { }

    public void Schedule(string id, string channel, string title, string text, TimeSpan after, bool isDaily = false)
    {
        Cancel(id);
        waiting.Add(new(id, title, text, isDaily) { Due = Now + after });
    }

    public void Cancel(string id) => waiting.RemoveAll(notice => notice.Id == id);

    public void Step()
    {
        for (var i = waiting.Count - 1; i >= 0; i--)
        {
            var notice = waiting[i];
            if (notice.Due > Now) continue;
            if (notice.IsDaily) notice.Due += Day * (Math.Floor((Now - notice.Due) / Day) + 1);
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
        public DateTimeOffset Due { get; set; }
    }
}
