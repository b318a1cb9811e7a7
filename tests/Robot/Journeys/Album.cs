using System.Numerics;

namespace Robot.Journeys;

/// <summary>Leafs through the gallery's album in every way, and makes a postcard: <c>album --pictures out</c>.</summary>
sealed class Album : Journey
{
    static readonly Vector2 Left = new(-240, 250), Right = new(200, 250);

    public override void Run(Driver driver, Arguments arguments)
    {
        new Start().Run(driver, new([]));
        driver.Finish(Scenes.Load("Gallery", single: true));
        while (driver.Find<Text>("pageTitle").Value != "アルバム") driver.Drag(new(-100, 600), new(100, 600));
        Save("opened");

        driver.Drag(Right, Right with { X = 0 }, seconds: 0.15f);
        Save("a page glides", 0.05f);
        Save("second page");
        driver.Wheel(Left, -1);
        Save("third page");

        driver.Tap("れつ");
        driver.Drag(Right, Left);
        Save("lines", 3);

        driver.Tap("じゆう");
        for (var i = 0; i < 8; i++) driver.Drag(Right, Left, seconds: 0.1f);
        Save("beyond the end", 0);
        Save("the end");

        driver.Tap(driver.Find("loopToggle").ScreenRect.Center);
        driver.Drag(Right, Left, seconds: 0.5f);
        Save("round the corner");

        driver.Drag(Vector2.Zero, Vector2.Zero, seconds: 0.6f);
        Save("postcard made", 0.2f);
        if (arguments.Pictures is not { } folder) return;
        foreach (var postcard in Platform.Files.List($"{Platform.Files.DataFolder}/album"))
            File.WriteAllBytes(Path.Combine(folder, Path.GetFileName(postcard)), Platform.Files.Read(postcard));

        void Save(string name, float rest = 1.5f)
        {
            driver.Run(rest);
            if (arguments.Pictures is { } folder) driver.Save(Path.Combine(folder, $"{name}.png"));
        }
    }
}
