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
        driver.Frames(3);
        var n = 0;
        Save("opened", 0);
        Save("opened2", 0.1f);
        Save("rest");
        driver.Drag(new(200, 250), new(60, 250), seconds: 0.15f);
        for (var i = 0; i < 25; i++)
        {
            Console.Write($"{driver.Find<Scroll>("photoList").Offset:0} ");
            driver.Frames(1);
            if (i is 2 or 6) Save($"glide{i}", 0);
        }
        driver.Run(1);
        driver.Tap("れつ");
        driver.Run(0.3f);
        driver.Drag(new(200, 250), new(-40, 250), seconds: 0.15f);
        for (var i = 0; i < 90; i++)
        {
            Console.Write($"{driver.Find<Scroll>("photoList").Offset:0} ");
            driver.Frames(1);
        }
        Save("line");
        driver.Tap("じゆう");
        driver.Run(0.3f);
        for (var i = 0; i < 5; i++) driver.Drag(new(200, 250), new(-300, 250), seconds: 0.1f);
        Save("freeEnd", 0);
        driver.Run(3);
        for (var i = 0; i < 5; i++) driver.Drag(new(200, 250), new(-300, 250), seconds: 0.1f);
        Save("freeEnd2", 3);
        driver.Tap(driver.Find("loopToggle").ScreenRect.Center);
        driver.Run(1);
        driver.Drag(new(200, 250), new(100, 250), seconds: 0.5f);
        Save("freeWrap");
        driver.Drag(new(200, 250), new(200, 250), seconds: 0.6f);
        Save("flash", 0.02f);
        Save("saved", 0.3f);

        void Save(string name, float rest = 2)
        {
            driver.Run(rest);
            if (arguments.Pictures is { } folder) driver.Save(Path.Combine(folder, $"{++n:00}-{name}.png"));
        }
    }
}
