namespace Engine;

/// <summary>Attribution, push messages and crash reports.</summary>
public interface IReports
{
    Task SetUp();
    void Event(string name, IReadOnlyDictionary<string, string> values);
    void SetUser(string id);
}
