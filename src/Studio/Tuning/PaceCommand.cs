/*
 * Checks the pace of the game by simulation. Run reads the wanted times, lets owners with
 * different seeds live in parallel on one shared database and one set of stage odds, then compares
 * the median time of each level with the wanted one. The result is 1 when a level is too far off
 * or an owner ran out of work, otherwise 0.
 */
using System.Collections.Concurrent;
using Studio.Build;

namespace Studio.Tuning;

/// <summary>Lets simulated owners run their restaurants, and compares the times of their expansions with the wanted ones.</summary>
static class PaceCommand
{
    /// <summary>
    /// Being odd, it leaves a true middle: index 7 has seven times on either side.
    /// </summary>
    const int Owners = 15;
    const double Tolerance = 0.25;

    public static int Run(Workspace workspace)
    {
        var wanted = workspace.Table("restaurants/pace.csv").Rows
            .ToDictionary(line => (Country: line.Int("country"), Level: line.Int("level")), line => TimeSpan.FromMinutes(line.Int("minutes")));
        // Runs past the last wanted time by the tolerance, so that a late but acceptable level is
        // still reached: 10 days become 13.
        var days = (int)Math.Ceiling(wanted.Values.Max().TotalDays * (1 + Tolerance));
        var (master, odds) = (workspace.Master.Build(), new StageOdds(workspace));
        var owners = new ConcurrentBag<Owner>();
        using (var line = new ProgressLine("Running restaurants"))
            Parallel.For(0, Owners, seed =>
            {
                var owner = new Owner(master, odds, seed);
                owner.Live(days);
                owners.Add(owner);
                line.Show($"{owners.Count}/{Owners}");
            });

        var isGood = true;
        foreach (var level in owners.SelectMany(owner => owner.Levels.Keys).Concat(wanted.Keys).Distinct().Order())
        {
            // A level never reached counts as MaxValue and sorts last, so the middle is MaxValue
            // once eight owners miss it.
            var times = owners.Select(owner => owner.Levels.GetValueOrDefault(level, TimeSpan.MaxValue)).Order().ToList();
            var middle = times[Owners / 2];
            // With 10 hours wanted, 12 pass (0.2) and 13 do not (0.3).
            bool isWanted = wanted.TryGetValue(level, out var aim), isOff = isWanted && (middle == TimeSpan.MaxValue || Math.Abs(middle / aim - 1) > Tolerance);
            Console.WriteLine($"country {level.Country} level {level.Level,2} after {Words(middle)}, the first after {Words(times[0])}, the last after {Words(times[^1])}{(isWanted ? $", wanted {Words(aim)}" : "")}{(isOff ? ", TOO FAR OFF" : "")}");
            isGood &= !isOff;
        }
        foreach (var idle in owners.Select(owner => owner.Idle).OfType<string>().Distinct())
        {
            Console.WriteLine($"No order to work on: {idle}");
            isGood = false;
        }
        return isGood ? 0 : 1;
    }

    static string Words(TimeSpan time) => time switch
    {
        { TotalDays: > 1000 } => "never",
        { TotalHours: < 2 } => $"{time.TotalMinutes:0} minutes",
        { TotalDays: < 2 } => $"{time.TotalHours:0} hours",
        _ => $"{time.TotalDays:0.0} days",
    };
}
