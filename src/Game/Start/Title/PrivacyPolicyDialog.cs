/*
 * Gives the shared agreement dialog the title, address and template of the privacy policy; the
 * base class does the rest.
 */
namespace Game;

public sealed class PrivacyPolicyDialog : PolicyDialog
{
    public override string Title => StringDefine.PRIVACY_POLICY_DIALOG_TITLE;

    protected override string Url => UrlDefine.PRIVACY_POLICY_URL;

    /// <inheritdoc cref="UserPolicyDialog.Ask" />
    public static Task<bool> Ask(HashSet<string> opened) => Ask<PrivacyPolicyDialog>("Title/Prefabs/PrivacyPolicyDialog", opened);
}
