namespace Game;

/// <summary>Names the presents that the player did not get, and why.</summary>
public sealed class PresentListDialog : DialogBase
{
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] Text messageText = null!;
    [Wired] PresentListScrollerController presentListScrollerController = null!;

    public static Task Ask(string title, string message, UserPresent[] presents) =>
        DialogManager.Instance.ShowDialog<PresentListDialog>("Home/Prefabs/Dialog/PresentListDialog", dialog =>
        {
            dialog.dialogTitle.SetTitleText(title);
            dialog.messageText.Value = message;
            dialog.presentListScrollerController.SetPresentViewData(presents, isLimitDisplay: false);
        });
}
