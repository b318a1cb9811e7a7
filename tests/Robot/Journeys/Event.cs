using System.Numerics;

namespace Robot.Journeys;

/// <summary>
/// A player finds both events at home, runs once and follows the result to the event's page. Then the first egg lands in the other
/// event, a story follows, and the second visit is quiet: <c>event --pictures out</c>.
/// </summary>
sealed class Event : Journey
{
    const int Marathon = 101, EggHunt = 210401, Boards = 3;

    public override void Run(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        new Start().Run(driver, new([]));
        var won = VisitMarathon(driver, player);
        StartAnew(driver, player);
        HuntEggs(driver, player, won);
        Return(driver, player);
    }

    static int VisitMarathon(Driver driver, Player player)
    {
        Open(driver, player, Marathon);
        player.Wait("page");
        player.Save("how-to-run");
        player.Press("closeButton", "puzzleButton");
        player.Save("marathon");
        player.Press("puzzleButton", "startButton");
        player.Save("start");
        player.Press("startButton");
        var won = RunBoards(driver, player);
        player.Save("result", rest: 4);
        Expect(driver, "resultToken", won);
        player.Press("rankingButton", "ハイスコアランキング");
        player.Save("ranking");
        player.Press("closeButton", "retryButton");
        player.Press("retryButton", "startButton");
        player.Save("start-again");
        player.Press("closeButton", "nextButton");
        player.Press("nextButton", "puzzleButton");
        player.Save("marathon-after");
        Expect(driver, "totalToken", won);
        Rounds.CheckQuiet(driver, "the marathon's page");
        return won;
    }

    /// <summary>Breaks a run off to begin anew, and thinks better of it: that leads home.</summary>
    static void StartAnew(Driver driver, Player player)
    {
        player.Press("puzzleButton", "startButton");
        player.Press("startButton", "menuButton");
        driver.Until(() => driver.Find<CustomButton>("menuButton").Interactable);
        player.Press("menuButton", "cancelButton");
        player.Press("homeButton", "キャンセル");
        player.Press("キャンセル", "cancelButton");
        player.Press("retryButton", "ゲーム開始画面へ");
        player.Press("ゲーム開始画面へ", "startButton");
        player.Save("start-from-pause");
        player.Press("closeButton", "eventButton");
    }

    /// <summary>The first visit: an egg lands, the event's story begins, and its page tells how to play.</summary>
    static void HuntEggs(Driver driver, Player player, int won)
    {
        Open(driver, player, EggHunt);
        player.Wait("roots");
        for (var i = 0; i < 8; i++) player.Save($"egg-{i}", rest: 0.2f);
        player.Wait("prompt");
        player.Save("eggs");
        driver.Tap(Vector2.Zero);
        ReadStory(driver, player);
        player.Press("OK", "page");
        player.Save("how-to-hunt");
        player.Press("closeButton", "storyButton");
        player.Save("egg-hunt");
        Expect(driver, "totalToken", won);
        Rounds.CheckQuiet(driver, "the egg hunt's page");
        player.Press("storyButton", "storyList");
        player.Save("stories");
        player.Press("homeButton", "stageSelectButton");
    }

    /// <summary>The second visit, by the map's balloon, is quiet.</summary>
    static void Return(Driver driver, Player player)
    {
        player.Press("stageSelectButton", "courseButton");
        player.Press("courseButton", "balloonGroup");
        player.Save("map");
        player.Press("balloonGroup", "storyButton");
        driver.Run(seconds: 3);
        if (DialogManager.Instance.IsOpen) throw new InvalidOperationException("The second visit celebrates again.");
        if (driver.Shows("newStoryBadge")) throw new InvalidOperationException("The stories have been looked at, but still count as new.");
        player.Press("exchangeButton", "homeButton");
        player.Save("exchange", rest: 2);
    }

    /// <summary>From home, by the event's banner.</summary>
    static void Open(Driver driver, Player player, int eventId)
    {
        player.Press("eventButton", "selectButton");
        player.Save("banners");
        var banners = Scenes.AllOf<EventBannerScrollerCellView>().OrderByDescending(row => row.Node.WorldPosition.Y).ToArray();
        var place = DatabaseManager.Instance.EventMasterTable.All.Count(row => row.EventId > eventId);
        driver.Tap(banners[place].Node.ScreenRect.Center);
    }

    /// <summary>Clears a few boards, lets the time run out, and says what that has won.</summary>
    static int RunBoards(Driver driver, Player player)
    {
        driver.Until(() => Scenes.AllOf<PuzzleMain>().Any(main => main.Options is not null));
        var play = Scenes.AllOf<PuzzleMain>().Single().Options!.Play;
        new PuzzleHands(driver, player).TakeAll(_ =>
        {
            if (play.Run.GetClearCount() >= Boards) driver.Run(seconds: play.Model.GameMaxTime + 5);
        });
        return play.Stage.Boards[play.Run.GetClearCount() - 1].Token;
    }

    /// <summary>Line by line, to the end.</summary>
    static void ReadStory(Driver driver, Player player)
    {
        driver.Until(() => TalkManager.Instance is not null);
        player.Save("title-card", rest: 2.5f);
        driver.Tap(Vector2.Zero);
        while (TalkManager.Instance is not null)
        {
            player.Save("line", rest: 3.3f);
            driver.Tap(Vector2.Zero);
        }
    }

    static void Expect(Driver driver, string node, int tokens)
    {
        var shown = driver.Find<Text>(node).Value;
        if (shown != $"{tokens}") throw new InvalidOperationException($"The run has won {tokens} tokens, but {node} says {shown}.");
    }
}
