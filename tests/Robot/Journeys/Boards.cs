namespace Robot.Journeys;

/// <summary>Takes a picture of each board as a player first sees it: <c>boards country=2 from=1 to=30 --pictures out</c>.</summary>
sealed class Boards : Journey
{
    public override void Run(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        new Start().Run(driver, new([]));
        for (var stage = arguments.Number("from", 1); stage <= arguments.Number("to", 30); stage++)
        {
            new PuzzleOptions { StageId = (100 + arguments.Number("country", 2)) * 100_000 + stage }.Play();
            driver.Run(seconds: 1);
            driver.Until(() => driver.Shows("itemButtonPoint") && driver.Find<CustomButton>("menuButton").Interactable);
            player.Save($"stage-{stage}", rest: 0.3f);
        }
    }
}
