namespace Robot.Journeys;

/// <summary>
/// Loses a stage with too few crystals for a continue, comes back with enough, goes on, looks at another window, switches the sounds
/// off and wins; they stay off after a restart: <c>ends --pictures out</c>.
/// </summary>
sealed class Ends : Journey
{
    const int Price = 25;

    public override Journey? AfterRestart => new Lose();

    public override void Run(Driver driver, Arguments arguments) => new Start().Run(driver, new([]));

    public static void SetCrystals(string dataFolder, int crystals) =>
        ChangePlayer(dataFolder, state => (state.SuUserParam!.StoneFree, state.SuUserParam.StonePurchase) = (crystals, 0));

    public static void ExpectCrystals(int crystals)
    {
        var held = UserDataCache.Instance.UserData.SuUserParam!.GetCurrentStone();
        if (held != crystals) throw new InvalidOperationException($"{held} crystals are left, not {crystals}.");
    }

    /// <summary>Starts the next stage from "Home" and lets its time run out.</summary>
    public static Player TimeUp(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        driver.Start("Splash");
        player.Press("puzzleButton", "startButton");
        player.Press("startButton", "itemButtonPoint");
        driver.Until(() => driver.Find<CustomButton>("menuButton").Interactable);
        Scenes.AllOf<PuzzleMain>().Single().Options!.Time = 1;
        player.Wait("payButton");
        player.Save("time-up");
        return player;
    }

    sealed class Lose : Journey
    {
        public override Journey? AfterRestart => new GoOn();

        public override void Prepare(string dataFolder) => SetCrystals(dataFolder, Price - 1);

        public override void Run(Driver driver, Arguments arguments)
        {
            var player = TimeUp(driver, arguments);
            player.Press("payButton", "とじる");
            player.Save("too-few");
            player.Press("とじる", "payButton");
            player.Press("homeButton", "puzzleButton");
            player.Press("frameHeart/plusButton", "advertisingButton");
            player.Save("hearts");
            ExpectCrystals(Price - 1);
        }
    }

    sealed class GoOn : Journey
    {
        public override Journey? AfterRestart => new Silence();

        public override void Prepare(string dataFolder) => SetCrystals(dataFolder, Price);

        public override void Run(Driver driver, Arguments arguments)
        {
            var player = TimeUp(driver, arguments);
            player.Press("payButton", "closeButton");
            player.Save("recovered");
            player.Press("closeButton");
            driver.Until(() => driver.Find<CustomButton>("menuButton").Interactable);
            driver.LoseFocus();
            player.Wait("一時停止中");
            player.Press("toggleBgm");
            player.Press("toggleSe");
            player.Save("pause");
            driver.Key("Escape");
            new PuzzleHands(driver, player).TakeAll();
            player.Press("nextButton", "homeButton");
            player.Save("result", rest: 3);
            player.Press("homeButton", "puzzleButton");
            ExpectCrystals(0);
        }
    }

    sealed class Silence : Journey
    {
        public override void Run(Driver driver, Arguments arguments)
        {
            driver.Start("Splash");
            new Player(driver, arguments).Press("puzzleButton", "startButton");
            if (driver.Sounds.Count == 0 || driver.Sounds.Any(sound => sound.Volume > 0)) throw new InvalidOperationException("The sounds are back after a restart.");
        }
    }
}
