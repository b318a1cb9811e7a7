using Server.Play;

namespace Server.Handlers;

/// <summary>Endpoints that no client calls. Those that would change something refuse.</summary>
public static class Unused
{
    public static void ListCourses(Session session, CourseListRequest request) { }

    public static void ListStages(Session session, StageListRequest request) { }

    public static void GetItemParameters(Session session, ItemParameterRequest request) { }

    public static void UnlockCourse(Session session, CourseUnlockRequest request) => Refuse();

    public static void GenerateCode(Session session, InheritingCodeGenerateRequest request) => Refuse();

    public static void Inherit(Session session, InheritingRunRequest request) => Refuse();

    public static void ReceiveLoginBonus(Session session, LoginBonusReceiveRequest request) => Refuse();

    public static void PayOnAndroid(Session session, ShopAndroidPaymentRequest request) => Refuse();

    public static void PayOnIos(Session session, ShopIosPaymentRequest request) => Refuse();

    public static void BuyItem(Session session, ItemBuyRequest request) => Refuse();

    static void Refuse() => throw Refusal.NotNow(Texts.NotAvailable);
}
