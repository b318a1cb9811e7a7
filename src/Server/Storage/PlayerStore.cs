/*
 * Extends Store with the queries on the player, last_reply and reply tables. A player is made by
 * AddPlayer, gets a token from RenewToken and is then found by it through FindPlayerByToken. The
 * document is kept as bytes; its name and last login are copied into columns, so that queries need
 * not unpack it. Replies lie in two tables, one bounded by number and one by time, and FindReply
 * looks in both.
 */
using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Server.Storage;

/// <summary>Players, their tokens and the replies kept for them.</summary>
public static class PlayerStore
{
    /// <summary>
    /// Read takes these by position: a change of order here needs the same change there.
    /// </summary>
    const string Columns = "id, display_id, uuid, name, last_login, is_computer, created";

    /// <summary>Without the letters and digits that look alike.</summary>
    const string IdCharacters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    /// <summary>So many of a player's requests can be sent again and get their first answer.</summary>
    const int LastReplies = 10;

    /// <summary>Multiplied and cut by it, numbers change places without meeting.</summary>
    const long Prime = 1_000_003;

    public static PlayerRow? FindPlayer(this Store store, long id) =>
        store.Find($"SELECT {Columns} FROM player WHERE id = ?1", Read, id);

    /// <summary>
    /// The table holds only hashes, so the token is hashed before it is compared.
    /// </summary>
    public static PlayerRow? FindPlayerByToken(this Store store, string token) =>
        store.Find($"SELECT {Columns} FROM player WHERE token = ?1", Read, HashToken(token));

    public static PlayerRow? FindPlayerByUuid(this Store store, string uuid) =>
        store.Find($"SELECT {Columns} FROM player WHERE uuid = ?1", Read, uuid);

    public static PlayerRow? FindPlayerByNonce(this Store store, string nonce) =>
        store.Find($"SELECT {Columns} FROM player WHERE nonce = ?1", Read, nonce);

    /// <summary>Ids are typed by hand: small letters are as good.</summary>
    public static PlayerRow? FindPlayerByDisplayId(this Store store, string displayId) =>
        store.Find($"SELECT {Columns} FROM player WHERE display_id = ?1", Read, displayId.ToUpperInvariant());

    /// <summary>
    /// The nonce may be null for many players, since a UNIQUE column in SQLite takes any number of
    /// NULLs; another value given twice makes the insert fail.
    /// </summary>
    public static PlayerRow AddPlayer(
        this Store store, string? nonce, PlayerDocument document, DateTime now, bool isComputer = false)
    {
        // Draws again while the id is taken, as display_id is UNIQUE. The characters are all
        // capitals, which the search by display id relies on.
        string displayId;
        do displayId = RandomNumberGenerator.GetString(IdCharacters, 8);
        while (store.FindPlayerByDisplayId(displayId) is not null);

        store.Execute(
            "INSERT INTO player (display_id, uuid, nonce, name, is_computer, document, created) VALUES (?1, ?2, ?3, ?4, ?5, ?6, ?7)",
            displayId, RandomNumberGenerator.GetHexString(32, lowercase: true), nonce, document.State.GcUser?.Name ?? "",
            isComputer.ToInt(), document.Write(), now);
        // The insert names no id, so the database chooses it; the row is read back to learn it.
        return store.FindPlayer(store.LastId())!;
    }

    public static byte[] ReadDocument(this Store store, long player) =>
        store.Find("SELECT document FROM player WHERE id = ?1", row => row.GetFieldValue<byte[]>(0), player)!;

    public static void WriteDocument(this Store store, long player, PlayerDocument document) =>
        store.WriteDocument(player, document.State.GcUser, document.Write());

    /// <summary>
    /// Writes the document and its copied columns in one statement, so they cannot disagree.
    /// Without a user the name becomes empty, and ListStrangers passes over such a player.
    /// </summary>
    public static void WriteDocument(this Store store, long player, CommonUser? user, byte[] document) => store.Execute(
        "UPDATE player SET document = ?2, name = ?3, last_login = ?4 WHERE id = ?1", player, document, user?.Name ?? "", user?.LastLoginAt);

    /// <summary>Makes a new token; the one before ends.</summary>
    public static string RenewToken(this Store store, long player)
    {
        // The caller gets the only readable copy; from the stored hash it cannot be had again.
        var token = RandomNumberGenerator.GetHexString(64, lowercase: true);
        store.Execute("UPDATE player SET token = ?2 WHERE id = ?1", player, HashToken(token));
        return token;
    }

    /// <summary>
    /// Expiry is not checked here: a reply past its time is still found until ForgetReplies deletes
    /// it.
    /// </summary>
    public static byte[]? FindReply(this Store store, long player, string path, string key) => store.Find(
        """
        SELECT content FROM last_reply WHERE player = ?1 AND path = ?2 AND token = ?3
        UNION ALL SELECT content FROM reply WHERE player = ?1 AND path = ?2 AND token = ?3
        """,
        row => row.GetFieldValue<byte[]>(0), player, path, key);

    /// <summary>Keeps a reply among the player's last ones, however old they grow.</summary>
    public static void KeepReply(this Store store, long player, string path, string key, byte[] reply)
    {
        // Numbers rise per player, and max gives NULL when there are none, so the first is 1. With
        // 10 as the latest, 11 is added and all up to 1 go, which leaves 2 to 11.
        var latest = store.Find("SELECT max(number) FROM last_reply WHERE player = ?1", row => row.IsDBNull(0) ? 0 : row.GetInt64(0), player);
        store.Execute("INSERT INTO last_reply VALUES (?1, ?2, ?3, ?4, ?5)", player, latest + 1, path, key, reply);
        store.Execute("DELETE FROM last_reply WHERE player = ?1 AND number <= ?2", player, latest + 1 - LastReplies);
    }

    /// <summary>
    /// The key is player, path and token together: keeping a second reply under the same three
    /// fails.
    /// </summary>
    public static void KeepReply(this Store store, long player, string path, string key, byte[] reply, DateTime expires) =>
        store.Execute("INSERT INTO reply VALUES (?1, ?2, ?3, ?4, ?5)", player, path, key, expires, reply);

    /// <summary>Deletes replies whose time has passed, but never so many that others wait for it.</summary>
    public static void ForgetReplies(this Store store, DateTime now) => store.Execute(
        "DELETE FROM reply WHERE (player, path, token) IN (SELECT player, path, token FROM reply WHERE expires <= ?1 LIMIT 100)", now);

    public static List<PlayerRow> ListComputerPlayers(this Store store) =>
        store.List($"SELECT {Columns} FROM player WHERE is_computer = 1 ORDER BY id", Read);

    /// <summary>
    /// Players without any relation to this one: real ones from where the ticket points, then the server's own, in an
    /// order that the ticket shuffles.
    /// </summary>
    public static List<PlayerRow> ListStrangers(this Store store, long player, double ticket, int count)
    {
        // With a highest id of 200 and a ticket of 0.25 the start is 50: ids from 51 upwards come
        // first, then 1 to 50.
        var start = (long)(ticket * store.Find("SELECT max(id) FROM player", row => row.GetInt64(0)));
        List<PlayerRow> found = [];
        Add("is_computer = 0 AND id > ?2 ORDER BY id", start);
        Add("is_computer = 0 AND id <= ?2 ORDER BY id", start);
        // For a ticket from 0 to below 1 the factor lies between 1 and Prime - 1, so ids below
        // Prime get different remainders. A ticket of 0.5 gives 500002: ids 1, 2 and 3 yield
        // 500002, 1 and 500003, and come as 2, 1, 3.
        Add($"is_computer = 1 ORDER BY id * ?2 % {Prime}", 1 + (long)(ticket * (Prime - 1)));
        return found;

        // Each call asks only for what is still lacking, and for none once the list is full. The
        // count must not be negative, which SQLite takes as no limit. The condition becomes part
        // of the SQL text, so values go in as parameters.
        void Add(string which, long number) => found.AddRange(store.List(
            $"""
            SELECT {Columns} FROM player
            WHERE name <> '' AND id <> ?1 AND NOT EXISTS (SELECT 1 FROM friend WHERE player = ?1 AND other = id AND status <> 0) AND {which}
            LIMIT ?3
            """,
            Read, player, number, count - found.Count));
    }

    static byte[] HashToken(string token) => SHA256.HashData(Encoding.UTF8.GetBytes(token));

    /// <summary>
    /// Of these columns the schema lets only last_login be NULL.
    /// </summary>
    static PlayerRow Read(SqliteDataReader row) => new(
        row.GetInt64(0), row.GetString(1), row.GetString(2), row.GetString(3), row.IsDBNull(4) ? null : row.GetString(4),
        row.GetBoolean(5), Dates.Read(row.GetString(6)));
}
