namespace Data;

/// <summary>Scores and stars on their way in and out.</summary>
public static class StageScores
{
    /// <summary>The result that a request reports.</summary>
    public static PlayResult Read(PuzzleEndRequest request) => request.Score < 0 ? throw Refusal.BadRequest() : request.Result;

    /// <summary>The reply with the score and stars that now stand.</summary>
    public static TReply Showing<TReply>(this TReply reply, IStageScore best) where TReply : IStageScore
    {
        reply.HighScore = best.HighScore;
        reply.IsClearStar1 = best.IsClearStar1;
        reply.IsClearStar2 = best.IsClearStar2;
        reply.IsClearStar3 = best.IsClearStar3;
        return reply;
    }
}
