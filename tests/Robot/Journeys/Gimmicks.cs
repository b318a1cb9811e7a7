namespace Robot.Journeys;

/// <summary>Plays a stage with each gimmick to its end: <c>gimmicks --pictures out</c>.</summary>
sealed class Gimmicks : Journey
{
    /// <summary>The queue with its car, the birds, the conveyor and the food box.</summary>
    static readonly int[] Stages = [10200016, 10200020, 10200021, 10200026];

    public override void Run(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        new Start().Run(driver, new([]));
        foreach (var stage in Stages)
        {
            new PuzzleOptions { StageId = stage }.Play();
            driver.Run(seconds: 3);
            new PuzzleHands(driver, player).TakeAll();
        }
    }
}
