using Apis.Puzzle;
using Database.Puzzles;
using Friends;
using Server.Storage;

namespace Server.Play;

/// <summary>Who has done best on a stage.</summary>
static class Rankings
{
    /// <summary>The player and the friends who have played the stage, best first; equal scores share a place.</summary>
    public static RankingUser[] Ranking(this Session session, PlayKind kind, int eventId, int stageId)
    {
        var store = session.Store;
        var played = store.List(
            "SELECT player, score FROM score WHERE kind = ?1 AND event_id = ?2 AND stage_id = ?3",
            row => (Player: row.GetInt64(0), Score: row.GetInt32(1)),
            kind, eventId, stageId).ToDictionary(row => row.Player, row => row.Score);
        IReadOnlyCollection<IEndlessBoard> boards = kind switch
        {
            PlayKind.Endless => session.Database.EndlessStageMasterTable.FindEndlessStageMasters(stageId),
            PlayKind.Event => session.Database.EventEndlessStageMasterTable.FindByStageId(stageId),
            _ => [],
        };
        var rows = store.ListRelations(session.Row.Id)
            .Where(relation => relation.Status == FriendStatus.Friend)
            .Select(relation => store.FindPlayer(relation.Other)!)
            .Prepend(session.Row)
            .Select(player => (
                Player: player,
                Score: played.TryGetValue(player.Id, out var score) ? score
                    : player.IsComputer ? ComputerPlayers.ScoreOf(session, player.Id, stageId, boards) : (int?)null))
            .Where(row => row.Score is not null)
            .OrderByDescending(row => row.Score)
            .ToArray();
        return
        [
            .. rows.Select(row => new RankingUser
            {
                Rank = 1 + rows.Count(other => other.Score > row.Score),
                Score = row.Score!.Value,
                Name = row.Player.Name,
                IsSelf = row.Player == session.Row ? 1 : 0,
            }),
        ];
    }
}
