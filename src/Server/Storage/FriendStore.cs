using Microsoft.Data.Sqlite;

namespace Server.Storage;

/// <summary>How another player stands to this one.</summary>
/// <param name="AnswersAt">When a computer-run player who was asked agrees.</param>
public sealed record Relation(long Other, FriendStatus Status, bool IsNew, DateTime Since, DateTime HeartSent, DateTime AnswersAt);

/// <summary>Friendships and requests; each stands in two rows, as either side sees it.</summary>
public static class FriendStore
{
    const string Columns = "other, status, is_new, since, heart_sent, answers_at";

    public static List<Relation> ListRelations(this Store store, long player) =>
        store.List($"SELECT {Columns} FROM friend WHERE player = ?1 AND status <> 0 ORDER BY since, other", Read, player);

    /// <summary>How the other stands to the player; also when nothing but a past relation is left.</summary>
    public static Relation? FindRelation(this Store store, long player, long other) =>
        store.Find($"SELECT {Columns} FROM friend WHERE player = ?1 AND other = ?2", Read, player, other);

    public static int CountFriends(this Store store, long player) => store.CountRelations(player, FriendStatus.Friend);

    public static int CountRelations(this Store store, long player, FriendStatus status) =>
        store.Find("SELECT count(*) FROM friend WHERE player = ?1 AND status = ?2", row => row.GetInt32(0), player, status);

    public static bool HasNewRequests(this Store store, long player) => store.Find(
        "SELECT 1 FROM friend WHERE player = ?1 AND status = ?2 AND is_new = 1", _ => true, player, FriendStatus.Receive);

    public static void Ask(this Store store, long player, long other, DateTime now)
    {
        store.Relate(player, other, FriendStatus.Send, now);
        store.Relate(other, player, FriendStatus.Receive, now);
    }

    public static void Befriend(this Store store, long player, long other, DateTime now)
    {
        store.Relate(player, other, FriendStatus.Friend, now);
        store.Relate(other, player, FriendStatus.Friend, now);
    }

    /// <summary>Ends any relation. What remains of it tells a computer-run player not to ask again, and others that today's heart is sent.</summary>
    public static void Part(this Store store, long player, PlayerRow other, DateTime now)
    {
        store.Relate(player, other.Id, FriendStatus.Others, now);
        store.Relate(other.Id, player, FriendStatus.Others, now);
        if (other.IsComputer) return;
        store.Execute(
            "DELETE FROM friend WHERE (player, other) IN (VALUES (?1, ?2), (?2, ?1)) AND heart_sent IS NOT ?3", player, other.Id, now.Date);
    }

    public static void MarkSeen(this Store store, long player, FriendStatus status) =>
        store.Execute("UPDATE friend SET is_new = 0 WHERE player = ?1 AND status = ?2 AND is_new = 1", player, status);

    public static void MarkHeart(this Store store, long player, long other, DateTime day) =>
        store.Execute("UPDATE friend SET heart_sent = ?3 WHERE player = ?1 AND other = ?2", player, other, day);

    /// <summary>How many answers of computer-run players were ever planned for this one.</summary>
    public static int CountAnswers(this Store store, long player) =>
        store.Find("SELECT count(answers_at) FROM friend WHERE player = ?1", row => row.GetInt32(0), player);

    public static void PlanAnswer(this Store store, long player, long other, DateTime time) =>
        store.Execute("UPDATE friend SET answers_at = ?3 WHERE player = ?1 AND other = ?2", player, other, time);

    static Relation Read(SqliteDataReader row) => new(
        row.GetInt64(0), (FriendStatus)row.GetInt32(1), row.GetBoolean(2), Dates.Read(row.GetString(3)),
        Dates.Read(row.IsDBNull(4) ? null : row.GetString(4)), Dates.Read(row.IsDBNull(5) ? null : row.GetString(5)));

    static void Relate(this Store store, long player, long other, FriendStatus status, DateTime now) => store.Execute(
        """
        INSERT INTO friend (player, other, status, since) VALUES (?1, ?2, ?3, ?4)
        ON CONFLICT DO UPDATE SET status = excluded.status, since = excluded.since, is_new = 1
        """,
        player, other, status, now);
}
