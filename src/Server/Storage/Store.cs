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
    const int Version = 1;

    const string Schema = """
        CREATE TABLE player (
            id INTEGER PRIMARY KEY,
            display_id TEXT NOT NULL UNIQUE,
            uuid TEXT NOT NULL UNIQUE,
            nonce TEXT UNIQUE,
            token BLOB UNIQUE,
            name TEXT NOT NULL DEFAULT '',
            last_login TEXT,
            is_computer INTEGER NOT NULL DEFAULT 0,
            created TEXT NOT NULL,
            fan_club_id TEXT UNIQUE,
            password_salt BLOB,
            password_hash BLOB,
            password_issued TEXT,
            document BLOB NOT NULL);
        CREATE TABLE reply (
            player INTEGER NOT NULL,
            path TEXT NOT NULL,
            token TEXT NOT NULL,
            expires TEXT NOT NULL,
            content BLOB NOT NULL,
            PRIMARY KEY (player, path, token)) WITHOUT ROWID;
        CREATE INDEX reply_expires ON reply (expires);
        CREATE TABLE letter (id INTEGER PRIMARY KEY, player INTEGER NOT NULL, kind INTEGER NOT NULL, content BLOB NOT NULL);
        CREATE INDEX letter_player ON letter (player);
        CREATE TABLE friend (
            player INTEGER NOT NULL,
            other INTEGER NOT NULL,
            status INTEGER NOT NULL,
            is_new INTEGER NOT NULL DEFAULT 1,
            since TEXT NOT NULL,
            heart_sent TEXT,
            PRIMARY KEY (player, other)) WITHOUT ROWID;
        CREATE TABLE score (
            kind INTEGER NOT NULL,
            event_id INTEGER NOT NULL,
            stage_id INTEGER NOT NULL,
            player INTEGER NOT NULL,
            score INTEGER NOT NULL,
            PRIMARY KEY (kind, event_id, stage_id, player)) WITHOUT ROWID;
        CREATE TABLE receipt (
            transaction_id TEXT PRIMARY KEY,
            player INTEGER NOT NULL,
            product_id TEXT NOT NULL,
            at TEXT NOT NULL) WITHOUT ROWID;
        CREATE TABLE attempt (subject TEXT PRIMARY KEY, count INTEGER NOT NULL, until TEXT NOT NULL) WITHOUT ROWID;
        """;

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
        if (found > Version) throw new InvalidDataException("The players' file belongs to a newer version of the program");
        if (found == Version) return;

        using var transaction = connection.BeginTransaction();
        using var create = connection.CreateCommand();
        create.Transaction = transaction;
        create.CommandText = Schema + "PRAGMA user_version = " + Version.ToString(CultureInfo.InvariantCulture);
        create.ExecuteNonQuery();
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
