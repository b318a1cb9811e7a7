using System.Globalization;
using System.Numerics;

namespace Robot.Journeys;

/// <summary>
/// Somebody who presses whatever can be pressed, what is new to him first, takes some pairs where there is a board, and comes back
/// after hours or days. Fails on the first error, on a button that does nothing, and where nothing can be pressed for long: <c>wander minutes=60 seed=1</c>.
/// With <c>--rich</c> he has cleared everything; with <c>--cut</c> the line to the server breaks now and then; with <c>--draw</c> each frame is drawn, which takes its time.
/// </summary>
sealed class Wander : Journey
{
    const int RememberedSteps = 30;
    const float LongestQuiet = 60;

    static readonly Dictionary<string, int> Pressed = [];
    static readonly Queue<string> Steps = new();
    static readonly List<string> Errors = [];
    static Random chance = new(1);
    static double left;

    bool isBack, isRich, isOver;

    public override Journey? AfterRestart => isOver ? null : new Wander { isBack = true, isRich = isRich };

    public override void Prepare(string dataFolder)
    {
        if (!isBack || !isRich) return;
        isRich = false;
        ChangeDocument(dataFolder, player =>
        {
            Collector.FillBox(player, DateTime.UtcNow.AddHours(9));
            Collector.ClearEverything(player, DatabaseManager.Instance.Current);
            player.State.SuUserParam!.StoneFree = 5000;
        });
    }

    public override void Run(Driver driver, Arguments arguments)
    {
        if (!isBack)
        {
            chance = new(arguments.Number("seed", 1));
            left = float.Parse(arguments.Values.GetValueOrDefault("minutes", "60"), CultureInfo.InvariantCulture) * 60;
            Log.Written += static (level, line) =>
            {
                if (level == LogLevel.Error) Errors.Add(line);
            };
            new Start().Run(driver, new([]));
            isRich = arguments.Has("rich");
            if (isRich) return;
        }
        else driver.Start(SceneName.SPLASH);
        driver.DrawsFrames = arguments.Has("draw");
        var line = Player.TakeLine();
        var (start, quiet) = (Time.Now, Time.Now);
        while (!driver.HasQuit)
        {
            if (Time.Now - start > left)
            {
                isOver = true;
                Console.WriteLine($"Pressed {Pressed.Count} different buttons {Pressed.Values.Sum()} times.");
                foreach (var (name, count) in Pressed.OrderBy(static pair => pair.Key)) Console.WriteLine($"{count,6} {name}");
                return;
            }
            if (arguments.Has("cut")) line.IsCut = chance.Next(12) == 0;
            if (Step(driver)) quiet = Time.Now;
            driver.Run(seconds: chance.NextSingle() * 1.5f);
            if (Errors.Count > 0 || Time.Now - quiet > LongestQuiet)
                throw new InvalidOperationException($"{(Errors.Count > 0 ? string.Join('\n', Errors) : "Nothing can be pressed.")}\nAfter: {string.Join(" > ", Steps)}\n{driver.Tree()}");
        }
        left -= Time.Now - start;
    }

    /// <returns>False if nothing could be pressed.</returns>
    static bool Step(Driver driver)
    {
        if (PuzzleHands.IsOpen && chance.Next(5) > 0 && PuzzleHands.FindPair(driver.Shows("mirrorBall")) is { } pair)
        {
            Note("pair");
            // Both are seen before the first tap: it may be the moment in which the game leaves the stage.
            foreach (var seen in (Vector2[])[PuzzleHands.PlaceOf(pair.Tile1), PuzzleHands.PlaceOf(pair.Tile2)]) driver.Tap(seen);
            return true;
        }
        if (PuzzleHands.IsPicking)
        {
            Note("tile");
            driver.Tap(PuzzleHands.PlaceOf(chance.GetItems([.. PuzzleHands.Field.Board.Remaining], 1)[0]));
            return true;
        }
        var place = new Vector2(chance.Next(-370, 370), chance.Next(-660, 660));
        switch (chance.Next(24))
        {
            case 0:
                Note("Escape");
                driver.Key("Escape");
                break;
            case 1:
                Note("drag");
                driver.Drag(place, new(place.X, -place.Y));
                break;
            case 2:
                Note("tap");
                driver.Tap(place);
                break;
            case 3 when driver.Loop.Machine is TestMachine machine:
                var hours = MathF.Pow(chance.NextSingle(), 4) * 40;
                Note($"{hours:0.0} hours");
                machine.Now += TimeSpan.FromHours(hours);
                break;
            case 4:
                Note("minimise");
                driver.Minimise(seconds: chance.Next(200));
                break;
        }
        Button[] buttons = [.. Scenes.AllOf<Button>().Where(CanPress)];
        if (buttons.Length == 0)
        {
            driver.Tap(Vector2.Zero);
            return false;
        }
        var button = buttons.MinBy(static button => Pressed.GetValueOrDefault(NameOf(button)) + chance.NextSingle() * 3)!;
        var name = NameOf(button);
        if (button is CustomButton { Clicked.HasActions: false }) Log.Error($"{name} does nothing.");
        Pressed[name] = Pressed.GetValueOrDefault(name) + 1;
        Note(name);
        driver.Tap(button.Node.ScreenRect.Center);
        return true;
    }

    static void Note(string step)
    {
        Steps.Enqueue(step);
        if (Steps.Count > RememberedSteps) Steps.Dequeue();
    }

    public static bool CanPress(Button button) =>
        button.Interactable && Input.Hits(button.Node.ScreenRect.Center).FirstOrDefault().Node is { } hit && hit.IsWithin(button.Node);

    /// <summary>Rows of a list count as one.</summary>
    static string NameOf(Button button) => $"{button.Node.Scene.Name}/{button.Node.Parent?.Name}/{button.Node.Name}";
}
