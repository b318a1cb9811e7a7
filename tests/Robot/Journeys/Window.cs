namespace Robot.Journeys;

/// <summary>A short walk that proves a window: <c>window seen.png --window</c> fails if nothing was drawn.</summary>
sealed class Window : Journey
{
    public override bool NeedsWords => true;

    public override void Run(Driver driver, Arguments arguments)
    {
        if (arguments.Words is not [var file]) throw new ArgumentException("Expected the picture's file.");
        driver.Start("Gallery");
        driver.Run(seconds: 1);
        driver.Tap("nextButton");
        driver.Run(seconds: 0.5f);
        driver.Tap("previousButton");
        driver.Run(seconds: 0.5f);
        driver.Save(file);

        var pixels = Engine.Picture.Decode(File.ReadAllBytes(file)).Pixels;
        var colors = new HashSet<Color>();
        foreach (var color in pixels) colors.Add(color);
        if (colors.Count < 100) throw new InvalidOperationException($"The window is empty: {colors.Count} colours.");
    }
}
