using System.Text.Json;
using Server.Hosting;
using Server.Play;

namespace Server.Handlers;

/// <summary>Goods for crystals, and the crystals themselves.</summary>
[StayOnScreen]
public static class Shop
{
    const int MaxPurchase = 999;
    const int MaxIdLength = 128;

    /// <summary>So many of a player's receipts are remembered.</summary>
    const int LastReceipts = 100;

    public static ShopListData List(Session session, ShopListRequest request) => new()
    {
        ShopItemList =
        [
            .. from row in session.Database.ShopItemMasterTable.All
               where row.Type == (int)ProductType.Shop && Sales.IsOffered(row, session.Now)
               let sale = Sales.PriceOf(row, session.Now)
               select new ShopItem
               {
                   ShopItemId = row.ShopItemId,
                   Name = row.Name,
                   Description = row.Description,
                   Price = sale.Price,
                   ShopRewardList = [.. ContentsOf(session, row.ShopItemId)],
                   IsSale = sale.IsSale.ToInt(),
                   SalePrice = row.SalePrice,
                   SaleEndAt = row.SaleEndAt,
                   IsPaid = row.IsPaid,
                   BoughtQuantity = Bought(session, row),
                   LimitQuantity = row.LimitQuantity,
                   ViewOrder = row.ViewOrder,
                   StartAt = row.StartAt,
                   EndAt = sale.IsSale ? row.SaleEndAt : row.EndAt,
               },
        ],
        NewBadgeList = Badges(session),
    };

    public static ShopSpecialListData ListSpecials(Session session, ShopSpecialListRequest request) => new()
    {
        ShopSpecialList =
        [
            .. from row in session.Database.ShopSpecialMasterTable.All
               where Sales.IsOffered(row, session.Now)
               let sale = Sales.PriceOf(row, session.Now)
               let terms = session.FindTerms(row)
               select new ShopSpecial
               {
                   ShopSpecialId = row.ShopSpecialId,
                   Name = row.Name,
                   Description = row.Description,
                   ProductType = row.ProductType,
                   Price = sale.Price,
                   ShopSpecialRewardList = [.. ContentsOf(session, row)],
                   ShopSubscription = [.. DeliveriesOf(session, terms)],
                   IsSale = sale.IsSale.ToInt(),
                   SalePrice = row.SalePrice,
                   SaleEndAt = row.SaleEndAt,
                   IsPaid = row.IsPaid,
                   BoughtQuantity = Bought(session, row),
                   LimitQuantity = row.LimitQuantity,
                   CanBuy = (row.ProductType != (int)SpecialProductType.Subscription || session.CanSubscribe(row)).ToInt(),
                   LimitAt = session.RunningSubscription(row.ShopSpecialId)?.LimitAt ?? "",
                   ViewOrder = row.ViewOrder,
                   PeriodType = terms?.PeriodType ?? 0,
                   Period = terms?.Period ?? 0,
                   StartAt = row.StartAt,
                   EndAt = sale.IsSale ? row.SaleEndAt : row.EndAt,
               },
        ],
        NewBadgeList = Badges(session),
    };

    [AfterTutorial]
    public static void Buy(Session session, ShopBuyRequest request)
    {
        if (request.Purchase is < 1 or > MaxPurchase) throw Refusal.BadRequest();
        if (!session.Database.ShopItemMasterTable.TryFindByShopItemId(request.ShopItemId, out var product)) throw Refusal.NotFound();
        Sell(
            session,
            Order(session, product, request.Purchase, request.IsSale),
            product.IsPaid,
            ContentsOf(session, product.ShopItemId).Select(part =>
                (part.RewardObjectType, part.RewardObjectId, (long)part.RewardQuantity * request.Purchase)));
    }

    [AfterTutorial]
    public static void BuySpecial(Session session, ShopSpecialBuyRequest request)
    {
        if (!session.Database.ShopSpecialMasterTable.TryFindByShopSpecialId(request.ShopSpecialId, out var product)) throw Refusal.NotFound();
        var price = Order(session, product, 1, request.IsSale);
        if (product.ProductType == (int)SpecialProductType.Subscription) session.Subscribe(product);
        Sell(
            session,
            price,
            product.IsPaid,
            ContentsOf(session, product).Select(part => (part.RewardObjectType, part.RewardObjectId, (long)part.RewardQuantity)));
    }

    public static ShopStoneListData ListStones(Session session, ShopStoneListRequest request) => new()
    {
        ShopStoneList =
        [
            .. from row in session.Database.ShopStoneMasterTable.All
               where Sales.IsOffered(row, session.Now)
               select new ShopStone
               {
                   ShopStoneId = row.ShopStoneId,
                   Name = row.Name,
                   Description = row.Description,
                   PaymentId = row.PaymentId,
                   Price = row.Price,
                   StoneFree = row.StoneFree,
                   StonePurchase = row.StonePurchase,
                   IsSale = row.IsSale,
                   BoughtQuantity = Bought(session, row),
                   LimitQuantity = row.LimitQuantity,
                   ViewOrder = row.ViewOrder,
                   StartAt = row.StartAt,
                   EndAt = row.EndAt,
               },
        ],
        NewBadgeList = Badges(session),
    };

    public static void ConfirmStone(Session session, ShopStoneBuyConfirmRequest request)
    {
        if (!session.Database.ShopStoneMasterTable.TryFindByShopStoneId(request.ShopStoneId, out var product)) throw Refusal.NotFound();
        CheckOffer(session, product, 1);
    }

    /// <summary>
    /// Redeems a receipt, even for an offer that has ended since: it is paid. One redeemed before succeeds and adds
    /// nothing, or the client would offer it for ever.
    /// </summary>
    public static void BuyStone(Session session, ShopStoneBuyRequest request)
    {
        var (productId, transactionId) = ReadReceipt(request.Receipt);
        var product = session.Database.ShopStoneMasterTable.All.FirstOrDefault(row => row.PaymentId == productId)
            ?? throw Refusal.NotNow(Texts.ReceiptRefused);
        var isNew = session.Store.Execute(
            "INSERT OR IGNORE INTO receipt VALUES (?1, ?2, ?3, ?4)", transactionId, session.Row.Id, productId, session.Now) > 0;
        if (!isNew) return;

        // Anybody can write a receipt of the stand-in store: one that is forgotten brings nothing that a new one would not.
        session.Store.Execute(
            "DELETE FROM receipt WHERE transaction_id IN (SELECT transaction_id FROM receipt WHERE player = ?1 ORDER BY at DESC LIMIT -1 OFFSET ?2)",
            session.Row.Id, LastReceipts);
        Count(session, product, 1);
        session.Param.StoneFree += product.StoneFree;
        session.Param.StonePurchase += product.StonePurchase;
    }

    static void Sell(Session session, long price, int onlyBought, IEnumerable<(int Type, int Id, long Quantity)> contents)
    {
        foreach (var (type, id, quantity) in contents) session.RequireRoom(type, id, quantity);
        session.Pay(price, onlyBought > 0);
        foreach (var (type, id, quantity) in contents) session.Grant(type, id, quantity);
    }

    /// <summary>Reads the receipts of the stand-in store, which sells crystals for no money.</summary>
    static (string ProductId, string TransactionId) ReadReceipt(string? receipt)
    {
        try
        {
            using var json = JsonDocument.Parse(receipt ?? "");
            var product = json.RootElement.GetProperty("product_id").GetString();
            var transaction = json.RootElement.GetProperty("transaction_id").GetString();
            if (product is { Length: > 0 and <= MaxIdLength } && transaction is { Length: > 0 and <= MaxIdLength }) return (product, transaction);
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or InvalidOperationException)
        {
        }

        throw Refusal.NotNow(Texts.ReceiptRefused);
    }

    static IEnumerable<ShopReward> ContentsOf(Session session, int shopItemId) =>
        from row in session.Database.ShopRewardMasterTable.All
        where row.ShopItemId == shopItemId
        select new ShopReward
        {
            RewardObjectType = row.RewardObjectType,
            RewardObjectId = row.RewardObjectId,
            RewardQuantity = row.RewardQuantity,
        };

    static IEnumerable<ShopSpecialReward> ContentsOf(Session session, ShopSpecialMaster product) =>
        from row in session.Database.ShopSpecialRewardMasterTable.All
        where row.ShopSpecialId == product.ShopSpecialId
        select new ShopSpecialReward
        {
            RewardObjectType = row.RewardObjectType,
            RewardObjectId = row.RewardObjectId,
            RewardQuantity = row.RewardQuantity,
        };

    static IEnumerable<ShopSubscription> DeliveriesOf(Session session, ShopSubscriptionMaster? terms) =>
        from row in session.Database.ShopSubscriptionObjectMasterTable.All
        where row.ShopSubscriptionId == terms?.ShopSubscriptionId
        select new ShopSubscription
        {
            ProcessType = row.ProcessType,
            ProcessObjectType = row.ProcessObjectType,
            ProcessObjectId = row.ProcessObjectId,
            ProcessQuantity = row.ProcessQuantity,
        };

    /// <summary>Enters a purchase and answers its price. The client says whether it has shown a sale: another price is not charged behind its back.</summary>
    static long Order(Session session, IDiscounted product, int quantity, int expectsSale)
    {
        CheckOffer(session, product, quantity);
        var (price, isSale) = Sales.PriceOf(product, session.Now);
        if (isSale != expectsSale > 0) throw Refusal.NotNow(Texts.PriceChanged);
        Count(session, product, quantity);
        return (long)price * quantity;
    }

    static void CheckOffer(Session session, IProduct product, int quantity)
    {
        if (!Sales.IsOffered(product, session.Now)) throw Refusal.NotNow(Texts.OutOfPeriod);
        if (Sales.IsLimitReached(product.LimitQuantity, Bought(session, product), quantity)) throw Refusal.Full(Texts.PurchaseLimit);
    }

    /// <summary>How often a product was bought since it is offered.</summary>
    static int Bought(Session session, IProduct product) => Array.Find(
        session.Player.Bought,
        entry => (entry.ShopType, entry.ProductId, entry.PeriodStart) == ((int)product.Shop, product.Id, product.StartAt))?.Count ?? 0;

    static void Count(Session session, IProduct product, int more) => session.Player.Bought = session.Player.Bought.With(
        new() { ShopType = (int)product.Shop, ProductId = product.Id, PeriodStart = product.StartAt, Count = Bought(session, product) + more },
        entry => (entry.ShopType, entry.ProductId) == ((int)product.Shop, product.Id));

    static ShopBadge Badges(Session session) => new()
    {
        ShopItemBadgeTargetStartAt = Newest(session, session.Database.ShopItemMasterTable.All.Where(row => row.Type == (int)ProductType.Shop)),
        ShopStoneBadgeTargetStartAt = Newest(session, session.Database.ShopStoneMasterTable.All),
        ShopSpecialBadgeTargetStartAt = Newest(session, session.Database.ShopSpecialMasterTable.All),
    };

    /// <summary>Always a date, also where nothing is on sale.</summary>
    static string Newest(Session session, IEnumerable<IProduct> products) => Dates.Write(products
        .Where(product => Sales.IsOffered(product, session.Now))
        .Select(product => Dates.Read(product.StartAt))
        .Append(new DateTime(2000, 1, 1))
        .Max());
}
