using System.Collections.Concurrent;
using Studio.Boards;
using Studio.Build;

namespace Studio.Tuning;

/// <summary>How often the middle player clears a stage, and how long he is at it; found out when first asked.</summary>
sealed class StageOdds(Workspace workspace)
{
    const int Plays = 24;

    /// <summary>The part of the clock that a play takes in the middle.</summary>
    const float Share = 0.7f;

    readonly Tuner tuner = new(workspace, Plays);
    readonly Dictionary<int, Stage> stages = Course.ReadAll(workspace).ToDictionary(stage => stage.Id);
    readonly ConcurrentDictionary<int, (float, TimeSpan)> known = [];

    public (float Clears, TimeSpan Time) this[int stage] => known.GetOrAdd(stage, id =>
    {
        var fit = tuner.Tune(stages[id]);
        return (fit.Reached, TimeSpan.FromSeconds(fit.Seconds * Share));
    });
}
