using App;
using Database.Puzzles;
using Friends;
using Server.Storage;

namespace Server.Play;

/// <summary>
/// Players run by the server, so that nobody is alone. Nothing of theirs happens in the background: what they did
/// since the last look follows from their numbers and the clock.
/// </summary>
static class ComputerPlayers
{
    const int Count = 25;
    const int HeartDays = 7;

    /// <summary>One in so many asks a player for friendship, within the first weeks.</summary>
    const int AskingShare = 5;
    const int AskingDays = 14;

    static readonly TimeSpan LongestAnswer = TimeSpan.FromHours(6);

    /// <summary>Makes the players when the store has none yet.</summary>
    public static void Create(Store store, string[] names, DateTime now)
    {
        if (names.Length == 0 || store.ListComputerPlayers().Count > 0) return;
        foreach (var name in names.Take(Count))
        {
            var document = new PlayerDocument();
            document.State.GcUser = new() { Name = name, FriendNumMax = 30 };
            store.AddPlayer(null, document, now, isComputer: true);
        }
    }

    /// <summary>They come by once in a while every day.</summary>
    public static DateTime LastLogin(PlayerRow player, DateTime now)
    {
        var today = now.Date.AddHours(24 * Chance(player.Id, now.DayOfYear));
        return today <= now ? today : now.Date.AddDays(-1).AddHours(24 * Chance(player.Id, now.AddDays(-1).DayOfYear));
    }

    /// <summary>Lets them answer requests, ask for friendship and send hearts, as far as their time has come.</summary>
    public static void MeetComputerPlayers(this Session session)
    {
        var store = session.Store;
        var player = session.Row;
        var relations = store.ListRelations(player.Id).ToDictionary(relation => relation.Other);
        foreach (var computer in store.ListComputerPlayers())
        {
            var chance = Chance(computer.Id, player.Id);
            if (!relations.TryGetValue(computer.Id, out var relation))
            {
                var isAsking = computer.Id % AskingShare == player.Id % AskingShare;
                if (isAsking && session.Now >= player.Created.AddDays(AskingDays * chance) && store.FindRelation(player.Id, computer.Id) is null)
                    store.Ask(computer.Id, player.Id, session.Now);
            }
            else if (relation.Status == FriendStatus.Send && session.Now >= relation.Since + LongestAnswer * chance)
            {
                if (store.CountFriends(player.Id) < session.State.GcUser!.FriendNumMax) store.Befriend(player.Id, computer.Id, session.Now);
            }
            else if (relation.Status == FriendStatus.Friend)
            {
                SendHearts(session, computer, relation);
            }
        }
    }

    /// <summary>A score that a player of their skill reaches on a board with so many pairs; nothing if they are not as far.</summary>
    public static int? ScoreOf(Session session, long player, int stageId, IEnumerable<IEndlessBoard> boards)
    {
        var pairs = session.Database.StageMasterTable.TryFindByStageId(stageId, out var stage) ? stage.UseTile : boards.Sum(board => board.UseTile);
        if (pairs == 0 || Chance(player, stageId) < 0.2) return null;

        var constants = session.Database.UserDefineMasterTable;
        var pair = constants.TryFindByDefineKey(Database.Tables.UserDefineMasterTable.PUZZLE_STANDARD_SCORE, out _)
            ? constants.GetPuzzleStandardScore
            : 100;
        var skill = 1 + Chance(player, 0) + Chance(player, stageId + 1);
        return (int)Math.Min(pairs * pair * skill / 10, Common.TOKEN_MAX_NUM / 10) * 10;
    }

    static void SendHearts(Session session, PlayerRow computer, Relation relation)
    {
        var sent = session.Store.FindRelation(computer.Id, session.Row.Id)!.HeartSent;
        var earliest = session.Now.Date.AddDays(1 - HeartDays);
        var day = new[] { sent.AddDays(1), relation.Since.Date.AddDays(1), earliest }.Max();
        if (day > session.Now.Date) return;

        for (; day <= session.Now.Date; day = day.AddDays(1))
        {
            if (Chance(computer.Id, day.DayOfYear) < 0.5) session.AddPresent(Letters.HeartFrom(computer.Name, day));
        }

        session.Store.MarkHeart(computer.Id, session.Row.Id, session.Now.Date);
    }

    /// <summary>A number from 0 to 1 that is always the same for the same two.</summary>
    static double Chance(long player, long occasion)
    {
        var mixed = unchecked((ulong)player * 0x9E3779B97F4A7C15 + (ulong)occasion * 0xBF58476D1CE4E5B9);
        mixed = unchecked((mixed ^ (mixed >> 30)) * 0x94D049BB133111EB);
        return (mixed >> 11) / (double)(1L << 53);
    }
}
