/*
 * Proves that play without the server leaves no trace once the server is back. The outer journey
 * only creates a player; the nested one runs after the restart, because the stored player must
 * exist before Prepare can fill the pantry. It notes the progress, switches over, cuts the line,
 * changes fund, partner and stages, and visits screens that show other players. After the line is
 * restored and the mode switched back, the progress must equal the first note.
 */
namespace Robot.Journeys;

/// <summary>
/// Goes on at home while the server is away: a dish is cooked and paid, a stage is won, the partner changed. Then the server is back,
/// and all is as it was: <c>offline --pictures out</c>.
/// </summary>
sealed class Offline : Journey
{
    public override Journey? AfterRestart => new Play();

    public override void Run(Driver driver, Arguments arguments) => new Start().Run(driver, new([]));

    sealed class Play : Journey
    {
        const string Caption = "サーバーなしで あそぶ";

        static UserRestaurant House => UserDataCache.Instance.UserData.FindUserRestaurant(RulesDefine.DEFAULT_COUNTRY)!;

        /// <summary>All that the player has done, as the server must know it again in the end.</summary>
        static (int Fund, int? Partner, int? Stages) Progress =>
            (House.Fund, UserDataCache.Instance.UserData.SuUserParam?.CharacterId, UserDataCache.Instance.UserData.SuStage?.Length);

        /// <summary>
        /// A thousand of each food, so that cooking does not fail for want of ingredients.
        /// </summary>
        public override void Prepare(string dataFolder) => ChangePlayer(dataFolder, state =>
            state.SuFood = [.. DatabaseManager.Instance.FoodMasterTable.All.Select(food => new UserFood { FoodId = food.FoodId, Quantity = 1000 })]);

        public override void Run(Driver driver, Arguments arguments)
        {
            var player = new Player(driver, arguments);
            var line = Player.TakeLine();
            driver.Start("Splash");
            driver.Key("F1");
            // At the splash screen the options must not offer the caption yet; the second F1
            // closes them again.
            if (driver.Shows(Caption)) throw new InvalidOperationException("There is no player yet who could go on.");
            driver.Key("F1");
            driver.Until(() => Scenes.AllOf<RestaurantPresenter>() is [{ Model.CharacterModelList.Count: > 0 }], atMost: 60);
            player.Wait("puzzleButton");

            // Taken before the switch, since this is the state that has to return at the end.
            var before = Progress;
            Switch(driver, player);
            // Cut only after the switch, so that the steps from here on have to manage without a
            // connection.
            line.IsCut = true;
            Cook(driver, player);
            ChangePartner(driver, player);
            Win(driver, player);
            var after = Progress;
            Console.WriteLine($"Before {before}, without the server {after}");
            // All three values must have moved, otherwise finding the old ones again at the end
            // would prove nothing. The fund has to grow; the other two need only differ.
            if (after.Fund <= before.Fund || after.Partner == before.Partner || after.Stages == before.Stages) throw new InvalidOperationException("Not all of that has happened.");

            Visit(driver, player);
            player.Press("menuButton", "メニュー");
            // This entry leads to a retry dialog while the line is cut. The line is restored
            // before the retry is pressed, so the same request can then succeed.
            player.Press("プレゼント", "リトライ");
            player.Save("declined");
            line.IsCut = false;
            player.Press("リトライ", "cornerButton");
            player.Press("cornerButton", "puzzleButton");
            Switch(driver, player);
            // Waiting for the splash screen first matters: the home screen may still be showing,
            // and the next wait would then end before the state has been loaded anew.
            driver.Until(() => SceneCustomBase.Present == SceneName.SPLASH);
            driver.Until(() => SceneCustomBase.Present == SceneName.HOME && driver.Shows("puzzleButton"), atMost: 60);
            player.Save("true-state");
            if (Progress != before || OfflinePlay.IsOn) throw new InvalidOperationException($"The true state has not come back: {Progress}");
        }

        /// <summary>What other players have done is made up.</summary>
        static void Visit(Driver driver, Player player)
        {
            // Each entry is paired with the button that leads back from its screen, as they do not
            // share one.
            foreach (var (entry, wayBack) in new[] { ("スターボーナス", "cornerButton"), ("フレンド", "homeButton"), ("ストーリー", "homeButton") })
            {
                player.Press("menuButton", "メニュー");
                player.Press(entry, wayBack);
                player.Save(entry, rest: 2);
                GoHome(driver, player, wayBack);
            }
            player.Press("stageSelectButton", "STAGE SELECT");
            player.Save("stages", rest: 3);
            GoHome(driver, player, "homeButton");
        }

        /// <summary>Without the server the way takes a moment longer.</summary>
        static void GoHome(Driver driver, Player player, string button)
        {
            player.Press(button);
            driver.Run(seconds: 0.5f);
            // The home button can already be there beneath the cover, so both conditions are
            // needed before the next press.
            driver.Until(() => driver.Shows("puzzleButton") && !driver.Shows("cover"));
        }

        static void Switch(Driver driver, Player player)
        {
            player.PressOption(Caption);
            player.Save("switched");
            // The same caption turns the mode on and off. If it still shows, the options are open
            // and F1 closes them, so that they do not lie over the next step.
            if (driver.Shows(Caption)) driver.Key("F1");
        }

        static void Cook(Driver driver, Player player)
        {
            var options = new RestaurantOptions(Scenes.AllOf<RestaurantPresenter>().Single());
            var fund = House.Fund;
            driver.Finish(options.Cook());
            player.Save("cooking");
            driver.Finish(options.Finish());
            // The fund noted before cooking is the yardstick: payment comes some time after the
            // dish is finished, so the wait may last up to 120 s.
            driver.Until(() => House.Fund > fund, atMost: 120);
            player.Save("paid");
        }

        static void ChangePartner(Driver driver, Player player)
        {
            player.Press("puzzleButton", "スタート");
            player.Press("charaSelectButton", "決定");
            driver.Run(seconds: 1);
            // A row without a visible cursor is not the current choice, so tapping it is sure to
            // change the partner.
            var other = Scenes.AllOf<CharacterSelectScrollerCellView>().First(row => !row.Find("selectCursor")!.Visible);
            driver.Tap(other.Node.ScreenRect.Center);
            player.Press("okButton", "スタート");
            player.Save("partner");
        }

        static void Win(Driver driver, Player player)
        {
            player.Press("startButton");
            // Clears the board before the result is passed; the stage won here is what changes the
            // stage count in Progress.
            new PuzzleHands(driver, player).TakeAll();
            player.PassResult();
            player.Save("result", rest: 3);
            GoHome(driver, player, "homeButton");
            player.Save("home");
        }
    }
}
