using App;
using Utility;

namespace Option;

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
    [Wired] CustomButton closeButton = null!;

    Action<string>? changeSceneName;

    static DialogManager Dialogs => DialogManager.Instance;
    static Utility.IPreferences Preferences => UtilPreferences.Instance;

    /// <param name="changeSceneName">Carries out the change to "Splash" or "Title".</param>
    public static OptionDialog Provide(Action<string> changeSceneName)
    {
        var dialog = Dialogs.Provide<OptionDialog>("Home/Prefabs/Dialog/OptionDialog");
        dialog.changeSceneName = changeSceneName;
        return dialog;
    }

    protected override void OnCreate()
    {
        musicToggle.Initialize(SoundManager.Instance.SwitchBGM, Preferences.GetBool(PreferencesDefine.BGM_MUTE, true));
        effectToggle.Initialize(SoundManager.Instance.SwitchSE, Preferences.GetBool(PreferencesDefine.SE_MUTE, true));
        noticeToggle.Initialize(
            isOn => Preferences.SetBool(PreferencesDefine.NOTIFICATION_FLAG, isOn), NotificationManager.Instance.CheckNotificationOption());

        contactButton.OnClick(() => OpenPage(StringDefine.Home.DIALOG_TITLE_SUPPORT, UrlDefine.SUPPORT_URL));
        helpButton.OnClick(() => OpenPage(StringDefine.Home.DIALOG_TITLE_HELP, UrlDefine.ResourceHost + UrlDefine.HELP_URL + UrlDefine.UrlCache));
        termsButton.OnClick(() => OpenPage(StringDefine.USER_POLICY_DIALOG_TITLE, UrlDefine.USER_POLICY_URL));
        policyButton.OnClick(() => OpenPage(StringDefine.PRIVACY_POLICY_DIALOG_TITLE, UrlDefine.PRIVACY_POLICY_URL));
        rightNotationButton.OnClick(() => OpenPage(
            StringDefine.Home.DIALOG_TITLE_RIGHT_NOTATION, UrlDefine.ResourceHost + UrlDefine.RIGHT_NOTATION_URL + UrlDefine.UrlCache));
        takeOverButton.OnClick(() => CommonDialogHelper.Preparing(Return));
        cacheClearButton.OnClick(AskToClearCache);
        goToTitleButton.OnClick(() =>
        {
            Dialogs.HideDialog();
            changeSceneName?.Invoke(SceneName.TITLE);
        });
        closeButton.OnClick(Dialogs.HideDialog);
    }

    static void Return() => Dialogs.ShowDialog<OptionDialog>();

    static void OpenPage(string title, string url)
    {
        if (Dialogs.GetDialog<WebViewDialog>() is null) Dialogs.AddDialog(WebViewDialog.Create());
        Dialogs.ShowDialog<WebViewDialog>()!.Open(title, url, Return);
    }

    void AskToClearCache() => Dialogs.ShowCommonDialog(StringDefine.Common.DIALOG_TITLE_CACHE_CLEAR, StringDefine.Common.DIALOG_MESSAGE_CACHE_CLEAR).SetButtonEvent(
        () =>
        {
            DeleteDirectory();
            Dialogs.HideDialog();
            changeSceneName?.Invoke(SceneName.SPLASH);
        },
        Return, StringDefine.Common.DIALOG_ACCEPT_TEXT_CACHE_CLEAR, StringDefine.Common.DIALOG_CANCEL_TEXT_CACHE_CLEAR);

    /// <summary>Deletes what was downloaded, as far as it can be deleted. Account and settings stay.</summary>
    static void DeleteDirectory()
    {
        Try(() => Platform.Files.DeleteFolder(PathDefine.AssetDataPath));
        Try(() => Platform.Files.Delete(PathDefine.RuntimeConstEncryptedCatalogFileNamePath));
        Preferences.DeleteKey(PreferencesDefine.ASSET_VERSION);
        Preferences.DeleteKey(PreferencesDefine.RESTAURANT_COOKORDER_STATE);
    }

    static void Try(Action delete)
    {
        try
        {
            delete();
        }
        catch (IOException failure)
        {
            Log.Warning(failure.Message);
        }
    }
}
