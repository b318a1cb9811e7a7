/*
 * Lets a document be accepted only when its address is in the set of opened ones. The caller owns
 * that set and hands it in through Ask; the display button adds to it and Initialize reads it, so
 * an opening still counts when the dialog is shown again with the same set.
 */
namespace Game;

/// <summary>Asks for agreement to a document, which must have been opened first.</summary>
public abstract class PolicyDialog : DialogBase
{
    [Wired] CustomButton okButton = null!;
    [Wired] CustomButton cancelButton = null!;
    [Wired] CustomButton displayButton = null!;

    HashSet<string> opened = null!;

    /// <summary>The document's name.</summary>
    public abstract string Title { get; }

    protected abstract string Url { get; }

    protected static async Task<bool> Ask<T>(string template, HashSet<string> opened) where T : PolicyDialog =>
        (await DialogManager.Instance.ShowDialog<T>(template, dialog => dialog.opened = opened)).IsAccepted;

    protected override void OnCreate()
    {
        base.OnCreate();
        okButton.OnClick(Accept);
        cancelButton.OnClick(Hide);
        displayButton.OnClick(() =>
        {
            opened.Add(Url);
            WebViewDialog.Ask(Title, Url).Forget();
        });
    }

    protected override Task Initialize()
    {
        okButton.Interactable = opened.Contains(Url);
        return Task.CompletedTask;
    }
}
