using Studio.Build;
using Studio.Tables;

namespace Studio.Tuning;

/// <summary>
/// Lets players run through the boards of events and fits the clock: the middle player shall clear three on average. The second
/// star comes with half of his runs, the third with a fifth of the quick player's.
/// </summary>
sealed class RunTuner(Workspace workspace, int plays)
{
    const int ShortestLimit = 20, LongestLimit = 300;
    const double WantedBoards = 3;

    readonly TryOut tryOut = new(workspace);

    sealed record Result(int Boards, int Score, int LongestCombo);

    /// <summary>Fits the run of one event, or of all with 0, and tells how far the players come.</summary>
    public void Tune(int eventId)
    {
        foreach (var run in workspace.Table("stages/runs.csv").Rows.Where(run => run.Int("event") is var id && id > 0 && (eventId == 0 || id == eventId)))
        {
            var seconds = Fit(run);
            var middle = Play(run, Player.Middle, seconds);
            var quick = Play(run, Player.Quick, seconds);
            Console.WriteLine($"{run.Origin}: with {seconds} seconds the slow player clears {Boards(Play(run, Player.Slow, seconds)):0.0} boards, the middle one {Boards(middle):0.0}, the quick one {Boards(quick):0.0}");
            Tuner.Write(workspace, [(run.Origin, new()
            {
                ["seconds"] = $"{seconds}",
                ["second star"] = $"score {Tuner.Share(middle, 0.5f, play => play.Score) / 100 * 100}",
                ["third star"] = $"combo {Tuner.Share(quick, 0.2f, play => play.LongestCombo)}",
            })]);
        }
    }

    /// <summary>The shortest limit with which the middle player comes far enough; more time never takes him less far.</summary>
    int Fit(TableRow run)
    {
        int low = ShortestLimit, high = LongestLimit;
        while (low < high)
        {
            var limit = (low + high) / 2;
            if (Boards(Play(run, Player.Middle, limit)) >= WantedBoards) high = limit;
            else low = limit + 1;
        }
        return low;
    }

    static double Boards(IEnumerable<Result> results) => results.Average(result => result.Boards);

    List<Result> Play(TableRow run, Player player, int seconds)
    {
        var id = run.Int("stage");
        var read = PuzzleStage.Read(tryOut.Master, PuzzleGameType.Event, id, run.Int("event"))!;
        var stage = read with { Time = read.Time with { Limit = seconds, MaxLimit = seconds } };
        return [.. Enumerable.Range(0, plays).AsParallel().AsOrdered().Select(i =>
        {
            var play = tryOut.Open(stage, id + i);
            var result = player.Play(play, tryOut.Partner, new Random(i));
            return new Result(play.Run.GetClearCount(), result.Score, result.LongestCombo);
        })];
    }
}
