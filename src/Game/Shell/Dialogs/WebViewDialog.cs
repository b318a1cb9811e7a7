namespace Game;

/// <summary>Shows a page inside the game.</summary>
public sealed class WebViewDialog : DialogBase
{
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] PageView page = null!;

    public static Task Ask(string title, string url) => DialogManager.Instance.ShowDialog<WebViewDialog>("Prefabs/WebViewDialog", dialog =>
    {
        dialog.dialogTitle.SetTitleText(title);
        dialog.page.Open(url).Forget();
    });
}
