using System.Numerics;
using App;
using Networks;
using Puzzles;
using Stories;
using Tutorials;

namespace Robot.Journeys;

/// <summary>
/// Plays the course from an empty profile, tapping only what an arrow points at, besides tiles, pages and entries:
/// <c>tutorial --pictures out</c>, or a part of it with <c>step=40 to=60</c>. With <c>restart=20</c> the program ends again and again, at
/// the latest after so many things that were done, and the course goes on with the next start.
/// </summary>
sealed class Tutorial : Journey
{
    const int Longest = 600;

    static readonly Random random = new(1);

    public override int FirstStep(Arguments arguments) => Number(arguments, "step", 0);

    static int Step => UserDataCache.Instance.UserData.SuUserParam?.TutorialStep ?? 0;

    static int Number(Arguments arguments, string name, int otherwise) =>
        arguments.Values.TryGetValue(name, out var value) ? int.Parse(value) : otherwise;

    bool isEnded, isBack;

    public override Journey? AfterRestart => isEnded ? null : new Tutorial { isBack = true };

    public override void Run(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        var line = Player.TakeLine();
        var last = Number(arguments, "to", Tutorials.Tutorial.Step.TUTORIAL_END);
        var most = Number(arguments, "restart", 0);
        var actions = most > 0 ? random.Next(1, most + 1) : int.MaxValue;
        driver.Start("Splash");
        if (!isBack) Accept(player);
        driver.Until(() => UserDataCache.Instance.UserData.SuUserParam is not null, atMost: 60);

        var (begun, quiet, longest) = (Time.Now, Time.Now, 0.0);
        while (Step < last)
        {
            if (Time.Now - begun > Longest) throw new InvalidOperationException($"Step {Step} does not end.\n{driver.Tree()}");
            if (!Act(driver, player))
            {
                driver.Run(seconds: 0.1f);
                continue;
            }
            longest = Math.Max(longest, Time.Now - quiet);
            quiet = Time.Now;
            if (TalkManager.Instance is not null || --actions > 0 || Step >= last) continue;
            Console.WriteLine($"The program ends at step {Step}.");
            return;
        }
        isEnded = true;
        player.Save("end", rest: 4);
        Console.WriteLine($"The course took {Time.Now - begun:0} s, at most {longest:0} s of them without anything to tap, and "
            + $"{line.Sent.Count(path => path.StartsWith("tutorial/"))} requests.");
    }

    static void Accept(Player player)
    {
        player.Press("tapStartButton");
        foreach (var _ in (string[])["terms", "privacy"])
        {
            player.Press("displayButton", "page");
            player.Press("closeButton");
            player.Press("okButton");
        }
    }

    /// <summary>Does the next thing there is to do; false while there is nothing.</summary>
    static bool Act(Driver driver, Player player)
    {
        if (driver.Shows("tapSign"))
        {
            player.Read();
            return true;
        }
        if (Scenes.AllOf<TutorialArrow>().FirstOrDefault(arrow => arrow.IsShown) is { } arrow)
        {
            player.Save($"{Step}-{(arrow.IsEmphasis ? "look" : "tap")}", rest: 0.6f);
            driver.Tap(arrow.IsEmphasis ? default : TapGuard.Targets[0].ScreenRect.Center);
            driver.Run(seconds: 0.5f);
            return true;
        }
        if (TalkManager.Instance is not null || driver.Shows("backGroundButton"))
        {
            driver.Tap(Vector2.Zero);
            driver.Run(seconds: 0.3f);
            return true;
        }
        if (driver.Shows("yearDropdown")) return EnterMonth(driver, player);
        if (driver.Shows("inputField"))
        {
            player.Save("name");
            driver.Tap("okButton");
            driver.Run(seconds: 1);
            return true;
        }
        if (Scenes.AllOf<PuzzleMain>().FirstOrDefault()?.Options is { Model: { IsPause: false, State.CurrentValue: GameState.None, IsHeld.CurrentValue: false } }
            && !Scenes.AllOf<PuzzleTutorial>().Single().IsGuarded)
        {
            new PuzzleHands(driver, player).TakeAll();
            return true;
        }
        return false;
    }

    static bool EnterMonth(Driver driver, Player player)
    {
        player.Save("birthday");
        driver.Tap("yearDropdown");
        player.Save("years");
        driver.Tap("1995");
        driver.Run(seconds: 0.5f);
        driver.Tap("monthDropdown");
        player.Save("months");
        driver.Tap("8");
        player.Save("entered");
        driver.Tap("editButton");
        driver.Run(seconds: 1);
        return true;
    }
}
