using System.Numerics;

namespace Robot.Journeys;

/// <summary>
/// A new player's road from the first order to the first larger house, over the real server: he cooks what he can, wins what is missing,
/// and lets time pass while dishes are made. Fails when there is nothing left that he could do: <c>orders --pictures out</c>.
/// </summary>
sealed class Orders : Journey
{
    const int MostSteps = 60, LongestStory = 100;

    /// <summary>What the house holds beyond the price of its expansion.</summary>
    const int FundBeside = 7;

    static readonly string[] CutIns = ["newMenu", "specialGuest"];

    readonly HashSet<string> seen = [];
    Driver driver = null!;
    Player player = null!;

    public override Journey? AfterRestart => new Return();

    static UserRestaurant House => UserDataCache.Instance.UserData.FindUserRestaurant(RulesDefine.DEFAULT_COUNTRY)!;
    static RestaurantModel Model => Scenes.AllOf<RestaurantPresenter>().Single().Model!;

    public override void Run(Driver driver, Arguments arguments)
    {
        (this.driver, player) = (driver, new(driver, arguments));
        new Start().Run(driver, new([]));
        var begin = UtilDateTime.Now;
        driver.Until(() => Cards.Any(), atMost: 30);
        SaveOnce("first-card");
        for (var step = 0; House.CountryLevel == 1; step++)
        {
            if (step == MostSteps) throw new InvalidOperationException($"After {MostSteps} steps the house has not grown.");
            Watch();
            if (!(TryExtend() || TryCook() || TryWait() || TryWin())) throw new InvalidOperationException("There is nothing left to do.");
            Console.WriteLine($"{UtilDateTime.Now - begin:hh\\:mm\\:ss}: {House.Fund} medals");
        }
        driver.Until(() => driver.Shows("タップして お店へ"));
        player.Save("expansion", rest: 1.5f);
        driver.Tap("backGroundButton");
        player.Save("new-room", rest: 1.5f);
        driver.Until(() => Cards.Any(), atMost: 60);
        player.Save("new-orders", rest: 4);
        Console.WriteLine($"The house has grown after {UtilDateTime.Now - begin:hh\\:mm\\:ss}.");
        if (UtilDateTime.Now - begin > TimeSpan.FromMinutes(30)) throw new InvalidOperationException("That took longer than half an hour.");
    }

    /// <summary>The special order has all foods to itself.</summary>
    static IEnumerable<MissionIconBase> Cards => Scenes.AllOf<KeyMissionIcon>() is { Count: > 0 } special
        ? special
        : Scenes.AllOf<MissionIcon>().Where(card => !card.IsMoving);

    /// <summary>Nothing is tapped while a cut-in plays or somebody is on his way in.</summary>
    void Watch()
    {
        driver.Run(seconds: 1);
        foreach (var cutIn in CutIns)
            if (driver.Shows(cutIn)) SaveOnce(cutIn);
        driver.Until(() => Cards.Any() && !CutIns.Any(driver.Shows), atMost: 60);
    }

    bool TryExtend()
    {
        if (Cards.OfType<KeyMissionIcon>().FirstOrDefault() is not { } card || !card.Mission.IsCookingEnd() || !Model.Missions.IsQuiet()) return false;
        var level = House.CountryLevel;
        SaveOnce("can-extend");
        if (!AskToExtend(card)) return true;
        driver.Until(() => House.CountryLevel > level);
        ReadStory();
        return true;
    }

    bool AskToExtend(MissionIconBase card)
    {
        if (!Open(card)) return false;
        SaveOnce("special-order-done");
        player.Press("restaurantExtendButton", "お店拡大確認");
        SaveOnce("pre-extend");
        player.Press("extendButton");
        return true;
    }

    bool TryCook()
    {
        foreach (var card in Cards.ToArray())
        {
            if (!card.Find("canMakeCookIcon")!.IsShown || UserDataCache.Instance.UserData.FindUserRestaurantCookings(RulesDefine.DEFAULT_COUNTRY).Length == 3) continue;
            if (!Open(card)) return true;
            SaveOnce(card is KeyMissionIcon ? "special-order" : "order");
            player.Press("startCookButton");
            driver.Run(seconds: 1);
            SaveOnce("cooking");
            player.Press("closeButton");
            driver.Run(seconds: 1);
            SaveOnce("row-cooking");
            return true;
        }
        return false;
    }

    /// <summary>Lets the clock run to the end of the longest dish, and watches until everything has been eaten.</summary>
    bool TryWait()
    {
        var cooking = UserDataCache.Instance.UserData.FindUserRestaurantCookings(RulesDefine.DEFAULT_COUNTRY);
        if (cooking.Length == 0) return false;
        var fund = House.Fund;
        driver.Until(() => House.Fund > fund || CutIns.Any(driver.Shows), atMost: 400);
        if (House.Fund > fund) SaveOnce("payment");
        return true;
    }

    /// <summary>Goes where the order sends him for a missing food, and plays there.</summary>
    bool TryWin()
    {
        if (Cards.FirstOrDefault(card => card.Mission.CookOrders.Any(dish => dish.Status == StatusType.None)) is not { } card) return false;
        if (!Open(card)) return true;
        SaveOnce("missing-food");
        if (seen.Add("foods"))
        {
            player.Press("cookIconButton", "必要食材");
            player.Save("needed-foods");
            player.Press("closeButton", "toStageButton");
        }
        player.Press("toStageButton");
        driver.Run(seconds: 1);
        if (driver.Shows("acceptButton")) LeaveForNextStage();
        player.Wait("startButton");
        SaveOnce("stage");
        player.Press("startButton");
        new PuzzleHands(driver, new(driver, new([]))).TakeAll();
        player.PassResult();
        player.Press("homeButton", "puzzleButton");
        return true;
    }

    /// <summary>No stage in reach gives the food yet, so the player goes on in the course.</summary>
    void LeaveForNextStage()
    {
        SaveOnce("no-stage-yet");
        player.Press("acceptButton");
        player.Press("closeButton");
        player.Press("puzzleButton");
    }

    /// <summary>False when the guest has gone or something has come between.</summary>
    bool Open(MissionIconBase card)
    {
        Watch();
        if (!card.Exists()) return false;
        driver.Tap(card.Find("button")!.ScreenRect.Center);
        driver.Run(seconds: 1.5f);
        ReadStory();
        return DialogManager.Instance.IsShow;
    }

    void ReadStory()
    {
        driver.Run(seconds: 1);
        for (var line = 0; TalkManager.Instance is not null; line++)
        {
            if (line == LongestStory) throw new InvalidOperationException("The story does not end.");
            driver.Run(seconds: 1);
            if (line == 4) SaveOnce("story");
            driver.Tap(Vector2.Zero);
        }
        driver.Run(seconds: 1);
    }

    void SaveOnce(string name)
    {
        if (seen.Add(name)) player.Save(name, rest: 0.6f);
    }

    /// <summary>The larger house is still there.</summary>
    sealed class Return : Journey
    {
        public override Journey? AfterRestart => new NextCountry();

        public override void Run(Driver driver, Arguments arguments)
        {
            driver.Start("Splash");
            new Player(driver, arguments).Wait("puzzleButton");
            if (House.CountryLevel != 2) throw new InvalidOperationException($"The house is back at level {House.CountryLevel}.");
        }
    }

    /// <summary>The second special guest has eaten, and the medals lie there. With the next expansion a country opens.</summary>
    static void ServeSecondGuest(string dataFolder) => ChangePlayer(dataFolder, state =>
    {
        var order = DatabaseManager.Instance.MissionKeyMasterTable.FindByCountryIdAndLevel(RulesDefine.DEFAULT_COUNTRY, 2)!;
        var house = state.FindUserRestaurant(RulesDefine.DEFAULT_COUNTRY)!;
        state.SuRestaurant = [house with { CountryLevel = order.Level, Fund = order.Fund + FundBeside }];
        state.SuMission =
        [
            .. state.SuMission!.Where(mission => mission.MissionId != order.MissionId),
            new() { MissionId = order.MissionId, CountryId = order.CountryId, Status1 = 99, Status2 = 99, Status3 = 99, CreatedAt = Dates.Write(UtilDateTime.Now) },
        ];
    });

    static Orders ReturnHome(Driver driver, Arguments arguments)
    {
        var orders = new Orders { driver = driver, player = new(driver, arguments) };
        driver.Start("Splash");
        orders.player.Wait("puzzleButton");
        return orders;
    }

    /// <summary>The player is led to the map, where the clouds leave the new country.</summary>
    void FollowToNextCountry()
    {
        player.Wait("新レストランオープン");
        player.Save("new-restaurant");
        player.Press("acceptButton");
        player.Read();
        player.Wait("レストランマップ");
        driver.Until(() => Covered() == 3);
        player.Save("clouds", rest: 2);
        driver.Until(() => Covered() == 2);
        player.Save("next-country");

        static int Covered() => Scenes.AllOf<CourseMapCloudPerformer>().Count(cloud => cloud.Node.Find("cloudGroup")!.Visible);
    }

    sealed class NextCountry : Journey
    {
        public override Journey? AfterRestart => new Broken(isAnswered: false);

        public override void Prepare(string dataFolder) => ServeSecondGuest(dataFolder);

        public override void Run(Driver driver, Arguments arguments)
        {
            var orders = ReturnHome(driver, arguments);
            orders.Watch();
            if (!orders.TryExtend()) throw new InvalidOperationException("The special order is not done.");
            driver.Until(() => driver.Shows("タップして お店へ"));
            driver.Run(seconds: 1.5f);
            driver.Tap("backGroundButton");
            orders.FollowToNextCountry();
        }
    }

    /// <summary>The program ends while the house grows: before the server's reply has arrived, or behind the cover.</summary>
    sealed class Broken(bool isAnswered) : Journey
    {
        public override Journey? AfterRestart => new Mended(isLast: isAnswered);

        public override void Prepare(string dataFolder) => ServeSecondGuest(dataFolder);

        public override void Run(Driver driver, Arguments arguments)
        {
            var orders = ReturnHome(driver, arguments);
            orders.Watch();
            if (isAnswered)
            {
                orders.TryExtend();
                driver.Until(() => driver.Shows("タップして お店へ"));
                return;
            }
            var line = Player.TakeLine();
            line.LosesReplies = true;
            orders.AskToExtend(Cards.Single());
            driver.Until(() => line.Sent.Contains("mission/end"));
            driver.Run(seconds: 1);
        }
    }

    /// <summary>The house has grown and was paid once, and the player hears of the new country.</summary>
    sealed class Mended(bool isLast) : Journey
    {
        public override Journey? AfterRestart => isLast ? null : new Broken(isAnswered: true);

        public override void Run(Driver driver, Arguments arguments)
        {
            var orders = ReturnHome(driver, arguments);
            if (House is not { CountryLevel: 3, Fund: FundBeside }) throw new InvalidOperationException($"The house is at level {House.CountryLevel} with {House.Fund} medals.");
            orders.FollowToNextCountry();
        }
    }
}
