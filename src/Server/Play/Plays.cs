using Server.Storage;

namespace Server.Play;

/// <summary>Plays of the puzzle, from the heart they cost to the rewards they bring.</summary>
static class Plays
{
    /// <summary>Begins a play for a heart; one that was never ended is forgotten.</summary>
    public static void OpenPlay(this Session session, OpenPlay play)
    {
        if (play.Kind != PlayKind.Tutorial) session.TakeHeart();
        session.Player.Play = play;
    }

    public static OpenPlay ClosePlay(this Session session, PlayKind kind)
    {
        if (session.Player.Play is not { } play || play.Kind != kind) throw Refusal.NotFound();
        session.Player.Play = null;
        return play;
    }

    /// <summary>Enters a result of a stage, and gives what it brings.</summary>
    public static (UserStage Stage, bool IsFirstClear) EndStage(
        this Session session, int stageId, bool isClear, PlayResult result, bool isFeverFinish)
    {
        if (!isClear) return (session.StageOf(stageId), false);

        var isFirst = !session.IsCleared(stageId);
        var rewards = session.ClearStage(stageId, result, isFeverFinish);
        var best = session.StageOf(stageId);
        session.KeepScore(PlayKind.Stage, 0, stageId, best.HighScore);
        foreach (var reward in rewards) session.Grant(reward.RewardObjectType, reward.RewardObjectId, reward.RewardQuantity);
        return (best, isFirst);
    }

    public static void KeepScore(this Session session, PlayKind kind, int eventId, int stageId, int score) => session.Store.Execute(
        """
        INSERT INTO score VALUES (?1, ?2, ?3, ?4, ?5)
        ON CONFLICT DO UPDATE SET score = excluded.score WHERE excluded.score > score
        """,
        kind, eventId, stageId, session.Row.Id, score);

    public static EventMaster FindEvent(this Session session, int eventId) =>
        session.Database.EventMasterTable.TryFindByEventId(eventId, out var found) ? found : throw Refusal.NotFound();

    /// <summary>Gives an event's tokens. Its points count them too, and stay when they are spent.</summary>
    public static void Credit(this Session session, EventMaster found, int tokens)
    {
        session.Grant((int)ObjectType.Token, found.TokenId, tokens);
        var progress = session.ProgressOf(found.EventId);
        session.Player.Events = session.Player.Events.With(
            progress with { Point = (int)Math.Min((long)progress.Point + tokens, RulesDefine.TOKEN_MAX_NUM) },
            entry => entry.EventId == found.EventId);
    }

    public static EventProgress ProgressOf(this Session session, int eventId) =>
        Array.Find(session.Player.Events, entry => entry.EventId == eventId) ?? new() { EventId = eventId };
}
