namespace App;

/// <summary>The message box of the whole game, with one button or two.</summary>
public sealed class CommonDialog : DialogBase
{
    public enum Size { Small, Medium, Large }

    [Wired] Node body = null!;
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] Text messageText = null!;
    [Wired] CustomButton acceptButton = null!;
    [Wired] CustomButton cancelButton = null!;

    readonly Subject<Unit> accepted = new();
    readonly Subject<Unit> cancelled = new();
    Action? acceptCallBack;
    Action? cancelCallBack;

    /// <summary>Fires when a button is pressed, before its action runs.</summary>
    public Observable<Unit> OnOk => accepted;
    public Observable<Unit> OnCancel => cancelled;

    /// <summary>Sets the texts and goes back to one button "OK" that closes the dialog.</summary>
    public void SetDialogParams(string title, string message, Size size = Size.Small)
    {
        dialogTitle.SetTitleText(title);
        messageText.Value = message;
        body.Size = body.Size with { Y = HeightOf(size) };
        SetButtonEvent(DialogManager.Instance.HideDialog);
    }

    /// <summary>Without a cancel action there is no cancel button. Neither button closes the dialog by itself.</summary>
    public void SetButtonEvent(
        Action? acceptCallBack, Action? cancelCallBack = null,
        string acceptText = StringDefine.Common.BASE_BUTTON_TEXT_ACCEPT, string cancelText = StringDefine.Common.BASE_BUTTON_TEXT_CANCEL)
    {
        this.acceptCallBack = acceptCallBack;
        this.cancelCallBack = cancelCallBack;
        acceptButton.SetText(acceptText);
        cancelButton.SetText(cancelText);
        cancelButton.Node.Visible = cancelCallBack is not null;
    }

    protected override void OnCreate()
    {
        AndroidBackKeyEvent = () => (cancelCallBack ?? acceptCallBack ?? DialogManager.Instance.HideDialog)();
        acceptButton.OnClick(() =>
        {
            accepted.OnNext(Unit.Default);
            acceptCallBack?.Invoke();
        });
        cancelButton.OnClick(() =>
        {
            cancelled.OnNext(Unit.Default);
            cancelCallBack?.Invoke();
        });
    }

    static float HeightOf(Size size) => size switch
    {
        Size.Large => 860,
        Size.Medium => 640,
        _ => 480,
    };
}
