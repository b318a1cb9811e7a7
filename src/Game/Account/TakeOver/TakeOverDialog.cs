using App;
using Networks;
using Utility;

namespace TakeOvers;

/// <summary>Where an account leaves this program or comes to it: the id, its password, and the ways to issue and to enter one.</summary>
public sealed class TakeOverDialog : DialogBase
{
    const string NotIssued = "未発行";
    const string Caution =
        "・引継ぎパスワードは他の人に見られないようにしてください\n・メモやスクリーンショットで大切に保管してください\n・引継ぎパスワードの発行、もしくは更新を行うと1時間の間更新ができなくなりますのでご注意ください";
    const string CautionWithoutId = "・ユーザーIDはゲームを始めると自動で発行されます\n・ユーザーIDがない状態で引継ぎパスワードを発行することは できません";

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
        userIDText.Value = id == "" ? NotIssued : id;
        passwordText.Value = password == "" ? NotIssued : password;
        cautionText.Value = id == "" ? CautionWithoutId : Caution;
        userIDCopyButton.Node.Visible = takeOverPassGenerateButton.Node.Visible = id != "";
        passwordCopyButton.Node.Visible = password != "";
        takeOverPassGenerateButton.SetText(password == "" ? "引継ぎパスワードを発行する" : "引継ぎパスワードを更新する");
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
        if (!await GameManager.Instance.UserLogin.EnsureLogin(this)) return null;
        var repository = new PasswordGenerateRepository(this);
        await repository.ApiPasswordGenerate();
        if (repository.IsError()) return null;

        var account = repository.Action.GcAccount!;
        Platform.Vault.Set(PreferencesDefine.TAKEOVER_PASS, account.AccountPassword);
        UtilPreferences.Instance.SetString(PreferencesDefine.TAKEOVER_PASS_RESET_AT, account.PasswordResetAt ?? "");
        return account.AccountPassword;
    }

    static async Task EnterPassword()
    {
        if (await DialogManager.Instance.ShowCommonDialog("詳細確認", "引継ぎは詳細を確認してから\n行なってください", "詳細確認", "スキップ"))
            await WebViewDialog.Ask("引継ぎ詳細", UrlDefine.ResourceHost + UrlDefine.TAKEOVER_DETAIL_URL + UrlDefine.UrlCache);
        await TakeOverInputDialog.Ask();
    }
}
