namespace Game;

/// <summary>Shows the dialog that no screen opens yet.</summary>
public sealed class ExtraOptions
{
    [DebugRow("Extra", Category = "ホーム")]
    public async Task Show()
    {
        DebugPanel.Toggle();
        await ExtraContentDialog.Ask();
    }
}
