/*
 * Times opening the story with the most distinct speakers against decoding its picture files in
 * parallel. SetUp finds the story and counts how many pictures one opening decodes; Open then
 * drives frames until that many more are decoded. Login precedes each iteration, and End closes
 * the story after it.
 */
using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>Opening the story with the most speakers, against decoding all its pictures in a plain parallel loop.</summary>
[Here(times: 15)]
public class StoryBenchmarks
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    Delivery delivery = null!;
    byte[][] sources = [];
    Task story = Task.CompletedTask;
    int storyId, pictures;

    [GlobalSetup]
    public void SetUp()
    {
        delivery = new();
        delivery.Download();
        var driver = delivery.Driver;
        driver.Finish(MasterManager.Instance.LoadMasterData());
        driver.Start("Template");
        driver.Run(seconds: 1);
        // Loads every story in turn and counts each speaker once, however often they talk.
        var (row, speakers) = DatabaseManager.Instance.StoryMasterTable.All
            .Select(row => (row, Speakers: driver.Finish(AssetDataLoad.LoadStory(row.StoryId))!.talks.Select(talk => talk.characterID).Distinct().ToArray()))
            .MaxBy(entry => entry.Speakers.Length);
        storyId = row.StoryId;

        // The first opening also decodes widgets that stay.
        CountPictures();
        // The login comes between the two counts, as it does before each measured opening, so the
        // second count is the one that Open can expect.
        Close();
        pictures = CountPictures();
        // Read before the next login, while the counter still has the paths that the story used.
        var used = AssetReferenceCounter.Instance.Counter;
        sources = [.. delivery.Pictures.Where(item => used.ContainsKey(item.LoadPath)).Select(Delivery.Source)];
        Console.WriteLine($"Story {storyId} has {speakers.Length} speakers and opens {pictures} pictures from {sources.Length} files.");
    }

    [GlobalCleanup]
    public void CleanUp() => delivery.Dispose();

    [IterationSetup]
    public void Close() => delivery.Login();

    [IterationCleanup]
    public void End()
    {
        TalkManager.Instance?.EndScenario();
        // Open returns while the story may still be running, so its task is driven to the end
        // here, outside the measured time.
        delivery.Driver.Finish(story);
    }

    [Benchmark(Baseline = true)]
    public void Decode() => Parallel.ForEach(sources, static source => Picture.Decode(source));

    [Benchmark]
    public void Open()
    {
        // The counter runs on over the whole process, so the goal is relative: with 500 decoded
        // and 40 expected, Open stops at 540. If fewer came, the loop would not end without the
        // time limit.
        var (start, all) = (TimeProvider.System.GetTimestamp(), delivery.Driver.Counts.PicturesDecoded + pictures);
        story = TalkManager.Play(storyId);
        while (delivery.Driver.Counts.PicturesDecoded < all)
        {
            if (TimeProvider.System.GetElapsedTime(start) > Patience) throw new TimeoutException("The story does not open.");
            delivery.Driver.Loop.Frame(Driver.FrameTime);
        }
    }

    int CountPictures()
    {
        var decoded = delivery.Driver.Counts.PicturesDecoded;
        story = TalkManager.Play(storyId);
        // The number of pictures is not known yet, so a fixed two seconds stand in for a goal.
        delivery.Driver.Run(seconds: 2);
        var opened = delivery.Driver.Counts.PicturesDecoded - decoded;
        End();
        return opened;
    }
}
