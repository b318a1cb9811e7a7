namespace Game;

/// <summary>A sample dialog: one static way in, which takes all it shows and returns the answer.</summary>
public sealed class TemplateDialog : DialogBase, ITutorialAction
{
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] Text messageText = null!;
    [Wired] CustomButton okButton = null!;
    [Wired] CustomButton cancelButton = null!;

    /// <summary>True when the player accepts.</summary>
    public static async Task<bool> Ask(string title, string message)
    {
        var dialog = await DialogManager.Instance.ShowDialog<TemplateDialog>("Prefabs/TemplateDialog", dialog =>
        {
            dialog.dialogTitle.SetTitleText(title);
            dialog.messageText.Value = message;
        });
        return dialog.IsAccepted;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        okButton.OnClick(Accept);
        cancelButton.OnClick(Hide);
        this.AskForCommand();
    }

    IEnumerable<Node>? ITutorialAction.Targets(string name) => name == "CancelButton" ? [cancelButton.Node] : null;
}
