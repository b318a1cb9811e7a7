namespace App;

/// <summary>Asks for agreement to a document, which must have been opened first.</summary>
public abstract class PolicyDialog : DialogBase
{
    [Wired] CustomButton okButton = null!;
    [Wired] CustomButton cancelButton = null!;
    [Wired] CustomButton displayButton = null!;

    /// <summary>Runs when the player agrees.</summary>
    public Action? AcceptEvent { get; set; }

    /// <summary>Opens the document.</summary>
    public Action? DisplayEvent { get; set; }

    /// <summary>The document's name.</summary>
    public abstract string Title { get; }

    protected override void OnCreate()
    {
        okButton.Interactable = false;
        okButton.OnClick(() => AcceptEvent?.Invoke());
        cancelButton.OnClick(Hide);
        displayButton.OnClick(() =>
        {
            okButton.Interactable = true;
            DisplayEvent?.Invoke();
        });
    }
}

public sealed class UserPolicyDialog : PolicyDialog
{
    public override string Title => StringDefine.USER_POLICY_DIALOG_TITLE;
}

public sealed class PrivacyPolicyDialog : PolicyDialog
{
    public override string Title => StringDefine.PRIVACY_POLICY_DIALOG_TITLE;
}
