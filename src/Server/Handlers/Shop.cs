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

    public static ShopListData List(Session session, ShopListRequest request) => new()
    {
        ShopItemList =
        [
            .. from row in session.Database.ShopItemMasterTable.All
               where row.Type == (int)ProductType.Shop && IsOffered(session, row.IsEnable, row.StartAt, row.EndAt)
               let isSale = IsSale(session, row.SaleStartAt, row.SaleEndAt)
               select new ShopItem
               {
                   ShopItemId = row.ShopItemId,
                   Name = row.Name,
                   Description = row.Description,
                   Price = isSale ? row.SalePrice : row.Price,
                   ShopRewardList = [.. ContentsOf(session, row.ShopItemId)],
                   IsSale = isSale ? 1 : 0,
                   SalePrice = row.SalePrice,
                   SaleEndAt = row.SaleEndAt,
                   IsPaid = row.IsPaid,
                   BoughtQuantity = Bought(session, ShopType.Item, row.ShopItemId, row.StartAt),
                   LimitQuantity = row.LimitQuantity,
                   ViewOrder = row.ViewOrder,
                   StartAt = row.StartAt,
                   EndAt = isSale ? row.SaleEndAt : row.EndAt,
               },
        ],
        NewBadgeList = Badges(session),
    };

    public static ShopSpecialListData ListSpecials(Session session, ShopSpecialListRequest request) => new()
    {
        ShopSpecialList =
        [
            .. from row in session.Database.ShopSpecialMasterTable.All
               where IsOffered(session, row.IsEnable, row.StartAt, row.EndAt)
               let isSale = IsSale(session, row.SaleStartAt, row.SaleEndAt)
               let terms = session.FindTerms(row)
               select new ShopSpecial
               {
                   ShopSpecialId = row.ShopSpecialId,
                   Name = row.Name,
                   Description = row.Description,
                   ProductType = row.ProductType,
                   Price = isSale ? row.SalePrice : row.Price,
                   ShopSpecialRewardList = [.. ContentsOf(session, row)],
                   ShopSubscription = [.. DeliveriesOf(session, terms)],
                   IsSale = isSale ? 1 : 0,
                   SalePrice = row.SalePrice,
                   SaleEndAt = row.SaleEndAt,
                   IsPaid = row.IsPaid,
                   BoughtQuantity = Bought(session, ShopType.Special, row.ShopSpecialId, row.StartAt),
                   LimitQuantity = row.LimitQuantity,
                   CanBuy = row.ProductType != (int)SpecialProductType.Subscription || session.CanSubscribe(row) ? 1 : 0,
                   LimitAt = session.RunningSubscription(row.ShopSpecialId)?.LimitAt ?? "",
                   ViewOrder = row.ViewOrder,
                   PeriodType = terms?.PeriodType ?? 0,
                   Period = terms?.Period ?? 0,
                   StartAt = row.StartAt,
                   EndAt = isSale ? row.SaleEndAt : row.EndAt,
               },
        ],
        NewBadgeList = Badges(session),
    };

    public static void Buy(Session session, ShopBuyRequest request)
    {
        if (request.Purchase is < 1 or > MaxPurchase) throw Refusal.BadRequest();
        if (!session.Database.ShopItemMasterTable.TryFindByShopItemId(request.ShopItemId, out var product)) throw Refusal.NotFound();
        if (!IsOffered(session, product.IsEnable, product.StartAt, product.EndAt)) throw Refusal.NotNow(Texts.OutOfPeriod);

        // A direct offer costs what its dialog has shown, sale or not.
        var isSale = product.Type == (int)ProductType.Shop && IsSale(session, product.SaleStartAt, product.SaleEndAt);
        CheckSale(isSale, request.IsSale);
        Count(session, ShopType.Item, product.ShopItemId, product.StartAt, product.LimitQuantity, request.Purchase);
        Sell(
            session,
            (long)(isSale ? product.SalePrice : product.Price) * request.Purchase,
            product.IsPaid,
            ContentsOf(session, product.ShopItemId).Select(part =>
                (part.RewardObjectType, part.RewardObjectId, (long)part.RewardQuantity * request.Purchase)));
    }

    public static void BuySpecial(Session session, ShopSpecialBuyRequest request)
    {
        if (!session.Database.ShopSpecialMasterTable.TryFindByShopSpecialId(request.ShopSpecialId, out var product)) throw Refusal.NotFound();
        if (!IsOffered(session, product.IsEnable, product.StartAt, product.EndAt)) throw Refusal.NotNow(Texts.OutOfPeriod);

        var isSale = IsSale(session, product.SaleStartAt, product.SaleEndAt);
        CheckSale(isSale, request.IsSale);
        Count(session, ShopType.Special, product.ShopSpecialId, product.StartAt, product.LimitQuantity, 1);
        if (product.ProductType == (int)SpecialProductType.Subscription) session.Subscribe(product);
        Sell(
            session,
            isSale ? product.SalePrice : product.Price,
            product.IsPaid,
            ContentsOf(session, product).Select(part => (part.RewardObjectType, part.RewardObjectId, (long)part.RewardQuantity)));
    }

    public static ShopStoneListData ListStones(Session session, ShopStoneListRequest request) => new()
    {
        ShopStoneList =
        [
            .. from row in session.Database.ShopStoneMasterTable.All
               where IsOffered(session, row.IsEnable, row.StartAt, row.EndAt)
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
                   BoughtQuantity = Bought(session, ShopType.Stone, row.ShopStoneId, row.StartAt),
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
        if (!IsOffered(session, product.IsEnable, product.StartAt, product.EndAt)) throw Refusal.NotNow(Texts.OutOfPeriod);
        CheckLimit(product.LimitQuantity, Bought(session, ShopType.Stone, product.ShopStoneId, product.StartAt), 1);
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

        Count(session, ShopType.Stone, product.ShopStoneId, product.StartAt, 0, 1);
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

    static bool IsOffered(Session session, int isEnable, string? start, string? end) =>
        isEnable > 0 && Dates.IsDuring(start, end, session.Now);

    static bool IsSale(Session session, string? start, string? end) => Dates.IsDuring(start, end, session.Now);

    /// <summary>The client names the price it has shown; another is not charged behind its back.</summary>
    static void CheckSale(bool isSale, int expected)
    {
        if (isSale != expected > 0) throw Refusal.NotNow(Texts.PriceChanged);
    }

    static void CheckLimit(int limit, int bought, int more)
    {
        if (Sales.IsLimitReached(limit, bought, more)) throw Refusal.Full(Texts.PurchaseLimit);
    }

    static int Bought(Session session, ShopType type, int id, string? periodStart) =>
        Array.Find(
            session.Player.Bought,
            entry => entry.ShopType == (int)type && entry.ProductId == id && entry.PeriodStart == periodStart)?.Count ?? 0;

    static void Count(Session session, ShopType type, int id, string? periodStart, int limit, int more)
    {
        var bought = Bought(session, type, id, periodStart);
        CheckLimit(limit, bought, more);
        session.Player.Bought = session.Player.Bought.With(
            new() { ShopType = (int)type, ProductId = id, PeriodStart = periodStart, Count = bought + more },
            entry => entry.ShopType == (int)type && entry.ProductId == id);
    }

    static ShopBadge Badges(Session session)
    {
        var items = session.Database.ShopItemMasterTable.All.Where(row => row.Type == (int)ProductType.Shop);
        return new()
        {
            ShopItemBadgeTargetStartAt = Newest(session, items.Select(row => (row.IsEnable, row.StartAt, row.EndAt))),
            ShopStoneBadgeTargetStartAt = Newest(
                session, session.Database.ShopStoneMasterTable.All.Select(row => (row.IsEnable, row.StartAt, row.EndAt))),
            ShopSpecialBadgeTargetStartAt = Newest(
                session, session.Database.ShopSpecialMasterTable.All.Select(row => (row.IsEnable, row.StartAt, row.EndAt))),
        };
    }

    /// <summary>Always a date, also where nothing is on sale.</summary>
    static string Newest(Session session, IEnumerable<(int IsEnable, string? Start, string? End)> products) => Dates.Write(products
        .Where(product => IsOffered(session, product.IsEnable, product.Start, product.End))
        .Select(product => Dates.Read(product.Start))
        .Append(new DateTime(2000, 1, 1))
        .Max());
}
