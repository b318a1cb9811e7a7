using System.Numerics;

namespace Robot.Journeys;

/// <summary>
/// A new player's way from the first start to "Home", through terms and name, and the way back there after
/// a restart: <c>start --pictures out</c>.
/// </summary>
sealed class Start : Journey
{
    public override Journey? AfterRestart => new Return();

    public override void Run(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        var line = Player.TakeLine();
        driver.Start("Splash");
        driver.Run(seconds: 1);
        player.Save("splash");
        line.IsCut = true;
        player.Wait("リトライ");
        player.Save("no-server");
        line.IsCut = false;
        player.Press("リトライ");
        player.Wait("tapStartButton");
        player.Save("title");
        player.Press("tapStartButton");
        foreach (var policy in (string[])["terms", "privacy"])
        {
            player.Wait("displayButton");
            player.Save(policy);
            player.Press("displayButton", "page");
            player.Save($"{policy}-page");
            player.Press("closeButton");
            player.Press("okButton");
        }
        if (!ServerConnection.Current.IsBuiltIn) player.Press("ダウンロード");
        player.Wait("inputField");
        player.Save("name");
        driver.Type("Komugi");
        player.Save("refused-letters", rest: 0.2f);
        driver.Type("こむぎひめ");
        player.Press("okButton");
        driver.Until(() => Scenes.All.Any(scene => scene.Name == "Home") && driver.Shows("header"), atMost: 60);
        player.TakeLoginCards("puzzleButton");
        player.Save("home");
        if (arguments.Pictures is not null) SaveCovers(driver, player);
    }

    /// <summary>The driver lets downloads end between two frames, so their cover is shown once more for its picture.</summary>
    static void SaveCovers(Driver driver, Player player)
    {
        var download = LoadingManager.Instance.Load(
            LoadingType.Download, Resources.Template<CharaIntroduceDownloadController>("Loader/Prefabs/CharaIntroduceDownload")!);
        download.OnProgress(new(340, 0, 128, 0.37f));
        foreach (var type in (LoadingType[])[LoadingType.Download, LoadingType.Restaurant, LoadingType.Footprints])
        {
            using var cover = LoadingManager.Instance.Cover(type);
            player.Save($"{type}".ToLowerInvariant());
            driver.Tap(Vector2.Zero);
            player.Save($"{type}-later".ToLowerInvariant());
        }
    }

    /// <summary>The next start asks nothing and fetches no file.</summary>
    sealed class Return : Journey
    {
        public override Journey? AfterRestart => new Restore();

        public override void Run(Driver driver, Arguments arguments)
        {
            Player.TakeLine();
            driver.Start("Splash");
            driver.Until(() => driver.Shows("puzzleButton"), atMost: 60);
            Console.WriteLine($"Back at home after {Time.FrameCount} frames.");
        }
    }

    /// <summary>The program had ended in the middle of a purchase: the crystals come with the next start.</summary>
    sealed class Restore : Journey
    {
        public override void Run(Driver driver, Arguments arguments)
        {
            // In a window a purchase cannot be cut short.
            if (driver.Loop.Machine is not TestMachine machine) return;
            var player = new Player(driver, arguments);
            machine.LeavePurchase("crystal_032");
            driver.Start("Splash");
            player.Wait("購入確認");
            player.Press("OK", "復元完了");
            player.Press("OK", "puzzleButton");
            driver.Until(() => driver.Find<Text>("diaText").Value == "32");
        }
    }
}
