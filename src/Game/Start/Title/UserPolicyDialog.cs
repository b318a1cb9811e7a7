namespace Game;

public sealed class UserPolicyDialog : PolicyDialog
{
    public override string Title => StringDefine.USER_POLICY_DIALOG_TITLE;

    protected override string Url => UrlDefine.USER_POLICY_URL;

    /// <summary>True when the player agrees.</summary>
    /// <param name="opened">What the player has opened already; the dialog adds to it.</param>
    public static Task<bool> Ask(HashSet<string> opened) => Ask<UserPolicyDialog>("Title/Prefabs/UserPolicyDialog", opened);
}
