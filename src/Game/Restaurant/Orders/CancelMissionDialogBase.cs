namespace Game;

/// <summary>The base of the two dialogs that give up an order.</summary>
public abstract class CancelMissionDialogBase : DialogBase
{
    Func<MissionCancelMethodType, Task<bool>> cancel = null!;
    MissionCancelMethodType? answer;

    /// <summary>How the order was given up; null when it stays.</summary>
    /// <param name="cancel">Asks the server while the dialog is open; only success ends it.</param>
    protected static async Task<MissionCancelMethodType?> Ask<T>(string template, Func<MissionCancelMethodType, Task<bool>> cancel) where T : CancelMissionDialogBase =>
        (await DialogManager.Instance.ShowDialog<T>(template, dialog => dialog.cancel = cancel)).answer;

    protected async Task Cancel(MissionCancelMethodType method)
    {
        if (!await cancel(method)) return;
        answer = method;
        Hide();
    }
}
