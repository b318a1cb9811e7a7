using Server.Hosting;
using Server.Play;
using Server.Storage;

namespace Server.Handlers;

/// <summary>Plays of stages and endless courses, with what they bring.</summary>
public static class Puzzle
{
    public static PuzzleStageSelectData SelectCountry(Session session, PuzzleStageSelectRequest request)
    {
        if (!session.Database.CountryMasterTable.TryFindByCountryId(request.CountryId, out _)) throw Refusal.NotFound();
        return new() { SuStage = Array.FindAll(session.State.SuStage!, stage => stage.CountryId == request.CountryId) };
    }

    [AfterTutorial]
    public static void Start(Session session, PuzzleGameStartRequest request)
    {
        session.RequireOpen(request.StageId);
        session.OpenPlay(new() { Kind = PlayKind.Stage, StageId = request.StageId });
    }

    public static void Continue(Session session, PuzzleGameContinueRequest request)
    {
        if (session.Player.Play is not { } play || play.StageId != request.StageId) throw Refusal.NotFound();
        session.PayContinue(request.Type);
    }

    public static void UseItem(Session session, PuzzleGameItemRequest request)
    {
        if (session.Player.Play is null) throw Refusal.NotFound();
        session.TakeItem(request.ItemId);
    }

    public static PuzzleGameEndData End(Session session, PuzzleGameEndRequest request)
    {
        CheckGimmicks(request.Gimmicks);
        var result = StageScores.Read(request);
        var play = session.ClosePlay(PlayKind.Stage);
        var (stage, isFirst) = session.EndStage(play.StageId, request.IsClear.ToBool(), result, request.IsComboFeverFinish.ToBool());
        return new PuzzleGameEndData { IsFirstClear = isFirst.ToInt() }.Showing(stage);
    }

    [AfterTutorial]
    public static void StartEndless(Session session, PuzzleEndlessStartRequest request)
    {
        if (!session.Database.EndlessMasterTable.TryFindByStageId(request.StageId, out _)) throw Refusal.NotFound();
        session.CheckEndless();
        if (!session.Param.CanPlayEndless.ToBool()) throw Refusal.NotNow(Texts.EndlessClosed);
        session.OpenPlay(new() { Kind = PlayKind.Endless, StageId = request.StageId });
    }

    public static PuzzleEndlessEndData EndEndless(Session session, PuzzleEndlessEndRequest request)
    {
        CheckGimmicks(request.Gimmicks);
        var result = StageScores.Read(request);
        var stageId = session.ClosePlay(PlayKind.Endless).StageId;
        var boards = session.Database.EndlessStageMasterTable.FindEndlessStageMasters(stageId);
        var tokens = TokensOf(boards, request.ClearOrder);
        session.Grant((int)ObjectType.Token, session.Database.TokenMasterTable.GetEndContentsTokenMaster().TokenId, tokens);

        var state = session.State;
        var held = Array.Find(state.SuEndless!, stage => stage.StageId == stageId);
        var best = (held ?? new() { StageId = stageId }) with { };
        result.Improve(best);
        state.SuEndless = state.SuEndless.With(best, stage => stage.StageId == stageId);
        session.KeepScore(PlayKind.Endless, 0, stageId, best.HighScore);
        return new PuzzleEndlessEndData { IsFirstClear = (held is null).ToInt() }.Showing(best);
    }

    [AfterTutorial]
    public static void StartEvent(Session session, PuzzleEventEndlessStartRequest request)
    {
        var found = session.FindEvent(request.EventId);
        if (!session.Database.EventEndlessMasterTable.TryFindByEventIdAndStageId(request.EventId, request.StageId, out _))
            throw Refusal.NotFound();
        if (!Dates.IsDuring(found.StartAt, found.EndAt, session.Now)) throw Refusal.NotNow(Texts.OutOfPeriod);
        session.OpenPlay(new() { Kind = PlayKind.Event, EventId = request.EventId, StageId = request.StageId });
    }

    /// <summary>
    /// A play begun before the event's end counts after it too. What a run wins counts as much in each running event
    /// that has no play of its own.
    /// </summary>
    public static PuzzleEventEndlessEndData EndEvent(Session session, PuzzleEventEndlessEndRequest request)
    {
        CheckGimmicks(request.Gimmicks);
        var result = StageScores.Read(request);
        var play = session.ClosePlay(PlayKind.Event);
        var tokens = TokensOf(session.Database.EventEndlessStageMasterTable.FindByStageId(play.StageId), request.ClearOrder);
        session.Credit(session.FindEvent(play.EventId), tokens);
        foreach (var running in session.Database.EventMasterTable.GetEventMastersToEndPeriod(session.Now))
        {
            if (session.Database.EventEndlessMasterTable.FindByEventId(running.EventId).Count == 0) session.Credit(running, tokens);
        }

        var player = session.Player;
        var held = Array.Find(player.EventEndless, IsSame);
        var best = (held ?? new() { EventId = play.EventId, StageId = play.StageId }) with { };
        result.Improve(best);
        player.EventEndless = player.EventEndless.With(best, IsSame);
        session.KeepScore(PlayKind.Event, play.EventId, play.StageId, best.HighScore);
        var reply = new PuzzleEventEndlessEndData
        {
            IsFirstClear = (held is null).ToInt(),
            Point = session.ProgressOf(play.EventId).Point,
            SuEventEndless = Array.FindAll(player.EventEndless, entry => entry.EventId == play.EventId),
        };
        return reply.Showing(best);

        bool IsSame(UserEventEndless entry) => entry.EventId == play.EventId && entry.StageId == play.StageId;
    }

    public static PuzzleStageRankingData Rank(Session session, PuzzleStageRankingRequest request) =>
        new() { RankingUsers = session.Ranking(PlayKind.Stage, 0, request.StageId) };

    public static PuzzleStageEndlessRankingData RankEndless(Session session, PuzzleStageEndlessRankingRequest request) =>
        new() { RankingUsers = session.Ranking(PlayKind.Endless, 0, request.StageId) };

    public static PuzzleEventEndlessRankingData RankEvent(Session session, PuzzleEventEndlessRankingRequest request) =>
        new() { RankingUsers = session.Ranking(PlayKind.Event, request.EventId, request.StageId) };

    static int TokensOf(IReadOnlyCollection<IEndlessBoard> boards, int clearOrder)
    {
        if (clearOrder < 1 || clearOrder > boards.Count) throw Refusal.BadRequest();
        return EndlessTokens.Earned(boards, clearOrder);
    }

    static void CheckGimmicks(PuzzleEndGimmick[]? gimmicks)
    {
        if (gimmicks is { Length: > 16 }) throw Refusal.BadRequest();
        if (Array.Exists(gimmicks ?? [], gimmick => gimmick is null || gimmick.Num < 0 || !Enum.IsDefined((GimmickType)gimmick.GimmickType)))
            throw Refusal.BadRequest();
    }
}
