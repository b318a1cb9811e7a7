namespace Robot.Journeys;

/// <summary>Goes to what the debug panel opens and back again: gallery, API test and figures, before the login and at home.</summary>
sealed class Debug : Journey
{
    public override void Run(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        driver.Start("TestApi");
        player.Wait("customButton");
        player.Save("api-first");
        driver.Key("Escape");
        player.Wait("tapStartButton");
        driver.Key("F1");
        player.Save("panel");
        player.PressOption("ギャラリー");
        player.Wait("ぶひん");
        player.Save("gallery");
        player.PressOption("ギャラリー");
        player.Wait("tapStartButton");
        player.Save("title");
        player.PressOption("Model確認");
        player.Wait("titleButton");
        player.Save("figures-none");
        player.Press("titleButton", "tapStartButton");

        new Start().Run(driver, new([]));
        player.PressOption("API確認");
        player.Wait("customButton");
        player.Press("button");
        player.Save("api");
        driver.Key("Escape");
        player.Wait("puzzleButton");
        player.Save("home");
        driver.Key("F1");
        for (var page = 1; page <= 4; page++)
        {
            player.Save($"panel-{page}");
            driver.Wheel(default, -12);
        }
    }
}
