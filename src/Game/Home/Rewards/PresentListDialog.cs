namespace Game;

/// <summary>Names several presents: those that have come, or those that the player did not get, and why.</summary>
public sealed class PresentListDialog : DialogBase
{
    const float AroundRows = 344, RowHeight = 160;

    [Wired] Node body = null!;
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] Text messageText = null!;
    [Wired] PresentListScrollerController presentListScrollerController = null!;

    public static Task Ask(string title, string message, UserPresent[] presents) =>
        DialogManager.Instance.ShowDialog<PresentListDialog>("Home/Prefabs/Dialog/PresentListDialog", dialog =>
        {
            dialog.dialogTitle.SetTitleText(title);
            dialog.messageText.Value = message;
            dialog.body.Size = dialog.body.Size with { Y = Math.Min(dialog.body.Size.Y, AroundRows + presents.Length * RowHeight) };
            dialog.presentListScrollerController.SetPresentViewData(presents, isLimitDisplay: false);
        });
}
