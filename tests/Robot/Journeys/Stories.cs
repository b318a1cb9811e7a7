using System.Numerics;
using SkiaSharp;

namespace Robot.Journeys;

/// <summary>
/// Plays all stories, or those whose ids are given, and saves each as a strip of its lines: <c>stories 102005 --pictures out</c>.
/// </summary>
sealed class Stories : Journey
{
    const int MostLines = 20;

    /// <summary>So many frames after a tap the next line's text begins at the latest.</summary>
    const int MostFrames = 5;

    public override void Run(Driver driver, Arguments arguments)
    {
        new Start().Run(driver, new([]));
        SceneCustomBase.Go(SceneName.TALK_LIST).Forget();
        driver.Until(() => driver.Shows("tabController"));
        driver.Run(seconds: 1);
        var masters = DatabaseManager.Instance;
        var stories = masters.StoryMasterTable.All.Select(story => (story.StoryId, IsEvent: false))
            .Concat(masters.EventStoryMasterTable.All.Select(story => (story.StoryId, IsEvent: true)))
            .Where(story => arguments.Words is [] || arguments.Words.Contains($"{story.StoryId}"));
        var alive = new List<LifeCounts>();
        foreach (var (id, isEvent) in stories)
        {
            Play(driver, id, isEvent, arguments.Pictures);
            driver.Run(seconds: 1.5f);
            // The music may still be fading.
            driver.Until(() => driver.Counts.Tweens == 0);
            alive.Add(driver.Counts);
        }
        if (alive.Count < 2) return;
        Console.WriteLine($"After {alive.Count} stories there are {Lives(alive[^1])}; after the second one there were {Lives(alive[1])}.");
        if (Lives(alive[^1]) != Lives(alive[1])) throw new InvalidOperationException("Stories leave something behind.");

        static string Lives(LifeCounts counts) => $"{counts.Nodes} nodes, {counts.Tweens} tweens and {counts.Subscriptions} subscriptions";
    }

    static void Play(Driver driver, int id, bool isEvent, string? folder)
    {
        using var strip = new Strip();
        var lines = driver.Finish(AssetDataLoad.LoadStory(id))!.talks;
        var story = TalkManager.Play(id, isEvent);
        driver.Run(seconds: 2.5f);
        if (folder is not null) strip.Add(Screen.Capture());
        driver.Tap(Vector2.Zero);
        driver.Run(seconds: 0.3f);
        var decoded = driver.Counts.PicturesDecoded;
        for (var line = 0; !story.IsCompleted; line++)
        {
            if (line > MostLines) throw new InvalidOperationException($"Story {id} does not end.");
            driver.Run(seconds: 0.6f);
            if (story.IsCompleted) break;
            // The first tap lets a long line stand whole.
            if (!driver.Shows("nextMark")) driver.Tap(Vector2.Zero);
            if (folder is not null) strip.Add(Screen.Capture());
            if (line == 1)
            {
                // The light of the last tap has to go first.
                driver.Run(seconds: 1);
                Rounds.CheckQuiet(driver, $"a whole line of story {id}");
            }
            driver.Tap(Vector2.Zero);
            // Effects have no text that could begin.
            if (line + 1 >= lines.Count || lines[line + 1].talkText == "") continue;
            for (var frames = 1; driver.Shows("nextMark"); frames++)
            {
                if (frames > MostFrames) throw new InvalidOperationException($"Story {id} lets line {line + 2} wait.");
                driver.Frames(1);
            }
        }
        if (driver.Counts.PicturesDecoded > decoded) throw new InvalidOperationException($"Story {id} decodes pictures between its lines.");
        if (folder is not null) strip.Save(Path.Combine(folder, $"{id}.png"));
    }

    /// <summary>Pictures side by side, in several rows.</summary>
    sealed class Strip : IDisposable
    {
        const int Width = 300, Columns = 5;

        /// <summary>The part of the screen where all happens.</summary>
        static readonly SKRect Part = new(0, 0.2f, 1, 0.96f);

        readonly List<SKImage> pictures = [];

        public void Add(Engine.Picture picture) => pictures.Add(SKImage.FromEncodedData(picture.ToPng()));

        public void Save(string file)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            var height = (int)(Width * pictures[0].Height * Part.Height / pictures[0].Width);
            using var surface = SKSurface.Create(new SKImageInfo(Width * Columns, height * ((pictures.Count + Columns - 1) / Columns)));
            for (var i = 0; i < pictures.Count; i++)
            {
                var (size, place) = (pictures[i].Height, SKRect.Create(i % Columns * Width, i / Columns * height, Width, height));
                surface.Canvas.DrawImage(pictures[i], new SKRect(0, Part.Top * size, pictures[i].Width, Part.Bottom * size), place, new SKSamplingOptions(SKCubicResampler.Mitchell));
            }
            using var whole = surface.Snapshot();
            using var data = whole.Encode(SKEncodedImageFormat.Png, 100);
            File.WriteAllBytes(file, data.ToArray());
        }

        public void Dispose() => pictures.ForEach(picture => picture.Dispose());
    }
}
