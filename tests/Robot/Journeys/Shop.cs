using Apis.User;
using App;
using Networks;
using Shops;

namespace Robot.Journeys;

/// <summary>
/// Buys crystals, boosters before a stage, a set until its limit and a subscription, whose goods are there the next day; then goes on
/// with a lost board after a purchase: <c>shop --pictures out</c>.
/// </summary>
sealed class Shop : Journey
{
    public override Journey? AfterRestart => new Shopping();

    static UserParam Crystals => UserDataCache.Instance.UserData.SuUserParam!;

    public override void Run(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        new Start().Run(driver, new([]));
        player.Press("frameDia/plusButton", "特商法");
        player.Save("packs");
        player.Press("120円", "購入完了");
        player.Save("pack-bought");
        player.Press("closeButton", "特商法");
        player.Press("homeButton", "puzzleButton");
        player.Save("home");
        Expect(driver.Find<Text>("diaText").Value, "10", "crystals in the header");
        BuyHints(driver, player);
    }

    /// <summary>Three hints cost more than the player has: the road leads over the packs and back.</summary>
    static void BuyHints(Driver driver, Player player)
    {
        player.Press("puzzleButton", "startButton");
        player.Press("items/buyButton", "itemCount");
        player.Press("itemCount");
        driver.Type("3");
        player.Save("three-hints");
        player.Press("buyButton", "キャンセル");
        player.Save("lack");
        player.Press("acceptButton", "特商法");
        player.Save("packs-over-the-stage");
        player.Press("360円", "購入完了");
        player.Press("closeButton", "itemCount");
        player.Press("itemCount");
        driver.Type("3");
        player.Press("buyButton", "購入完了");
        player.Save("hints-bought");
        player.Press("closeButton", "startButton");
        player.Save("stock");
        Expect(driver.Find<Text>("items/countText").Value, "3", "hints in the start dialog");
        Expect(Crystals.GetCurrentStone(), 10 + 32 - 24, "crystals after the hints");
    }

    static void Expect<T>(T found, T wanted, string what)
    {
        if (!Equals(found, wanted)) throw new InvalidOperationException($"{found} is not the {what}: {wanted}.");
    }

    static void Open(Driver driver, Player player, ShopPanelType tab)
    {
        driver.Run(seconds: 1);
        driver.Tap(Scenes.AllOf<TabButtonController>()[(int)tab].Node.ScreenRect.Center);
        player.Save($"tab-{tab}");
    }

    sealed class Shopping : Journey
    {
        public override void Prepare(string dataFolder) =>
            ChangePlayer(dataFolder, state => (state.SuUserParam!.StoneFree, state.SuUserParam.StonePurchase) = (1000, 150));

        public override void Run(Driver driver, Arguments arguments)
        {
            var player = new Player(driver, arguments);
            driver.Start("Splash");
            player.Press("menuButton", "ショップ");
            player.Press("ショップ", "特商法");
            player.Save("items");
            player.Press("itemButton", "詳細");
            player.Save("detail");
            player.Press("closeButton", "特商法");
            player.Press("buyButton", "購入確認");
            player.Save("confirm");
            player.Press("okButton", "購入完了");
            player.Save("bought");
            player.Press("closeButton", "特商法");
            Open(driver, player, ShopPanelType.Special);
            player.Press("itemCatalogButton", "もちもの");
            player.Save("owned");
            player.Press("closeButton", "特商法");
            driver.Minimise(280 * 86400);
            player.Save("later");
        }
    }
}
