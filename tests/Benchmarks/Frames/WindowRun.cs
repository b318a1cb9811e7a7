/*
 * Runs the program in a real window and prints a line of frame times for each scene it passes
 * through. Run plays two scripts, each in a fresh profile: one to the title, one from home through
 * menu, restaurant and puzzle. A script is an async method that waits on the loop while the loop
 * runs on the calling thread; when the script ends, it quits the loop. InProfile and With also
 * serve other runs that need a temporary profile and a driver.
 */
using System.Diagnostics;
using Desktop;
using Robot.Journeys;

namespace Benchmarks;

/// <summary>
/// The whole program with its own loop in a window drawn by the CPU, from the first start to a full restaurant and a fever:
/// <c>dotnet run --project tests/Benchmarks -- window</c>. Numbers in brackets are aims that were missed.
/// </summary>
sealed class WindowRun
{
    const int Guests = 30, PairsToFever = 10;

    /// <summary>On any display the same, for frames grow with its area.</summary>
    static readonly WindowPlace Window = new(0, 0, 809, 1440);

    readonly Waits wait = new(CancellationToken.None);
    readonly Driver driver;
    readonly FrameMeter meter;

    /// <summary>
    /// The meter hooks itself into the loop by assignment, so a second meter on the same loop would
    /// silence this one.
    /// </summary>
    WindowRun(Driver driver)
    {
        this.driver = driver;
        meter = new(driver.Loop);
    }

    public static void Run()
    {
        FrameMeter.WriteHead();
        // The title comes first, because ShowTitle counts from the start of the process and
        // anything run before it would be added.
        InWindow(static run => run.ShowTitle());
        InWindow(static run => run.ShowGame(), static driver => new Start().Run(driver, new([])));
    }

    /// <param name="prepare">Lives in the same profile before, without a window.</param>
    static void InWindow(Func<WindowRun, Task> play, Action<Driver>? prepare = null) => InProfile(profile =>
    {
        // Has its own driver and host, which are gone before the window opens; only what it stored
        // in the profile carries over.
        if (prepare is not null) With(profile, prepare);
        With(profile, driver =>
        {
            // Runs up to its first wait before the loop starts, so the meter is already listening
            // at the first frame.
            var script = Play(driver, play);
            driver.Loop.Run(SceneName.SPLASH);
            // Throws here what went wrong in the script, which would otherwise be lost in the
            // task.
            script.GetAwaiter().GetResult();
        });
    });

    public static void InProfile(Action<string> use)
    {
        var profile = Directory.CreateTempSubdirectory("frames");
        try
        {
            use(profile.FullName);
        }
        finally
        {
            // Happens even when the run fails. Whatever uses the folder has to be closed by then,
            // as With does on its way out.
            profile.Delete(recursive: true);
        }
    }

    /// <param name="inWindow">Shows the frames that the driver turns by hand.</param>
    public static void With(string profile, Action<Driver> use, bool inWindow = false)
    {
        var machine = new DesktopMachine(profile, drawOnCpu: true);
        // Stored before the driver is made, so that the window finds its place in the profile.
        Window.Save(machine.Files);
        using var driver = new Driver(machine, GameHost.Game, inWindow);
        using var host = GameHost.Start(machine, profile, TimeProvider.System);
        use(driver);
    }

    static async Task Play(Driver driver, Func<WindowRun, Task> play)
    {
        try
        {
            await play(new(driver));
        }
        finally
        {
            // Loop.Run returns only once the loop quits, so a failing script has to end it too, or
            // its exception would never be seen.
            driver.Loop.Quit();
        }
    }

    async Task ShowTitle()
    {
        await meter.Measure("Start to title", Shown("tapStartButton"));
        using var process = Process.GetCurrentProcess();
        // Includes the start of the runtime itself. The aim is only printed and not compared.
        Console.WriteLine($"Ready to tap {(DateTime.Now - process.StartTime).TotalSeconds:0.0} s after the start of the process; the aim is 6.0.");
        await meter.Measure("Title", wait.Seconds(4));
    }

    async Task ShowGame()
    {
        // The first frame opens the window.
        await wait.Frames(2);
        await meter.Measure("Start to home", Shown("puzzleButton"), new(Worst: 50));
        // Falls between two measurements: Measure clears the frames when it begins, so what still
        // settles here counts for neither.
        await wait.Seconds(3);
        // Percent of one core: 20 over five seconds means one second of processor time.
        await meter.Measure("Home", wait.Seconds(5), new(Processor: 20));
        Console.WriteLine($"Memory at home: {Environment.WorkingSet / 1_000_000} MB; the aim is 460.");
        await ShowMenu("Menu", new(4, Processor: 20));
        await ShowRestaurant();
        await ShowPuzzle();
    }

    /// <summary>
    /// Opens the menu by a tap and closes it by Escape, and measures the way in, the rest and the
    /// way out apart. The aim is for the open menu alone, as it depends on what lies behind it.
    /// </summary>
    async Task ShowMenu(string name, Aim aim)
    {
        Tap(driver.Find("menuButton"));
        await meter.Measure($"{name} opens", wait.Seconds(0.8f), new(Worst: 30));
        await meter.Measure($"{name} is open", wait.Seconds(4), aim);
        driver.Loop.Input.Post(new(InputKind.KeyDown, Text: "Escape"));
        await meter.Measure($"{name} closes", wait.Seconds(0.8f));
        // Released only after the closing was measured; left out, the key would still count as
        // held when the menu is opened again.
        driver.Loop.Input.Post(new(InputKind.KeyUp, Text: "Escape"));
    }

    async Task ShowRestaurant()
    {
        var masters = DatabaseManager.Instance;
        // The largest restaurant is the one whose own level has the most layout rows in its
        // country.
        await driver.Find<RestaurantPresenter>("restaurantPresenter").Show(masters.RestaurantMasterTable.All.MaxBy(level =>
            masters.RestaurantLayoutMasterTable.FindByCountryId(level.CountryId).Count(row => row.Level == level.Level))!);
        await wait.Seconds(2);
        await meter.Measure("Largest floor", wait.Seconds(4), new(8.5));

        int[] animals = [.. masters.CharacterMasterTable.All.Select(static row => row.CharacterId)];
        for (var i = 0; i < Guests; i++)
        {
            var figure = new Node("guest", driver.Find("furnitureParent")) { Layer = "Objects" }.Add<Figure>();
            // The characters are handed out in turn and start again when there are fewer than
            // guests: with 12 of them, guest 12 gets the first one again.
            figure.Data = await new SkeletonDataType1(animals[i % animals.Length], SkeletonDataBase.DefaultSkinId).CreateSkeletonDataAsset();
            figure.Play(i % 2 == 0 ? "02_walk_front" : "03_walk_back");
            // The number sets where on its circle and how far out a guest walks: number 7 gets 0.4
            // + 0.6 * 2 / 4 = 0.7 of the full size.
            figure.Node.Add<Guest>().Number = i;
        }
        await wait.Seconds(1);
        await meter.Measure($"{Guests} guests", wait.Seconds(5), new(10));
        await ShowMenu($"Menu over {Guests} guests", new(4));
    }

    async Task ShowPuzzle()
    {
        // UseTile counts pairs. The stage has to offer at least 22 one after another: ten to reach
        // the fever and twelve within it.
        new PuzzleOptions { StageId = DatabaseManager.Instance.StageMasterTable.All.MaxBy(static row => row.UseTile)!.StageId }.Play();
        await wait.Until(() => driver.Shows("itemButtonPoint") && driver.Find<CustomButton>("menuButton").Interactable);
        await wait.Seconds(1);
        await meter.Measure("Largest board", wait.Seconds(3));
        var (fail, clear) = (driver.Find<PuzzleFailPerformer>("fail"), driver.Find<PuzzleClearPerformer>("clear"));
        // The performers are run directly, without a game being lost or won, so the board stays
        // playable for the fever. Each is hidden afterwards, so that it isn't drawn in the next
        // measurement.
        await ShowEnd("Lost", fail.Run("ざんねん"));
        fail.Node.Visible = false;
        await ShowEnd("Won", clear.Run());
        clear.Node.Visible = false;
        await TakePairs(PairsToFever);
        await wait.Until(() => driver.Shows("mirrorBall"));
        // Twelve pairs with 0.4 s of waiting each give about five seconds of frames; the middle
        // one may take 1000 / 60 = 16.7 ms.
        await meter.Measure("Fever", TakePairs(12), new(1000 / 60.0));
    }

    /// <summary>
    /// The task is already running when it is passed in. It has to last longer than the first 0.6
    /// s, or the second measurement gets no frame and fails on its empty list.
    /// </summary>
    async Task ShowEnd(string name, Task end)
    {
        await meter.Measure($"{name}: letters come", wait.Seconds(0.6f));
        await meter.Measure($"{name}: behind the letters", end, new(4));
    }

    async Task TakePairs(int count)
    {
        for (var i = 0; i < count; i++) await TakePair();
    }

    async Task TakePair()
    {
        var field = Scenes.AllOf<FieldManager>().Single();
        // Asked anew for each pair, since the one before has changed the board. Throws when no
        // pair is free.
        var pair = field.Board.FindPair()!.Value;
        foreach (var tile in (Tile[])[pair.Tile1, pair.Tile2])
        {
            Tap(field.Node.Scene.Camera.ToScreen(field.Display(tile).Node.WorldPosition));
            // Lets frames pass between the taps, so that the game can take up each one before the
            // next.
            await wait.Seconds(0.2f);
        }
    }

    /// <summary>Until it can be seen, with no fade before it.</summary>
    Task Shown(string node) => wait.Until(() => driver.Shows(node) && !Fade.Instance.Node.Find("cover")!.Visible);

    void Tap(Node node) => Tap(node.ScreenRect.Center);

    void Tap(Vector2 place)
    {
        // The order matters: the pointer arrives, then presses and releases at the same place. The
        // events are only queued here; the loop handles them when it runs on.
        foreach (var kind in (InputKind[])[InputKind.Move, InputKind.Down, InputKind.Up]) driver.Loop.Input.Post(new(kind, place));
    }
}
