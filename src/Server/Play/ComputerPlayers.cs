using Server.Storage;

namespace Server.Play;

/// <summary>
/// Players run by the server, so that nobody is alone. Nothing of theirs happens in the background: what they did
/// since the last look follows from their numbers and the clock.
/// </summary>
static class ComputerPlayers
{
    public static readonly TimeSpan LongestAnswer = TimeSpan.FromHours(6);

    const int Count = 25;
    const int HeartDays = 7;

    /// <summary>One in so many asks a player for friendship, within the first weeks.</summary>
    const int AskingShare = 5;
    const int AskingDays = 14;

    static readonly TimeSpan QuickAnswer = TimeSpan.FromMinutes(10);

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
        var today = now.Date.AddHours(24 * Chance.Of(player.Id, now.DayOfYear));
        return today <= now ? today : now.Date.AddDays(-1).AddHours(24 * Chance.Of(player.Id, now.AddDays(-1).DayOfYear));
    }

    /// <summary>Every third one who is asked agrees within minutes, the others take their time.</summary>
    public static void PlanAnswer(this Session session, PlayerRow computer)
    {
        var longest = session.Store.CountAnswers(session.Row.Id) % 3 == 0 ? QuickAnswer : LongestAnswer;
        session.Store.PlanAnswer(session.Row.Id, computer.Id, session.Now + longest * Chance.Of(computer.Id, session.Row.Id));
    }

    /// <summary>Lets them answer requests, ask for friendship and send hearts, as far as their time has come.</summary>
    public static void MeetComputerPlayers(this Session session)
    {
        var store = session.Store;
        var player = session.Row;
        var relations = store.ListRelations(player.Id).ToDictionary(relation => relation.Other);
        var computers = store.ListComputerPlayers();
        for (var i = 0; i < computers.Count; i++)
        {
            var computer = computers[i];
            if (!relations.TryGetValue(computer.Id, out var relation))
            {
                // One of them has asked before the player looks for the first time.
                var isFirst = i == player.Id % computers.Count;
                var isAsking = isFirst || computer.Id % AskingShare == player.Id % AskingShare;
                var wait = isFirst ? 0 : AskingDays * Chance.Of(computer.Id, player.Id);
                if (isAsking && session.Now >= player.Created.AddDays(wait) && store.FindRelation(player.Id, computer.Id) is null)
                    store.Ask(computer.Id, player.Id, session.Now);
            }
            else if (relation.Status == FriendStatus.Send && session.Now >= relation.AnswersAt)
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
        if (pairs == 0 || Chance.Of(player, stageId) < 0.2) return null;

        var constants = session.Database.UserDefineMasterTable;
        var pair = constants.TryFindByDefineKey(UserDefineMasterTable.PUZZLE_STANDARD_SCORE, out _)
            ? constants.GetPuzzleStandardScore
            : 100;
        var skill = 1 + Chance.Of(player, 0) + Chance.Of(player, stageId + 1);
        return (int)Math.Min(pairs * pair * skill / 10, RulesDefine.TOKEN_MAX_NUM / 10) * 10;
    }

    static void SendHearts(Session session, PlayerRow computer, Relation relation)
    {
        var sent = session.Store.FindRelation(computer.Id, session.Row.Id)!.HeartSent;
        var earliest = session.Now.Date.AddDays(1 - HeartDays);
        var day = new[] { sent.AddDays(1), relation.Since.Date.AddDays(1), earliest }.Max();
        if (day > session.Now.Date) return;

        for (; day <= session.Now.Date; day = day.AddDays(1))
        {
            var isReturned = day == relation.HeartSent.AddDays(1);
            if (isReturned || Chance.Of(computer.Id, day.DayOfYear) < 0.5) session.AddPresent(Letters.HeartFrom(computer.Name, day));
        }

        session.Store.MarkHeart(computer.Id, session.Row.Id, session.Now.Date);
    }
}
