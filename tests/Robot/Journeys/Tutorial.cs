using System.Numerics;

namespace Robot.Journeys;

/// <summary>
/// Plays the course from an empty profile, tapping only what an arrow points at, besides tiles, pages and entries:
/// <c>tutorial --pictures out</c>, or a part of it with <c>step=40 to=60</c>. What can go wrong on the way:
/// <c>restart=60</c> ends the program again and again, at any moment of its first 60 seconds;
/// <c>refuse=7</c> lets the server refuse the seventh request of the tutorial, <c>cut=7</c> stops the server before it
/// (with <c>--title</c> the player does not try again, but goes back to the title);
/// <c>--wild</c> taps, drags and presses Escape wherever it likes in between. Another <c>seed</c> is another player.
/// </summary>
sealed class Tutorial : Journey
{
    const int Longest = 600;

    static Random? chance;

    bool isBack, isEnded;

    public override int FirstStep(Arguments arguments) => arguments.Number("step", 0);

    public override Journey? AfterRestart => isEnded ? null : new Tutorial { isBack = true };

    static UserData State => UserDataCache.Instance.UserData;
    static int Step => State.SuUserParam?.TutorialStep ?? 0;

    public override void Run(Driver driver, Arguments arguments)
    {
        chance ??= new(arguments.Number("seed", 1));
        var line = Player.TakeLine();
        if (!isBack) (line.RefusedStep, line.CutStep) = (arguments.Number("refuse", 0), arguments.Number("cut", 0));
        if (arguments.Number("restart", 0) is > 0 and var seconds) driver.EndIn(chance.NextSingle() * seconds);
        try
        {
            Play(driver, new(driver, arguments), arguments, line);
            isEnded = true;
        }
        catch (ProgramEnded)
        {
            Console.WriteLine($"The program ends at step {Step}, in \"{SceneCustomBase.Present}\".");
        }
    }

    static void Play(Driver driver, Player player, Arguments arguments, Line line)
    {
        var last = arguments.Number("to", Data.Tutorial.Step.TUTORIAL_END);
        driver.Start("Splash");
        var (begun, quiet, longest, at) = (Time.Now, Time.Now, 0.0, "");
        while (Step < last || last == Data.Tutorial.Step.TUTORIAL_END && !line.Sent.Contains("home"))
        {
            if (Time.Now - begun > Longest) throw new InvalidOperationException($"Step {Step} does not end.\n{driver.Tree()}");
            if (arguments.Has("wild") && TutorialManager.Instance is not null)
            {
                // Before the first pair other buttons may react than later.
                if (PuzzleHands.IsOpen) PressAny(driver);
                if (chance!.Next(3) == 0) Disturb(driver);
            }
            var where = $"step {Step} in \"{SceneCustomBase.Present}\"";
            if (!Act(driver, player, line, arguments.Has("title")))
            {
                driver.Run(seconds: 0.1f);
                continue;
            }
            if (Time.Now - quiet > longest) (longest, at) = (Time.Now - quiet, where);
            quiet = Time.Now;
        }
        player.Save("end", rest: 4);
        Console.WriteLine($"The course took {Time.Now - begun:0} s, at most {longest:0} s of them without anything to tap ({at}), and "
            + $"{line.Sent.Count(path => path.StartsWith("tutorial/"))} requests.");
        Console.WriteLine($"Won: {string.Join(", ", State.SuFood!.Select(food => $"{food.Quantity} of food {food.FoodId}"))}; "
            + $"{string.Join(", ", State.SuItem!.Select(item => $"{item.Quantity} of item {item.ItemId}"))}; "
            + $"{string.Join(", ", State.SuRestaurant!.Select(house => $"country {house.CountryId} at level {house.CountryLevel} with {house.Fund}"))}.");
        if (last != Data.Tutorial.Step.TUTORIAL_END || arguments.Values.ContainsKey("restart")) return;
        if (driver.Shows("hint")) player.TakeLoginCards("puzzleButton");
        Console.WriteLine($"Home has {Enumerable.Range(0, 60).Select(_ => Count(driver)).Min()}.");
    }

    /// <summary>What lives on a quiet screen: guests come and go.</summary>
    static (int Nodes, int Tweens, int Subscriptions) Count(Driver driver)
    {
        driver.Run(seconds: 1);
        var counts = driver.Counts;
        return (counts.Nodes, counts.Tweens, counts.Subscriptions);
    }

    /// <summary>Does the next thing there is to do; false while there is nothing.</summary>
    static bool Act(Driver driver, Player player, Line line, bool leaves)
    {
        if (driver.Shows(ErrorDefine.RetryButton))
        {
            player.Save("no-server");
            line.IsCut = false;
            return Tap(leaves ? ErrorDefine.ToTitleButton : ErrorDefine.RetryButton);
        }
        if (driver.Shows("acceptButton")) return Tap("acceptButton");
        if (driver.Shows("page")) return Tap("closeButton");
        if (driver.Shows("displayButton")) return Tap(driver.Find<CustomButton>("okButton").Interactable ? "okButton" : "displayButton");
        if (driver.Shows("tapStartButton")) return Tap("tapStartButton");
        if (driver.Shows("tapSign"))
        {
            player.Read();
            return true;
        }
        if (Scenes.AllOf<TutorialArrow>().FirstOrDefault(arrow => arrow.IsShown) is { } arrow)
        {
            player.Save($"{Step}-{(arrow.IsEmphasis ? "look" : "tap")}", rest: 0.6f);
            if (arrow.IsEmphasis) driver.Tap(Vector2.Zero);
            else if (TapGuard.Targets.Count > 0) driver.Tap(TapGuard.Targets[0].ScreenRect.Center);
            driver.Run(seconds: 0.5f);
            return true;
        }
        if (TalkManager.Instance is not null || driver.Shows("backGroundButton"))
        {
            driver.Tap(Vector2.Zero);
            player.Save($"{Step}-story", rest: 0.3f);
            return true;
        }
        if (driver.Shows("yearDropdown"))
        {
            if (!driver.Find<CustomButton>("editButton").Interactable) EnterMonth(driver, player);
            return Tap("editButton");
        }
        if (driver.Shows("inputField"))
        {
            player.Save("name");
            return Tap("okButton");
        }
        if (PuzzleHands.IsOpen && !Scenes.AllOf<PuzzleTutorial>().Single().IsGuarded)
        {
            new PuzzleHands(driver, player).TakeAll();
            return true;
        }
        return false;

        bool Tap(string button)
        {
            driver.Run(seconds: 0.5f);
            if (driver.Shows(button)) driver.Tap(driver.Find(button).ScreenRect.Center);
            driver.Run(seconds: 0.5f);
            return true;
        }
    }

    /// <summary>What a hand does that does not care about arrows.</summary>
    static void Disturb(Driver driver)
    {
        var place = new Vector2(chance!.Next(-370, 370), chance.Next(-660, 660));
        switch (chance.Next(6))
        {
            case 0:
                driver.Key("Escape");
                break;
            case 1:
                driver.Drag(place, -place);
                break;
            case 2 when TapGuard.Targets.Count > 0:
                place = TapGuard.Targets[0].ScreenRect.Center;
                driver.Tap(place);
                driver.Tap(place);
                break;
            case 3:
                driver.Minimise(seconds: 5);
                break;
            case 4:
                PressAny(driver);
                break;
            default:
                driver.Tap(place);
                break;
        }
    }

    /// <summary>Presses one of the buttons that look as if they could be pressed.</summary>
    static void PressAny(Driver driver)
    {
        Button[] buttons = [.. Scenes.AllOf<Button>().Where(Wander.CanPress)];
        if (buttons.Length > 0) driver.Tap(chance!.GetItems(buttons, 1)[0].Node.ScreenRect.Center);
    }

    static void EnterMonth(Driver driver, Player player)
    {
        player.Save("birthday");
        driver.Tap("yearDropdown");
        player.Save("years");
        driver.Tap("1995");
        driver.Run(seconds: 0.5f);
        driver.Tap("monthDropdown");
        player.Save("months");
        driver.Tap("5");
        player.Save("entered");
    }
}
