/*
 * Checks the tools for developers: choosing a server, deleting the player, opening the panel and
 * trying the connection. Choosing and deleting act on the shared DebugOptions and show their
 * effect in the preferences, the vault, the files and the network manager. The panel and the
 * connection screen are driven by keys and taps like any other screen.
 */
using Engine;

public sealed class DebugTests : ShellTest
{
    static DebugOptions Options => DebugOptions.Current;
    static IPreferences Preferences => UtilPreferences.Instance;

    [Fact]
    public void The_arrows_lead_through_the_servers_and_one_is_begun_with_its_own_account()
    {
        // The expected list pins the stepping through these three names: down from the first gives
        // two, the step up still reads two, and the step down gives one. Every step announces
        // ServerName, and SetServer hands the name shown last to the next start without touching
        // the stored account.
        ServerConnection.Current = ServerConnection.Current with { Names = ["vok-prod", "one", "two"] };
        Preferences.SetString(PreferencesDefine.UUID, "account");
        var shown = new List<string> { Options.ServerName };
        Options.PropertyChanged += (_, changed) => shown.Add($"{changed.PropertyName}: {Options.ServerName}");

        Options.ChangeDecrementServerIndex();
        Options.ChangeIncrementServerIndex();
        Options.ChangeDecrementServerIndex();
        Options.SetServer();

        Assert.Equal(["vok-prod", "ServerName: two", "ServerName: two", "ServerName: one"], shown);
        Assert.Equal("one", NetWorkManager.Instance.NextServer);
        Assert.Equal("account", Preferences.GetString(PreferencesDefine.UUID, null));
    }

    [Fact]
    public void After_the_deletion_nothing_of_the_player_is_left()
    {
        Open("Title");
        Preferences.SetString(PreferencesDefine.UUID, "account");
        Preferences.SetBool(PreferencesDefine.SE_MUTE, false);
        Platform.Vault.Set(PreferencesDefine.TAKEOVER_PASS, "secret");
        LocalUserData.Save();

        Options.DelUserDataAll();
        // This value is written after the deletion, as a screen that is still open might do. Only
        // ClearFormerAccount runs after it, so that call has to remove it.
        Preferences.SetInt(PreferencesDefine.CURRENT_COUNTRY, 3);
        UserLogin.ClearFormerAccount();

        string[] keys = [PreferencesDefine.UUID, PreferencesDefine.SE_MUTE, PreferencesDefine.CURRENT_COUNTRY];
        // The player's data lies in three stores, preferences, vault and files, and each is looked
        // at. The server stays the same, but the next start counts as a first one.
        Assert.DoesNotContain(keys, Preferences.Has);
        Assert.Null(Platform.Vault.Get(PreferencesDefine.TAKEOVER_PASS));
        Assert.Null(FileAccessor.LoadBytes("data/UserData.dat"));
        Assert.Equal(("vok-prod", true), (NetWorkManager.Instance.NextServer, NetWorkManager.Instance.IsNextStartFirst));
    }

    [Fact]
    public void The_panel_opens_for_developers_only()
    {
        Driver.Key("F1");
        Assert.True(DebugPanel.IsOpen);
        // The second driver plays on a machine that is not for developers, where the same key
        // leaves the panel shut.
        using var players = new Driver(new TestMachine { IsForDevelopers = false }, typeof(SceneCustomBase).Assembly);
        players.Key("F1");
        Assert.False(DebugPanel.IsOpen);
    }

    /// <summary>Each press sends two requests, one after the other, and the screen below comes back with its record.</summary>
    [Fact]
    public void The_connection_is_tried_from_above_any_screen()
    {
        Open("Template");
        NetWorkManager.Instance.NetworkInfo.AuthToken = "token";
        var lines = new List<string>();
        // A named function, because the same handler must be taken off Log.Written at the end;
        // otherwise it would go on collecting lines after the test.
        void Note(LogLevel level, string line) => lines.Add(line);
        SceneCustomBase.Go("TestApi", "record").Forget();
        Reach("TestApi");
        Log.Written += Note;
        Driver.Run(seconds: 1);
        for (var press = 1; press <= 2; press++)
        {
            Driver.Tap("button");
            // Waits for the running total: two finished requests after the first press, four after
            // the second. The numbers in the lines run on across presses, so the second press
            // begins with the third request.
            Driver.Until(() => lines.Count(line => line.EndsWith("完了")) == press * 2);
            Driver.Run(seconds: 1);
        }
        Driver.Run(seconds: 1);
        Driver.Key("Escape");
        Reach("Template");
        Log.Written -= Note;

        Assert.Equal(["1番の通信　完了", "2番の通信　完了", "3番の通信　完了", "4番の通信　完了"], lines.Where(line => line.EndsWith("完了")));
        Assert.Equal("record", Scenes.AllOf<TemplateMain>()[0].Args);
    }
}
