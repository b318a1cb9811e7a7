namespace Engine;

/// <summary>Remembers notices in place of showing them.</summary>
public sealed class TestNotifier : INotifier
{
    public List<(string Channel, string Title, string Text, TimeSpan After)> Scheduled { get; } = [];

    public void CreateChannel(string id, string name, string description) { }
    public void Schedule(string channel, string title, string text, TimeSpan after) => Scheduled.Add((channel, title, text, after));
    public void CancelAll() => Scheduled.Clear();
}
