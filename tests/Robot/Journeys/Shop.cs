/*
 * Buys one thing after another in the shop and checks crystals, goods and requests. The journeys
 * run over restarts in the order Shop, Shopping, NextDay, NewYear, Interrupted, LostBoard, and
 * partly lean on one another: the subscription bought in Shopping delivers in NextDay. Shopping
 * and LostBoard set the crystals beforehand in Prepare, so their sums do not depend on earlier
 * purchases. BuyPack, OpenTab, Buy and Expect are shared by the nested journeys, and LookAround is
 * used by the reward journeys as well.
 */
namespace Robot.Journeys;

/// <summary>
/// Buys crystals, boosters before a stage, a set until its limit and a subscription, whose goods are there the next day; then goes on
/// with a lost board after a purchase: <c>shop --pictures out</c>.
/// </summary>
sealed class Shop : Journey
{
    const float Day = 24 * 60 * 60;

    public override Journey? AfterRestart => new Shopping();

    /// <summary>
    /// Read anew at each use, because the user data changes with purchases and restarts.
    /// </summary>
    static UserParam Crystals => UserDataCache.Instance.UserData.SuUserParam!;

    public override void Run(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        new Start().Run(driver, new([]));
        player.Press("frameDia/plusButton", "特商法");
        player.Save("packs");
        player.Press("itemCatalogButton", "アイテムを所持していません");
        player.Save("nothing-owned");
        player.Press("closeButton", "特商法");
        BuyPack(driver, player, "120円");
        player.Save("pack-bought");
        player.Press("closeButton", "特商法");
        player.Press("homeButton", "puzzleButton");
        player.Save("home");
        // The pack for 120円 holds 10 crystals, from which the sum in BuyHints starts.
        Expect(driver.Find<Text>("diaText").Value, "10", "crystals in the header");
        BuyHints(driver, player);
    }

    /// <summary>Three hints cost more than the player has: the road leads over the packs and back.</summary>
    static void BuyHints(Driver driver, Player player)
    {
        // With 10 crystals, three hints at 24 in all are 14 too dear, so buying leads to the
        // packs. The next pack brings 32: 10 + 32 - 24 leaves 18.
        player.Press("puzzleButton", "startButton");
        player.Press("items/buyButton", "itemCount");
        driver.Run(seconds: 1);
        // Closing by Escape must leave the start dialog open, as the next press reaches for its
        // buyButton.
        driver.Key("Escape");
        driver.Until(() => !driver.Shows("itemCount"));
        player.Press("items/buyButton", "itemCount");
        player.Save("one-hint");
        driver.Type("3");
        player.Save("three-hints");
        player.Press("buyButton", "キャンセル");
        player.Save("lack");
        player.Press("acceptButton", "特商法");
        player.Save("packs-over-the-stage");
        BuyPack(driver, player, "360円");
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

    /// <summary>In a window the store asks with its own sheet.</summary>
    static void BuyPack(Driver driver, Player player, string price)
    {
        const string question = "この商品を購入しますか？";
        player.Press(price);
        // Where the store has no sheet of its own, the purchase is complete at once and the method
        // returns. Otherwise the question is answered. Either way the completion dialog is open at
        // the end, and closing it is left to the caller.
        driver.Until(() => driver.Shows("購入完了") || driver.Shows(question));
        if (!driver.Shows(question)) return;
        player.Save("store-sheet");
        player.Press("購入する", "購入完了");
    }

    static void Expect<T>(T found, T wanted, string what)
    {
        if (!Equals(found, wanted)) throw new InvalidOperationException($"{found} is not the {what}: {wanted}.");
    }

    static void OpenTab(Driver driver, Player player, ShopPanelType tab)
    {
        player.Wait("itemCatalogButton");
        driver.Run(seconds: 1);
        // Uses the enum value as an index, so the order of ShopPanelType must match the order in
        // which the scene lists its tab buttons. The rests before and after the tap let the panels
        // settle.
        driver.Tap(Scenes.AllOf<TabButtonController>()[(int)tab].Node.ScreenRect.Center);
        driver.Run(seconds: 1);
    }

    /// <summary>Presses the price of some goods, which must be in view.</summary>
    static void Buy(Driver driver, Player player, string goods, string then)
    {
        player.Wait(goods);
        driver.Run(seconds: 1);
        // Exactly one shown row must bear the name; hidden rows are passed over, and Single throws
        // on none or on two.
        var row = Scenes.AllOf<ShopListView>().Single(row => row.Node.IsShown && row.Node.Find<Text>("itemNameText")!.Value == goods);
        driver.Tap(row.Node.Find("buyButton")!.ScreenRect.Center);
        player.Wait(then);
    }

    sealed class Shopping : Journey
    {
        public override Journey? AfterRestart => new NextDay();

        /// <summary>
        /// Plenty of free crystals but only 100 bought ones, too few for the paid set at 150.
        /// </summary>
        public override void Prepare(string dataFolder) =>
            ChangePlayer(dataFolder, state => (state.SuUserParam!.StoneFree, state.SuUserParam.StonePurchase) = (1000, 100));

        public override void Run(Driver driver, Arguments arguments)
        {
            var player = new Player(driver, arguments);
            driver.Start("Splash");
            player.Press("menuButton", "メニュー");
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
            BuySubscription(driver, player);
            BuyPaidSet(driver, player);
        }

        /// <summary>
        /// The purchase must show at once with six days left, both in the shop and in the catalogue
        /// of owned things. NextDay relies on it for the delivery.
        /// </summary>
        static void BuySubscription(Driver driver, Player player)
        {
            OpenTab(driver, player, ShopPanelType.Special);
            player.Save("specials");
            Buy(driver, player, "まいにち ヒント", "購入確認");
            player.Press("okButton", "購入完了");
            player.Press("closeButton", "残り6日");
            player.Save("subscribed");
            player.Press("itemCatalogButton", "あと6日");
            player.Save("owned");
            player.Press("closeButton", "特商法");
        }

        /// <summary>A thousand free crystals do not pay for it.</summary>
        static void BuyPaidSet(Driver driver, Player player)
        {
            // Index 4 brings the row into view, which Buy needs, so the jump is repeated before
            // each look at it. 100 bought crystals do not reach the price of 150, and the first
            // try leads to a pack of 55; then 155 - 150 leaves 5. Had free crystals counted, the
            // first try would have gone through.
            var list = Scenes.AllOf<ShopScrollerController>().Single(list => list.Node.IsShown);
            list.JumpToDataIndex(4);
            Buy(driver, player, "とっておきの ふくろ", "購入確認");
            player.Save("paid-only");
            player.Press("okButton", "キャンセル");
            player.Press("acceptButton", "610円");
            BuyPack(driver, player, "610円");
            player.Press("closeButton", "特商法");
            OpenTab(driver, player, ShopPanelType.Special);
            list.JumpToDataIndex(4);
            Buy(driver, player, "とっておきの ふくろ", "購入確認");
            player.Press("okButton", "購入完了");
            player.Save("set-bought");
            player.Press("closeButton", "特商法");
            driver.Run(seconds: 1);
            list.JumpToDataIndex(4);
            driver.Run(seconds: 1);
            player.Save("sold-out");
            Expect(Crystals.StonePurchase, 100 + 55 - 150, "bought crystals that are left");
        }
    }

    sealed class NextDay : Journey
    {
        public override Journey? AfterRestart => new NewYear();

        public override void Run(Driver driver, Arguments arguments)
        {
            var player = new Player(driver, arguments);
            // Comes before the start, so the game opens on the next day with the login cards
            // first. An okButton in the box shows that there is something to take.
            driver.Minimise(Day);
            driver.Start("Splash");
            player.TakeLoginCards("puzzleButton");
            player.Press("menuButton", "メニュー");
            player.Press("プレゼント", "okButton");
            player.Save("delivered");
        }
    }

    /// <summary>New sets are there, and each sells three times.</summary>
    sealed class NewYear : Journey
    {
        public override Journey? AfterRestart => new Interrupted();

        public override void Run(Driver driver, Arguments arguments)
        {
            var player = new Player(driver, arguments);
            driver.Minimise(275 * Day);
            driver.Start("Splash");
            player.TakeLoginCards("puzzleButton");
            player.Press("menuButton", "メニュー");
            player.Press("ショップ", "特商法");
            player.Save("new-year");
            OpenTab(driver, player, ShopPanelType.Special);
            player.Save("new-sets");
            // All three purchases must go through before the mark for sold-out goods proves the
            // limit.
            for (var i = 0; i < 3; i++)
            {
                Buy(driver, player, "おとしだま セット", "購入確認");
                player.Press("okButton", "購入完了");
                player.Press("closeButton", "特商法");
            }
            player.Wait("購入済み");
            player.Save("limit");
            player.Press("homeButton", "puzzleButton");
            var line = Player.TakeLine();
            Rounds.Repeat(driver, "Home and shop", arguments.Number("times", 3), () => LookAround(driver, player, line));
        }
    }

    /// <summary>Each tab asks once, and rests when nothing happens.</summary>
    public static void LookAround(Driver driver, Player player, Line line)
    {
        player.Press("menuButton", "メニュー");
        // Emptied after the menu has opened, so only the shop counts. Opening it shows the first
        // tab, which is checked for quiet before the other two follow, giving three requests in
        // all.
        line.Sent.Clear();
        player.Press("ショップ", "特商法");
        foreach (var tab in (ShopPanelType[])[ShopPanelType.Stone, ShopPanelType.Special])
        {
            Rounds.CheckQuiet(driver, "the shop");
            OpenTab(driver, player, tab);
        }
        Rounds.CheckQuiet(driver, "the shop");
        Expect(string.Join(" ", line.Sent), "shop/list shop/stone_list shop/special_list", "requests");
        player.Press("homeButton", "puzzleButton");
    }

    /// <summary>The program has ended between the charge and the credit. The next start makes it good, once.</summary>
    sealed class Interrupted : Journey
    {
        public override Journey? AfterRestart => new LostBoard();

        public override void Run(Driver driver, Arguments arguments)
        {
            // Only the test machine can leave a purchase unfinished; elsewhere the journey ends
            // here at once.
            if (driver.Loop.Machine is not TestMachine machine) return;
            // Has to lie there before the start, which then offers to restore it. The sum is read
            // while that offer is open, so the difference is the 10 crystals of this purchase
            // alone. Nothing may stay pending, or a later start could credit it again.
            machine.LeavePurchase("crystal_010");
            var player = new Player(driver, arguments);
            driver.Start("Splash");
            player.Wait("購入確認");
            var before = Crystals.GetCurrentStone();
            player.Save("interrupted");
            player.Press("acceptButton", "復元完了");
            player.Press("acceptButton", "puzzleButton");
            Expect(Crystals.GetCurrentStone(), before + 10, "sum after the purchase was made good");
            Expect(machine.Store.Pending.Count, 0, "number of purchases still pending");
        }
    }

    /// <summary>One crystal is missing to go on: a pack is bought over the lost board.</summary>
    sealed class LostBoard : Journey
    {
        const int Held = 24, Pack = 10;

        public override void Prepare(string dataFolder) => Ends.SetCrystals(dataFolder, Held);

        public override void Run(Driver driver, Arguments arguments)
        {
            var player = Ends.TimeUp(driver, arguments);
            // The first press leads to the shop, since 24 crystals are too few; after the pack the
            // same button pays.
            player.Press("payButton", "ショップへ");
            player.Press("ショップへ", "特商法");
            player.Save("packs-over-the-board");
            BuyPack(driver, player, "120円");
            player.Press("closeButton", "payButton");
            player.Save("enough");
            player.Press("payButton", "closeButton");
            player.Save("time-is-back");
            player.Press("closeButton");
            driver.Until(() => driver.Find<CustomButton>("menuButton").Interactable);
            player.Save("going-on");
            // 24 + 10 makes 34. With one crystal missing at first the price is 25, so 9 should be
            // left; the price itself comes from the game's own definition.
            Ends.ExpectCrystals(Held + Pack - CurrencyDefine.GetPuzzleContinue());
        }
    }
}
