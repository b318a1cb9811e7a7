using System.Globalization;
using Microsoft.Data.Sqlite;
using Microsoft.Win32.SafeHandles;
using SQLitePCL;

namespace Server.Storage;

/// <summary>
/// The one file that holds all players. Whoever works on it holds <see cref="EnterAsync"/>: one transaction at a time.
/// What is committed outlasts the program at once, and a power cut after <see cref="Flush"/>.
/// </summary>
public sealed class Store : IDisposable
{
    public const string FileName = "players.db";

    readonly SqliteConnection connection;

    /// <summary>Where every commit is written first.</summary>
    readonly SafeFileHandle journal;

    readonly SemaphoreSlim turn = new(1);
    readonly SemaphoreSlim flushTurn = new(1);
    readonly TaskCompletionSource<IOException> failure = new(TaskCreationOptions.RunContinuationsAsynchronously);
    readonly Dictionary<string, SqliteCommand> commands = [];
    long commits;
    long flushed;
    int changes;
    int changesBeforePart;

    /// <summary>
    /// Set by the first write of a part, unless nothing was written before: then the whole transaction can be undone.
    /// </summary>
    bool hasSavepoint;

    Store(SqliteConnection connection)
    {
        this.connection = connection;
        Prepare();
        journal = File.OpenHandle(
            connection.DataSource + "-wal", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
    }

    /// <summary>Comes back when the disk holds the file; tests let it take longer, or fail.</summary>
    internal Action<SafeFileHandle> FlushToDisk { get; set; } = Disk.Flush;

    /// <summary>Everything the store was ever asked; a test looks how it is found.</summary>
    internal IEnumerable<string> Questions => commands.Keys;

    /// <summary>Whether the present part of the transaction has written anything.</summary>
    public bool HasPartChanged => changes > changesBeforePart;

    bool IsInTransaction => raw.sqlite3_get_autocommit(connection.Handle) == 0;

    /// <summary>
    /// Ends when a flush has failed. Nobody knows then what the disk holds, so nothing is read or written until the file is opened anew.
    /// </summary>
    public Task Failed => failure.Task;

    /// <summary>How many transactions have written anything.</summary>
    public long Commits => Volatile.Read(ref commits);

    /// <summary>How many commits hold all that can be read now. The present one counts once it has written anything.</summary>
    public long CommitsSeen => changes > 0 ? commits + 1 : commits;

    /// <exception cref="SqliteException">The file cannot be used.</exception>
    /// <exception cref="InvalidDataException">A newer program has written it.</exception>
    public static Store Open(string folder)
    {
        Directory.CreateDirectory(folder);
        var path = new SqliteConnectionStringBuilder { DataSource = Path.Combine(folder, FileName), Pooling = false };
        var connection = new SqliteConnection(path.ToString());
        try
        {
            connection.Open();

            // Whoever reads the file can log in as anybody. Its journal takes over its rights.
            Disk.MakePrivate(folder, FileName + "*");
            return new Store(connection);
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

    /// <exception cref="IOException">A flush has failed.</exception>
    public void Begin()
    {
        CheckFailure();
        Forget();
        Run("BEGIN IMMEDIATE");
    }

    /// <summary>Keeps what the transaction has written. One that has only read costs nothing.</summary>
    /// <exception cref="IOException">The first commit in an empty journal flushes it, and this has failed.</exception>
    public void Commit()
    {
        try
        {
            Run(changes > 0 ? "COMMIT" : "ROLLBACK");
        }
        catch (SqliteException error) when (error.SqliteExtendedErrorCode == raw.SQLITE_IOERR_FSYNC)
        {
            throw Fail(new(error.Message, error));
        }

        if (changes > 0) Volatile.Write(ref commits, commits + 1);
        Forget();
    }

    /// <summary>
    /// Waits until so many commits lie on the disk. It needs no turn, so others go on meanwhile, and all who come during
    /// a flush share the next one.
    /// </summary>
    /// <exception cref="IOException">This flush has failed, or one before it.</exception>
    public async Task Flush(long count)
    {
        CheckFailure();
        if (Volatile.Read(ref flushed) >= count) return;

        await flushTurn.WaitAsync();
        using var turn = new Turn(flushTurn);
        CheckFailure();
        if (flushed >= count) return;

        try
        {
            var written = Commits;
            FlushToDisk(journal);
            Volatile.Write(ref flushed, written);
        }
        catch (IOException error)
        {
            throw Fail(error);
        }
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
        if (hasSavepoint)
        {
            Run("ROLLBACK TO part");
            EndPart();
            changes = changesBeforePart;
        }
        else if (changes > changesBeforePart)
        {
            Run("ROLLBACK");
            Begin();
        }

        return true;
    }

    public int Execute(string sql, params ReadOnlySpan<object?> values)
    {
        if (changesBeforePart > 0 && !hasSavepoint)
        {
            Run("SAVEPOINT part");
            hasSavepoint = true;
        }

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
        flushTurn.Wait();
        foreach (var command in commands.Values) command.Dispose();
        journal.Dispose();
        connection.Dispose();
    }

    void Prepare()
    {
        Run("PRAGMA journal_mode = WAL");
        Run("PRAGMA synchronous = NORMAL");

        // Moving pages from the journal to the file holds up everybody. Rarely done, it moves only the last form of most.
        Run("PRAGMA wal_autocheckpoint = 4000");
        var found = Find("PRAGMA user_version", row => row.GetInt32(0));
        if (found > Schema.Steps.Length) throw new InvalidDataException("The players' file belongs to a newer version of the program");
        KeepJournal();
        if (found == Schema.Steps.Length) return;

        using var transaction = connection.BeginTransaction();
        using var growth = connection.CreateCommand();
        growth.Transaction = transaction;
        growth.CommandText = string.Concat(Schema.Steps[found..])
            + string.Create(CultureInfo.InvariantCulture, $"PRAGMA user_version = {Schema.Steps.Length}");
        growth.ExecuteNonQuery();
        transaction.Commit();
    }

    /// <summary>
    /// Puts into the file what a program that was killed, or whose disk has failed, left in the journal. The disk may not hold
    /// that yet, and from now on it is told.
    /// </summary>
    void KeepJournal()
    {
        try
        {
            Run("PRAGMA wal_checkpoint(TRUNCATE)");
        }
        catch (SqliteException error) when (error.SqliteErrorCode == raw.SQLITE_FULL)
        {
            // Whoever has room again plays on without a new start.
        }
    }

    void CheckFailure()
    {
        if (Failed.IsCompleted) throw failure.Task.Result;
    }

    IOException Fail(IOException error)
    {
        if (failure.TrySetResult(error)) Log.Write($"The disk has failed, and nothing is answered until the next start: {error.Message}");
        return error;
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
