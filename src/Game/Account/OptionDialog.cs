namespace Game;

/// <summary>Sound, notices, pages, the cache and the way back to the title.</summary>
public sealed class OptionDialog : DialogBase
{
    [Wired] CustomToggle musicToggle = null!;
    [Wired] CustomToggle effectToggle = null!;
    [Wired] CustomToggle noticeToggle = null!;
    [Wired] CustomButton contactButton = null!;
    [Wired] CustomButton helpButton = null!;
    [Wired] CustomButton cacheClearButton = null!;
    [Wired] CustomButton termsButton = null!;
    [Wired] CustomButton policyButton = null!;
    [Wired] CustomButton takeOverButton = null!;
    [Wired] CustomButton rightNotationButton = null!;
    [Wired] CustomButton goToTitleButton = null!;

    static IPreferences Preferences => UtilPreferences.Instance;

    public static Task Ask() => DialogManager.Instance.ShowDialog<OptionDialog>("Home/Prefabs/Dialog/OptionDialog");

    protected override void OnCreate()
    {
        base.OnCreate();
        musicToggle.Initialize(SoundManager.Instance.SwitchBGM, Preferences.GetBool(PreferencesDefine.BGM_MUTE, true));
        effectToggle.Initialize(SoundManager.Instance.SwitchSE, Preferences.GetBool(PreferencesDefine.SE_MUTE, true));
        noticeToggle.Initialize(
            isOn => Preferences.SetBool(PreferencesDefine.NOTIFICATION_FLAG, isOn), NotificationManager.Instance.CheckNotificationOption());

        contactButton.OnClick(() => WebViewDialog.Ask(StringDefine.Home.DIALOG_TITLE_SUPPORT, UrlDefine.SUPPORT_URL));
        helpButton.OnClick(() => WebViewDialog.Ask(StringDefine.Home.DIALOG_TITLE_HELP, UrlDefine.ResourceHost + UrlDefine.HELP_URL + UrlDefine.UrlCache));
        termsButton.OnClick(() => WebViewDialog.Ask(StringDefine.USER_POLICY_DIALOG_TITLE, UrlDefine.USER_POLICY_URL));
        policyButton.OnClick(() => WebViewDialog.Ask(StringDefine.PRIVACY_POLICY_DIALOG_TITLE, UrlDefine.PRIVACY_POLICY_URL));
        rightNotationButton.OnClick(() => WebViewDialog.Ask(
            StringDefine.Home.DIALOG_TITLE_RIGHT_NOTATION, UrlDefine.ResourceHost + UrlDefine.RIGHT_NOTATION_URL + UrlDefine.UrlCache));
        takeOverButton.OnClick(TakeOverDialog.Ask);
        cacheClearButton.OnClick(AskToClearCache);
        goToTitleButton.OnClick(() => SceneCustomBase.Go(SceneName.TITLE));
    }

    static async Task AskToClearCache()
    {
        if (!await DialogManager.Instance.ShowCommonDialog(
            StringDefine.Common.DIALOG_TITLE_CACHE_CLEAR, StringDefine.Common.DIALOG_MESSAGE_CACHE_CLEAR,
            StringDefine.Common.DIALOG_ACCEPT_TEXT_CACHE_CLEAR, StringDefine.Common.DIALOG_CANCEL_TEXT_CACHE_CLEAR)) return;
        DeleteDirectory();
        SoundManager.Instance.StopBGM(fade: true);
        await SceneCustomBase.Go(SceneName.SPLASH);
    }

    /// <summary>Deletes what was downloaded, as far as it can be deleted. Account and settings stay.</summary>
    static void DeleteDirectory()
    {
        FileAccessor.Try(() => Platform.Files.DeleteFolder(PathDefine.AssetDataPath));
        FileAccessor.Try(() => Platform.Files.Delete(PathDefine.RuntimeConstEncryptedCatalogFileNamePath));
        Preferences.DeleteKey(PreferencesDefine.ASSET_VERSION);
        Preferences.DeleteKey(PreferencesDefine.RESTAURANT_COOKORDER_STATE);
    }
}
