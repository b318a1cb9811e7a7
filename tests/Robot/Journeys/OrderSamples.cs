namespace Robot.Journeys;

/// <summary>Shows the cards, dialogs and cut-ins of a restaurant's orders with made-up ones: <c>ordersamples --pictures out</c>.</summary>
sealed class OrderSamples : Journey
{
    public override void Run(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        new Start().Run(driver, new([]));
        // Questions are only asked while a screen is there.
        foreach (var scene in Scenes.All.Where(scene => scene.Name is "Home" or "Restaurant")) scene.Node.Visible = false;
        driver.Finish(Scenes.Load("Gallery"));
        while (!driver.Shows("sampleText"))
        {
            driver.Run(seconds: 0.1f);
            driver.Tap("previousButton");
        }
        var first = driver.Find<Text>("sampleText").Value;
        do
        {
            var name = driver.Find<Text>("sampleText").Value;
            player.Save(name, rest: 1.2f);
            if (!DialogManager.Instance.IsOpen) player.Save($"{name}-2", rest: 1.2f);
            DialogManager.Instance.CurrentShowDialog?.Hide();
            driver.Run(seconds: 4);
            if (driver.Shows("backGroundButton")) driver.Tap("backGroundButton");
            driver.Run(seconds: 1);
            driver.Tap("nextSampleButton");
        }
        while (driver.Find<Text>("sampleText").Value != first);
    }
}
