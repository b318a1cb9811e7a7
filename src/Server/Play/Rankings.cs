using Server.Storage;

namespace Server.Play;

/// <summary>Who has done best on a stage.</summary>
static class Rankings
{
    /// <summary>The player and the friends who have played the stage, best first; equal scores share a place.</summary>
    public static RankingUser[] Ranking(this Session session, PlayKind kind, int eventId, int stageId)
    {
        IReadOnlyCollection<IEndlessBoard> boards = kind switch
        {
            PlayKind.Endless => session.Database.EndlessStageMasterTable.FindEndlessStageMasters(stageId),
            PlayKind.Event => session.Database.EventEndlessStageMasterTable.FindByStageId(stageId),
            _ => [],
        };
        var rows = session.Store.ListScores(session.Row.Id, kind, eventId, stageId)
            .Select(row => (
                row.Player,
                row.Name,
                Score: row.Score ?? (row.IsComputer ? ComputerPlayers.ScoreOf(session, row.Player, stageId, boards) : null)))
            .Where(row => row.Score is not null)
            .OrderByDescending(row => row.Score)
            .ToArray();
        return
        [
            .. rows.Select(row => new RankingUser
            {
                Rank = 1 + rows.Count(other => other.Score > row.Score),
                Score = row.Score!.Value,
                Name = row.Name,
                IsSelf = (row.Player == session.Row.Id).ToInt(),
            }),
        ];
    }

    /// <summary>The player first, then the friends; without a score where one has not played.</summary>
    static List<(long Player, string Name, bool IsComputer, int? Score)> ListScores(
        this Store store, long player, PlayKind kind, int eventId, int stageId) => store.List(
        """
        SELECT id, name, is_computer, score
        FROM player LEFT JOIN score ON (kind, event_id, stage_id, score.player) = (?3, ?4, ?5, id)
        WHERE id IN (SELECT ?1 UNION ALL SELECT other FROM friend WHERE friend.player = ?1 AND status = ?2)
        ORDER BY id <> ?1, id
        """,
        row => (row.GetInt64(0), row.GetString(1), row.GetBoolean(2), row.IsDBNull(3) ? (int?)null : row.GetInt32(3)),
        player, FriendStatus.Friend, kind, eventId, stageId);
}
