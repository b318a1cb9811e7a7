using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Server.Storage;

/// <summary>
/// Keeps the store as it was at the last start, for players whose computer is their server: nobody else saves their file.
/// </summary>
static class SpareStore
{
    /// <summary>
    /// Renews the copy, or puts it in the place of a store that is damaged. That one stays beside it. Who has deleted the store wants
    /// to begin anew.
    /// </summary>
    public static void Renew(string folder)
    {
        var file = Path.Combine(folder, Store.FileName);
        if (!File.Exists(file)) return;

        var (spare, unfinished) = (file + ".before", file + ".new");
        try
        {
            File.Delete(unfinished);
            Copy(file, unfinished);
            File.Move(unfinished, spare, overwrite: true);
        }
        catch (SqliteException error) when (error.SqliteErrorCode is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB)
        {
            Log.Write($"The store is damaged and set aside: {error.Message}");
            var broken = file + ".broken";
            if (File.Exists(spare)) File.Copy(spare, unfinished, overwrite: true);
            foreach (var part in (string[])["-shm", "-wal"])
                if (File.Exists(file + part)) File.Move(file + part, broken + part, overwrite: true);
            // In one step: wherever the program is ended, the next start finds one of the two.
            if (File.Exists(spare)) File.Replace(unfinished, file, broken);
            else File.Move(file, broken, overwrite: true);
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            Log.Write($"The store's copy is not renewed: {error.Message}");
            File.Delete(unfinished);
        }
    }

    static void Copy(string file, string target)
    {
        using var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = "PRAGMA quick_check(1)";
        if (command.ExecuteScalar() is not "ok") throw new SqliteException("The check has found a fault", raw.SQLITE_CORRUPT);

        command.CommandText = "VACUUM INTO $target";
        command.Parameters.AddWithValue("$target", target);
        command.ExecuteNonQuery();
        using var copy = File.OpenHandle(target, access: FileAccess.ReadWrite);
        Disk.Flush(copy);
    }
}
