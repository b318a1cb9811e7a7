namespace App;

public static class DialogExtensions
{
    /// <summary>Waits until the dialog has closed: true if its accept button was pressed meanwhile.</summary>
    public static async Task<bool> WaitAsync(this CommonDialog dialog)
    {
        bool isAccepted = false;
        using var listening = dialog.OnOk.Subscribe(_ => isAccepted = true);
        await dialog.OnFinishCloseAnimation.FirstOrDefaultAsync();
        return isAccepted && dialog.Exists();
    }
}
