namespace Game;

/// <summary>The dialog in which players type their name.</summary>
public sealed class NameInputDialog : DialogBase
{
    const int NAME_LIMIT_COUNT = UtilCharacterCheck.NAME_LIMIT_COUNT;
    const string NoLatinHint = "アルファベットは入力できません";

    [Wired] DialogTitle dialogTitle = null!;
    [Wired] Text messageText = null!;
    [Wired] TextField inputField = null!;
    [Wired] Text countText = null!;
    [Wired] Node cautionText = null!;
    [Wired] Text hintText = null!;
    [Wired] CustomButton okButton = null!;
    [Wired] CustomButton cornerButton = null!;

    string defaultName = "", hint = "";
    Motion? refusal;
    Func<string, Task<bool>> confirm = null!;

    /// <summary>Ends when a name has been taken, or by the corner button if there is one.</summary>
    /// <param name="confirm">Takes the name that the player has typed; false leaves the dialog open.</param>
    /// <param name="defaultName">Cannot itself be confirmed: nothing would change.</param>
    /// <param name="readyName">Stands there to be confirmed, or to be typed over.</param>
    public static Task Ask(
        string title, string message, Func<string, Task<bool>> confirm, string defaultName = "", string? readyName = null, string okText = "OK",
        bool isDisplayCloseButton = false, DialogType layer = DialogType.UiFront) =>
        DialogManager.Instance.ShowDialog<NameInputDialog>("Title/Prefabs/NameInputDialog", dialog =>
        {
            dialog.confirm = confirm;
            dialog.SetDialogParams(title, message, defaultName, okText, isDisplayCloseButton);
            if (readyName is not null) dialog.inputField.Value = readyName;
        }, layer);

    /// <summary>Without a corner button there is nothing behind the question to go back to.</summary>
    public override void AndroidBackKey()
    {
        if (cornerButton.Node.Visible) Hide();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        hint = hintText.Value;
        inputField.Accept = Accept;
        inputField.Changed.Subscribe(OnInputCheck).AddTo(this);
        Opened.Subscribe(_ => inputField.SelectAll()).AddTo(this);
        okButton.OnClick(Confirm);
    }

    /// <summary>The press has ended the edit, so this is the text that the player sees.</summary>
    async Task Confirm()
    {
        if (await confirm(inputField.Value)) Hide();
    }

    char Accept(string text, int index, char typed)
    {
        var accepted = UtilCharacterCheck.ValidateNameInputField(text, index, typed);
        if (accepted == '\0' && refusal is not { IsRunning: true }) Refuse();
        return accepted;
    }

    /// <summary>Without a Japanese input method letters would vanish without a sign.</summary>
    void Refuse()
    {
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_NEGATIVE01);
        hintText.Value = hint.Replace(NoLatinHint, $"<color=#{ScreenDefine.TEXT_COLOR_RED}>{NoLatinHint}</color>");
        refusal = Sequence.On(this)
            .Then(inputField.Node.ShakePlace(12, 4, 0.35f))
            .Wait(1.4f)
            .Do(() => hintText.Value = hint);
    }

    void SetDialogParams(string title, string message, string defaultName, string okText, bool isDisplayCloseButton)
    {
        this.defaultName = defaultName;
        dialogTitle.SetTitleText(title);
        messageText.Value = message;
        inputField.Value = defaultName;
        okButton.SetText(okText);
        cornerButton.Node.Visible = isDisplayCloseButton;
        OnInputCheck(defaultName);
    }

    void OnInputCheck(string text)
    {
        okButton.Interactable = text.Length is > 0 and <= NAME_LIMIT_COUNT && text != defaultName;
        countText.Value = $"{text.Length}/{NAME_LIMIT_COUNT}";
        countText.Color = Util.GetColor(text.Length > NAME_LIMIT_COUNT ? ScreenDefine.TEXT_COLOR_RED : ScreenDefine.TEXT_COLOR_GREEN);
        cautionText.Visible = text.Length > NAME_LIMIT_COUNT;
    }
}
