namespace Robot.Journeys;

/// <summary>Tries everything on the gallery's pages about sounds, connections and the framework: <c>connection --pictures out</c>.</summary>
sealed class Connection : Journey
{
    public override void Run(Driver driver, Arguments arguments)
    {
        new Start().Run(driver, new([]));
        driver.Finish(Scenes.Load("Gallery", single: true));

        Open("おと");
        driver.Tap("タイトル");
        driver.Run(seconds: 2);
        driver.Tap("にほん");
        Save("change of music", 0.3f);
        driver.Run(seconds: 5);
        driver.Tap("ここから 8びょう");
        driver.Tap("ちいさく");
        foreach (var sound in new[] { "おちる", "もどる", "おわる", "おわる", "おわる", "フィーバー", "ゆっくり" }) driver.Tap(sound);
        Save("many sounds", 0.8f);

        Open("つうしん");
        driver.Tap("ヘルプ");
        Save("loading", 0.2f);
        driver.Run(seconds: 1);
        driver.Tap("みる");
        Save("reply", 1);
        driver.Tap(driver.Find("replyDialog/closeButton").ScreenRect.Center);
        driver.Tap("あつめる");
        driver.Until(() => driver.Shows("なおして つづける"));
        Save("false file", 1);
        driver.Tap("なおして つづける");
        driver.Until(() => driver.Shows("ぜんぶ そろいました。"));
        driver.Tap("10びょうご");
        Save("all files", 1);

        Open("しくみ");
        driver.Run(seconds: 1);
        driver.Tap(driver.Find("bindToggle").ScreenRect.Center);
        foreach (var button in driver.Find("pageHolder").All<Button>().Where(static button => button.Node.Name == "moreButton"))
            driver.Tap(button.Node.ScreenRect.Center);
        driver.Drag(new(200, -430), new(-200, -430), seconds: 0.2f);
        Save("values and bundles", 1);

        void Open(string title)
        {
            while (driver.Find<Text>("pageTitle").Value != title) driver.Tap("nextButton");
        }

        void Save(string name, float rest)
        {
            driver.Run(rest);
            if (arguments.Pictures is { } folder) driver.Save(Path.Combine(folder, $"{name}.png"));
        }
    }
}
