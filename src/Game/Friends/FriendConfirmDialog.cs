/*
 * Puts one question about another player, with its texts from a FriendAction and the rest from the
 * UserFriend. Ask fills the dialog in the callback of ShowDialog and reads the answer after the
 * await; the two buttons that OnCreate binds lead to Accept or Hide.
 */
namespace Game;

/// <summary>Shows the other player and asks before anything changes between the two.</summary>
public sealed class FriendConfirmDialog : DialogBase
{
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] Text messageText = null!;
    [Wired] CharacterIcon face = null!;
    [Wired] Text userNameText = null!;
    [Wired] Text loginText = null!;
    [Wired] CustomButton okButton = null!;
    [Wired] CustomButton cancelButton = null!;

    readonly ImageLoader imageLoader = new();

    /// <summary>True when the player wants it.</summary>
    public static async Task<bool> Ask(UserFriend friend, FriendAction action)
    {
        var dialog = await DialogManager.Instance.ShowDialog<FriendConfirmDialog>("Friend/Prefabs/FriendConfirmDialog", dialog =>
        {
            dialog.dialogTitle.SetTitleText(action.ConfirmTitle);
            dialog.messageText.Value = action.ConfirmMessage;
            // FindFace derives the face from the id alone, so the player looks the same here as in
            // the row that was tapped.
            dialog.face.SetIconData(FriendModel.FindFace(friend), dialog.imageLoader);
            dialog.userNameText.Value = friend.Name ?? "";
            dialog.loginText.Value = StringDefine.FRIEND_LAST_LOGIN_TEXT + UtilDateTime.GetLastLogin(friend.LastLoginAt);
            dialog.okButton.SetText(action.Ok);
            dialog.cancelButton.SetText(action.No);
        });
        // The caller sends its request only on true.
        return dialog.IsAccepted;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        okButton.OnClick(Accept);
        cancelButton.OnClick(Hide);
    }
}
