using System.Globalization;
using Microsoft.Data.Sqlite;
using SQLitePCL;
using Utility;

namespace Server.Storage;

/// <summary>
/// The one file that holds all players. Whoever works on it holds <see cref="EnterAsync"/>: one request at a
/// time, each a single transaction.
/// </summary>
public sealed class Store : IDisposable
{
    readonly SqliteConnection connection;
    readonly SemaphoreSlim turn = new(1);
    readonly Dictionary<string, SqliteCommand> commands = [];
    int changes;

    Store(SqliteConnection connection) => this.connection = connection;

    /// <summary>Whether the present transaction has written anything.</summary>
    public bool HasChanged => changes > 0;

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
        changes = 0;
        Run("BEGIN IMMEDIATE");
    }

    /// <summary>Keeps what the transaction has written. One that has only read costs nothing.</summary>
    public void Commit()
    {
        Run(HasChanged ? "COMMIT" : "ROLLBACK");
        if (HasChanged) Commits++;
        changes = 0;
    }

    /// <summary>Undoes the transaction, if a failure of the disk has left one.</summary>
    public void Rollback()
    {
        if (raw.sqlite3_get_autocommit(connection.Handle) == 0) Run("ROLLBACK");
        changes = 0;
    }

    public int Execute(string sql, params ReadOnlySpan<object?> values)
    {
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
