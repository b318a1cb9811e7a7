namespace Game;

/// <summary>Ready-made uses of the common dialog.</summary>
public static class CommonDialogHelper
{
    /// <summary>Leads back to the title.</summary>
    public static Task Title() => Lead(StringDefine.TITLE_TRANSITION_MESSAGE, SceneName.TITLE);

    /// <summary>Starts the game anew.</summary>
    public static Task Reboot() => Lead(StringDefine.RE_BOOT_MESSAGE, SceneName.SPLASH);

    /// <summary>Puts a text on the clipboard and says so.</summary>
    public static Task Copy(string text)
    {
        Platform.Clipboard.Text = text;
        return DialogManager.Instance.ShowCommonDialog(StringDefine.Profile.DIALOG_TITLE_USER_ID_COPY, StringDefine.Profile.DIALOG_MESSAGE_USER_ID_COPY);
    }

    static async Task Lead(string message, string sceneName)
    {
        LoadingManager.Instance.HideAll();
        await DialogManager.Instance.ShowCommonDialog(StringDefine.TITLE_TRANSITION_TITLE, message);
        GameManager.Instance.SystemMain.ChangeScene(sceneName, FadeType.NormalFade);
    }
}
