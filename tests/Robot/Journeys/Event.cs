using System.Numerics;
using App;
using Database;
using Events;
using Networks;
using Puzzles;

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
        Open(driver, player, Marathon);
        player.Wait("page");
        player.Save("how-to-run");
        player.Press("closeButton", "puzzleButton");
        player.Save("marathon");
        player.Press("puzzleButton", "startButton");
        player.Save("start");
        player.Press("rankingButton", "ハイスコアランキング");
        player.Save("ranking");
        player.Press("closeButton", "startButton");
        player.Press("startButton");
        var won = RunBoards(driver, player);
        player.Save("result", rest: 4);
        Expect(driver, "resultToken", won);
        player.Press("rankingButton", "ハイスコアランキング");
        player.Save("ranking-after");
        player.Press("closeButton", "retryButton");
        player.Press("retryButton", "startButton");
        player.Save("start-again");
        player.Press("closeButton", "nextButton");
        player.Press("nextButton", "puzzleButton");
        player.Save("marathon-after");
        Expect(driver, "totalToken", won);
        player.Press("homeButton", "eventButton");

        Open(driver, player, EggHunt);
        player.Wait("roots");
        for (var i = 0; i < 8; i++) player.Save($"egg-{i}", rest: 0.2f);
        player.Wait("prompt");
        player.Save("eggs");
        driver.Tap(default(Vector2));
        player.Press("OK", "page");
        player.Save("how-to-hunt");
        player.Press("closeButton", "storyButton");
        player.Save("egg-hunt");
        Expect(driver, "totalToken", won);
        player.Press("homeButton", "stageSelectButton");

        player.Press("stageSelectButton", "courseButton");
        player.Press("courseButton", "balloonGroup");
        player.Save("map");
        player.Press("balloonGroup", "storyButton");
        driver.Run(seconds: 3);
        if (DialogManager.Instance.IsOpen) throw new InvalidOperationException("The second visit celebrates again.");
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

    static void Expect(Driver driver, string node, int tokens)
    {
        var shown = driver.Find<Text>(node).Value;
        if (shown != $"{tokens}") throw new InvalidOperationException($"The run has won {tokens} tokens, but {node} says {shown}.");
    }
}
