namespace Robot.Journeys;

/// <summary>Opens the gallery out of the debug panel and goes back to the title.</summary>
sealed class Debug : Journey
{
    public override void Run(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        driver.Start("Splash");
        player.Wait("tapStartButton");
        driver.Key("F1");
        player.Save("panel");
        player.PressOption("ギャラリー");
        player.Wait("ぶひん");
        player.Save("gallery");
        player.PressOption("ギャラリー");
        player.Wait("tapStartButton");
        player.Save("title");
    }
}
