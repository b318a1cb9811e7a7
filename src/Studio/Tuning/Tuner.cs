using Puzzles;
using Studio.Boards;
using Studio.Build;

namespace Studio.Tuning;

/// <summary>
/// Lets three players play every stage and fits its time limit and stars: the slow and the middle player clear it at least as often
/// as the curves of its country ask, the second star comes with half of the middle one's clears, the third with a fifth of the quick one's.
/// </summary>
sealed class Tuner(Workspace workspace, int plays)
{
    const int ShortestLimit = 20, LongestLimit = 600;

    /// <summary>Stages that nearly everybody clears leave time to look around.</summary>
    const int EasyLimit = 45;
    const float Easy = 0.9f;

    readonly TryOut tryOut = new(workspace);

    public sealed record Fit(Stage Stage, float Wanted, float Reached, int Seconds, string SecondStar, string ThirdStar, float Locked);

    public Fit Tune(Stage stage)
    {
        float wanted = WantedClears(stage), wantedOfSlow = Curve(stage, "slow");
        var middle = Play(stage, Player.Middle);
        var quick = Play(stage, Player.Quick);
        int seconds = Math.Max(NeededTime(middle, wanted), wantedOfSlow > 0 ? NeededTime(Play(stage, Player.Slow), wantedOfSlow) : 0);
        seconds = Math.Clamp(seconds, wanted >= Easy ? EasyLimit : ShortestLimit, LongestLimit);

        var clears = middle.Where(play => play.IsClear && play.NeededTime < seconds).ToList();
        var fast = quick.Where(play => play.IsClear && play.NeededTime < seconds).ToList();
        string second = $"score {Share(clears, 0.5f, play => Score(play, seconds)) / 100 * 100}";
        string third = (stage.Number % 3) switch
        {
            1 => $"combo {Share(fast, 0.2f, play => play.LongestCombo)}",
            2 => $"time {Share(fast, 0.2f, play => Math.Min((int)play.TimeLeft(seconds), seconds - 2))}",
            _ => $"score {Share(fast, 0.2f, play => Score(play, seconds)) / 100 * 100}",
        };
        return new(stage, wanted, clears.Count / (float)plays, seconds, second, third, middle.Count(play => !play.IsClear) / (float)plays);
    }

    /// <summary>The shortest limit with which this share of the plays ends well, as far as the boards allow it.</summary>
    static int NeededTime(IReadOnlyCollection<PlayResult> plays, float share)
    {
        float[] needs = [.. plays.Where(play => play.IsClear).Select(play => play.NeededTime).Order()];
        return needs.Length == 0 ? LongestLimit : (int)MathF.Ceiling(needs[Math.Clamp((int)(share * plays.Count) - 1, 0, needs.Length - 1)]);
    }

    List<PlayResult> Play(Stage stage, Player player)
    {
        var row = PuzzleStage.Read(tryOut.Master, PuzzleGameType.Normal, stage.Id)! with { Time = new(10_000, 1_000_000) };
        var random = new Random(stage.Id);
        return [.. Enumerable.Range(0, plays).Select(i => player.Play(tryOut.Open(row, stage.Id + i), random))];
    }

    int Score(PlayResult play, int limit) => play.Score + (int)(MathF.Floor(play.TimeLeft(limit)) * tryOut.Master.UserDefineMasterTable.GetPuzzleRemainingTimeScore);

    /// <summary>The value that this share of the plays reaches.</summary>
    public static int Share<TPlay>(IReadOnlyCollection<TPlay> plays, float share, Func<TPlay, int> value) =>
        plays.Count == 0 ? 0 : plays.Select(value).OrderDescending().ElementAt((int)(plays.Count * share));

    /// <summary>How often the middle player shall clear a stage: every tenth one is harder than its country's curve, the next two are easier.</summary>
    float WantedClears(Stage stage)
    {
        if (stage.Line.Has("clear")) return stage.Line.Int("clear") / 100f;
        float failures = (stage.Number % 10) switch { 0 => 1.3f, 1 or 2 => 0.8f, _ => 1 };
        return 1 - failures * (1 - Curve(stage, "clear"));
    }

    float Curve(Stage stage, string player)
    {
        var curve = workspace.Table("stages/curves.csv").Rows.Where(line => line.Int("country") == stage.Country)
            .Select(line => (Stage: line.Int("stage"), Share: line.Int(player) / 100f)).ToList();
        var (from, to) = curve.Zip(curve.Skip(1)).First(part => stage.Number <= part.Second.Stage);
        return float.Lerp(from.Share, to.Share, (stage.Number - from.Stage) / (float)(to.Stage - from.Stage));
    }

    /// <summary>What was found, for the line of the stage.</summary>
    public static IEnumerable<(Origin Line, Dictionary<string, string> Cells)> Describe(IEnumerable<Fit> fits) => fits.Select(fit => (fit.Stage.Origin,
        new Dictionary<string, string> { ["seconds"] = $"{fit.Seconds}", ["second star"] = fit.SecondStar, ["third star"] = fit.ThirdStar }));

    /// <summary>Writes new values into lines of the stage sources, where a person may change them.</summary>
    public static void Write(Workspace workspace, IEnumerable<(Origin Line, Dictionary<string, string> Cells)> changes)
    {
        foreach (var file in changes.GroupBy(change => change.Line.File))
        {
            string path = workspace.PathOf(file.Key);
            string[] lines = File.ReadAllLines(path);
            string[] headings = lines[0].Split(',');
            foreach (var (line, values) in file)
            {
                string[] cells = lines[line.Line - 1].Split(',');
                foreach (var (heading, value) in values) cells[Array.IndexOf(headings, heading)] = value;
                lines[line.Line - 1] = string.Join(',', cells);
            }
            File.WriteAllLines(path, lines);
        }
    }
}
