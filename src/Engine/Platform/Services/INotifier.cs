namespace Engine;

public interface INotifier
{
    void CreateChannel(string id, string name, string description);
    void Schedule(string channel, string title, string text, TimeSpan after);
    void CancelAll();
}
