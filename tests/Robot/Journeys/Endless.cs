using R3;

namespace Robot.Journeys;

/// <summary>
/// A player who has cleared every stage plays ten boards in a row on the endless course, and finds the tokens there, once, also
/// after a restart: <c>endless --pictures out</c>.
/// </summary>
sealed class Endless : Journey
{
    const int Boards = 10;

    static UserStage[] stages = [];
    static int tokens;

    public override Journey? AfterRestart => new Play();

    static int Tokens => UserDataCache.Instance.UserData.GetTokenCount(DatabaseManager.Instance.TokenMasterTable.GetEndContentsTokenMaster().TokenId);

    public override void Run(Driver driver, Arguments arguments)
    {
        new Start().Run(driver, new([]));
        stages = [.. DatabaseManager.Instance.StageMasterTable.All.Select(stage => new UserStage
        {
            CountryId = stage.CountryId, StageId = stage.StageId, HighScore = 5000, IsClearStar1 = 1
        })];
    }

    static void Expect(string when)
    {
        if (Tokens != tokens) throw new InvalidOperationException($"{tokens} tokens were won, but {when} there are {Tokens}.");
    }

    static void ExpectResult(Driver driver)
    {
        string[] shown = [.. new[] { "getToken", "myToken", "resultToken" }.Select(name => driver.Find<Text>(name).Value)];
        if (!shown.SequenceEqual([$"{tokens}", "0", $"{tokens}"])) throw new InvalidOperationException($"The result tells of {string.Join(", ", shown)} tokens.");
    }

    /// <summary>The course remembers its one run.</summary>
    static void ExpectRecord()
    {
        if (UserDataCache.Instance.UserData.SuEndless is not [{ HighScore: > 0 }]) throw new InvalidOperationException("The run has left no record.");
    }

    sealed class Play : Journey
    {
        public override Journey? AfterRestart => new Return();

        public override void Prepare(string dataFolder) => ChangePlayer(dataFolder, state => state.SuStage = stages);

        public override void Run(Driver driver, Arguments arguments)
        {
            var player = new Player(driver, arguments);
            driver.Start("Splash");
            player.Wait("tapSign");
            player.Read();
            player.Save("home");
            player.Press("puzzleButton", "エンドレスコース");
            player.Save("courses");
            player.Press("helpButton", "page");
            player.Save("help");
            player.Press("closeButton", "エンドレスコース");
            player.Press("selectItemButton", "startButton");
            player.Save("start");
            player.Press("startButton");
            PlayBoards(driver, player);
            player.Save("result", rest: 3);
            ExpectResult(driver);
            player.Press("homeButton", "エンドレス");
            Expect("at home");
        }
    }

    static void PlayBoards(Driver driver, Player player)
    {
        driver.Until(() => Scenes.AllOf<PuzzleMain>().Any(main => main.Options is not null));
        var play = Scenes.AllOf<PuzzleMain>().Single().Options!.Play;
        var boards = play.Stage.Boards;
        var cleared = 0;
        using var watch = play.Model.State.Pairwise().Where(change => change.Previous == GameState.NextStage).Subscribe(_ => CheckBoard());
        new PuzzleHands(driver, player).TakeAll(_ =>
        {
            if (cleared >= Boards) driver.Run(seconds: play.Model.GameMaxTime + 5);
        });
        if (cleared < Boards) throw new InvalidOperationException($"The run ended after {cleared} boards.");
        tokens = boards[Boards - 1].Token;
        Expect("with the result");

        // The next board is laid behind the cut-in that tells what this one has brought.
        void CheckBoard()
        {
            int time = boards[cleared].ClearRecoverTime / 100, token = boards[cleared].Token - (cleared > 0 ? boards[cleared - 1].Token : 0);
            cleared++;
            var shown = $"{driver.Find<Text>("timeText").Value} {driver.Find<Text>("tokenCountText").Value}";
            Console.WriteLine($"Board {cleared} is cleared with {play.Model.GameTime:0} s left: {shown}");
            if (shown != $"ボーナス+{time} +{token}個獲得！") throw new InvalidOperationException($"{time} s and {token} tokens were due.");
        }
    }

    sealed class Return : Journey
    {
        public override void Run(Driver driver, Arguments arguments)
        {
            driver.Start("Splash");
            new Player(driver, arguments).Wait("エンドレス");
            Expect("after a restart");
            ExpectRecord();
            Console.WriteLine($"{Boards} boards in a row have brought {tokens} tokens, once.");
        }
    }
}
