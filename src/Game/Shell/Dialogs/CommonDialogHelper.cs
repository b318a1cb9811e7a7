namespace App;

/// <summary>Ready-made uses of the common dialog.</summary>
public static class CommonDialogHelper
{
    /// <summary>Leads back to the title.</summary>
    public static void Title() => Lead(StringDefine.TITLE_TRANSITION_TITLE, StringDefine.TITLE_TRANSITION_MESSAGE, SceneName.TITLE);

    /// <summary>Starts the game anew.</summary>
    public static void Reboot() => Lead(StringDefine.RE_BOOT_TITLE, StringDefine.RE_BOOT_MESSAGE, SceneName.SPLASH);

    /// <summary>Answers for whatever does not exist yet.</summary>
    /// <param name="then">Opens the dialog again in which it was asked for.</param>
    public static void Preparing(Action then) =>
        DialogManager.Instance.ShowCommonDialog("準備中", "この機能は準備中です。\nもうしばらくお待ちください。").SetButtonEvent(then);

    public static void Preparing() => Preparing(DialogManager.Instance.HideDialog);

    static void Lead(string title, string message, string sceneName)
    {
        DialogManager.Instance.ShowCommonDialog(title, message).SetButtonEvent(() =>
        {
            GameManager.Instance.SystemMain.ChangeScene(sceneName, FadeType.NormalFade);
            DialogManager.Instance.HideAll();
        });
        LoadingManager.Instance.HideAll();
    }
}
