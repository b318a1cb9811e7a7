namespace Gallery;

/// <summary>A dialog that the framework knows by its class.</summary>
public interface IDialog
{
    /// <summary>Shown behind it; all dialogs of a container share one.</summary>
    Node? Background { get; set; }
    bool IsShow { get; }

    /// <returns>False when it cannot be shown now.</returns>
    bool Show();
    void Hide();
}
