namespace Game;

/// <summary>Lets dialogs take part in the tutorial.</summary>
public static class TutorialDialogExtension
{
    /// <summary>Asks for the next command as soon as the dialog has opened, or has come back from under another one.</summary>
    public static void AskForCommand<T>(this T dialog) where T : DialogBase, ITutorialAction
    {
        if (TutorialManager.Instance is { } manager) dialog.Opened.Take(1).Subscribe(_ => manager.NextCommand(dialog)).AddTo(dialog);
    }
}
