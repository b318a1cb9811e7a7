using App;

namespace Networks;

/// <summary>Tells the player about failed requests and leads on from there.</summary>
sealed class ApiErrorHelper(ApiRepository repository)
{
    static IScene SystemMain => GameManager.Instance.SystemMain;

    /// <summary>After several failed attempts; false when the player goes back to the title.</summary>
    public static Task<bool> ShowRetryDialog()
    {
        var dialog = Show(ErrorDefine.NetworkErrorTitle, ErrorDefine.NetworkRetryMessage);
        dialog.SetButtonEvent(DialogManager.Instance.HideAll, ToTitle, ErrorDefine.RetryButton, ErrorDefine.ToTitleButton);
        return dialog.WaitAsync();
    }

    /// <summary>Shows the repository's error, unless the repository deals with it, and carries out what follows from it.</summary>
    public async Task ShowErrorDialog()
    {
        var error = repository.ApiErrorInfo!;
        switch (error.ErrorCode)
        {
            case < 0:
                await ShowAndGo(error, () => Go(error.ErrorTransitionId));
                break;
            case ErrorCodeDefine.Common.Maintenance:
                await ShowAndGo(error, ToSplash, CommonDialog.Size.Medium);
                break;
            case ErrorCodeDefine.Common.AssetVersion:
                await ShowAndGo(error, ToSplash);
                break;
            case ErrorCodeDefine.Common.ApplicationVersion:
                await ShowNewVersion(error);
                break;
            default:
                if (!await repository.AppError(error)) await ShowAndGo(error, () => Go(error.ErrorTransitionId));
                break;
        }
    }

    static CommonDialog Show(string title, string message, CommonDialog.Size size = CommonDialog.Size.Small) =>
        DialogManager.Instance.ShowCommonDialog(title, message, size, DialogType.Front);

    static Task ShowAndGo(ErrorInfo error, Action go, CommonDialog.Size size = CommonDialog.Size.Small)
    {
        var dialog = Show(error.ErrorTitle, error.ErrorMsg, size);
        dialog.SetButtonEvent(() =>
        {
            go();
            DialogManager.Instance.HideAll();
        });
        return dialog.WaitAsync();
    }

    static Task ShowNewVersion(ErrorInfo error)
    {
        void Close()
        {
            ToSplash();
            DialogManager.Instance.HideAll();
        }
        var dialog = Show(error.ErrorTitle, error.ErrorMsg);
        if (ServerSettings.Current.StorePage is { } page)
            dialog.SetButtonEvent(() => Platform.Browser.Open(page), Close, "ストアへ", StringDefine.Common.BASE_BUTTON_TEXT_CLOSE);
        else
            dialog.SetButtonEvent(Close, acceptText: StringDefine.Common.BASE_BUTTON_TEXT_CLOSE);
        return dialog.WaitAsync();
    }

    static void Go(int transitionId) => SystemMain.TransitionScene(transitionId, null, FadeType.NormalFade, isChangeNextScene: false);

    static void ToSplash() => SystemMain.ChangeScene(SceneName.SPLASH, FadeType.NormalFade);

    static void ToTitle()
    {
        SystemMain.ChangeScene(SceneName.TITLE, FadeType.NormalFade);
        DialogManager.Instance.HideAll();
        LoadingManager.Instance.HideAll();
    }
}
