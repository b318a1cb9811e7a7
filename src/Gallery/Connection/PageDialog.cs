/*
 * Base of the gallery's dialogs: it switches the node together with the shared background and
 * holds the back key while shown. DialogContainer sets Background beforehand, and DialogManager is
 * asked so that only one dialog opens at a time.
 */
namespace Gallery;

/// <summary>A dialog of a gallery page, which springs up over the page's own shade.</summary>
public abstract class PageDialog : Component, IDialog
{
    const float SmallSize = 0.8f, Spring = 0.2f;

    [Wired] Button closeButton = null!;

    IDisposable? backKey;

    public Node? Background { get; set; }
    public bool IsShow => Node.Visible;

    public bool Show()
    {
        // Nothing is changed when a dialog is already open, and callers such as ReplyDialog leave
        // their content alone on false.
        if (DialogManager.Instance.IsShow) return false;
        Switch(true);
        backKey = BackKey.Hold(DialogManager.Instance.OnAndroidBackKey);
        Node.Scale = new(SmallSize);
        this.ScaleTo(1, Spring, Ease.OutBack);
        return true;
    }

    public void Hide()
    {
        // HideAll also reaches dialogs that were never shown, whose backKey is still null.
        backKey?.Dispose();
        Switch(false);
    }

    protected override void OnCreate() => closeButton.Clicked.Add(Hide);

    /// <summary>
    /// A dialog destroyed while open would otherwise go on holding the back key.
    /// </summary>
    protected override void OnDestroy() => backKey?.Dispose();

    void Switch(bool isShow)
    {
        Node.Visible = isShow;
        if (Background is not null) Background.Visible = isShow;
    }
}
