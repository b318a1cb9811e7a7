namespace Game;

/// <summary>Leads from the title through terms and privacy policy to the download.</summary>
public sealed class TitlePresenter : Component
{
    [Wired] TitleView titleView = null!;

    PolicyState? policies;

    public void Initialize(GameBootData gameBootData)
    {
        policies = new(gameBootData);
        titleView.Initialize(
            OnTapStart,
            onTakeOver: () => TakeOverDialog.Ask().Forget(),
            onContact: () => WebViewDialog.Ask(StringDefine.Home.DIALOG_TITLE_SUPPORT, UrlDefine.SUPPORT_URL).Forget(),
            onOption: () => OptionDialog.Ask().Forget());
    }

    /// <summary>The back key starts the game as a tap does.</summary>
    public void OnAndroidBackKey()
    {
        if (policies is null) return;
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_POSITIVE03);
        OnTapStart();
    }

    void OnTapStart() => Start(policies!).Forget();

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
