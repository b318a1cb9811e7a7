/*
 * Simulates a slow beginner over consecutive stages and prints figures on how each attempt went.
 * Run repeats Play for a stage, faster each time, until it is won, and then moves on. Play looks
 * for a pair, thinks, taps both tiles and starts over until the model leaves its running state.
 * Time advances in Pass, which also takes the film pictures, while Tap and Play steer the filming
 * through the shared filmedUntil frame.
 */
using System.Globalization;

namespace Robot.Journeys;

/// <summary>
/// Plays the first stages as somebody new to the game would: slowly, with a tap on a tile that is not free now and then, and lost in
/// thought for a while. Tells how each play went: <c>newcomer stages=30 pace=3.5 luck=2 --sounds</c>.
/// With <c>film=2 --pictures out</c> stage 2 leaves a picture of every second frame of its cut-ins and after each tap.
/// </summary>
sealed class Newcomer : Journey
{
    const float SecondTile = 0.7f, LongThought = 10, FilmedSeconds = 1.2f, Learning = 0.88f;
    const int MostTries = 8, WrongTapEvery = 5, LongThoughtAt = 4;

    Random random = null!;
    Driver driver = null!;
    Player player = null!;
    string? film;
    bool tellsSounds;
    /// <summary>
    /// Frame number at which filming stops; long.MaxValue films without end until it is set again.
    /// </summary>
    long filmedUntil;

    static Board Board => PuzzleHands.Field.Board;

    bool IsOpen => driver.Find<CustomButton>("menuButton").Interactable;

    public override void Run(Driver driver, Arguments arguments)
    {
        this.driver = driver;
        // The player gets empty arguments, so the picture folder is used for the film alone.
        player = new(driver, new([]));
        // Journey and game draw from the same generator, so an extra draw in either shifts what
        // the other gets afterwards.
        random = Loop.Random = new(arguments.Number("luck", 7));
        float Number(string name, float otherwise) => arguments.Values.TryGetValue(name, out var value) ? float.Parse(value, CultureInfo.InvariantCulture) : otherwise;
        float pace = Number("pace", 3.5f), stages = Number("stages", 30), filmedStage = Number("film", 0);
        new Start().Run(driver, new([]));
        player.Press("puzzleButton", "startButton");
        for (var stage = 1; stage <= stages; stage++)
        {
            film = stage == filmedStage ? arguments.Pictures : null;
            tellsSounds = film is not null || arguments.Has("sounds");
            // Each loss shortens the pace by 12 percent: 3.5 s, then 3.08, then 2.71. The limit is
            // checked after a loss, so the ninth lost play throws.
            for (var i = 0; !Play(stage, pace * MathF.Pow(Learning, i)); i++)
            {
                if (i == MostTries) throw new InvalidOperationException($"Stage {stage} cannot be won at this pace.");
                // Time gives the hearts back.
                if (driver.Loop.Machine is TestMachine machine) machine.Now += TimeSpan.FromMinutes(16);
                player.Press("retryButton", "startButton");
            }
            player.PassResult();
            if (stage < stages) player.Press("nextButton", "startButton");
        }
    }

    /// <summary>Whether the board was cleared.</summary>
    bool Play(int stage, float pace)
    {
        driver.Run(seconds: 0.9f);
        var pressed = Time.FrameCount;
        filmedUntil = long.MaxValue;
        driver.Tap("startButton");
        Pass(20, () =>
        {
            player.Read();
            return driver.Shows("itemButtonPoint") && IsOpen;
        });
        // Filming stops at the moment the board opens, and the first tap starts it again.
        var opened = filmedUntil = Time.FrameCount;
        var model = Scenes.AllOf<PuzzleMain>().Single().Options!.Model;
        int pairs = 0, mostCombo = 0;
        var least = model.GameTime;
        while (model.State.CurrentValue == GameState.None)
        {
            // While the menu button is locked or no pair is found, time passes in small steps and
            // the board is looked at again.
            if (!IsOpen || PuzzleHands.FindPair(model.IsComboFever.CurrentValue) is not { } pair)
            {
                Pass(0.1f);
                continue;
            }
            bool HasEnded() => model.State.CurrentValue != GameState.None;
            // Pairs 1, 6, 11 and so on begin with a tap on a tile that is uncovered but not free,
            // if the board has one.
            if (++pairs % WrongTapEvery == 1 && Board.Remaining.FirstOrDefault(tile => Board.IsUncovered(tile) && !Board.IsFree(tile)) is { } shut) Tap(shut);
            // At a pace of 3.5 the thought lasts 1.4 to 4.2 s; the pause before the second tile is
            // taken off so that both make up the pace. The fourth pair takes 10 s instead.
            Pass(pairs == LongThoughtAt ? LongThought : pace * (0.6f + 0.8f * random.NextSingle()) - SecondTile, HasEnded);
            // Read after the thought and before the tap, when the clock stands lowest for this
            // pair.
            least = Math.Min(least, model.GameTime);
            Tap(pair.Tile1);
            Pass(SecondTile, HasEnded);
            Tap(pair.Tile2);
            mostCombo = Math.Max(mostCombo, model.ComboCount.CurrentValue);
        }
        var isWon = model.State.CurrentValue == GameState.GameClear;
        var ended = Time.FrameCount;
        filmedUntil = long.MaxValue;
        Pass(20, () => driver.Shows(isWon ? "nextButton" : "retryButton"));
        Console.WriteLine($"Stage {stage} at {pace:0.0} s a pair: {model.State.CurrentValue} after {Seconds(opened, ended)} s and {pairs} pairs, "
            + $"combo {mostCombo}, score {model.GetResultScore()}; time left {model.GameTime:0.0}, at least {least:0.0} of {model.GameMaxTime}; "
            + $"{Seconds(pressed, opened)} s from the button to the first tap, {Seconds(ended, Time.FrameCount)} s from the last to the dialog");
        // The driver's list also holds sounds of earlier plays, so those before the start button
        // was pressed are left out.
        if (tellsSounds)
            foreach (var sound in driver.Sounds.Where(sound => sound.Frame >= pressed))
                Console.WriteLine($"  {Seconds(pressed, sound.Frame)} {sound.Name} {sound.Pitch} {sound.Volume:0.00}");
        return isWon;
    }

    static string Seconds(long from, long to) => $"{(to - from) * Driver.FrameTime:0.00}";

    void Tap(Tile tile)
    {
        if (tile.Acquired) return;
        filmedUntil = Time.FrameCount + (long)(FilmedSeconds / Driver.FrameTime);
        driver.Tap(PuzzleHands.PlaceOf(tile));
    }

    /// <summary>Lets time go by, until something has happened.</summary>
    void Pass(float seconds, Func<bool>? isOver = null)
    {
        // The condition is asked before each frame, so one that already holds costs no time.
        // Running out of seconds is no error; the caller simply goes on.
        for (float passed = 0; passed < seconds && isOver?.Invoke() != true; passed += Driver.FrameTime)
        {
            driver.Frames(1);
            if (film is not null && Time.FrameCount < filmedUntil && Time.FrameCount % 2 == 0) driver.Save(Path.Combine(film, $"{Time.FrameCount:00000}.png"));
        }
    }
}
