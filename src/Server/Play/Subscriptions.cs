using Server.Storage;

namespace Server.Play;

/// <summary>Subscriptions: how long they run and what they deliver.</summary>
static class Subscriptions
{
    const int OnceAtPurchase = 1;

    static readonly TimeSpan ExtensionWindow = TimeSpan.FromDays(3);

    public static UserSubscription? RunningSubscription(this Session session, int shopSpecialId) =>
        Array.Find(session.State.SuSubscription ?? [], term => term.ShopSubscriptionId == shopSpecialId);

    /// <summary>A running subscription can be extended in its last days.</summary>
    public static bool CanSubscribe(this Session session, ShopSpecialMaster product) =>
        session.FindTerms(product) is { } terms
        && ((PeriodType)terms.PeriodType != PeriodType.Event || session.RunningEvent() is not null)
        && (session.RunningSubscription(product.ShopSpecialId) is not { } running || Dates.HasCome(running.CanRestartAt, session.Now));

    public static ShopSubscriptionMaster? FindTerms(this Session session, ShopSpecialMaster product) =>
        session.Database.ShopSubscriptionMasterTable.All.FirstOrDefault(row => row.ShopSpecialId == product.ShopSpecialId);

    public static void Subscribe(this Session session, ShopSpecialMaster product)
    {
        if (!session.CanSubscribe(product)) throw Refusal.NotNow(Texts.NotAvailable);

        var terms = session.FindTerms(product)!;
        var running = session.RunningSubscription(product.ShopSpecialId);
        var start = running is null ? session.Now : Dates.Read(running.LimitAt);
        var end = (PeriodType)terms.PeriodType switch
        {
            PeriodType.Day => start.AddDays(terms.Period),
            PeriodType.Week => start.AddDays(terms.Period * 7),
            PeriodType.Month => start.AddMonths(terms.Period),
            _ => Dates.Read(session.RunningEvent()!.EndAt),
        };
        session.State.SuSubscription = session.State.SuSubscription.With(
            new()
            {
                ShopSubscriptionId = product.ShopSpecialId,
                StartAt = running?.StartAt ?? Dates.Write(start),
                LimitAt = Dates.Write(end),
                CanRestartAt = Dates.Write(end - ExtensionWindow),
                ReceivedAt = Dates.Write(session.Now),
            },
            term => term.ShopSubscriptionId == product.ShopSpecialId);

        foreach (var goods in session.Database.ShopSubscriptionObjectMasterTable.All.Where(row => row.ShopSubscriptionId == terms.ShopSubscriptionId))
        {
            if (goods.ProcessType == OnceAtPurchase)
                session.AddPresent(goods.ProcessObjectType, goods.ProcessObjectId, goods.ProcessQuantity, Texts.FromSubscription, Goods.FetchTerm);
            else
                session.Player.Deliveries = [.. session.Player.Deliveries, DaysOf(goods, start, end)];
        }

        session.Deliver();
    }

    static Delivery DaysOf(ShopSubscriptionObjectMaster goods, DateTime start, DateTime end)
    {
        var days = goods.ProcessHookParam > 0 ? goods.ProcessHookParam : (int)Math.Ceiling((end - start).TotalDays);
        return new()
        {
            ObjectId = goods.ShopSubscriptionObjectId,
            NextDay = Dates.Write(start.Date),
            LastDay = Dates.Write(start.Date.AddDays(days - 1)),
        };
    }

    static EventMaster? RunningEvent(this Session session) =>
        session.Database.EventMasterTable.GetEventMastersToEndPeriod(session.Now).MaxBy(row => row.EndAt, StringComparer.Ordinal);
}
