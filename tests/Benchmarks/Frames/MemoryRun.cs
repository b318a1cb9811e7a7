using Robot.Journeys;

namespace Benchmarks;

/// <summary>
/// Somebody who has cleared everything presses whatever he finds: what each screen leaves behind would add up.
/// <c>dotnet run --project tests/Benchmarks -- memory</c> plays ten minutes in a window, or as many as the number behind it says.
/// </summary>
static class MemoryRun
{
    const int SamplesAMinute = 12;

    public static void Run(int minutes)
    {
        var output = Console.Out;
        Console.SetOut(TextWriter.Null);
        var samples = new List<long>();
        WindowRun.InProfile(profile =>
        {
            for (Journey? journey = new Wander(); journey is not null; journey = journey.AfterRestart)
            {
                journey.Prepare(profile);
                samples.Clear();
                WindowRun.With(profile, driver =>
                {
                    using var sampling = new Timer(_ => samples.Add(Environment.WorkingSet / 1_000_000), null, TimeSpan.Zero, TimeSpan.FromMinutes(1) / SamplesAMinute);
                    journey.Run(driver, new([$"minutes={minutes}", "--rich"]));
                }, inWindow: true);
            }
        });
        Console.SetOut(output);
        Console.WriteLine("MB in each minute, middle and most:");
        foreach (var minute in samples.Chunk(SamplesAMinute)) Console.WriteLine($"{minute.Order().ElementAt(minute.Length / 2),6}{minute.Max(),6}");
        Console.WriteLine($"The most is {samples.Max()} MB; the aim is 700.");
    }
}
