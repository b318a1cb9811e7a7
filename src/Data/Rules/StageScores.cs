namespace Data;

/// <summary>Scores and stars on their way in and out.</summary>
public static class StageScores
{
    /// <summary>The result that a request reports.</summary>
    public static PlayResult Read(int score, int star1, int star2, int star3) =>
        score < 0 ? throw Refusal.BadRequest() : new(score, star1 > 0, star2 > 0, star3 > 0);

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
