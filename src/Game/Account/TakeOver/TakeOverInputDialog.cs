using static Game.StringDefine.Home;

namespace Game;

/// <summary>Takes the id and the password of an account, which then replaces the one of this program.</summary>
public sealed class TakeOverInputDialog : DialogBase
{
    [Wired] TextField userIDInputField = null!;
    [Wired] TextField passwordInputField = null!;
    [Wired] CustomButton takeOverButton = null!;

    public static Task Ask() => DialogManager.Instance.ShowDialog<TakeOverInputDialog>("Home/Prefabs/Dialog/TakeOverInputDialog");

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var field in (TextField[])[userIDInputField, passwordInputField])
        {
            field.Accept = UtilCharacterCheck.ValidateIdInputField;
            field.Changed.Subscribe(_ => CheckInput()).AddTo(this);
        }
        takeOverButton.OnClick(ApiAccountSignIn);
        CheckInput();
    }

    void CheckInput() => takeOverButton.Interactable = userIDInputField.Value != "" && passwordInputField.Value != "";

    async Task ApiAccountSignIn()
    {
        var repository = new AccountSignInRepository(this);
        await repository.ApiAccountSignIn(
            UtilCharacterCheck.ToHalfWidth(userIDInputField.Value), UtilCharacterCheck.ToHalfWidth(passwordInputField.Value));
        if (repository.IsWrongPassword)
            await DialogManager.Instance.ShowCommonDialog(DIALOG_TITLE_TAKEOVER_ERROR_API, DIALOG_MESSAGE_TAKEOVER_ERROR_API);
        if (repository.IsError()) return;

        UserLogin.TakeOver(repository.Action);
        await DialogManager.Instance.ShowCommonDialog(DIALOG_TITLE_TAKEOVER_DONE_API, DIALOG_MESSAGE_TAKEOVER_DONE_API);
        await SceneCustomBase.Go(SceneName.SPLASH);
    }
}
