namespace Server.Play;

/// <summary>The change of day at midnight, done by the first request after it.</summary>
static class Days
{
    /// <summary>An expired present waits for the player, who is told of the loss, but not for ever: friends send new ones each day.</summary>
    public static readonly TimeSpan ExpiredTerm = TimeSpan.FromDays(30);

    public static void ChangeDay(this Session session)
    {
        var state = session.State;
        if (Array.Exists(state.SuSubscription ?? [], term => Dates.HasCome(term.LimitAt, session.Now)))
            state.SuSubscription = state.SuSubscription.Without(term => Dates.HasCome(term.LimitAt, session.Now));

        var before = Dates.Read(session.Player.Day);
        if (before >= session.Now.Date) return;

        session.Player.Day = Dates.Write(session.Now.Date);
        // Today may be a clock's mistake.
        session.Player.Presents = session.Player.Presents.Without(present => present.HasExpired(before - ExpiredTerm));
        session.RenewDay();
        session.Deliver();
    }

    /// <summary>
    /// The clock may have been ahead, as happens to a player's own computer. What was done then counts as done now: nobody waits for
    /// that time to come again, or is given a day's gifts twice. What runs for a term keeps it.
    /// </summary>
    public static void ForgetFuture(this Session session)
    {
        var (player, now, today) = (session.Player, session.Now, session.Now.Date);
        player.Day = Earlier(player.Day, today);
        player.LoginBonuses = [.. player.LoginBonuses.Select(progress => progress with { LastDay = Earlier(progress.LastDay, today) })];
        session.Param.StaminaLastUpdatedAt = Earlier(session.Param.StaminaLastUpdatedAt, now);
        session.LimitCooking();

        // The same for what is kept beside the player: friendships, passwords and wrong ones.
        var (store, id) = (session.Store, session.Row.Id);
        store.Execute("UPDATE player SET created = ?2 WHERE id = ?1 AND created > ?2", id, now);
        store.Execute("UPDATE player SET password_issued = ?2 WHERE id = ?1 AND password_issued > ?2", id, now);
        store.Execute("UPDATE attempt SET until = ?1 WHERE until > ?1", now + Accounts.LongestWait);
        store.Execute(
            """
            UPDATE friend SET since = min(since, ?2), heart_sent = min(heart_sent, ?3), answers_at = min(answers_at, ?4)
            WHERE (player = ?1 OR (other = ?1 AND player IN (SELECT other FROM friend WHERE player = ?1)))
                AND (since > ?2 OR heart_sent > ?3 OR answers_at > ?4)
            """,
            id, now, today, now + ComputerPlayers.LongestAnswer);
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

    static string? Earlier(string? date, DateTime latest) => Dates.HasCome(date, latest) ? date : Dates.Write(latest);
}
