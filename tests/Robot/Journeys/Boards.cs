namespace Robot.Journeys;

/// <summary>Takes a picture of each board as a player first sees it: <c>boards country=2 from=1 to=30 --pictures out</c>.</summary>
sealed class Boards : Journey
{
    public override void Run(Driver driver, Arguments arguments)
    {
        int Number(string name, int otherwise) => arguments.Values.TryGetValue(name, out var value) ? int.Parse(value) : otherwise;
        var player = new Player(driver, arguments);
        new Start().Run(driver, new([]));
        for (var stage = Number("from", 1); stage <= Number("to", 30); stage++)
        {
            new PuzzleOptions { StageId = (100 + Number("country", 2)) * 100_000 + stage }.Play();
            driver.Run(seconds: 1);
            driver.Until(() => driver.Shows("itemButtonPoint") && driver.Find<CustomButton>("menuButton").Interactable);
            player.Save($"stage-{stage}", rest: 0.3f);
        }
    }
}
