/*
 * Plays the collecting side of the game by tapping texts and buttons, then compares the screen
 * with the user data. Four journeys follow one another over restarts, linked by AfterRestart:
 * Rewards, Presents, Exchange and Return. Rewards has to come first, because it leaves the
 * database and the time in static fields from which the later Prepare methods change the stored
 * player. Return finally reads the balances that Exchange left behind.
 */
namespace Robot.Journeys;

/// <summary>
/// What a player collects: the present box from empty to full and back, the rewards for stars with a new partner, and the exchange
/// before and after the last stage: <c>rewards --pictures out</c>.
/// </summary>
sealed class Rewards : Journey
{
    /// <summary>
    /// Run sets both after Start has run. They are static because AfterRestart makes new objects:
    /// Presents needs the time, Exchange the database.
    /// </summary>
    static MemoryDatabase database = null!;
    static DateTime now;

    public override Journey? AfterRestart => new Presents();

    public override void Run(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        new Start().Run(driver, new([]));
        (database, now) = (DatabaseManager.Instance.Current, UtilDateTime.Now);
        player.Press("menuButton", "メニュー");
        player.Press("プレゼント", "新しい順");
        player.Save("first-present");
        player.Press("okButton", "受け取り完了");
        player.Press("OK", "プレゼントはありません");
        player.Save("empty-box");
        player.Press("cornerButton", "puzzleButton");
        player.Press("menuButton", "メニュー");
        Expect(!IsMarked(MenuType.Present), "The last present is taken, but the menu still marks them.");
        player.Press("交換所", "notFoundPreviewObject");
        player.Save("exchange-locked");
        Touch(driver, "衣装");
        player.Save("costumes-locked");
        Touch(driver, "イベント");
        player.Save("events");
        player.Press("eventListPresenter/selectButton", "selectName");
        player.Save("event-offers");
        player.Press("backButton", "eventListPresenter");
        player.Press("homeButton", "puzzleButton");
    }

    /// <summary>Taps a text that lies on its button without being part of it.</summary>
    static void Touch(Driver driver, string text)
    {
        // Asks for the place only after the text has been there for a second, so the tap lands
        // where it came to rest. Nothing is awaited after the tap; that is left to the caller.
        driver.Until(() => driver.Shows(text));
        driver.Run(seconds: 1);
        driver.Tap(driver.Find(text).ScreenRect.Center);
    }

    /// <summary>
    /// The menu must be open: Single throws when no button, or more than one, belongs to the entry.
    /// </summary>
    static bool IsMarked(MenuType entry) =>
        Scenes.AllOf<MenuDialogButton>().Single(button => button.MenuType == entry).Node.Find("badge")!.IsShown;

    static void Expect(bool isTrue, string fault)
    {
        if (!isTrue) throw new InvalidOperationException(fault);
    }

    sealed class Presents : Journey
    {
        public override Journey? AfterRestart => new Exchange();

        /// <summary>
        /// Gives the box three pages of presents and the player 30 stars, so that both marks in the
        /// menu are due and star rewards can be taken.
        /// </summary>
        public override void Prepare(string dataFolder) => ChangeDocument(dataFolder, player =>
        {
            Collector.FillBox(player, now);
            player.State.SuUserParam!.Star = 30;
        });

        public override void Run(Driver driver, Arguments arguments)
        {
            var player = new Player(driver, arguments);
            driver.Start("Splash");
            player.Wait("menuButtonBadge");
            player.Press("menuButton", "メニュー");
            Expect(IsMarked(MenuType.Present) && IsMarked(MenuType.Star), "Presents and rewards wait, but the menu does not mark them.");
            player.Save("menu");
            player.Press("プレゼント", "1 / 3");
            player.Save("box");
            player.Press("nextButton", "2 / 3");
            player.Press("nextButton", "3 / 3");
            player.Save("last-page");
            player.Press("sortButton", "古い順");
            player.Save("oldest-first");
            player.Press("sortButton", "新しい順");
            player.Press("selectItemButton", "受け取り完了");
            player.Save("taken");
            player.Press("OK", "1 / 3");
            player.Press("okButton");
            // A quarter of a second without further rest catches the presents on the move. The
            // results then come in a fixed order: expired, refused at the limit, newcomers, and
            // last what was taken.
            driver.Run(seconds: 0.25f);
            player.Save("page-hops-off", rest: 0);
            player.Wait("受け取り期限切れ");
            player.Save("expired");
            player.Press("OK", "受け取り上限");
            player.Save("refused");
            player.Press("OK");
            Welcome(driver, player);
            player.Wait("受け取り完了");
            player.Save("page-taken");
            player.Press("OK", "1 / 2");
            player.Press("cornerButton", "puzzleButton");
            player.Save("home-with-presents");
            var medals = UserDataCache.Instance.UserData.FindUserRestaurant(2)!.Fund;
            // The first test keeps an unpaid present from passing when both sides say 0.
            Expect(medals > 0 && driver.Find<Text>("coinText").Value == medals.ToStringThousandSeparator(), "The medals have not reached the header.");
            TakeStars(driver, player);
        }

        /// <summary>Looks at each new costume and partner, and counts them.</summary>
        public static int Welcome(Driver driver, Player player)
        {
            player.Wait("placeText");
            var count = 0;
            // A tap at the fixed point closes one newcomer, and a second later either the next
            // shows its place or none does. A costume and a partner make two passes and give 2.
            // The picture takes its name from the newcomer, so it comes before the tap.
            for (; driver.Shows("placeText"); count++)
            {
                player.Save($"new-{driver.Find<Text>("nameText").Value}");
                driver.Tap(new System.Numerics.Vector2(0, -500));
                driver.Run(seconds: 1);
            }
            return count;
        }

        /// <summary>
        /// Takes what the stars allow and plays a stage with the new partner. Three rewards are
        /// taken but only two are newcomers, so Welcome must count 2.
        /// </summary>
        static void TakeStars(Driver driver, Player player)
        {
            player.Press("menuButton", "メニュー");
            player.Press("スターボーナス", "getActiveButton");
            player.Save("stars");
            player.Press("getActiveButton");
            driver.Run(seconds: 0.25f);
            player.Save("stars-hop-off", rest: 0);
            player.Save("stars-close-up", rest: 0.2f);
            Expect(Welcome(driver, player) == 2, "A costume and a partner are taken, but nobody says where they wait.");
            player.Press("OK", "getActiveButton");
            player.Save("stars-taken");
            Expect(!driver.Find<CustomButton>("getActiveButton").Interactable, "Three rewards are taken, but more can be had.");
            player.Press("cornerButton", "puzzleButton");
            player.Press("puzzleButton", "スタート");
            player.Press("charaSelectButton", "決定");
            Touch(driver, "ペロウィンド");
            player.Save("new-partner");
            player.Press("okButton", "スタート");
            player.Press("startButton");
            driver.Until(() => Scenes.AllOf<PuzzleMain>().Any(main => main.Options is not null));
            player.Save("plays-with-new-partner", rest: 4);
            Expect(UserDataCache.Instance.UserData.SuUserParam!.CharacterId == 100030001, "The new partner does not play.");
        }
    }

    /// <summary>Medals of two countries become cookies, and those a costume, twice in one visit.</summary>
    sealed class Exchange : Journey
    {
        public override Journey? AfterRestart => new Return();

        public override void Prepare(string dataFolder) => ChangeDocument(dataFolder, player => Collector.ClearEverything(player, database));

        public override void Run(Driver driver, Arguments arguments)
        {
            var player = new Player(driver, arguments);
            driver.Start("Splash");
            player.Wait("tapSign");
            player.Read();
            player.Press("menuButton", "メニュー");
            player.Press("交換所", "moneyRateText");
            player.Save("medals");
            // A cookie costs 100 medals, so 70 from the first row take 7000 from restaurant 2, and
            // 99 from the second take 9900 from restaurant 3. The checks below and in Return rest
            // on these counts.
            Type(driver, 0, "70");
            Type(driver, 1, "99");
            player.Save("typed");
            player.Press("tokenExchangeButton", "交換確認");
            player.Save("confirm-tokens");
            player.Press("okButton", "交換完了");
            player.Save("tokens-have-come");
            player.Press("closeButton", "tokenExchangeButton");
            player.Save("medals-after");
            Touch(driver, "衣装");
            player.Wait("characterScrollerController");
            player.Save("persons");
            player.Press("ミミル", "selectName");
            player.Save("offers");
            foreach (var costume in (string[])["きいろい レインコート", "ヒント"])
            {
                player.Press(costume, "必要なクッキー");
                player.Save("confirm-offer");
                player.Press("exchangeButton", "交換完了");
                player.Save("offer-taken");
                player.Press("closeButton");
                // Only the costume is introduced after its dialog closes; for the hint, Welcome
                // would wait for a place text that is not due.
                if (costume != "ヒント") Expect(Presents.Welcome(driver, player) == 1, "A costume has come, but nobody shows it.");
                player.Wait("selectName");
            }
            player.Save("offers-after");
            // Must end in the message about the lack, or the cookies that Return counts would be
            // fewer.
            player.Press("しましま シャツ", "必要なクッキー");
            player.Save("too-dear");
            player.Press("exchangeButton", "クッキー不足");
            player.Press("OK", "selectName");
            // Escape goes back one screen at a time: from the offers to the persons, then home.
            driver.Run(seconds: 1);
            driver.Key("Escape");
            player.Wait("characterScrollerController");
            driver.Run(seconds: 1);
            driver.Key("Escape");
            player.Wait("puzzleButton");
            player.Save("home-after");
            var medals = UserDataCache.Instance.UserData.FindUserRestaurant(2)!.Fund;
            Expect(medals == Collector.Medals - 7000, $"The restaurant should have paid for 70 cookies, but has {medals} medals left.");
            Expect(driver.Find<Text>("coinText").Value == medals.ToStringThousandSeparator(), "The header at home does not agree.");
            var line = Player.TakeLine();
            Rounds.Repeat(driver, "Home, shop and exchange", arguments.Number("times", 3), () =>
            {
                Shop.LookAround(driver, player, line);
                LookAround(driver, player, line);
            });
        }

        /// <summary>Each tab asks once, and rests while nothing happens.</summary>
        static void LookAround(Driver driver, Player player, Line line)
        {
            // Emptied before the menu opens, so a request by the menu would be a fault too. The
            // pauses give a late or repeated request time to show up before the list is compared,
            // in the order of the tabs.
            line.Sent.Clear();
            player.Press("menuButton", "メニュー");
            player.Press("交換所", "moneyRateText");
            driver.Run(seconds: 2);
            Rounds.CheckQuiet(driver, "the medals");
            Touch(driver, "衣装");
            driver.Run(seconds: 2);
            Rounds.CheckQuiet(driver, "the costumes");
            Touch(driver, "イベント");
            driver.Run(seconds: 2);
            Rounds.CheckQuiet(driver, "the events");
            Expect(line.Sent.SequenceEqual(["exchange/token_list", "exchange/item_list", "exchange/event_item_list"]), $"Asked: {string.Join(", ", line.Sent)}.");
            player.Press("homeButton", "puzzleButton");
        }

        /// <summary>
        /// The row is the position among the cells of the scene. The tap must come first, since the
        /// digits go to the field that was tapped.
        /// </summary>
        static void Type(Driver driver, int row, string count)
        {
            driver.Tap(Scenes.AllOf<ExchangeTokenScrollerCellView>().ElementAt(row).Node.Find("inputField")!.ScreenRect.Center);
            driver.Type(count);
            driver.Run(seconds: 0.3f);
        }
    }

    /// <summary>
    /// Proves by a fresh start that the exchange was stored. 70 + 99 makes 169 cookies; if none
    /// were held before, the 59 expected here mean that the two offers cost 110.
    /// </summary>
    sealed class Return : Journey
    {
        public override void Run(Driver driver, Arguments arguments)
        {
            driver.Start("Splash");
            new Player(driver, arguments).Wait("puzzleButton");
            var player = UserDataCache.Instance.UserData;
            Expect((player.GetTokenCount(ExchangeDefine.EXCHANGE_BASE_TOKEN_ID), player.FindUserRestaurant(3)!.Fund) == (59, Collector.Medals - 9900),
                "After a restart the exchange has not happened.");
        }
    }
}
