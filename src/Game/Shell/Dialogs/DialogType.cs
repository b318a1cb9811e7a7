namespace App;

/// <summary>The layer of a dialog.</summary>
public enum DialogType
{
    UiFront,

    /// <summary>Above the dialogs of the screens, the loading covers and the stories: for errors.</summary>
    Front,
}
