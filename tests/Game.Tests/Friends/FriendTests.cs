/*
 * Plays through the friend screen with a scripted server: its panels, the actions on a row,
 * sending hearts and the search by id. The constructor answers friend/list from the users field,
 * so a test sets that field before it opens the screen or presses a tab. Tests then compare the
 * visible rows and dialogs with the requests that the server recorded. Replacing an entry of
 * Server changes the answer from the next request on.
 */
using Engine;

public sealed class FriendTests : HomeTest
{
    /// <summary>
    /// A time far ahead, for a friend who cannot be sent a heart yet.
    /// </summary>
    const string Later = "2099-01-01 00:00:00";

    UserFriend[] users = [];

    public FriendTests()
    {
        Player.GcUser = new() { FriendNumMax = 30 };
        // The users field is read when a request arrives, so a list set later in a test is the one
        // returned.
        Server["friend/list"] = () => ScriptedServer.Good(new FriendListResponse { Action = new() { UserFriends = users, FriendNum = users.Length } });
    }

    /// <summary>
    /// An empty heartAt stands for a friend who can be sent a heart at once.
    /// </summary>
    static UserFriend Friend(string id, string heartAt = "", FriendStatus status = FriendStatus.Friend) =>
        new() { DisplayUserId = id, Name = id, EnableStaminaSendAt = heartAt, LastLoginAt = "2026-03-01 00:00:00", Status = (int)status };

    static string[] Rows => [.. Scenes.AllOf<FriendScrollerCellView>().Select(row => row.Node.Find<Text>("userNameText")!.Value)];

    /// <summary>
    /// Reads the body of the latest request to that path and throws if there was none.
    /// </summary>
    T Last<T>(string path) where T : class => JsonConverter.FromJson<T>(Server.Requests.Last(request => request.Path == path).Body);

    void PressTab(FriendPanelType panel)
    {
        Driver.Run(seconds: 0.8f);
        // Panel numbers start at 1 and the buttons at 0, so the panel with number 2 is button 1.
        // The time before and after the tap lets the screen settle.
        Driver.Tap(Driver.Find<TabController>("tabController").TabButtons[(int)panel - 1].Node.ScreenRect.Center);
        Driver.Run(seconds: 0.8f);
    }

    [Theory]
    [InlineData(FriendPanelType.List, "staminaSendButton", "さがしにいく")]
    [InlineData(FriendPanelType.Approve, "approvalButton", StringDefine.FRIEND_APPROVE_NOT)]
    [InlineData(FriendPanelType.Apply, "cancelButton", StringDefine.FRIEND_APPLY_NOT)]
    [InlineData(FriendPanelType.Search, "requestButton", StringDefine.FRIEND_SEARCH_NOT)]
    public void A_panel_is_empty_full_or_keeps_what_it_had_when_no_list_comes(FriendPanelType panel, string button, string message)
    {
        Open("Friend");
        PressTab(panel);
        Assert.Equal((0, true, false), (Rows.Length, Driver.Shows(message), Driver.Shows(button)));
        // The server is told the panel by the same number.
        Assert.Equal((int)panel, Last<FriendListRequest>("friend/list").Type);

        users = [Friend("a", status: FriendStatus.Others), Friend("b", status: FriendStatus.Others)];
        PressTab(panel);
        Assert.Equal((2, false, true), (Rows.Length, Driver.Shows(message), Driver.Shows(button)));

        // A refusal must leave the two rows from before in place and take the loading sign away.
        Server["friend/list"] = () => ScriptedServer.Refusal<FriendListResponse>(5);
        PressTab(panel);
        Press("OK");
        Assert.Equal((2, false), (Rows.Length, LoadingManager.Instance.IsShow));
    }

    [Fact]
    public void Without_a_first_list_the_screen_still_works()
    {
        Server["friend/list"] = () => ScriptedServer.Refusal<FriendListResponse>(5);
        // Started directly, because the refusal dialog has to be closed before the screen can be
        // reached.
        Driver.Start("Friend");
        Press("OK");
        Reach("Friend");
        Server["friend/list"] = () => ScriptedServer.Good(new FriendListResponse { Action = new() { UserFriends = [Friend("a")] } });
        PressTab(FriendPanelType.List);
        Assert.Equal(["a"], Rows);
        Press("homeButton");
        Driver.Until(() => SceneCustomBase.Present == "Home");
    }

    [Theory]
    [InlineData(FriendPanelType.List, "dissolveButton", "friend/dissolve", StringDefine.FRIEND_DISSOLVE_DONE_MESSAGE)]
    [InlineData(FriendPanelType.Approve, "approvalButton", "friend/approval", StringDefine.FRIEND_APPROVE_DONE_MESSAGE)]
    [InlineData(FriendPanelType.Approve, "rejectionButton", "friend/rejection", StringDefine.FRIEND_REJECTION_DONE_MESSAGE)]
    [InlineData(FriendPanelType.Apply, "cancelButton", "friend/cancel", StringDefine.FRIEND_CANCEL_DONE_MESSAGE)]
    [InlineData(FriendPanelType.Search, "requestButton", "friend/request", StringDefine.FRIEND_REQUEST_DONE_MESSAGE)]
    public void An_action_is_asked_for_and_a_refused_one_leads_back_to_a_fresh_panel_that_works(FriendPanelType panel, string button, string path, string done)
    {
        users = [Friend("a", status: FriendStatus.Others)];
        Open("Friend");
        PressTab(panel);
        // First round: the server refuses, the dialogs close and the list is fetched again.
        Server[path] = () => ScriptedServer.Refusal<FriendRequestResponse>(8);
        Press(button);
        Press("okButton");
        Assert.True(Driver.Shows("できません"));
        Press("OK");
        Assert.Equal((false, false), (Dialogs.IsOpen, LoadingManager.Instance.IsShow));
        Assert.Equal([path, "friend/list"], Server.Paths.TakeLast(2));

        Server[path] = () => ScriptedServer.Good(new FriendRequestResponse());
        Press(button);
        // Taken after the confirmation dialog has opened, so that Skip leaves just what okButton
        // sets off: the action and then a fresh list.
        var before = Server.Requests.Count;
        Press("okButton");
        Assert.True(Driver.Shows(done));
        Assert.Equal([path, "friend/list"], Server.Paths.Skip(before));
        // The reload must ask for the panel the player was on, not for the first one.
        Assert.Equal(("a", (int)panel), (Last<FriendRequestRequest>(path).DisplayUserId, Last<FriendListRequest>("friend/list").Type));
    }

    [Fact]
    public void Hearts_go_to_those_who_had_none_and_only_what_was_sent_is_reported()
    {
        users = [Friend("had", Later), Friend("new"), Friend("waits", "2026-03-30 00:00:00")];
        Server["friend/stamina/send"] = () => ScriptedServer.Good(new FriendStaminaSendResponse { Action = new() { DisplayUserIds = ["new"] } });
        Open("Friend");
        // Those who can get a heart come first in the order of the server's list; the one with the
        // time far ahead moves to the end.
        Assert.Equal(["new", "waits", "had"], Rows);
        Driver.Run(seconds: 1);
        Driver.Tap("みんなに ハートを おくる");
        Driver.Run(seconds: 1);
        // A heart time that has passed counts like an empty one, so both are asked for, although
        // the server confirms just one.
        Assert.Equal(["new", "waits"], Last<FriendStaminaSendRequest>("friend/stamina/send").DisplayUserIds!);
        Assert.True(Driver.Shows(StringDefine.STAMINA_SEND_MESSAGE));
        Press("OK");

        // When the server confirms nobody, no message may appear.
        Server["friend/stamina/send"] = () => ScriptedServer.Good(new FriendStaminaSendResponse { Action = new() { DisplayUserIds = [] } });
        Driver.Tap("みんなに ハートを おくる");
        Driver.Run(seconds: 1);
        Assert.False(Dialogs.IsOpen);
    }

    [Fact]
    public void An_id_is_sent_as_it_is_spelled_however_it_was_typed()
    {
        // The found user has already sent a request of their own, and the request button must
        // still be usable.
        Server["friend/search"] = () => ScriptedServer.Good(new FriendSearchResponse { Action = new() { UserFriend = Friend("found", status: FriendStatus.Receive) } });
        Open("Friend");
        PressTab(FriendPanelType.Search);
        Assert.False(Driver.Find<CustomButton>("searchButton").Interactable);
        // Wide letters and digits become plain ones, c becomes a capital, and the space, line
        // break and emoji drop out. That gives ABC2345678, which is cut after eight characters to
        // ABC23456.
        Driver.Type("inputField", "ＡＢ c\n😀２３４５６７８");
        Press("searchButton");
        Assert.Equal("ABC23456", Driver.Find<TextField>("inputField").Value);
        Assert.Equal("ABC23456", Last<FriendSearchRequest>("friend/search").DisplayUserId);
        Assert.Equal((true, true), (Driver.Shows(StringDefine.FRIEND_SEARCH_TITLE), Driver.Find<CustomButton>("requestButton").Interactable));
    }
}
