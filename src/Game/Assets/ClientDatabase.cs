namespace Game;

/// <summary>Holds the client's master data. The server in the same process has its own, so it must not find this.</summary>
public static class ClientDatabase
{
    static readonly PerLoop<DatabaseManager> instance = new(static () => new());

    extension(DatabaseManager)
    {
        public static DatabaseManager Instance => instance.Value;
    }
}
