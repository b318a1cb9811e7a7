public sealed class TitleTests : ShellTest
{
    [Theory]
    [InlineData(0, 0, "利用規約 プライバシーポリシー", 2, 2)]
    [InlineData(2, 1, "プライバシーポリシー", 2, 2)]
    [InlineData(1, 2, "利用規約", 2, 2)]
    [InlineData(3, 2, "", 3, 2)]
    public void What_is_due_is_asked_and_remembered(int terms, int privacy, string asked, int termsAfter, int privacyAfter)
    {
        var preferences = UtilPreferences.Instance;
        preferences.SetInt("UserPolicyVersion", terms);
        preferences.SetInt("PrivacyPolicyVersion", privacy);
        Server["game/boot"] = () => ScriptedServer.Good(new GameBootResponse { Action = new() { UserPolicyDetailVersion = 2, PrivacyPolicyVersion = 2 } });
        Open("Title");

        Driver.Key("Escape");
        foreach (var policy in asked.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            Driver.Until(() => Dialogs.CurrentShowDialog is PolicyDialog { IsWait: false } dialog && dialog.Title == policy);
            Driver.Run(seconds: 1);
            Assert.Throws<InvalidOperationException>(() => Driver.Tap("okButton"));
            Driver.Tap("displayButton");
            Driver.Run(seconds: 1);
            Driver.Key("Escape");
            Driver.Run(seconds: 1);
            Driver.Tap("okButton");
        }
        Driver.Until(() => Engine.Scenes.All.Any(scene => scene.Name == "Download"));

        Assert.Equal((termsAfter, privacyAfter), (preferences.GetInt("UserPolicyVersion", 0), preferences.GetInt("PrivacyPolicyVersion", 0)));
    }

    [Fact]
    public void A_refusal_leads_back_to_the_bare_title_and_what_was_opened_need_not_be_opened_again()
    {
        Open("Title");
        Driver.Tap("tapStartButton");
        Press("displayButton");
        Driver.Run(seconds: 1);
        Driver.Key("Escape");
        Press("cancelButton");
        Driver.Run(seconds: 1);

        Assert.False(Dialogs.IsShow);
        Assert.Equal(0, UtilPreferences.Instance.GetInt("UserPolicyVersion", 0));

        Driver.Tap("tapStartButton");
        Press("okButton");
        Assert.Equal(1, UtilPreferences.Instance.GetInt("UserPolicyVersion", 0));
    }

    [Fact]
    public void Without_a_server_the_start_ends_at_a_title_that_works_once_it_is_back()
    {
        Server["game/boot"] = () => ScriptedServer.None(Engine.HttpOutcome.NoConnection);
        Driver.Start("Splash");
        Press("タイトルへ");
        Driver.Until(() => Engine.Scenes.All.Any(scene => scene.Name == "Title"));
        Assert.Equal(1, Fade.Instance.Find("cover")!.Alpha);
        Driver.Until(() => !Dialogs.IsShow);

        Server["game/boot"] = () => ScriptedServer.Good(new GameBootResponse { Action = new() });
        Reach("Title");
        Assert.Equal("Ver. 1.0.0", Driver.Find<Engine.Text>("versionText").Value);
    }

    [Fact]
    public void Giving_up_while_the_title_loads_covers_it_until_the_next_one()
    {
        Server["game/boot"] = () => ScriptedServer.None(Engine.HttpOutcome.NoConnection);
        Driver.Start("Title");
        var first = Engine.Scenes.All.Single(scene => scene.Name == "Title");
        Press("タイトルへ");
        Driver.Until(() => !first.IsLoaded);

        Assert.Equal(1, Fade.Instance.Find("cover")!.Alpha);
    }

    void Press(string button)
    {
        Driver.Until(() => Driver.Shows(button));
        Driver.Run(seconds: 1);
        Driver.Tap(button);
    }
}
