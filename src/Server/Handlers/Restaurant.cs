using Server.Hosting;
using Server.Play;

namespace Server.Handlers;

/// <summary>Orders, dishes and the growth of restaurants.</summary>
[StayOnScreen, AfterTutorial]
public static class Restaurant
{
    public static void BeginSpecial(Session session, MissionStartRequest request) => session.BeginSpecial(request.CountryId);

    public static MissionEndData EndSpecial(Session session, MissionEndRequest request) =>
        new() { OpenCountryIds = session.EndSpecial(request.CountryId) };

    public static void Cancel(Session session, MissionCancelRequest request) =>
        OrderSteps.Cancel(session, request.CountryId, request.MissionId, request.MethodType);

    public static void BeginDish(Session session, MissionCookingStartRequest request) =>
        session.BeginDish(request.CountryId, request.MissionId, request.CookingNumber);

    public static void FinishDish(Session session, MissionCookingFinishRequest request) =>
        OrderSteps.FinishDish(session, request.CountryId, request.MissionId, request.CookingNumber);

    public static void EndDish(Session session, MissionCookingEndRequest request) =>
        session.EndDish(request.CountryId, request.MissionId, request.CookingNumber);

    public static void ShortenDish(Session session, MissionCookingShortenRequest request) =>
        OrderSteps.ShortenDish(session, request.CountryId, request.MissionId, request.CookingNumber, request.MethodType);
}
