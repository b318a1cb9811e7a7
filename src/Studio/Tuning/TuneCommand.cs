/*
 * Runs the tuning of stages from selection to written tables. Stages are tuned in parallel by one
 * shared tuner, and the fits are gathered in a concurrent bag. Reporting and writing wait until
 * all are done.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using Studio.Boards;
using Studio.Build;

namespace Studio.Tuning;

/// <summary>Tunes all stages, those of one country or some of these, and the runs of events, and shows where the wanted clear rate is out of reach.</summary>
static class TuneCommand
{
    const int Plays = 200;
    const float Tolerance = 0.1f;

    public static int Run(Workspace workspace, int country, IReadOnlyCollection<int> numbers)
    {
        var clock = Stopwatch.StartNew();
        // Country 0 and an empty list of numbers each mean no restriction; otherwise a stage must
        // meet both.
        var stages = Course.ReadAll(workspace)
            .Where(stage => (country == 0 || stage.Country == country) && (numbers.Count == 0 || numbers.Contains(stage.Number))).ToList();
        var fits = new ConcurrentBag<Tuner.Fit>();
        using (var line = new ProgressLine("Playing stages"))
        {
            var tuner = new Tuner(workspace, Plays);
            Parallel.ForEach(stages, stage =>
            {
                fits.Add(tuner.Tune(stage));
                line.Show($"{fits.Count}/{stages.Count}");
            });
        }
        // Misses in either direction are listed, by stage id because the bag has no order.
        foreach (var fit in fits.Where(fit => MathF.Abs(fit.Wanted - fit.Reached) > Tolerance).OrderBy(fit => fit.Stage.Id))
            Console.WriteLine($"{fit.Stage.Origin}: cleared {fit.Reached:P0} instead of {fit.Wanted:P0}; {fit.Locked:P0} of the boards lock");
        Tuner.Write(workspace, Tuner.Describe(fits));
        // Skipped when single stages were asked for. The number is matched against the event of a
        // run, and 0 takes them all.
        if (numbers.Count == 0) new RunTuner(workspace, Plays).Tune(country);
        Console.WriteLine($"{fits.Count} stages tuned in {clock.Elapsed.TotalSeconds:0} s");
        return 0;
    }
}
