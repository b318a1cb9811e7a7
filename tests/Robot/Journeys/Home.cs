/*
 * Walks from the home screen through its dialogs and maps in one fixed chain, saving a picture at
 * the stops. Most presses name the button or caption to tap and then one that belongs to the
 * screen expected next, so each step starts where the one before it ended and cannot be moved
 * alone. The end leaves plain tapping: it triggers a payment and uncovers two countries through
 * option objects, then counts the clouds left on the map.
 */
namespace Robot.Journeys;

/// <summary>Opens everything that leads from "Home" to a stage: <c>home --pictures out</c>.</summary>
sealed class Home : Journey
{
    public override void Run(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        new Start().Run(driver, new Arguments([]));
        player.Save("home");
        player.Press("puzzleButton", "スタート");
        player.Save("start");
        player.Press("charaSelectButton", "決定");
        player.Save("partner");
        player.Press("okButton", "スタート");
        player.Press("rankingButton", "ハイスコアランキング");
        player.Save("ranking");
        player.Press("closeButton", "スタート");
        player.Press("starButton", "スターゲット条件");
        player.Save("tasks");
        player.Press("closeButton", "スタート");
        driver.Run(seconds: 1);
        driver.Key("Escape");
        driver.Run(seconds: 1);
        player.Press("menuButton", "メニュー");
        player.Save("menu");
        player.Press("画面を横に", "changeOrientationButton");
        player.Save("lying");
        player.Press("changeOrientationButton", "puzzleButton");
        player.Press("menuButton", "メニュー");
        player.Press("ボタンを隠す", "changeActiveUIButton");
        player.Save("hidden");
        driver.Key("Escape");
        player.Press("menuButton", "メニュー");
        player.Press("オプション", "効果音");
        player.Save("options");
        player.Press("closeButton", "puzzleButton");
        player.Press("stageSelectButton", "STAGE SELECT");
        player.Save("stages");
        player.Press("courseButton", "コースマップ");
        player.Save("course-map");
        player.Press("homeButton", "puzzleButton");
        player.Press("restaurantButton", "レストランマップ");
        player.Save("restaurant-map");
        driver.Tap("日本 レベル3で 開店");
        // The rest is short so that the picture shows what the tap on the closed country brings up
        // at once.
        driver.Run(seconds: 0.1f);
        player.Save("closed-country");
        player.Press("homeButton", "puzzleButton");
        driver.Run(seconds: 1.5f);
        new RestaurantOptions(Scenes.AllOf<RestaurantPresenter>().Single()).Pay();
        player.Save("payment");
        player.Save("payment-arrives");
        foreach (var country in (int[])[3, 4]) new RestaurantOptions(null!) { CountryId = country }.Uncover();
        player.Press("restaurantButton", "レストランマップ");
        player.Save("new-countries");
        // The clouds need time to leave; counted at once, the two countries just uncovered could
        // still be among the covered ones.
        driver.Run(seconds: 3);
        player.Save("opened-countries");
        // A cloud counts only while its group is visible, so with two countries opened exactly one
        // may remain.
        var covered = Scenes.AllOf<CourseMapCloudPerformer>().Count(cloud => cloud.Node.Find("cloudGroup")!.Visible);
        if (covered != 1) throw new InvalidOperationException($"Two countries have opened and one is closed, but clouds lie over {covered}.");
    }
}
