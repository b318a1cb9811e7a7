/*
 * Plays what two players do with each other as a chain of journeys, each of which names the next
 * in AfterRestart: Players, Newcomer, Departure, Arrival, Eviction. Newcomer and Arrival sit on
 * seat 1, so one program belongs to the first player and the other first asks for friendship, then
 * takes that player's account over. The static fields carry id, password, token and club id along
 * the chain. Its order is therefore fixed: Departure reads the password that Arrival types, and
 * keeps the token that Eviction puts back.
 */
using System.Diagnostics;

namespace Robot.Journeys;

/// <summary>
/// Goes through all that concerns a player and others: friends, profile, costumes, fan club, and an account that moves to a
/// second program: <c>players --pictures out</c>. With <c>--cards</c> it films the daily cards.
/// </summary>
sealed class Players : Journey
{
    /// <summary>
    /// These ids are too large for an int. Departure.Prepare hands them to the first player and
    /// reads from each one whom it dresses.
    /// </summary>
    static readonly long[] Costumes =
        [10002010002, 10002010003, 10002010101, 10001010101, 10001020001, 10004020001, 10005020001, 10006030001, 10007020001, 10008030001];

    /// <summary>The first player's id and password, as that player would write them down, and the token of that program.</summary>
    static string id = "", password = "", token = "";

    /// <summary>By which the fan club knows the first player.</summary>
    static string clubId = "";

    /// <summary>
    /// Read anew from the preferences at each call, so it follows the program that runs now, while
    /// the field id stays the first player's. Arrival compares the two.
    /// </summary>
    static string Id => UtilPreferences.Instance.GetString(PreferencesDefine.DISPLAY_USER_ID, "")!;

    public override Journey? AfterRestart => new Newcomer();

    public override void Run(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        new Start().Run(driver, new([]));
        // Newcomer runs Start as well but leaves this field alone, so it goes on naming the first
        // player.
        id = Id;
        if (arguments.Has("cards")) SaveCards(driver, player);
        else
        {
            // The order matters: ComeBackTomorrow expects the return of a heart sent in
            // MeetOthers, and LookAtOneself sets the name and reads the club id on which the later
            // journeys rely.
            MeetOthers(driver, player);
            ComeBackTomorrow(driver, player);
            LookAtOneself(driver, player);
        }
    }

    /// <summary>
    /// Begins at home, where the menu button is. The entry is what to press in the menu, and shown
    /// is what tells that its screen has come.
    /// </summary>
    static void Open(Player player, string entry, string shown)
    {
        player.Press("menuButton", "メニュー");
        player.Press(entry, shown);
    }

    /// <summary>
    /// Goes back by one screen only and expects home there, known by its puzzle button. From deeper
    /// down, press Escape for the other layers first, as Dress does.
    /// </summary>
    static void Leave(Driver driver, Player player)
    {
        driver.Run(seconds: 0.9f);
        driver.Key("Escape");
        player.Wait("puzzleButton");
    }

    /// <summary>
    /// Tabs are counted from zero. Among the friends, 0 holds the friends, 1 the requests to
    /// answer, 2 those whom the player asked, and 3 the recommended people and the search.
    /// </summary>
    static void PressTab(Driver driver, int index)
    {
        driver.Run(seconds: 0.9f);
        driver.Tap(driver.Find<TabController>("tabController").TabButtons[index].Node.ScreenRect.Center);
        driver.Run(seconds: 0.9f);
    }

    static void Require(bool holds, string fault)
    {
        if (!holds) throw new InvalidOperationException(fault);
    }

    /// <summary>Does what is left to whoever runs the server.</summary>
    static void ChangeFanClub(string change, string dataFolder)
    {
        // The server's program is expected in the same folder as the robot's own.
        var program = Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Server.exe" : "Server");
        using var command = Process.Start(program, ["fan-club", change, clubId, "--data", dataFolder]);
        // The exit code can be read only after the program has ended. Waiting also makes sure that
        // the change is over before the journey goes on.
        command.WaitForExit();
        Require(command.ExitCode == 0, $"The club does not know {clubId}.");
    }

    /// <summary>
    /// Begins at home with one request waiting. It accepts that one, asks three recommended people,
    /// searches for a name that nobody has, and sends a heart.
    /// </summary>
    static void MeetOthers(Driver driver, Player player)
    {
        player.Press("menuButton", "メニュー");
        player.Save("menu");
        player.Press("フレンド", "friendCountText");
        player.Save("friends-none");
        PressTab(driver, 2);
        player.Save("asked-none");
        PressTab(driver, 1);
        player.Save("request");
        player.Press("approvalButton", "フレンド承認確認");
        player.Save("request-question");
        player.Press("okButton", "承認しました");
        player.Save("request-done");
        player.Press("OK");
        player.Save("request-none");

        PressTab(driver, 3);
        player.Save("recommended");
        // Each round presses a request button, confirms, and closes the message, so that the next
        // round finds the list in front again.
        for (var i = 0; i < 3; i++)
        {
            player.Press("requestButton", "フレンド申請確認");
            player.Press("okButton", "フレンド申請しました");
            player.Press("OK");
        }
        driver.Run(seconds: 1);
        driver.Tap("inputField");
        driver.Type("inputField", "ｎｏｂｏｄｙ９９");
        player.Save("typed");
        player.Press("searchButton", "検索結果");
        player.Save("found-none");
        PressTab(driver, 2);
        player.Save("asked");

        PressTab(driver, 0);
        player.Save("friends");
        player.Press("staminaSendButton", "ハートを送りました");
        player.Press("OK");
        player.Save("heart-sent");
        // One of three who were asked answers within minutes.
        if (driver.Loop.Machine is TestMachine machine) machine.Now += TimeSpan.FromMinutes(10);
        PressTab(driver, 0);
        player.Save("friends-answered");
        // One friend was accepted by hand and one of the three has answered since, which makes 2.
        // Only the beginning is compared, so more text may follow the number.
        Require(driver.Find<Text>("friendCountText").Value.StartsWith('2'), "Nobody has answered.");
        Leave(driver, player);
    }

    /// <summary>The next day brings the second gift of the campaign, and friends return the hearts that they got.</summary>
    static void ComeBackTomorrow(Driver driver, Player player)
    {
        // Only a TestMachine has a clock that can be set, so with any other machine there is no
        // next day to play.
        if (driver.Loop.Machine is not TestMachine machine) return;
        // The day changes while the profile is open. The way home then meets the new date, and the
        // login cards are taken there before the puzzle button counts as reached.
        Open(player, "プロフィール", "userIdText");
        machine.Now += TimeSpan.FromDays(1);
        player.Press("homeButton");
        player.TakeLoginCards("puzzleButton");
        Open(player, "プレゼント", "プレゼント");
        player.Save("presents");
        Require(driver.Shows("ハート"), "No heart has come back.");
        driver.Key("Escape");
        driver.Run(seconds: 0.9f);
    }

    /// <summary>
    /// Leaves the player renamed and outside the club, with clubId filled. CompareScores, Arrival
    /// and Eviction look for the new name later.
    /// </summary>
    static void LookAtOneself(Driver driver, Player player)
    {
        Open(player, "プロフィール", "userIdText");
        player.Save("profile");
        player.Press("nameChangeButton", "ユーザー名変更");
        driver.Run(seconds: 0.5f);
        driver.Type("きなこもち");
        player.Save("name");
        player.Press("変更する", "userIdText");
        player.Press("characterChangeButton", "キャラクター設定");
        player.Press("cancelButton", "userIdText");
        player.Press("userIdCopyButton", "コピーしました");
        player.Save("copied");
        player.Press("OK");
        // The clipboard is compared with the stored id and not with the text on the screen.
        Require(Platform.Clipboard.Text == Id, "The id was not copied.");
        Require(driver.Find<Text>("userNameText").Value == "きなこもち", "The name has not changed.");
        Leave(driver, player);

        Open(player, "ファンクラブ", "idFormText");
        player.Save("fan-club");
        // Has to be read while the form is shown. ChangeFanClub passes it to the server's program
        // in Departure and Eviction.
        clubId = driver.Find<Text>("idFormText").Value;
        JoinClub(driver, player);

        PlayElsewhere();
        Leave(driver, player);
        Open(player, "ファンクラブ", "detailButton");
        player.Press("detailButton", "DFC連携方法");
        player.Save("fan-club-guide");
        player.Press("closeButton", "idFormText");
        Leave(driver, player);

        // Takes a picture only. Dress does the dressing, after Departure.Prepare has given out the
        // costumes.
        Open(player, "着せ替え", "着せ替え");
        player.Save("costumes");
        Leave(driver, player);
    }

    /// <summary>Who plays alone joins and leaves the club by a button, and gets its card at home.</summary>
    static void JoinClub(Driver driver, Player player)
    {
        // Begins on the club's screen and ends there, with the id form shown again. The link that
        // Departure needs is therefore made afresh by the server's program.
        player.Press("detailButton", "いまはしない");
        player.Save("fan-club-join");
        player.Press("acceptButton", "afterObject");
        // Two pictures of one event: the first after a quarter of a second, while it is still
        // under way, the second after the usual rest.
        player.Save("fan-club-joins", rest: 0.25f);
        player.Save("fan-club-joined");
        driver.Key("Escape");
        // The club's card comes up at home, so the cards are taken here instead of merely waiting
        // for the puzzle button.
        player.TakeLoginCards("puzzleButton");
        Open(player, "ファンクラブ", "endButton");
        player.Press("endButton", "おわる");
        player.Save("fan-club-leave");
        player.Press("おわる", "idFormText");
        player.Save("fan-club-left");
    }

    /// <summary>Puts the kimono on the cook of Japan.</summary>
    static void Dress(Driver driver, Player player)
    {
        // Needs the costumes from Departure.Prepare. The screen has two layers, a list of people
        // and the wardrobe of one of them. Escape leads from a wardrobe back to the list, and
        // Leave goes from the list to home.
        Open(player, "着せ替え", "トヴリク");
        player.Save("people");
        player.Press("トヴリク", "あいいろの きもの");
        player.Save("wardrobe");
        player.Press("あいいろの きもの");
        player.Save("worn");
        driver.Key("Escape");
        driver.Run(seconds: 0.9f);
        player.Press("コルモ", "costumeJobCellViewList");
        player.Save("wardrobe-other");
        driver.Key("Escape");
        Leave(driver, player);
        player.Save("worn-at-home", rest: 4);
    }

    /// <summary>Films how each card comes, and keeps its look at rest.</summary>
    static void SaveCards(Driver driver, Player player)
    {
        driver.Finish(Scenes.Load("Gallery", single: true));
        while (!driver.Shows("nextCardButton")) driver.Tap("previousButton");
        // Each of the three rounds saves nine pictures of the arrival, 0.15 seconds apart and so
        // 1.35 seconds in all, then three at rest, which makes 36 pictures. The last tap of a
        // round brings the card whose arrival the next round films.
        for (var card = 1; card <= 3; card++)
        {
            for (var i = 1; i <= 9; i++) player.Save($"card-{card}-in-{i}", rest: 0.15f);
            for (var count = 0; count < 3; count++)
            {
                driver.Run(seconds: 2);
                player.Save($"card-{card}-{count}", rest: 0);
                driver.Tap("nextCardButton");
                driver.Run(seconds: 0.3f);
            }
        }
    }

    /// <summary>Somebody else starts on the same server and asks the first player.</summary>
    sealed class Newcomer : Journey
    {
        /// <summary>
        /// A seat other than the first player's, so this program has an account of its own.
        /// </summary>
        public override int Seat => 1;

        public override Journey? AfterRestart => new Departure();

        public override void Run(Driver driver, Arguments arguments)
        {
            var player = new Player(driver, arguments);
            new Start().Run(driver, new([]));
            Open(player, "フレンド", "friendCountText");
            PressTab(driver, 3);
            // The id was kept by Players.Run, so the search finds the first player and the request
            // waits there for Departure.
            driver.Type("inputField", id);
            player.Press("searchButton", "検索結果");
            player.Save("newcomer-found");
            player.Press("requestButton", "フレンド申請確認");
            player.Press("okButton", "フレンド申請しました");
            player.Press("OK");
            Leave(driver, player);
            // Gives this player a result too, without which the ranking in CompareScores could not
            // show both friends.
            Puzzle.ClearNext(driver, player);
        }
    }

    /// <summary>The first player, by now in the fan club, accepts, plays the same stage and has a password issued.</summary>
    sealed class Departure : Journey
    {
        public override Journey? AfterRestart => new Arrival();

        /// <summary>Costumes are won late in the game.</summary>
        public override void Prepare(string dataFolder)
        {
            // The club is linked from the server's side, before the program starts. Run then finds
            // "afterObject" on the club's screen, where the id form stood before.
            ChangeFanClub("link", dataFolder);
            // The person stands in the middle of the costume's id: 10002010002 / 1000000 is 10002,
            // and % 10000 leaves 2. In the same way 10007020001 belongs to person 7. Inside this
            // lambda, id is the costume's and hides the player's.
            ChangeDocument(dataFolder, document => document.Costumes =
                [.. Costumes.Select(id => new UserCostume { CostumeId = id, PersonId = (int)(id / 1000000 % 10000) })]);
        }

        public override void Run(Driver driver, Arguments arguments)
        {
            var player = new Player(driver, arguments);
            driver.Start("Splash");
            player.Wait("puzzleButton");
            PlayElsewhere();
            Open(player, "ファンクラブ", "afterObject");
            player.Save("fan-club-linked");
            Leave(driver, player);
            Open(player, "フレンド", "friendCountText");
            PressTab(driver, 1);
            player.Save("newcomer-asks");
            player.Press("approvalButton", "フレンド承認確認");
            player.Press("okButton", "承認しました");
            player.Press("OK");
            Leave(driver, player);
            Dress(driver, player);
            // Comes after the request has been accepted, as the ranking has to show the newcomer
            // as a friend.
            CompareScores(driver, player);

            Open(player, "オプション", "効果音");
            player.Press("takeOverButton", "引継ぎ");
            player.Save("take-over");
            player.Press("takeOverPassGenerateButton", "引継ぎパスワード");
            player.Save("take-over-password");
            // Read while the dialog shows it, before it is closed. Arrival types it into the other
            // program.
            password = driver.Find<Text>("passwordText").Value;
            player.Press("closeButton", "引継ぎパスワードを更新する");
            player.Save("take-over-issued");
            // Kept from before the account moves, so that Eviction can send a request with it
            // afterwards.
            token = NetWorkManager.Instance.NetworkInfo.AuthToken;
        }

        /// <summary>Friends stand in one ranking.</summary>
        static void CompareScores(Driver driver, Player player)
        {
            // Ends on the result's screen, which has the ranking button. From there the method
            // finds its own way back to home.
            Puzzle.ClearNext(driver, player);
            player.Press("rankingButton", "ハイスコアランキング");
            player.Save("ranking");
            Require(driver.Shows("きなこもち") && driver.Shows("こむぎひめ"), "The two friends do not stand in one ranking.");
            player.Press("closeButton", "homeButton");
            player.Press("homeButton", "puzzleButton");
        }
    }

    /// <summary>The second program takes the first player's account.</summary>
    sealed class Arrival : Journey
    {
        /// <summary>
        /// The seat of Newcomer, whose account gives way to the first player's here.
        /// </summary>
        public override int Seat => 1;

        public override Journey? AfterRestart => new Eviction();

        public override void Run(Driver driver, Arguments arguments)
        {
            var player = new Player(driver, arguments);
            driver.Start("Splash");
            player.Wait("puzzleButton");
            Open(player, "オプション", "効果音");
            player.Press("takeOverButton", "引継ぎを行う");
            player.Press("takeOverInputButton", "詳細確認");
            player.Press("cancelButton", "引継ぎ入力");
            player.Save("take-over-empty");
            driver.Run(seconds: 0.5f);
            driver.Type("userIDInputField", id);
            // A wrong password comes first, to see that it is refused and that the form can be
            // used again.
            driver.Type("passwordInputField", "wrong");
            player.Press("takeOverButton", "引継ぎ失敗");
            player.Save("take-over-refused");
            player.Press("OK", "引継ぎ入力");
            driver.Run(seconds: 0.5f);
            // Emptied so that nothing of the refused attempt stands before the real password.
            driver.Find<TextField>("passwordInputField").Value = "";
            driver.Type("passwordInputField", password);
            player.Save("take-over-typed");
            player.Press("takeOverButton", "引継ぎ成功");
            player.Save("take-over-done");
            player.Press("OK");
            // The old home still shows a puzzle button. Without waiting for it to go, the next
            // line could be content with the old screen, and the check would come before the new
            // account.
            driver.Until(() => !driver.Shows("puzzleButton"));
            player.Wait("puzzleButton");
            // The stored id and the loaded name both have to be the first player's.
            Require(Id == id && UserDataCache.Instance.UserData.GcUser?.Name == "きなこもち", "Another account has come.");
        }
    }

    /// <summary>
    /// The first program hears that its player has left the club. Its next request sends it to a new start, and it goes on with the
    /// same account.
    /// </summary>
    sealed class Eviction : Journey
    {
        public override void Prepare(string dataFolder) => ChangeFanClub("end", dataFolder);

        public override void Run(Driver driver, Arguments arguments)
        {
            var player = new Player(driver, arguments);
            driver.Start("Splash");
            player.Wait("再度連携する");
            player.Save("fan-club-ended");
            player.Press("いまはしない", "puzzleButton");
            driver.Run(seconds: 2);
            // Puts back the token from before Arrival took the account. It is set only when home
            // is up, so the start itself runs with the program's own token and the request for the
            // friends is the one that meets the refusal.
            NetWorkManager.Instance.NetworkInfo.AuthToken = token;
            player.Press("menuButton", "メニュー");
            player.Press("フレンド", "acceptButton");
            player.Save("evicted");
            player.Press("acceptButton");
            // Waits for the splash scene first, so that the puzzle button after it belongs to the
            // new start.
            driver.Until(() => SceneCustomBase.Present == SceneName.SPLASH);
            player.Wait("puzzleButton");
            Require(UserDataCache.Instance.UserData.GcUser?.Name == "きなこもち", "The account is gone.");
        }
    }
}
