namespace Server.Play;

/// <summary>The change of day at midnight, done by the first request after it.</summary>
static class Days
{
    /// <summary>An expired present waits for the player, who is told of the loss, but not for ever: friends send new ones each day.</summary>
    static readonly TimeSpan ExpiredTerm = TimeSpan.FromDays(30);

    public static void ChangeDay(this Session session)
    {
        var state = session.State;
        if (Array.Exists(state.SuSubscription ?? [], term => Dates.HasCome(term.LimitAt, session.Now)))
            state.SuSubscription = state.SuSubscription.Without(term => Dates.HasCome(term.LimitAt, session.Now));

        var today = Dates.Write(session.Now.Date);
        if (session.Player.Day == today) return;

        session.Player.Day = today;
        session.Player.Presents = session.Player.Presents.Without(present => present.HasExpired(session.Now - ExpiredTerm));
        session.RenewDay();
        session.Deliver();
    }

    /// <summary>
    /// The clock was ahead and has been set right, as happens to a player's own computer. Nobody waits for that time to come again.
    /// </summary>
    public static void ForgetFuture(this Session session)
    {
        session.Param.StaminaLastUpdatedAt = Dates.Write(session.Now);
        foreach (var dish in session.State.SuRestaurantCooking ?? []) session.FinishNow(dish);
    }

    /// <summary>Puts the goods of running subscriptions into the present box, those of missed days too.</summary>
    public static void Deliver(this Session session)
    {
        var player = session.Player;
        var table = session.Database.ShopSubscriptionObjectMasterTable;
        for (var i = 0; i < player.Deliveries.Length; i++)
        {
            var delivery = player.Deliveries[i];
            if (!table.TryFindByShopSubscriptionObjectId(delivery.ObjectId, out var goods)) continue;

            var day = Dates.Read(delivery.NextDay);
            for (; day <= session.Now && day <= Dates.Read(delivery.LastDay); day = day.AddDays(1))
            {
                session.AddPresent(
                    goods.ProcessObjectType, goods.ProcessObjectId, goods.ProcessQuantity, Texts.FromSubscription, Goods.FetchTerm, day);
            }

            player.Deliveries[i] = delivery with { NextDay = Dates.Write(day) };
        }

        player.Deliveries = player.Deliveries.Without(delivery => Dates.Read(delivery.NextDay) > Dates.Read(delivery.LastDay));
    }
}
