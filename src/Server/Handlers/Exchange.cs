/*
 * Sells tokens for funds and products for tokens, and shows what is on offer and what an event has
 * opened. Both purchases check a whole row before granting it, and work through the rows in order,
 * so each row sees what the ones before it have changed. Player.Exchanged holds how often each
 * product was taken; BuyProducts raises it, and the lists report it through CountExchanges. Offers
 * decides for lists and purchases alike which products are in their period.
 */
using Server.Hosting;
using Server.Play;

namespace Server.Handlers;

/// <summary>Tokens for restaurant funds, and goods for tokens.</summary>
[StayOnScreen, AfterTutorial]
public static class Exchange
{
    /// <summary>
    /// Holds for one row, not for the request: 100 rows of 99 are still accepted.
    /// </summary>
    const int MaxQuantity = 99;
    const int MaxRows = 100;
    const int ToHome = 4;

    public static ExchangeTokenListData ListTokens(Session session, ExchangeTokenListRequest request) => new()
    {
        ExchangeTokens =
        [
            .. from row in session.Database.ExchangeTokenMasterTable.All
               where Dates.IsDuring(row.StartAt, row.EndAt, session.Now)
               select new ExchangeToken
               {
                   ExchangeTokenId = row.ExchangeTokenId,
                   TokenId = row.TokenId,
                   Description = row.Description,
                   PaymentObjectType = row.PaymentObjectType,
                   PaymentObjectId = row.PaymentObjectId,
                   PaymentQuantity = row.PaymentQuantity,
                   StartAt = row.StartAt,
                   EndAt = row.EndAt,
               },
        ],
    };

    public static void BuyTokens(Session session, ExchangeToTokenRequest request)
    {
        var offers = session.Database.ExchangeTokenMasterTable;
        // Tokens need the endless mode whatever is bought, so one check before the rows is enough.
        CheckEndless(session);
        foreach (var content in CheckRows(request.ExchangeToTokenContents))
        {
            CheckQuantity(content.Quantity);
            if (!offers.TryFindByExchangeTokenId(content.ExchangeTokenId, out var offer)) throw Refusal.NotFound();
            if (!Dates.IsDuring(offer.StartAt, offer.EndAt, session.Now)) throw Refusal.NotNow(Texts.OutOfPeriod);

            // The price is multiplied as long: 50,000,000 times 99 is 4,950,000,000, more than an
            // int can hold.
            session.TakeFund(offer.PaymentObjectId, (long)offer.PaymentQuantity * content.Quantity);
            session.RequireRoom((int)ObjectType.Token, offer.TokenId, content.Quantity);
            session.Grant((int)ObjectType.Token, offer.TokenId, content.Quantity);
        }
    }

    public static ExchangeItemListData ListProducts(Session session, ExchangeItemListRequest request)
    {
        // Event id 0 marks the products that belong to no event; the others are listed by
        // ListEventProducts. The summaries below still count both kinds.
        var products = Offers(session).Where(row => row.EventId == 0).ToArray();
        return new()
        {
            ExchangeProducts = [.. products.Select(row => Describe(session, row))],
            SuExchangeSummaries = CountExchanges(session),
        };
    }

    public static ExchangeEventItemListData ListEventProducts(Session session, ExchangeEventItemListRequest request)
    {
        // Products and events limit each other: a product needs an event that is displayed now,
        // and an event without any such product is left out.
        var events = session.Database.EventMasterTable.GetEventMastersToDisplayEndPeriod(session.Now);
        var products = Offers(session).Where(row => events.Exists(shown => shown.EventId == row.EventId)).ToArray();
        return new()
        {
            EventExchanges =
            [
                .. from shown in events
                   where products.Any(row => row.EventId == shown.EventId)
                   select new EventExchange { EventId = shown.EventId, StartAt = shown.StartAt, EndAt = shown.DisplayEndAt },
            ],
            ExchangeProducts = [.. products.Select(row => Describe(session, row))],
            SuExchangeSummaries = CountExchanges(session),
        };
    }

    public static ExchangeToProductData BuyProducts(Session session, ExchangeToProductRequest request)
    {
        foreach (var content in CheckRows(request.ExchangeToProductContents))
        {
            CheckQuantity(content.Quantity);
            // A product without a reward row is refused like an unknown one, before anything is
            // paid.
            if (!session.Database.ExchangeProductMasterTable.TryFindByExchangeId(content.ExchangeId, out var offer)
                || !session.Database.ExchangeRewardMasterTable.TryFindByExchangeId(content.ExchangeId, out var reward))
                throw Refusal.NotFound();
            // The product exists but is out of its period, which gets its own refusal instead of
            // "not found".
            if (!Offers(session).Contains(offer)) throw Refusal.NotNow(Texts.OutOfPeriod);
            // Products of an event can be bought without the endless mode.
            if (offer.EventId == 0) CheckEndless(session);

            // Counts earlier purchases too. With a limit of 5 and 3 taken, 2 more are allowed,
            // while 3 more make 6 and the whole row is refused, not cut down.
            var count = content.Quantity + TimesTaken(session, offer);
            if (count > offer.ExchangeLimit) throw Refusal.Full(Texts.ExchangeLimit);
            // Room is checked before the tokens are taken, for the full amount: a reward of 10
            // bought 3 times needs room for 30.
            session.RequireRoom(reward.RewardObjectType, reward.RewardObjectId, (long)reward.RewardQuantity * content.Quantity);
            session.TakeToken(offer.PaymentObjectId, (long)offer.PaymentQuantity * content.Quantity);
            session.Grant(reward.RewardObjectType, reward.RewardObjectId, (long)reward.RewardQuantity * content.Quantity);
            // Stores the new total, not the quantity of this row. A later row with the same
            // product reads it through TimesTaken, so splitting a purchase does not get round the
            // limit.
            session.Player.Exchanged = session.Player.Exchanged.With(
                new() { ExchangeId = offer.ExchangeId, Count = count }, entry => entry.ExchangeId == offer.ExchangeId);
        }

        return new() { SuExchangeSummaries = CountExchanges(session) };
    }

    /// <summary>Names only the stories opened since the last visit: the client celebrates each.</summary>
    public static EventTokenListData ShowEvent(Session session, EventTokenListRequest request)
    {
        // The event stays open here until its display ends, which is the same end that
        // ListEventProducts reports.
        var shown = session.FindEvent(request.EventId);
        if (!Dates.IsDuring(shown.StartAt, shown.DisplayEndAt, session.Now))
            throw new Refusal(ErrorCodeDefine.Common.IllegalError, RuleTexts.NotNowTitle, Texts.OutOfPeriod, ToHome);

        var progress = session.ProgressOf(shown.EventId);
        // Stories whose points are reached, less those already noted. With 100 points, stories at
        // 50, 100 and 150 and the first one noted, only the one at 100 is opened.
        int[] opened =
        [
            .. session.Database.EventStoryPointMasterTable.FindByEventId(shown.EventId)
                .Where(point => point.Quantity <= progress.Point)
                .Select(point => point.StoryId)
                .Except(progress.StoryIds),
        ];
        // Notes the new stories, so that the next visit does not name them again. The copy leaves
        // progress itself unchanged, and the player is not touched when nothing is new.
        if (opened.Length > 0)
        {
            session.Player.Events = session.Player.Events.With(
                progress with { StoryIds = [.. progress.StoryIds, .. opened] }, entry => entry.EventId == shown.EventId);
        }

        return new()
        {
            Point = progress.Point,
            SuEventEndless = Array.FindAll(session.Player.EventEndless, entry => entry.EventId == shown.EventId),
            OpenStories = opened,
        };
    }

    /// <summary>A costume that the player has got elsewhere counts as taken, since nobody can have it twice.</summary>
    static UserExchangeSummary[] CountExchanges(Session session) =>
    [
        .. from offer in Offers(session)
           let isOwned = session.Database.ExchangeRewardMasterTable.TryFindByExchangeId(offer.ExchangeId, out var reward)
               && session.IsOwned(reward.RewardObjectType, reward.RewardObjectId)
           let count = isOwned ? offer.ExchangeLimit : TimesTaken(session, offer)
           where count > 0
           select new UserExchangeSummary { ExchangeId = offer.ExchangeId, Count = count },
    ];

    /// <summary>
    /// A product that was never taken has no entry and counts as 0.
    /// </summary>
    static int TimesTaken(Session session, ExchangeProductMaster offer) =>
        Array.Find(session.Player.Exchanged, entry => entry.ExchangeId == offer.ExchangeId)?.Count ?? 0;

    /// <summary>
    /// Lazy: each use runs through the table again and compares with the session's time.
    /// </summary>
    static IEnumerable<ExchangeProductMaster> Offers(Session session) =>
        session.Database.ExchangeProductMasterTable.All.Where(row => Dates.IsDuring(row.StartAt, row.EndAt, session.Now));

    /// <summary>
    /// A product without a reward row is still listed, with an empty reward list.
    /// </summary>
    static ExchangeProduct Describe(Session session, ExchangeProductMaster row) => new()
    {
        ExchangeId = row.ExchangeId,
        EventId = row.EventId,
        PersonId = row.PersonId,
        Name = row.Name,
        Description = row.Description,
        PaymentObjectType = row.PaymentObjectType,
        PaymentObjectId = row.PaymentObjectId,
        PaymentQuantity = row.PaymentQuantity,
        ExchangeRewards = session.Database.ExchangeRewardMasterTable.TryFindByExchangeId(row.ExchangeId, out var reward)
            ?
            [
                new()
                {
                    RewardObjectType = reward.RewardObjectType,
                    RewardObjectId = reward.RewardObjectId,
                    RewardQuantity = reward.RewardQuantity,
                },
            ]
            : [],
        ExchangeLimit = row.ExchangeLimit,
        StartAt = row.StartAt,
        EndAt = row.EndAt,
    };

    /// <summary>
    /// Two conditions must hold: the session's own check comes first and may refuse in its own way,
    /// then the player must have the endless mode opened.
    /// </summary>
    static void CheckEndless(Session session)
    {
        session.CheckEndless();
        if (!session.Param.CanPlayEndless.ToBool()) throw Refusal.NotNow(Texts.EndlessClosed);
    }

    /// <summary>
    /// Refuses a missing list, an empty one, one of more than 100 rows and one with a null among
    /// its rows, so callers can read each row without a check.
    /// </summary>
    static T[] CheckRows<T>(T[]? rows) where T : class =>
        rows is { Length: >= 1 and <= MaxRows } && !rows.Contains(null) ? rows : throw Refusal.BadRequest();

    /// <summary>
    /// Zero and negative numbers must stop here: a negative quantity would turn the price and the
    /// grant around.
    /// </summary>
    static void CheckQuantity(int quantity)
    {
        if (quantity is < 1 or > MaxQuantity) throw Refusal.BadRequest();
    }
}
