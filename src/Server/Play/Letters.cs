using Server.Storage;

namespace Server.Play;

public enum LetterKind
{
    Present = 1,
    FanClub = 2,
}

/// <summary>
/// What others do to a player waits beside the player's document and arrives with the next request, as a change.
/// </summary>
public static class Letters
{
    static readonly TimeSpan HeartTerm = TimeSpan.FromDays(7);

    /// <summary>Those to players who never come back would only grow: old ones go, a few with each new one, so that nobody waits for it.</summary>
    public static void SendPresent(this Store store, long player, UserPresent present, DateTime now)
    {
        store.Execute("DELETE FROM letter WHERE id IN (SELECT id FROM letter WHERE expires <= ?1 LIMIT 10)", now);
        store.Send(player, LetterKind.Present, Wire.Write(present), Dates.Read(present.LimitedAt) + Days.ExpiredTerm);
    }

    public static void SendFanClubStatus(this Store store, long player, UserFanClub link) =>
        store.Send(player, LetterKind.FanClub, Wire.Write(link));

    public static UserPresent HeartFrom(string? name, DateTime day) => new()
    {
        Quantity = 1,
        RewardObjectType = (int)ObjectType.Stamina,
        RewardObjectId = 1,
        RewardQuantity = 1,
        Message = string.Format(Texts.FromFriend, name),
        LimitedAt = Dates.Write(day + HeartTerm),
        CreatedAt = Dates.Write(day),
    };

    internal static void LinkFanClub(this Session session, int status)
    {
        session.Player.FanClub = session.Player.FanClub with { Status = status };
        session.State.GcUser!.IsFanClub = (status == 1).ToInt();
    }

    internal static void ReadLetters(this Session session)
    {
        var letters = session.Store.List(
            "SELECT kind, content FROM letter WHERE player = ?1 ORDER BY id",
            row => ((LetterKind)row.GetInt32(0), row.GetFieldValue<byte[]>(1)),
            session.Row.Id);
        if (letters.Count == 0) return;

        var player = session.Player;
        foreach (var (kind, content) in letters)
        {
            if (kind == LetterKind.Present)
            {
                session.AddPresent(Wire.Read<UserPresent>(content)!);
                continue;
            }

            var isLinked = player.FanClub.Status == 1;
            session.LinkFanClub(Wire.Read<UserFanClub>(content)!.Status);
            player.FanClub = player.FanClub with { HasLapsed = isLinked && player.FanClub.Status != 1 };
        }

        session.Store.Execute("DELETE FROM letter WHERE player = ?1", session.Row.Id);
    }

    static void Send(this Store store, long player, LetterKind kind, byte[] content, DateTime? expires = null) =>
        store.Execute("INSERT INTO letter (player, kind, content, expires) VALUES (?1, ?2, ?3, ?4)", player, kind, content, expires);
}
