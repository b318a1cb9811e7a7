using System.Numerics;
using Database;
using SkiaSharp;
using Stories;

namespace Robot.Journeys;

/// <summary>
/// Plays all stories, or those whose ids are given, and saves each as a strip of its lines: <c>stories 102005 --pictures out</c>.
/// </summary>
sealed class Stories : Journey
{
    const int MostLines = 20;

    /// <summary>Seconds until the longest line has been fed, with the fade before the first one.</summary>
    const float SlowestLine = 3.3f;

    public override void Run(Driver driver, Arguments arguments)
    {
        new Start().Run(driver, new([]));
        driver.Run(seconds: 1);
        var masters = DatabaseManager.Instance;
        var stories = masters.StoryMasterTable.All.Select(story => (story.StoryId, IsEvent: false))
            .Concat(masters.EventStoryMasterTable.All.Select(story => (story.StoryId, IsEvent: true)))
            .Where(story => arguments.Words is [] || arguments.Words.Contains($"{story.StoryId}"));
        foreach (var (id, isEvent) in stories) Play(driver, id, isEvent, arguments.Pictures);
    }

    static void Play(Driver driver, int id, bool isEvent, string? folder)
    {
        using var strip = new Strip();
        var story = TalkManager.Play(id, isEvent);
        driver.Run(seconds: 2.5f);
        if (folder is not null) strip.Add(Screen.Capture());
        driver.Tap(Vector2.Zero);
        for (var line = 0; TalkManager.Instance is not null; line++)
        {
            if (line > MostLines) throw new InvalidOperationException($"Story {id} does not end.");
            driver.Run(seconds: SlowestLine);
            if (folder is not null) strip.Add(Screen.Capture());
            driver.Tap(Vector2.Zero);
        }
        driver.Finish(story);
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
