namespace Data;

/// <summary>Scores and stars on their way in and out.</summary>
public static class StageScores
{
    /// <summary>The result that a request reports.</summary>
    public static PlayResult Read(IPlayReport request) => request.Score < 0
        ? throw Refusal.BadRequest()
        : new(request.Score, request.IsClearStar1.ToBool(), request.IsClearStar2.ToBool(), request.IsClearStar3.ToBool());

    /// <summary>The request with the result that it reports.</summary>
    public static TRequest Reporting<TRequest>(this TRequest request, PlayResult result) where TRequest : IPlayReport
    {
        request.Score = result.Score;
        request.IsClearStar1 = result.Star1.ToInt();
        request.IsClearStar2 = result.Star2.ToInt();
        request.IsClearStar3 = result.Star3.ToInt();
        return request;
    }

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
