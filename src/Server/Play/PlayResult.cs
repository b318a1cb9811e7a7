using Apis.User;
using Server.Hosting;

namespace Server.Play;

/// <summary>What a play of a stage came to.</summary>
readonly record struct PlayResult
{
    readonly int score;
    readonly bool star1, star2, star3;

    public PlayResult(int score, int star1, int star2, int star3)
    {
        if (score < 0) throw Refusal.BadRequest();
        (this.score, this.star1, this.star2, this.star3) = (score, star1 > 0, star2 > 0, star3 > 0);
    }

    /// <summary>Enters what is better than before; a star once won stays.</summary>
    public void Improve(IStageScore best)
    {
        best.HighScore = Math.Max(best.HighScore, score);
        if (star1) best.IsClearStar1 = 1;
        if (star2) best.IsClearStar2 = 1;
        if (star3) best.IsClearStar3 = 1;
    }
}

static class StageScores
{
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
