namespace Robot.Journeys;

/// <summary>Turns all pages of the gallery, and all restaurants and effects of the puzzle: <c>gallery --pictures out</c>.</summary>
sealed class Gallery : Journey
{
    public override void Run(Driver driver, Arguments arguments)
    {
        new Start().Run(driver, new([]));
        driver.Finish(Scenes.Load("Gallery", single: true));
        Turn(driver, "pageTitle", "nextButton", Save);
        driver.Tap("previousButton");
        Turn(driver, "levelText", "nextLevelButton", Save);
        driver.Tap("previousButton");
        Turn(driver, "effectText", "nextEffectButton", rest: 0, seen: effect =>
        {
            for (var i = 0; i < 9; i++, driver.Run(seconds: 0.55f)) Save($"{effect} {i}");
        });

        void Save(string title)
        {
            if (arguments.Pictures is { } folder) driver.Save(Path.Combine(folder, $"{title}.png"));
        }
    }

    /// <summary>Goes on until the first page is back.</summary>
    static void Turn(Driver driver, string title, string next, Action<string> seen, float rest = 2)
    {
        var first = driver.Find<Text>(title).Value;
        do
        {
            driver.Run(seconds: rest);
            seen(driver.Find<Text>(title).Value);
            driver.Tap(next);
        }
        while (driver.Find<Text>(title).Value != first);
    }
}
