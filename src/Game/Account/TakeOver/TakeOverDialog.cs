using static Game.StringDefine.Home;

namespace Game;

/// <summary>Where an account leaves this program or comes to it: the id, its password, and the ways to issue and to enter one.</summary>
public sealed class TakeOverDialog : DialogBase
{
    [Wired] PageView webview = null!;
    [Wired] Text userIDText = null!;
    [Wired] Text passwordText = null!;
    [Wired] Text cautionText = null!;
    [Wired] CustomButton userIDCopyButton = null!;
    [Wired] CustomButton passwordCopyButton = null!;
    [Wired] CustomButton takeOverPassGenerateButton = null!;
    [Wired] CustomButton takeOverInputButton = null!;

    string? issued;

    static string DisplayUserID => UtilPreferences.Instance.GetString(PreferencesDefine.DISPLAY_USER_ID, "") ?? "";

    static string DisplayPassword => Platform.Vault.Get(PreferencesDefine.TAKEOVER_PASS) ?? "";

    public static Task Ask() => DialogManager.Instance.ShowDialog<TakeOverDialog>("Home/Prefabs/Dialog/TakeOverDialog");

    protected override void OnCreate()
    {
        base.OnCreate();
        userIDCopyButton.OnClick(() => CommonDialogHelper.Copy(DisplayUserID));
        passwordCopyButton.OnClick(() => CommonDialogHelper.Copy(DisplayPassword));
        takeOverPassGenerateButton.OnClick(ShowPassword);
        takeOverInputButton.OnClick(EnterPassword);
    }

    protected override Task Initialize()
    {
        webview.Open(UrlDefine.ResourceHost + UrlDefine.TAKEOVER_URL + UrlDefine.UrlCache).Forget();
        var (id, password) = (DisplayUserID, DisplayPassword);
        userIDText.Value = id == "" ? DIALOG_UNPUBLISHED_TAKEOVER : id;
        passwordText.Value = password == "" ? DIALOG_UNPUBLISHED_TAKEOVER : password;
        cautionText.Value = id == "" ? DIALOG_CAUTION_NONE_USERID_TAKEOVER : DIALOG_CAUTION_TAKEOVER;
        userIDCopyButton.Node.Visible = takeOverPassGenerateButton.Node.Visible = id != "";
        passwordCopyButton.Node.Visible = password != "";
        takeOverPassGenerateButton.SetText(password == "" ? DIALOG_PUBLISH_PASSWORD_BUTTON_TAKEOVER : DIALOG_UPDATE_PASSWORD_BUTTON_TAKEOVER);
        return Task.CompletedTask;
    }

    /// <summary>One password for as long as the dialog is open: the server would refuse another one anyway.</summary>
    async Task ShowPassword()
    {
        issued ??= await IssuePassword();
        if (issued is not null) await TakeOverPassGenerateDialog.Ask(issued);
    }

    async Task<string?> IssuePassword()
    {
        using var cover = LoadingManager.Instance.Cover();
        if (!await UserLogin.EnsureLogin(this)) return null;
        if (await this.Send(new PasswordGenerateRequest()) is not { Action.GcAccount: { } account }) return null;

        Platform.Vault.Set(PreferencesDefine.TAKEOVER_PASS, account.AccountPassword);
        UtilPreferences.Instance.SetString(PreferencesDefine.TAKEOVER_PASS_RESET_AT, account.PasswordResetAt ?? "");
        return account.AccountPassword;
    }

    static async Task EnterPassword()
    {
        if (await DialogManager.Instance.ShowCommonDialog(
            DIALOG_TITLE_TAKEOVER_CONFIRMATION, DIALOG_MESSAGE_TAKEOVER_CONFIRMATION,
            DIALOG_BUTTON_TAKEOVER_CONFIRMATION_RIGHT, DIALOG_BUTTON_TAKEOVER_CONFIRMATION_LEFT))
            await WebViewDialog.Ask(DIALOG_TITLE_TAKEOVER_DETAIL, UrlDefine.ResourceHost + UrlDefine.TAKEOVER_DETAIL_URL + UrlDefine.UrlCache);
        await TakeOverInputDialog.Ask();
    }
}
