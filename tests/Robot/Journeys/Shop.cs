using App;
using Networks;

namespace Robot.Journeys;

/// <summary>
/// Buys three hints before a stage, with crystals bought on the way: <c>shop --pictures out</c>.
/// </summary>
sealed class Shop : Journey
{
    public override void Run(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        new Start().Run(driver, new([]));
        player.Press("puzzleButton", "startButton");
        player.Save("start");
        player.Press("items/buyButton", "アイテムを買う");
        player.Save("boosters");
        player.Press("itemCount");
        driver.Type("3");
        player.Save("typed");
        player.Press("buyButton", "キャンセル");
        player.Save("lack");
        player.Press("acceptButton", "特商法");
        player.Save("packs");
        player.Press("360円", "購入完了");
        player.Save("pack-bought");
        player.Press("closeButton", "アイテムを買う");
        player.Press("itemCount");
        driver.Type("3");
        player.Save("typed-again");
        player.Press("buyButton", "購入完了");
        player.Save("bought");
        player.Press("closeButton", "startButton");
        player.Save("stock");
    }
}
