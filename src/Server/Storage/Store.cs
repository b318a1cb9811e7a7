using System.Globalization;
using Microsoft.Data.Sqlite;
using SQLitePCL;
using Utility;

namespace Server.Storage;

/// <summary>
/// The one file that holds all players. Whoever works on it holds <see cref="EnterAsync"/>: one transaction at a time.
/// </summary>
public sealed class Store : IDisposable
{
    readonly SqliteConnection connection;
    readonly SemaphoreSlim turn = new(1);
    readonly Dictionary<string, SqliteCommand> commands = [];
    int changes;
    int changesBeforePart;

    /// <summary>Set by the first write of a part, so that reading costs nothing.</summary>
    bool hasSavepoint;

    Store(SqliteConnection connection) => this.connection = connection;

    /// <summary>Whether the present part of the transaction has written anything.</summary>
    public bool HasPartChanged => changes > changesBeforePart;

    bool IsInTransaction => raw.sqlite3_get_autocommit(connection.Handle) == 0;

    /// <summary>How many transactions were written to the disk.</summary>
    public long Commits { get; private set; }

    /// <exception cref="SqliteException">The file cannot be used.</exception>
    /// <exception cref="InvalidDataException">A newer program has written it.</exception>
    public static Store Open(string folder)
    {
        Directory.CreateDirectory(folder);
        var path = new SqliteConnectionStringBuilder { DataSource = Path.Combine(folder, "players.db"), Pooling = false };
        var connection = new SqliteConnection(path.ToString());
        try
        {
            connection.Open();
            var store = new Store(connection);
            store.Prepare();
            return store;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    public async Task<IDisposable> EnterAsync()
    {
        await turn.WaitAsync();
        return new Turn(turn);
    }

    public void Begin()
    {
        Forget();
        Run("BEGIN IMMEDIATE");
    }

    /// <summary>Keeps what the transaction has written. One that has only read costs nothing.</summary>
    public void Commit()
    {
        Run(changes > 0 ? "COMMIT" : "ROLLBACK");
        if (changes > 0) Commits++;
        Forget();
    }

    /// <summary>Undoes the transaction, if a failure of the disk has left one.</summary>
    public void Rollback()
    {
        if (IsInTransaction) Run("ROLLBACK");
        Forget();
    }

    /// <summary>Begins a part of the transaction that can be undone alone.</summary>
    public void BeginPart() => changesBeforePart = changes;

    public void EndPart()
    {
        if (hasSavepoint) Run("RELEASE part");
        hasSavepoint = false;
    }

    /// <summary>Undoes the present part; false if a failure of the disk has undone the whole transaction.</summary>
    public bool TryUndoPart()
    {
        if (!IsInTransaction) return false;
        if (hasSavepoint) Run("ROLLBACK TO part");
        EndPart();
        changes = changesBeforePart;
        return true;
    }

    public int Execute(string sql, params ReadOnlySpan<object?> values)
    {
        if (!hasSavepoint) Run("SAVEPOINT part");
        hasSavepoint = true;
        var count = Command(sql, values).ExecuteNonQuery();
        if (count > 0) changes += count;
        return count;
    }

    public T? Find<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object?> values)
    {
        using var rows = Command(sql, values).ExecuteReader();
        return rows.Read() ? read(rows) : default;
    }

    public List<T> List<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object?> values)
    {
        using var rows = Command(sql, values).ExecuteReader();
        List<T> list = [];
        while (rows.Read()) list.Add(read(rows));
        return list;
    }

    public long LastId() => Find("SELECT last_insert_rowid()", row => row.GetInt64(0));

    public void Dispose()
    {
        turn.Wait();
        foreach (var command in commands.Values) command.Dispose();
        connection.Dispose();
    }

    void Prepare()
    {
        Run("PRAGMA journal_mode = WAL");
        Run("PRAGMA synchronous = FULL");
        var found = Find("PRAGMA user_version", row => row.GetInt32(0));
        if (found > Schema.Steps.Length) throw new InvalidDataException("The players' file belongs to a newer version of the program");
        if (found == Schema.Steps.Length) return;

        using var transaction = connection.BeginTransaction();
        using var growth = connection.CreateCommand();
        growth.Transaction = transaction;
        growth.CommandText = string.Concat(Schema.Steps[found..])
            + string.Create(CultureInfo.InvariantCulture, $"PRAGMA user_version = {Schema.Steps.Length}");
        growth.ExecuteNonQuery();
        transaction.Commit();
    }

    void Forget() => (changes, changesBeforePart, hasSavepoint) = (0, 0, false);

    void Run(string sql) => Command(sql, []).ExecuteNonQuery();

    SqliteCommand Command(string sql, ReadOnlySpan<object?> values)
    {
        if (!commands.TryGetValue(sql, out var command))
        {
            command = connection.CreateCommand();
            command.CommandText = sql;
            for (var i = 0; i < values.Length; i++) command.Parameters.Add(new SqliteParameter { ParameterName = $"?{i + 1}" });
            commands.Add(sql, command);
        }

        for (var i = 0; i < values.Length; i++)
        {
            command.Parameters[i].Value = values[i] switch
            {
                null => DBNull.Value,
                DateTime date => Dates.Write(date),
                Enum value => Convert.ToInt32(value, CultureInfo.InvariantCulture),
                var value => value,
            };
        }

        return command;
    }

    sealed class Turn(SemaphoreSlim turn) : IDisposable
    {
        public void Dispose() => turn.Release();
    }
}
