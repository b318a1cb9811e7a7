/*
 * Keeps scheduled notices in a list for a test to read; nothing fires or expires here, so one
 * stays until its id is cancelled or scheduled again.
 */
namespace Engine;

/// <summary>Remembers notices in place of showing them.</summary>
public sealed class TestNotifier : INotifier
{
    readonly List<(string Id, string Channel, string Title, string Text, TimeSpan After, bool IsDaily)> scheduled = [];

    public IReadOnlyList<(string Id, string Channel, string Title, string Text, TimeSpan After, bool IsDaily)> Scheduled => scheduled;

    public void CreateChannel(string id, string name, string description) { }

    public void Schedule(string id, string channel, string title, string text, TimeSpan after, bool isDaily = false)
    {
        // An id stands in the list once: the newer notice replaces the older and goes to the end.
        Cancel(id);
        scheduled.Add((id, channel, title, text, after, isDaily));
    }

    public void Cancel(string id) => scheduled.RemoveAll(notice => notice.Id == id);
}
