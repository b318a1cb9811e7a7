using Server.Play;
using Server.Storage;

namespace Server.Handlers;

/// <summary>Other players: finding them, befriending them, sending them hearts.</summary>
public static class Friends
{
    const int RecommendedCount = 20;
    const int MaxHearts = 100;

    /// <summary>So many requests may wait for an answer, of one who asks and for one who is asked.</summary>
    const int MaxRequests = 100;

    public static FriendListData List(Session session, FriendListRequest request)
    {
        session.MeetComputerPlayers();
        var store = session.Store;
        var player = session.Row.Id;
        var relations = store.ListRelations(player);
        var listed = (FriendPanelType)request.Type switch
        {
            FriendPanelType.List => FriendStatus.Friend,
            FriendPanelType.Approve => FriendStatus.Receive,
            FriendPanelType.Apply => FriendStatus.Send,
            FriendPanelType.Search => FriendStatus.Others,
            _ => throw Refusal.BadRequest(),
        };
        if (listed != FriendStatus.Others) store.MarkSeen(player, listed);
        UserFriend[] users = listed == FriendStatus.Others
            ? [.. store.ListStrangers(player, Chance.Of(player, session.Now.DayOfYear), RecommendedCount).Select(other => Describe(session, other, null))]
            :
            [
                .. relations.Where(relation => relation.Status == listed)
                    .Select(relation => Describe(session, store.FindPlayer(relation.Other)!, relation)),
            ];
        return new()
        {
            UserFriends = users,
            FriendNum = relations.Count(relation => relation.Status == FriendStatus.Friend),
            SelfRequestNum = relations.Count(relation => relation.Status == FriendStatus.Send),
            IsNewOtherRequest = store.HasNewRequests(player).ToInt(),
        };
    }

    public static FriendSearchData Search(Session session, FriendSearchRequest request)
    {
        var found = request.DisplayUserId is { Length: <= 32 } id ? session.Store.FindPlayerByDisplayId(id) : null;
        if (found is null || found.Id == session.Row.Id) return new();

        var relation = session.Store.ListRelations(session.Row.Id).Find(relation => relation.Other == found.Id);
        return new() { UserFriend = Describe(session, found, relation) };
    }

    public static void Ask(Session session, FriendRequestRequest request)
    {
        var (other, status) = Find(session, request.DisplayUserId);
        if (status is FriendStatus.Friend or FriendStatus.Send) throw Refusal.Already(Texts.AlreadyAsked);
        CheckLimits(session, other);
        if (status == FriendStatus.Receive)
        {
            session.Store.Befriend(session.Row.Id, other.Id, session.Now);
            return;
        }

        if (session.Store.CountRelations(session.Row.Id, FriendStatus.Send) >= MaxRequests) throw Refusal.Full(Texts.ManyAsked);
        if (!other.IsComputer && session.Store.CountRelations(other.Id, FriendStatus.Receive) >= MaxRequests) throw Refusal.Full(Texts.ManyAsking);
        session.Store.Ask(session.Row.Id, other.Id, session.Now);
        if (other.IsComputer) session.PlanAnswer(other);
    }

    public static void Approve(Session session, FriendApprovalRequest request)
    {
        var other = Find(session, request.DisplayUserId, FriendStatus.Receive);
        CheckLimits(session, other);
        session.Store.Befriend(session.Row.Id, other.Id, session.Now);
    }

    public static void Reject(Session session, FriendRejectionRequest request) => End(session, request.DisplayUserId, FriendStatus.Receive);

    public static void Withdraw(Session session, FriendCancelRequest request) => End(session, request.DisplayUserId, FriendStatus.Send);

    public static void Dissolve(Session session, FriendDissolveRequest request) => End(session, request.DisplayUserId, FriendStatus.Friend);

    /// <summary>One heart a day for each friend; it costs the sender nothing.</summary>
    public static FriendStaminaSendData SendHearts(Session session, FriendStaminaSendRequest request)
    {
        if (request.DisplayUserIds is not { Length: <= MaxHearts } ids) throw Refusal.BadRequest();

        var store = session.Store;
        var friends = store.ListRelations(session.Row.Id).Where(relation => relation.Status == FriendStatus.Friend).ToDictionary(relation => relation.Other);
        List<string> sent = [];
        foreach (var id in ids)
        {
            // Each friend once, however the id is written.
            if (id is null || store.FindPlayerByDisplayId(id) is not { } friend) continue;
            if (!friends.Remove(friend.Id, out var relation) || relation.HeartSent >= session.Now.Date) continue;

            store.MarkHeart(session.Row.Id, friend.Id, session.Now.Date);
            if (!friend.IsComputer) store.SendPresent(friend.Id, Letters.HeartFrom(session.State.GcUser!.Name, session.Now), session.Now);
            sent.Add(id);
        }

        return new() { DisplayUserIds = [.. sent], EnableStaminaSendAt = Dates.Write(session.Now.Date.AddDays(1)) };
    }

    static UserFriend Describe(Session session, PlayerRow other, Relation? relation) => new()
    {
        DisplayUserId = other.DisplayId,
        Name = other.Name,
        Status = (int)(relation?.Status ?? FriendStatus.Others),
        IsNew = (relation is { IsNew: true, Status: not FriendStatus.Send }).ToInt(),
        EnableStaminaSendAt = relation is { HeartSent.Ticks: > 0 } ? Dates.Write(relation.HeartSent.AddDays(1)) : "",
        LastLoginAt = other.IsComputer ? Dates.Write(ComputerPlayers.LastLogin(other, session.Now)) : other.LastLogin,
    };

    static (PlayerRow Other, FriendStatus Status) Find(Session session, string? displayId)
    {
        if (displayId is not { Length: <= 32 } || session.Store.FindPlayerByDisplayId(displayId) is not { } other) throw Refusal.NotFound();
        if (other.Id == session.Row.Id) throw Refusal.BadRequest();
        return (other, session.Store.FindRelation(session.Row.Id, other.Id)?.Status ?? FriendStatus.Others);
    }

    static PlayerRow Find(Session session, string? displayId, FriendStatus expected)
    {
        var (other, status) = Find(session, displayId);
        return status == expected ? other : throw Refusal.Already(Texts.NotFriend);
    }

    static void End(Session session, string? displayId, FriendStatus expected) =>
        session.Store.Part(session.Row.Id, Find(session, displayId, expected), session.Now);

    /// <summary>The server's own players are there for everybody.</summary>
    static void CheckLimits(Session session, PlayerRow other)
    {
        var limit = session.State.GcUser!.FriendNumMax;
        if (session.Store.CountFriends(session.Row.Id) >= limit || (!other.IsComputer && session.Store.CountFriends(other.Id) >= limit))
            throw Refusal.Full(Texts.FriendsFull);
    }
}
