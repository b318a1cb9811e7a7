using Apis.User;
using Database.Events;
using Database.Puzzles;
using Server.Hosting;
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

    /// <summary>Enters a result of a stage; a star once won stays.</summary>
    public static (UserStage Stage, bool IsFirstClear) EndStage(
        this Session session, int stageId, bool isClear, PlayResult result, bool isFeverFinish)
    {
        var state = session.State;
        var held = Array.Find(state.SuStage!, stage => stage.StageId == stageId);
        var country = session.Database.StageMasterTable.FindByStageId(stageId).CountryId;
        var best = held ?? new UserStage { CountryId = country, StageId = stageId };
        if (!isClear) return (best, false);

        best = best with { };
        result.Improve(best);
        state.SuStage = state.SuStage.With(best, stage => stage.StageId == stageId);
        session.CountProgress(country, held is null ? stageId : 0);
        session.KeepScore(PlayKind.Stage, 0, stageId, best.HighScore);

        var rewards = session.Database.StageRewardMasterTable;
        session.GrantAll(rewards.FindClearReward(stageId));
        if (held is null) session.GrantAll(rewards.FindFirstClearReward(stageId));
        if (isFeverFinish) session.GrantAll(rewards.FindFeverClearReward(stageId));
        return (best, held is null);
    }

    static void GrantAll(this Session session, List<StageRewardMaster> rewards)
    {
        foreach (var reward in rewards) session.Grant(reward.RewardObjectType, reward.RewardObjectId, reward.RewardQuantity);
    }

    static void CountProgress(this Session session, int country, int newStageId)
    {
        var state = session.State;
        var stages = Array.FindAll(state.SuStage!, stage => stage.CountryId == country);
        var held = Array.Find(state.SuStageProgress!, entry => entry.CountryId == country);
        var progress = new UserStageProgress
        {
            CountryId = country,
            StageId = newStageId != 0 ? newStageId : held?.StageId ?? 0,
            StageClearNum = stages.Length,
            Star = stages.Sum(Stars),
        };
        state.SuStageProgress = state.SuStageProgress.With(progress, entry => entry.CountryId == country);
        session.Param.Star = state.SuStage!.Sum(Stars);
        session.CheckEndless();
    }

    static int Stars(UserStage stage) => stage.IsClearStar1 + stage.IsClearStar2 + stage.IsClearStar3;

    public static void KeepScore(this Session session, PlayKind kind, int eventId, int stageId, int score) => session.Store.Execute(
        """
        INSERT INTO score VALUES (?1, ?2, ?3, ?4, ?5)
        ON CONFLICT DO UPDATE SET score = excluded.score WHERE excluded.score > score
        """,
        kind, eventId, stageId, session.Row.Id, score);

    public static EventMaster FindEvent(this Session session, int eventId) =>
        session.Database.EventMasterTable.TryFindByEventId(eventId, out var found) ? found : throw Refusal.NotFound();

    public static EventProgress ProgressOf(this Session session, int eventId) =>
        Array.Find(session.Player.Events, entry => entry.EventId == eventId) ?? new() { EventId = eventId };
}
