namespace Game;

/// <summary>Tells the player about failed requests and leads on from there.</summary>
static class ApiErrorHelper
{
    static IScene SystemMain => GameManager.Instance.SystemMain;
    static DialogManager Dialogs => DialogManager.Instance;

    /// <summary>After several failed attempts; false when the player goes back to the title.</summary>
    public static async Task<bool> ShowRetryDialog(string title = ErrorDefine.NetworkErrorTitle, string message = ErrorDefine.NetworkRetryMessage)
    {
        var isAgain = await Dialogs.ShowCommonDialog(
            title, message, ErrorDefine.RetryButton, ErrorDefine.ToTitleButton, layer: DialogType.Error);
        if (isAgain) return true;
        SystemMain.ChangeScene(SceneName.TITLE, FadeType.NormalFade);
        LoadingManager.Instance.HideAll();
        return false;
    }

    /// <summary>Shows the error and carries out what follows from it.</summary>
    public static async Task Tell(ErrorInfo error)
    {
        switch (error.ErrorCode)
        {
            case ErrorCodeDefine.Common.Maintenance:
                await Show(error, CommonDialog.Size.Medium);
                ToSplash();
                break;
            case ErrorCodeDefine.Common.AssetVersion:
                await Show(error);
                ToSplash();
                break;
            case ErrorCodeDefine.Common.ApplicationVersion:
                await ShowNewVersion(error);
                ToSplash();
                break;
            default:
                await Show(error);
                SystemMain.TransitionScene(error.ErrorTransitionId, null, FadeType.NormalFade, isChangeNextScene: false);
                break;
        }
    }

    static Task Show(ErrorInfo error, CommonDialog.Size size = CommonDialog.Size.Small) =>
        Dialogs.ShowCommonDialog(error.ErrorTitle, error.ErrorMsg, size, DialogType.Error);

    static async Task ShowNewVersion(ErrorInfo error)
    {
        const string close = StringDefine.Common.BASE_BUTTON_TEXT_CLOSE;
        if (ServerConnection.Current.StorePage is not { } page)
            await Dialogs.ShowCommonDialog(error.ErrorTitle, error.ErrorMsg, layer: DialogType.Error, accept: close);
        else
            while (await Dialogs.ShowCommonDialog(error.ErrorTitle, error.ErrorMsg, "ストアへ", close, layer: DialogType.Error)) Platform.Browser.Open(page);
    }

    static void ToSplash() => SystemMain.ChangeScene(SceneName.SPLASH, FadeType.NormalFade);
}
