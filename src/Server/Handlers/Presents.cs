using Server.Hosting;
using Server.Play;

namespace Server.Handlers;

/// <summary>The present box.</summary>
[StayOnScreen]
public static class Presents
{
    const int PageSize = RulesDefine.MAX_PRESENT_NUM;

    public static PresentListData List(Session session, PresentListRequest request)
    {
        if (request.Page < 1) throw Refusal.BadRequest();
        var presents = Sorted(session, request.OrderType);
        return new()
        {
            Count = presents.Length,
            SuPresent = [.. presents.Skip((int)Math.Min((request.Page - 1L) * PageSize, int.MaxValue)).Take(PageSize)],
        };
    }

    /// <summary>
    /// Gives what can be held whole. An expired present goes only now, because only here does the client explain
    /// its loss; a present that does not fit stays, and is always in the reply, where the client looks for it.
    /// </summary>
    public static PresentReceiveData Receive(Session session, PresentReceiveRequest request)
    {
        if (request.Ids is not { Length: <= PageSize } ids) throw Refusal.BadRequest();

        HashSet<long> gone = [];
        List<long> expired = [];
        List<long> refused = [];
        foreach (var id in ids.Distinct())
        {
            if (Array.Find(session.Player.Presents, present => present.Id == id) is not { } present) continue;

            if (present.HasExpired(session.Now))
            {
                expired.Add(id);
                gone.Add(id);
            }
            else if (session.CanHold(present.RewardObjectType, present.RewardObjectId, present.RewardQuantity))
            {
                session.Grant(present.RewardObjectType, present.RewardObjectId, present.RewardQuantity);
                gone.Add(id);
            }
            else
            {
                refused.Add(id);
            }
        }

        session.Player.Presents = session.Player.Presents.Without(present => gone.Contains(present.Id));
        var presents = Sorted(session, request.OrderType);
        return new()
        {
            Count = presents.Length,
            SuPresent = [.. presents.Where((present, index) => index < PageSize || refused.Contains(present.Id))],
            TimeLimit = [.. expired],
            PossessionLimit = [.. refused],
        };
    }

    static UserPresent[] Sorted(Session session, int orderType) => (PresentSorting)orderType switch
    {
        PresentSorting.OldestFirst => [.. session.Player.Presents.OrderBy(present => present.Id)],
        PresentSorting.NewestFirst => [.. session.Player.Presents.OrderByDescending(present => present.Id)],
        _ => throw Refusal.BadRequest(),
    };
}
