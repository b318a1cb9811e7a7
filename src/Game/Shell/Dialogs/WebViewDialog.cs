namespace App;

/// <summary>Shows a page inside the game.</summary>
public sealed class WebViewDialog : DialogBase
{
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] CustomButton cornerButton = null!;
    [Wired] CustomButton closeButton = null!;
    [Wired] PageView page = null!;

    Action? onClosed;

    /// <summary>A hidden dialog that is still to be registered.</summary>
    public static WebViewDialog Create() => DialogManager.Instance.Create(Resources.Template<WebViewDialog>("Prefabs/WebViewDialog")!);

    /// <summary>Fills the dialog, which is opening, with a page.</summary>
    /// <param name="onClosed">Runs when the player has closed the page, for example to show the dialog before again.</param>
    public void Open(string title, string url, Action? onClosed = null)
    {
        this.onClosed = onClosed;
        dialogTitle.SetTitleText(title);
        page.Open(url).Forget();
    }

    protected override void OnCreate()
    {
        AndroidBackKeyEvent = Close;
        cornerButton.OnClick(Close);
        closeButton.OnClick(Close);
    }

    void Close()
    {
        DialogManager.Instance.HideDialog();
        onClosed?.Invoke();
    }
}
