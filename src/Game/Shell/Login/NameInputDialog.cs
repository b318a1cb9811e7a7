using Utility;

namespace App;

/// <summary>The dialog in which players type their name.</summary>
public sealed class NameInputDialog : DialogBase
{
    const int NAME_LIMIT_COUNT = 10;

    [Wired] DialogTitle dialogTitle = null!;
    [Wired] Text messageText = null!;
    [Wired] TextField inputField = null!;
    [Wired] Text countText = null!;
    [Wired] Node cautionText = null!;
    [Wired] CustomButton okButton = null!;
    [Wired] CustomButton cornerButton = null!;

    readonly Subject<string> okButtonEvent = new();
    string defaultName = "";

    /// <summary>The name that the player has confirmed; the dialog closes by itself.</summary>
    public Observable<string> OkButtonEvent => okButtonEvent;

    /// <summary>A hidden dialog that is still to be registered.</summary>
    public static NameInputDialog Create(DialogType dialogType = DialogType.UiFront) =>
        DialogManager.Instance.Create(Resources.Template<NameInputDialog>("Title/Prefabs/NameInputDialog")!, dialogType);

    /// <summary>The default name itself cannot be confirmed: nothing would change.</summary>
    public void SetDialogParams(string title, string message, string defaultName = "", string okText = "OK", bool isDisplayCloseButton = false)
    {
        this.defaultName = defaultName;
        dialogTitle.SetTitleText(title);
        messageText.Value = message;
        inputField.Value = defaultName;
        okButton.SetText(okText);
        cornerButton.Node.Visible = isDisplayCloseButton;
        OnInputCheck(defaultName);
    }

    protected override void OnCreate()
    {
        inputField.Accept = UtilCharacterCheck.ValidateNameInputField;
        inputField.Changed.Subscribe(OnInputCheck).AddTo(this);
        OnStartCloseAnimation.Subscribe(_ => inputField.Focus()).AddTo(this);
        cornerButton.OnClick(Hide);
        okButton.OnClick(() =>
        {
            // The press has ended the edit, so this is the text that the player sees.
            string name = inputField.Value;
            DialogManager.Instance.HideDialog();
            okButtonEvent.OnNext(name);
        });
    }

    void OnInputCheck(string text)
    {
        okButton.Interactable = text.Length is > 0 and <= NAME_LIMIT_COUNT && text != defaultName;
        countText.Value = $"{text.Length}/{NAME_LIMIT_COUNT}";
        countText.Color = Util.GetColor(text.Length > NAME_LIMIT_COUNT ? ScreenDefine.TEXT_COLOR_RED : ScreenDefine.TEXT_COLOR_GREEN);
        cautionText.Visible = text.Length > NAME_LIMIT_COUNT;
    }
}
