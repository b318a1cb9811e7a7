namespace Engine;

/// <summary>Writes reports to the log only: nothing leaves the machine.</summary>
sealed class LogReports : IReports
{
    /// <summary>A receipt consists of it, and logs are handed on.</summary>
    const string Secret = "transaction_id";

    public Task SetUp() => Task.CompletedTask;

    public void Event(string name, IReadOnlyDictionary<string, string> values) =>
        Log.Info($"Event {name}: {string.Join(", ", values.Where(static value => value.Key != Secret).Select(static value => $"{value.Key}={value.Value}"))}");

    public void SetUser(string id) => Log.Info("The reports know their user.");
}
