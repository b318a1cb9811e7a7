namespace App;

/// <summary>Asks for agreement to a document, which must have been opened first.</summary>
public abstract class PolicyDialog : DialogBase
{
    [Wired] CustomButton okButton = null!;
    [Wired] CustomButton cancelButton = null!;
    [Wired] CustomButton displayButton = null!;

    bool isAccepted;

    /// <summary>The document's name.</summary>
    public abstract string Title { get; }

    protected abstract string Url { get; }

    protected static async Task<bool> Ask<T>(string template) where T : PolicyDialog =>
        (await DialogManager.Instance.ShowDialog<T>(template)).isAccepted;

    protected override void OnCreate()
    {
        base.OnCreate();
        okButton.Interactable = false;
        okButton.OnClick(() =>
        {
            isAccepted = true;
            Hide();
        });
        cancelButton.OnClick(Hide);
        displayButton.OnClick(() =>
        {
            okButton.Interactable = true;
            WebViewDialog.Ask(Title, Url).Forget();
        });
    }
}

public sealed class UserPolicyDialog : PolicyDialog
{
    public override string Title => StringDefine.USER_POLICY_DIALOG_TITLE;

    protected override string Url => UrlDefine.USER_POLICY_URL;

    /// <summary>True when the player agrees.</summary>
    public static Task<bool> Ask() => Ask<UserPolicyDialog>("Title/Prefabs/UserPolicyDialog");
}

public sealed class PrivacyPolicyDialog : PolicyDialog
{
    public override string Title => StringDefine.PRIVACY_POLICY_DIALOG_TITLE;

    protected override string Url => UrlDefine.PRIVACY_POLICY_URL;

    /// <summary>True when the player agrees.</summary>
    public static Task<bool> Ask() => Ask<PrivacyPolicyDialog>("Title/Prefabs/PrivacyPolicyDialog");
}
