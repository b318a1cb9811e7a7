/*
 * Shows one player as a row, with the buttons that suit the panel. OnCreate binds the buttons
 * once, and their handlers read friendData at the moment of the tap, so a row that SetData fills
 * anew acts on the player it shows now. The work itself goes to the FriendPresenter above the row.
 */
namespace Game;

/// <summary>Another player, with the buttons of the panel.</summary>
public sealed class FriendScrollerCellView : ListRow
{
    const string AlreadyFriend = "フレンド追加済", AlreadyAsked = "フレンド申請中", Ask = "申請する", SendHeart = "おくる", HeartSent = "送信済";

    [Wired] CharacterIcon face = null!;
    [Wired] Text userNameText = null!;
    [Wired] Text lastLoginText = null!;
    [Wired] Node badge = null!;
    [Wired] CustomButton dissolveButton = null!;
    [Wired] CustomButton staminaSendButton = null!;
    [Wired] CustomButton approvalButton = null!;
    [Wired] CustomButton rejectionButton = null!;
    [Wired] CustomButton cancelButton = null!;
    [Wired] CustomButton requestButton = null!;

    UserFriend friendData = null!;

    public void SetData(UserFriend friend, FriendPanelType panel, ImageLoader imageLoader)
    {
        // Comes before SetButtonStatus, which reads the field.
        friendData = friend;
        face.SetIconData(FriendModel.FindFace(friend), imageLoader);
        userNameText.Value = friend.Name ?? "";
        lastLoginText.Value = string.Format(StringDefine.FRIEND_LAST_LOGIN_DATE, UtilDateTime.GetLastLogin(friend.LastLoginAt));
        badge.Visible = friend.IsNew.ToBool();
        SetButtonStatus(panel);
    }

    protected override void OnCreate()
    {
        // The row has to be created beneath a FriendPresenter, which the handlers then keep.
        var presenter = Above<FriendPresenter>()!;
        staminaSendButton.OnClick(() => presenter.SendHearts(friendData));
        dissolveButton.OnClick(() => presenter.CarryOut(FriendAction.Dissolve, friendData));
        approvalButton.OnClick(() => presenter.CarryOut(FriendAction.Approval, friendData));
        rejectionButton.OnClick(() => presenter.CarryOut(FriendAction.Rejection, friendData));
        cancelButton.OnClick(() => presenter.CarryOut(FriendAction.Cancel, friendData));
        requestButton.OnClick(() => presenter.CarryOut(FriendAction.Request, friendData));
    }

    /// <summary>
    /// Sets every button's visibility on each call, so nothing stays from a panel shown before.
    /// </summary>
    void SetButtonStatus(FriendPanelType panel)
    {
        dissolveButton.Node.Visible = staminaSendButton.Node.Visible = panel == FriendPanelType.List;
        approvalButton.Node.Visible = rejectionButton.Node.Visible = panel == FriendPanelType.Approve;
        cancelButton.Node.Visible = panel == FriendPanelType.Apply;
        requestButton.Node.Visible = panel == FriendPanelType.Search;

        // Set on other panels too, where the button is hidden. The caption follows from the same
        // answer, so a button that cannot be tapped reads HeartSent.
        staminaSendButton.Interactable = FriendModel.CanGetHeart(friendData);
        staminaSendButton.SetText(staminaSendButton.Interactable ? SendHeart : HeartSent);

        // Whoever has asked the player can still be asked.
        var status = (FriendStatus)friendData.Status;
        // Receive gives an active button with Ask; Friend gives an inactive one with
        // AlreadyFriend; what remains is inactive with AlreadyAsked.
        requestButton.Interactable = status is FriendStatus.Others or FriendStatus.Receive;
        requestButton.SetText(requestButton.Interactable ? Ask : status == FriendStatus.Friend ? AlreadyFriend : AlreadyAsked);
    }
}
