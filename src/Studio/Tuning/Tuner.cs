using Studio.Boards;
using Studio.Build;

namespace Studio.Tuning;

/// <summary>
/// Lets three players play every stage and fits its time limit and stars: the slow and the middle player clear it at least as often
/// as the curves of its country ask, the second star comes with half of the middle one's clears, the third with a fifth of the quick one's.
/// </summary>
sealed class Tuner
{
    const int ShortestLimit = 30, LongestLimit = 600;

    /// <summary>Stages that nearly everybody clears leave time to look around.</summary>
    const int EasyLimit = 45;
    const float Easy = 0.9f;

    const int FirstStages = 10;
    const int FirstLesson = 20, LastLesson = 70;

    readonly Workspace workspace;
    readonly int plays;
    readonly TryOut tryOut;
    readonly PuzzleRules rules;

    public Tuner(Workspace workspace, int plays)
    {
        (this.workspace, this.plays, tryOut) = (workspace, plays, new(workspace));
        rules = PuzzleRules.Read(tryOut.Master.UserDefineMasterTable);
    }

    public sealed record Fit(Stage Stage, float Wanted, float Reached, int Seconds, string SecondStar, string ThirdStar, float Locked);

    public Fit Tune(Stage stage)
    {
        float wanted = WantedClears(stage), wantedOfSlow = Curve(stage, "slow");
        var middle = Play(stage, Player.Middle);
        var quick = Play(stage, Player.Quick);
        var seconds = Math.Max(NeededTime(middle, wanted), wantedOfSlow > 0 ? NeededTime(Play(stage, Slow(stage)), wantedOfSlow) : 0);
        seconds = Math.Clamp(seconds, wanted >= Easy ? EasyLimit : ShortestLimit, LongestLimit);

        var clears = middle.Where(play => play.IsClear && play.NeededTime < seconds).ToList();
        var fast = quick.Where(play => play.IsClear && play.NeededTime < seconds).ToList();
        var second = $"score {ScoreGoal(stage, clears, 0.5f, 0.25f)}";
        var third = (stage.Number % 3) switch
        {
            1 => $"combo {Share(fast, 0.2f, play => play.LongestCombo)}",
            2 => $"time {Share(IsFirst(stage) ? clears : fast, 0.2f, play => Math.Min((int)play.TimeLeft(seconds), seconds - 2))}",
            _ => $"score {ScoreGoal(stage, fast, 0.2f, 0.5f)}",
        };
        return new(stage, wanted, clears.Count / (float)plays, seconds, second, third, middle.Count(play => !play.IsClear) / (float)plays);
    }

    /// <summary>The shortest limit with which this share of the plays ends well, as far as the boards allow it.</summary>
    static int NeededTime(IReadOnlyCollection<PlayResult> plays, float share)
    {
        float[] needs = [.. plays.Where(play => play.IsClear).Select(play => play.NeededTime).Order()];
        return needs.Length == 0 ? LongestLimit : (int)MathF.Ceiling(needs[Math.Clamp((int)(share * plays.Count) - 1, 0, needs.Length - 1)]);
    }

    public List<PlayResult> Play(Stage stage, Player player)
    {
        var row = PuzzleStage.Read(tryOut.Master, PuzzleGameType.Normal, stage.Id)! with { Time = new(10_000, 1_000_000) };
        var random = new Random(stage.Id);
        return [.. Enumerable.Range(0, plays).Select(i => player.Play(tryOut.Open(row, stage.Id + i), tryOut.Partner, random))];
    }

    /// <summary>
    /// The score that this share of the plays reaches. The first boards are so small that all plays score alike; there a part of
    /// what one combo can add is enough.
    /// </summary>
    int ScoreGoal(Stage stage, IReadOnlyCollection<PlayResult> plays, float share, float partOfCombo)
    {
        int pairs = PuzzleStage.Read(tryOut.Master, PuzzleGameType.Normal, stage.Id)!.Boards[0].Pairs, best = rules.BestScore(pairs);
        if (IsFirst(stage))
            best = (int)float.Lerp(pairs * rules.PairScore(1, 0), best, partOfCombo);
        return Math.Min(Share(plays, share, play => play.Score), best) / 100 * 100;
    }

    /// <summary>The value that this share of the plays reaches.</summary>
    public static int Share<TPlay>(IReadOnlyCollection<TPlay> plays, float share, Func<TPlay, int> value) =>
        plays.Count == 0 ? 0 : plays.Select(value).OrderDescending().ElementAt((int)(plays.Count * share));

    /// <summary>Here everybody is a beginner: a combo counts less, and the clock asks no more than the middle player can give.</summary>
    static bool IsFirst(Stage stage) => stage is { Country: RulesDefine.DEFAULT_COUNTRY, Number: <= FirstStages };

    /// <summary>Practice makes the slow player quicker in time, until he finds pairs as soon as the middle one.</summary>
    static Player Slow(Stage stage)
    {
        var practice = Math.Clamp((stage.Number - FirstLesson) / (float)(LastLesson - FirstLesson), 0, 1);
        return Player.Slow with { SecondsForAPair = float.Lerp(Player.Slow.SecondsForAPair, Player.Middle.SecondsForAPair, practice) };
    }

    /// <summary>How often the middle player shall clear a stage: every tenth one is harder than its country's curve, the next two are easier.</summary>
    float WantedClears(Stage stage)
    {
        if (stage.Line.Has("clear")) return stage.Line.Int("clear") / 100f;
        var failures = (stage.Number % 10) switch { 0 => 1.3f, 1 or 2 => 0.8f, _ => 1 };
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
            var path = workspace.PathOf(file.Key);
            var lines = File.ReadAllLines(path);
            var headings = lines[0].Split(',');
            foreach (var (line, values) in file)
            {
                var cells = lines[line.Line - 1].Split(',');
                foreach (var (heading, value) in values) cells[Array.IndexOf(headings, heading)] = value;
                lines[line.Line - 1] = string.Join(',', cells);
            }
            File.WriteAllLines(path, lines);
        }
    }
}
