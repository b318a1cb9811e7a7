namespace Robot.Journeys;

/// <summary>Goes through all that concerns the player and others: <c>players --pictures out</c>.</summary>
sealed class Players : Journey
{
    public override void Run(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        new Start().Run(driver, new([]));
        SaveCards(driver, player);
    }

    /// <summary>Films how each card comes, and keeps its look at rest.</summary>
    static void SaveCards(Driver driver, Player player)
    {
        driver.Finish(Scenes.Load("Gallery", single: true));
        while (!driver.Shows("nextCardButton")) driver.Tap("previousButton");
        for (var card = 1; card <= 3; card++)
        {
            for (var i = 1; i <= 9; i++) player.Save($"card-{card}-in-{i}", rest: 0.15f);
            for (var count = 0; count < 3; count++)
            {
                driver.Run(seconds: 2);
                player.Save($"card-{card}-{count}", rest: 0);
                driver.Tap("nextCardButton");
                driver.Run(seconds: 0.3f);
            }
        }
    }
}
