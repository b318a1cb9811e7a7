using System.Numerics;

namespace Robot.Journeys;

/// <summary>Leafs through the gallery's album in every way: <c>album --pictures out</c>.</summary>
sealed class Album : Journey
{
    public override void Run(Driver driver, Arguments arguments)
    {
        new Start().Run(driver, new([]));
        driver.Finish(Scenes.Load("Gallery", single: true));
        while (driver.Find<Text>("pageTitle").Value != "アルバム") driver.Tap("previousButton");
        Save("rest");
        driver.Drag(new(200, 250), new(-140, 250), seconds: 0.15f);
        Save("glide", 0.05f);
        Save("glided", 0.1f);
        Save("next");
        for (var i = 0; i < 7; i++) driver.Drag(new(200, 250), new(-140, 250), seconds: 0.15f);
        Save("end");
        driver.Tap(driver.Find("loopToggle").ScreenRect.Center);
        Save("loop");
        driver.Drag(new(200, 250), new(-140, 250), seconds: 0.15f);
        Save("wrapping", 0.05f);
        Save("wrapped");
        driver.Drag(new(200, 250), new(200, 250), seconds: 0.6f);
        Save("saved", 0.3f);
        if (arguments.Pictures is { } pictures) File.WriteAllBytes(Path.Combine(pictures, "postcard.png"), Platform.Files.Read($"{Platform.Files.DataFolder}/album/1000201.png"));
        driver.Drag(new(200, 600), new(100, 600));
        Save("flicked");

        void Save(string name, float rest = 2)
        {
            driver.Run(rest);
            if (arguments.Pictures is { } folder) driver.Save(Path.Combine(folder, $"{name}.png"));
        }
    }
}
