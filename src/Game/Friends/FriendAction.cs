/*
 * Bundles the texts of a question, of its two buttons and of the closing message with the request
 * that makes the change, so that one flow serves all of them. FriendPresenter.CarryOut shows the
 * first four texts through FriendConfirmDialog, calls Send after a yes, and shows the last two
 * only when the change and the fresh list have both succeeded. The instances are shared and hold
 * nothing about a player; the asking component and the id come with each call.
 */
namespace Game;

/// <summary>What a row's button does to the relation with its player, after a question.</summary>
public sealed record FriendAction(string ConfirmTitle, string ConfirmMessage, string Ok, string No, string DoneTitle, string DoneMessage)
{
    /// <summary>Asks the server for it; null when it is done.</summary>
    public required Func<Component, string, Task<ErrorInfo?>> Send { get; init; }

    /// <summary>
    /// The six texts go by position and are all strings, so a swapped pair would still compile.
    /// Rows of the Approve panel offer this one.
    /// </summary>
    public static FriendAction Approval { get; } = new(
        StringDefine.FRIEND_APPROVE_CONFIRM_TITLE, StringDefine.FRIEND_APPROVE_CONFIRM_MESSAGE, StringDefine.FRIEND_APPROVE_BUTTON_OK,
        StringDefine.FRIEND_APPROVE_BUTTON_NO, StringDefine.FRIEND_APPROVE_DONE_TITLE, StringDefine.FRIEND_APPROVE_DONE_MESSAGE)
    {
        Send = async (asker, id) => (await asker.Try(new FriendApprovalRequest { DisplayUserId = id })).Error,
    };

    /// <summary>
    /// Offered by rows of the List panel, beside the button for hearts.
    /// </summary>
    public static FriendAction Dissolve { get; } = new(
        StringDefine.FRIEND_DISSOLVE_CONFIRM_TITLE, StringDefine.FRIEND_DISSOLVE_CONFIRM_MESSAGE, StringDefine.FRIEND_DISSOLVE_BUTTON_OK,
        StringDefine.FRIEND_DISSOLVE_BUTTON_NO, StringDefine.FRIEND_DISSOLVE_DONE_TITLE, StringDefine.FRIEND_DISSOLVE_DONE_MESSAGE)
    {
        Send = async (asker, id) => (await asker.Try(new FriendDissolveRequest { DisplayUserId = id })).Error,
    };

    /// <summary>
    /// Shares the Approve panel with Approval.
    /// </summary>
    public static FriendAction Rejection { get; } = new(
        StringDefine.FRIEND_REJECTION_CONFIRM_TITLE, StringDefine.FRIEND_REJECTION_CONFIRM_MESSAGE, StringDefine.FRIEND_REJECTION_BUTTON_OK,
        StringDefine.FRIEND_REJECTION_BUTTON_NO, StringDefine.FRIEND_REJECTION_DONE_TITLE, StringDefine.FRIEND_REJECTION_DONE_MESSAGE)
    {
        Send = async (asker, id) => (await asker.Try(new FriendRejectionRequest { DisplayUserId = id })).Error,
    };

    /// <summary>
    /// Offered by rows of the Search panel, for players whose status is Others or Receive.
    /// </summary>
    public static FriendAction Request { get; } = new(
        StringDefine.FRIEND_REQUEST_CONFIRM_TITLE, StringDefine.FRIEND_REQUEST_CONFIRM_MESSAGE, StringDefine.FRIEND_REQUEST_BUTTON_OK,
        StringDefine.FRIEND_REQUEST_BUTTON_NO, StringDefine.FRIEND_REQUEST_DONE_TITLE, StringDefine.FRIEND_REQUEST_DONE_MESSAGE)
    {
        Send = async (asker, id) => (await asker.Try(new FriendRequestRequest { DisplayUserId = id })).Error,
    };

    /// <summary>
    /// Offered by rows of the Apply panel.
    /// </summary>
    public static FriendAction Cancel { get; } = new(
        StringDefine.FRIEND_CANCEL_CONFIRM_TITLE, StringDefine.FRIEND_CANCEL_CONFIRM_MESSAGE, StringDefine.FRIEND_CANCEL_BUTTON_OK,
        StringDefine.FRIEND_CANCEL_BUTTON_NO, StringDefine.FRIEND_CANCEL_DONE_TITLE, StringDefine.FRIEND_CANCEL_DONE_MESSAGE)
    {
        Send = async (asker, id) => (await asker.Try(new FriendCancelRequest { DisplayUserId = id })).Error,
    };
}
