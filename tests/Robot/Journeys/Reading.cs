/*
 * Opens one ordinary story and one event story from home's menu, looks at card and first line of
 * each, and goes back. The first run only makes the account and copies ids from the master tables
 * into static arrays. Return.Prepare writes these into the player's document, which opens the
 * stories, and Return.Run reads them after the restart.
 */
using Server.Storage;

namespace Robot.Journeys;

/// <summary>Reads stories again out of home's menu, as far as they have opened: <c>reading --pictures out</c>.</summary>
sealed class Reading : Journey
{
    static int[] orders = [];
    static int[] eventStories = [];

    public override Journey? AfterRestart => new Return();

    public override void Run(Driver driver, Arguments arguments)
    {
        new Start().Run(driver, new([]));
        // Takes the orders up to level 6. Prepare marks each as both begun and ended.
        orders = [.. DatabaseManager.Instance.MissionKeyMasterTable.All.Where(order => order.Level < 7).Select(order => order.MissionId)];
        eventStories = [.. DatabaseManager.Instance.EventStoryMasterTable.All.Select(story => story.StoryId)];
    }

    sealed class Return : Journey
    {
        public override void Prepare(string dataFolder) => ChangeDocument(dataFolder, player =>
        {
            (player.SpecialBegun, player.SpecialEnded) = ([.. orders], [.. orders]);
            // The event's number is the story's without its last two digits, so a story 100203
            // would belong to event 1002. The first story decides for all, and the table must hold
            // at least one.
            player.Events = [new() { EventId = eventStories[0] / 100, StoryIds = eventStories }];
        });

        public override void Run(Driver driver, Arguments arguments)
        {
            var player = new Player(driver, arguments);
            driver.Start("Splash");
            player.Press("menuButton", "メニュー");
            player.Press("ストーリー", "日本レストラン");
            player.Save("countries");
            player.Press("日本レストラン", "storySelect");
            player.Save("stories");
            player.Press("selectItemButton", "headerText");
            player.Save("card-opens", rest: 0.7f);
            player.Save("card", rest: 1.5f);
            driver.Tap(System.Numerics.Vector2.Zero);
            player.Save("line", rest: 3);
            driver.Key("Escape");
            // The story has to be gone before the tab behind it is tapped.
            driver.Until(() => TalkManager.Instance is null);
            driver.Run(seconds: 1);
            driver.Tap(driver.Find<TabController>("tabController").TabButtons[1].Node.ScreenRect.Center);
            player.Save("events");
            player.Press("selectItemButton", "storySelect");
            player.Save("event-stories");
            player.Press("selectItemButton", "headerText");
            player.Save("event-card", rest: 1.4f);
            driver.Tap(System.Numerics.Vector2.Zero);
            player.Save("event-line", rest: 3);
            driver.Key("Escape");
            driver.Until(() => TalkManager.Instance is null);
            driver.Run(seconds: 1);
            driver.Key("Escape");
            driver.Run(seconds: 1);
            driver.Key("Escape");
            player.Wait("puzzleButton");
        }
    }
}
