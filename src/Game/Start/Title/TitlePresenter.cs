namespace Game;

/// <summary>Answers the title's buttons; the large one leads through terms and privacy policy to the download.</summary>
public sealed class TitlePresenter : Component
{
    [Wired] CustomButton tapStartButton = null!;
    [Wired] CustomButton takeOverButton = null!;
    [Wired] CustomButton contactButton = null!;
    [Wired] CustomButton optionButton = null!;
    [Wired] Text userIdText = null!;
    [Wired] Text versionText = null!;

    PolicyState? policies;

    public void Initialize(GameBootData gameBootData)
    {
        policies = new(gameBootData);
        var userId = UtilPreferences.Instance.GetString(PreferencesDefine.DISPLAY_USER_ID, null);
        userIdText.Value = string.IsNullOrEmpty(userId) ? "" : string.Format(StringDefine.TITLE_USER_ID, userId);
        versionText.Value = string.Format(StringDefine.TITLE_VERSION, Platform.Device.Version);
        tapStartButton.OnClick(() => Start(policies));
        takeOverButton.OnClick(TakeOverDialog.Ask);
        contactButton.OnClick(() => WebViewDialog.Ask(StringDefine.Home.DIALOG_TITLE_SUPPORT, UrlDefine.SUPPORT_URL));
        optionButton.OnClick(OptionDialog.Ask);
    }

    /// <summary>The back key starts the game as a tap does.</summary>
    public void OnAndroidBackKey()
    {
        if (policies is null) return;
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_POSITIVE03);
        Start(policies).Forget();
    }

    /// <summary>What is due stays due for the whole visit, also after the player has agreed to a part of it.</summary>
    static async Task Start(PolicyState policies)
    {
        if (policies.IsUserPolicyDue)
        {
            if (!await UserPolicyDialog.Ask(policies.Opened)) return;
            policies.AcceptUserPolicy();
        }
        if (policies.IsPrivacyPolicyDue)
        {
            if (!await PrivacyPolicyDialog.Ask(policies.Opened)) return;
            policies.AcceptPrivacyPolicy();
        }
        SoundManager.Instance.StopBGM(fade: true);
        await SceneCustomBase.Go(SceneName.DOWNLOAD);
    }
}
