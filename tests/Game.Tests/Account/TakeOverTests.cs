using Engine;

public sealed class TakeOverTests : HomeTest
{
    static readonly string[] OfTheAccount =
    [
        "CurrentCountry", "RestaurantCharacterState", "RestaurantCookOrderState", "PlayStageID", "PlayEventStageID", "NewCountryIds",
        "NextLoginBonusDate", "IsFanClubCancelDisplay", "EndlessOpen", "EventTopFirstTimeData", "NewEventStoryBadge", "Notification",
    ];

    static readonly string[] OfTheMachine = ["BgmMute", "UserPolicyVersion", "AssetVersion", "FriendSortType", "SubTutorial11301"];

    static IPreferences Preferences => UtilPreferences.Instance;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Another_account_replaces_the_old_one_without_its_traces_even_if_the_program_ends_at_once(bool isConfirmed)
    {
        Preferences.SetString("Uuid", "old");
        foreach (var key in OfTheAccount.Concat(OfTheMachine)) Preferences.SetInt(key, 1);
        Machine.Vault.Set("TakeOverPass", "secret");
        Server["account_transfer/sign_in"] = () => ScriptedServer.Good(new AccountSignInResponse { Action = new() { Uuid = "new", DisplayUserId = "NEW" } });
        Open("Template");
        TakeOverInputDialog.Ask().Forget();
        Enter("ＮＥＷ", "ｐａｓｓ2");

        var sent = JsonConverter.FromJson<AccountSignInRequest>(Server.Requests[^1].Body);
        Assert.Equal(("NEW", "pass2", 1), (sent.DisplayUserId, sent.Password, sent.PlatformType));
        Assert.True(Driver.Shows("引継ぎ成功"));
        if (isConfirmed) Press("OK");
        else Driver.Start("Splash");
        Driver.Run(seconds: 10);

        Assert.Equal(("new", "NEW", null), (Preferences.GetString("Uuid", ""), Preferences.GetString("DisplayUserId", ""), Machine.Vault.Get("TakeOverPass")));
        Assert.DoesNotContain(OfTheAccount.Append("IsTakenOver"), key => Preferences.Has(key));
        Assert.Equal(OfTheMachine, OfTheMachine.Where(Preferences.Has));
    }

    [Fact]
    public void A_wrong_password_leaves_everything_as_it_was()
    {
        Preferences.SetString("Uuid", "old");
        Server["account_transfer/sign_in"] = () => ScriptedServer.Refusal<AccountSignInResponse>(ErrorCodeDefine.Common.RequestError);
        Open("Template");
        TakeOverInputDialog.Ask().Forget();
        Enter("id", "wrong");
        Assert.Equal((true, false), (Driver.Shows("引継ぎ失敗"), Driver.Shows("できません")));
        Press("OK");
        Assert.Equal(("ID", "wrong", "old"), (Driver.Find<TextField>("userIDInputField").Value, Driver.Find<TextField>("passwordInputField").Value, Preferences.GetString("Uuid", "")));
    }

    [Fact]
    public void The_title_issues_one_password_and_a_refused_renewal_keeps_it()
    {
        using var host = new AssetHost();
        host.Files[AssetManager.Settings.CatalogFileName] = host.Catalog;
        Server["game/boot"] = () => ScriptedServer.Good(new GameBootResponse { Action = new() { UserPolicyDetailVersion = 9, ResourceHost = host.Address } });
        Server["account_transfer/generate"] = () => ScriptedServer.Good(new PasswordGenerateResponse { Action = new() { GcAccount = new() { AccountPassword = "secret" } } });
        Preferences.SetString("Uuid", "mine");
        Preferences.SetString("DisplayUserId", "MINE");
        Open("Title");
        Press("takeOverButton");
        Assert.True(Driver.Shows("未発行"));
        Press("takeOverPassGenerateButton");
        Driver.Until(() => Driver.Shows("secret"));
        Press("closeButton");
        Press("takeOverPassGenerateButton");
        Press("closeButton");
        Assert.Equal(["user/login", "account_transfer/generate"], Server.Paths.Where(path => path != "game/boot"));

        Server["account_transfer/generate"] = () => ScriptedServer.Refusal<PasswordGenerateResponse>(8);
        Press("cornerButton");
        Press("takeOverButton");
        Press("引継ぎパスワードを更新する");
        Press("OK");
        Assert.Equal(("secret", "secret"), (Machine.Vault.Get("TakeOverPass"), Driver.Find<Text>("passwordText").Value));
        Press("passwordCopyButton");
        Assert.Equal("secret", Machine.Clipboard.Text);
    }

    [Fact]
    public void Without_an_account_there_is_nothing_to_issue_but_one_can_be_entered()
    {
        Open("Title");
        Press("takeOverButton");
        Assert.Equal((false, false), (Driver.Shows("takeOverPassGenerateButton"), Driver.Shows("userIDCopyButton")));
        Press("takeOverInputButton");
        Press("スキップ");
        Assert.False(Driver.Find<CustomButton>("takeOverButton").Interactable);
    }

    void Enter(string id, string password)
    {
        Driver.Run(seconds: 1);
        Driver.Type("userIDInputField", id);
        Driver.Type("passwordInputField", password);
        Press("takeOverButton");
    }
}
