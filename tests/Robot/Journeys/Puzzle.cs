namespace Robot.Journeys;

/// <summary>
/// Plays the first stage from "Home" to its result, after which the second one waits, also after a restart:
/// <c>puzzle --pictures out</c>. With a stage it plays that one as a trial: <c>puzzle stage=10200020 partner=100020001</c>,
/// with <c>--boosters</c>, with the partner's <c>--skill</c>, or until the time is up with <c>--lose</c>.
/// </summary>
sealed class Puzzle : Journey
{
    bool isTrial;

    public override Journey? AfterRestart => isTrial ? null : new Return();

    public override void Run(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        new Start().Run(driver, new([]));
        isTrial = arguments.Values.ContainsKey("stage");
        if (isTrial) PlayTrial(driver, player, arguments);
        else PlayNext(driver, player);
    }

    /// <summary>From home through the stage that comes next, to its result.</summary>
    public static void ClearNext(Driver driver, Player player)
    {
        player.Press("puzzleButton", "startButton");
        player.Press("startButton");
        new PuzzleHands(driver, player).TakeAll();
        player.PassResult();
        player.Save("result", rest: 3);
    }

    static void PlayNext(Driver driver, Player player)
    {
        ClearNext(driver, player);
        player.Press("homeButton", "puzzleButton");
        player.Save("home");
        ExpectSecond(driver);
    }

    static void PlayTrial(Driver driver, Player player, Arguments arguments)
    {
        new PuzzleOptions
        {
            StageId = arguments.Number("stage", 0), CharacterId = arguments.Number("partner", 100010001), EventId = arguments.Number("event", 0),
            Type = Enum.Parse<PuzzleGameType>(arguments.Values.GetValueOrDefault("type", "Normal"))
        }.Play();
        var hands = new PuzzleHands(driver, player);
        var boosters = new Queue<int>(arguments.Has("boosters") ? [2, 0, 1, 3] : []);
        hands.TakeAll(taken =>
        {
            if (taken % 3 != 2 || driver.Shows("mirrorBall")) return;
            var options = Scenes.AllOf<PuzzleMain>().Single().Options!;
            if (arguments.Has("lose")) options.Time = 1;
            if (boosters.TryDequeue(out var booster)) hands.Use(Scenes.AllOf<SkillButtonView>()[booster].Node, $"booster-{booster}");
            if (!arguments.Has("skill")) return;
            DebugOptions.Current.DebugSkillMax();
            driver.Run(seconds: 0.3f);
            hands.Use(driver.Find("skillButton"), "skill");
        });
    }

    static void ExpectSecond(Driver driver) => driver.Until(() => driver.Find<Text>("puzzleCountText").Value == "2");

    sealed class Return : Journey
    {
        public override void Run(Driver driver, Arguments arguments)
        {
            driver.Start("Splash");
            new Player(driver, arguments).Wait("puzzleButton");
            ExpectSecond(driver);
        }
    }
}
