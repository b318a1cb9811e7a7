using App;

namespace Template;

/// <summary>A sample dialog with a title, a message and two buttons.</summary>
public sealed class TemplateDialog : DialogBase
{
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] Text messageText = null!;
    [Wired] CustomButton okButton = null!;
    [Wired] CustomButton cancelButton = null!;

    public Action? OkButtonEvent { get; set; }
    public Action? CancelButtonEvent { get; set; }

    public static TemplateDialog Create() => DialogManager.Instance.Create(Resources.Template<TemplateDialog>("Prefabs/TemplateDialog")!);

    public void SetDialogParams(string title, string message)
    {
        dialogTitle.SetTitleText(title);
        messageText.Value = message;
    }

    protected override void OnCreate()
    {
        okButton.OnClick(() => OkButtonEvent?.Invoke());
        cancelButton.OnClick(() => CancelButtonEvent?.Invoke());
    }
}
