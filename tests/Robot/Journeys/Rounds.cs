/*
 * Walks the same ways many times and measures what remains: living nodes, tweens and
 * subscriptions, allocated bytes, requests, decoded pictures and frames. Run repeats the title,
 * downloads once, and from then on its checks begin and end at home. CheckRequests comes before
 * CheckVisits, which counts on the map having been seen. Repeat and CheckQuiet also serve the shop
 * and reward journeys. A broken rule throws and ends the journey.
 */
namespace Robot.Journeys;

/// <summary>
/// Goes the same ways again and again, from the title to the download and from "Home" to map and puzzle, and fails if anything
/// stays alive, is asked for twice or takes too long: <c>rounds times=50</c>.
/// </summary>
sealed class Rounds : Journey
{
    /// <summary>Screens behind the menu, and what each asks the server when it opens.</summary>
    static readonly (string Entry, string? Request)[] Screens =
        [("フレンド", "friend/list"), ("プロフィール", null), ("ファンクラブ", "fan_club"), ("着せ替え", "character/costume/list")];

    /// <summary>
    /// A way home has two fades of 30 frames, so 60 + 20 = 80 frames in all still pass and 81 fail.
    /// </summary>
    const int FadeFrames = 30;
    const int MostFramesBesideFades = 20;

    public override void Run(Driver driver, Arguments arguments)
    {
        var times = arguments.Number("times", 50);
        var player = new Player(driver, arguments);
        foreach (var policy in (string[])["UserPolicyVersion", "PrivacyPolicyVersion"])
            UtilPreferences.Instance.SetInt(policy, 99);
        PlayElsewhere();
        driver.Start("Title");
        // Opens and closes the question only; the download itself happens once, after these
        // rounds.
        Repeat(driver, "Title and download", times, () =>
        {
            player.Press("tapStartButton", "ダウンロード");
            player.Press("とじる", "tapStartButton");
        });

        player.Press("tapStartButton", "ダウンロード");
        player.Press("ダウンロード", "inputField");
        player.Press("okButton");
        player.TakeLoginCards("puzzleButton");
        driver.Run(seconds: 3);
        CheckQuiet(driver, "home");
        CheckRequests(driver, player);
        CheckVisits(driver, player);
        Repeat(driver, "Home and the screens behind its menu", times, () =>
        {
            foreach (var (entry, _) in Screens)
            {
                player.Press("menuButton", "メニュー");
                player.Press(entry, "sceneTitleText");
                player.Press("homeButton", "puzzleButton");
            }
        });
        Repeat(driver, "Home, map and puzzle", times, () =>
        {
            player.Press("restaurantButton", "レストランマップ");
            player.Press("homeButton", "puzzleButton");
            player.Press("puzzleButton", "startButton");
            player.Press("startButton", "itemButtonPoint");
            driver.Run(seconds: 4);
            player.Press("menuButton", "retryButton");
            player.Press("homeButton", "レストランへ");
            player.Press("レストランへ", "puzzleButton");
            // Time gives the heart back.
            if (driver.Loop.Machine is TestMachine machine) machine.Now += TimeSpan.FromMinutes(16);
        });
    }

    /// <summary>As much lives after the last round as after the second, each time when everything has come to rest.</summary>
    public static void Repeat(Driver driver, string name, int times, Action round)
    {
        // The first round may still create what is kept for good, so the second is the measure. At
        // least two rounds are needed: after one, second is null and the comparison fails. Three
        // are the least that can show growth, since with two both counts are the same.
        LifeCounts? second = null, last = null;
        for (var i = 1; i <= times; i++)
        {
            round();
            driver.Run(seconds: 3);
            // A running tween would be counted as alive, so the count waits until none is left.
            driver.Until(() => driver.Counts.Tweens == 0);
            last = driver.Counts;
            if (i == 2) second = last;
        }
        Console.WriteLine($"{name}: after the second round {second}, after the last {last}.");
        Require((second?.Nodes, second?.Tweens, second?.Subscriptions) == (last?.Nodes, last?.Tweens, last?.Subscriptions), "Something has stayed alive.");
    }

    public static void CheckQuiet(Driver driver, string screen)
    {
        // Takes the least of the measured frames, so a single busy frame does no harm; a screen
        // fails when even its cheapest frame allocates.
        var least = driver.LeastFrameBytes();
        Console.WriteLine($"A steady frame of {screen} allocates {least} bytes.");
        Require(least == 0, $"A frame of {screen} allocates.");
    }

    static void CheckRequests(Driver driver, Player player)
    {
        var line = Player.TakeLine();
        Expect("Menu and options", () =>
        {
            player.Press("menuButton", "メニュー");
            player.Press("オプション", "効果音");
            player.Press("closeButton", "puzzleButton");
        });
        Expect("The map", () => player.Press("restaurantButton", "レストランマップ"));
        Expect("A visit to home", () => player.Press("homeButton", "puzzleButton"), "home");
        Expect("A course", () => player.Press("stageSelectButton", "STAGE SELECT"), "puzzle/stage/select");
        // Each entry begins with the way home from the screen before, which must ask for home
        // again. A null request means that the screen may ask for nothing.
        foreach (var (entry, request) in Screens)
        {
            Expect("A visit to home", () => player.Press("homeButton", "puzzleButton"), "home");
            Expect(entry, () =>
            {
                player.Press("menuButton", "メニュー");
                player.Press(entry, "sceneTitleText");
            }, request);
        }
        Expect("Another visit to home", () => player.Press("homeButton", "puzzleButton"), "home");

        void Expect(string what, Action way, params string?[] requests)
        {
            // Empties the list first, then allows 1.5 seconds for late requests. OfType drops a
            // null, so for a screen without a request the wanted list is empty and whatever was
            // sent fails.
            line.Sent.Clear();
            way();
            driver.Run(seconds: 1.5f);
            Require(line.Sent.SequenceEqual(requests.OfType<string>()), $"{what} asks for \"{string.Join(", ", line.Sent)}\".");
        }
    }

    /// <summary>Ten times to the map and back: quickly, and with every picture decoded already.</summary>
    static void CheckVisits(Driver driver, Player player)
    {
        // CheckRequests has already been to the map and home, so ten more visits must leave the
        // counter where it is.
        var decoded = driver.Counts.PicturesDecoded;
        for (var i = 0; i < 10; i++)
        {
            player.Press("restaurantButton", "レストランマップ");
            driver.Run(seconds: 1.5f);
            CheckWayHome(driver, () => driver.Tap("homeButton"));
        }
        Console.WriteLine($"{driver.Counts.PicturesDecoded - decoded} pictures decoded in ten visits.");
        Require(driver.Counts.PicturesDecoded == decoded, "Pictures are decoded twice.");
    }

    /// <summary>Beside the fades the player hardly waits.</summary>
    public static void CheckWayHome(Driver driver, Action leave)
    {
        var cover = Fade.Instance.Node.Find("cover")!;
        // The count starts before the tap and ends when the cover has come and gone. The wait for
        // its appearance is needed, as the second wait would end at once while the cover is still
        // hidden.
        var start = Time.FrameCount;
        leave();
        driver.Until(() => cover.Visible);
        driver.Until(() => !cover.Visible);
        var frames = Time.FrameCount - start - 2 * FadeFrames;
        Require(frames <= MostFramesBesideFades, $"The way home takes {frames} frames beside the fades.");
    }

    static void Require(bool holds, string fault)
    {
        if (!holds) throw new InvalidOperationException(fault);
    }
}
