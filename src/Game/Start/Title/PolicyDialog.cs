namespace App;

/// <summary>Asks for agreement to a document, which must have been opened first.</summary>
public abstract class PolicyDialog : DialogBase
{
    [Wired] CustomButton okButton = null!;
    [Wired] CustomButton cancelButton = null!;
    [Wired] CustomButton displayButton = null!;

    HashSet<string> opened = null!;
    bool isAccepted;

    /// <summary>The document's name.</summary>
    public abstract string Title { get; }

    protected abstract string Url { get; }

    protected static async Task<bool> Ask<T>(string template, HashSet<string> opened) where T : PolicyDialog =>
        (await DialogManager.Instance.ShowDialog<T>(template, dialog => dialog.opened = opened)).isAccepted;

    protected override void OnCreate()
    {
        base.OnCreate();
        okButton.OnClick(() =>
        {
            isAccepted = true;
            Hide();
        });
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

public sealed class UserPolicyDialog : PolicyDialog
{
    public override string Title => StringDefine.USER_POLICY_DIALOG_TITLE;

    protected override string Url => UrlDefine.USER_POLICY_URL;

    /// <summary>True when the player agrees.</summary>
    /// <param name="opened">What the player has opened already; the dialog adds to it.</param>
    public static Task<bool> Ask(HashSet<string> opened) => Ask<UserPolicyDialog>("Title/Prefabs/UserPolicyDialog", opened);
}

public sealed class PrivacyPolicyDialog : PolicyDialog
{
    public override string Title => StringDefine.PRIVACY_POLICY_DIALOG_TITLE;

    protected override string Url => UrlDefine.PRIVACY_POLICY_URL;

    /// <inheritdoc cref="UserPolicyDialog.Ask" />
    public static Task<bool> Ask(HashSet<string> opened) => Ask<PrivacyPolicyDialog>("Title/Prefabs/PrivacyPolicyDialog", opened);
}
