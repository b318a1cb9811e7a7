using static Game.StringDefine.Home;

namespace Game;

/// <summary>Takes the id and the password of an account, which then replaces the one of this program.</summary>
public sealed class TakeOverInputDialog : DialogBase
{
    /// <summary>Id and password do not belong together.</summary>
    const int WrongPassword = ErrorCodeDefine.Common.RequestError;

    [Wired] TextField userIDInputField = null!;
    [Wired] TextField passwordInputField = null!;
    [Wired] CustomButton takeOverButton = null!;

    public static Task Ask() => DialogManager.Instance.ShowDialog<TakeOverInputDialog>("Home/Prefabs/Dialog/TakeOverInputDialog");

    protected override void OnCreate()
    {
        base.OnCreate();
        userIDInputField.Accept = UtilCharacterCheck.AcceptId;
        passwordInputField.Accept = UtilCharacterCheck.AcceptPassword;
        foreach (var field in (TextField[])[userIDInputField, passwordInputField]) field.Changed.Subscribe(_ => CheckInput()).AddTo(this);
        takeOverButton.OnClick(TakeOver);
        CheckInput();
    }

    void CheckInput() => takeOverButton.Interactable = userIDInputField.Value != "" && passwordInputField.Value != "";

    async Task TakeOver()
    {
        var request = new AccountSignInRequest
        {
            DisplayUserId = userIDInputField.Value, Password = passwordInputField.Value, PlatformType = UtilPlatform.GetPlatformType(),
        };
        var (reply, error) = await this.Try(request, WrongPassword);
        if (error?.ErrorCode == WrongPassword)
            await DialogManager.Instance.ShowCommonDialog(DIALOG_TITLE_TAKEOVER_ERROR_API, DIALOG_MESSAGE_TAKEOVER_ERROR_API);
        if (reply is null) return;

        UserLogin.TakeOver(reply.Action);
        await DialogManager.Instance.ShowCommonDialog(DIALOG_TITLE_TAKEOVER_DONE_API, DIALOG_MESSAGE_TAKEOVER_DONE_API);
        SoundManager.Instance.StopBGM(fade: true);
        await SceneCustomBase.Go(SceneName.SPLASH);
    }
}
