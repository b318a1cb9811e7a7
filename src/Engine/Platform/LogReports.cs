namespace Engine;

/// <summary>Writes reports to the log only: nothing leaves the machine.</summary>
sealed class LogReports : IReports
{
    public Task SetUp() => Task.CompletedTask;

    public void Event(string name, IReadOnlyDictionary<string, string> values) =>
        Log.Info($"Event {name}: {string.Join(", ", values.Select(v => $"{v.Key}={v.Value}"))}");

    public void SetUser(string id) => Log.Info("The reports know their user.");
}
