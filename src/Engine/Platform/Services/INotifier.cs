namespace Engine;

public interface INotifier
{
    void CreateChannel(string id, string name, string description);

    /// <summary>In place of the notice that waits under the same id.</summary>
    /// <param name="isDaily">It comes again at the same time of every day.</param>
    void Schedule(string id, string channel, string title, string text, TimeSpan after, bool isDaily = false);
    void Cancel(string id);
}
