namespace Data;

/// <summary>What decides whether something can be bought; the shop asks it before the server does.</summary>
public static class Sales
{
    public static bool IsOffered(IProduct product, DateTime now) => product.IsEnable.ToBool() && Dates.IsDuring(product.StartAt, product.EndAt, now);

    /// <summary>What a product costs now. An offer that is made outside the shop knows no sales: its dialog shows the usual price.</summary>
    public static (int Price, bool IsSale) PriceOf(IDiscounted product, DateTime now) =>
        product is not ShopItemMaster { Type: (int)ProductType.Direct } && Dates.IsDuring(product.SaleStartAt, product.SaleEndAt, now)
            ? (product.SalePrice, true)
            : (product.Price, false);

    /// <summary>Whether the crystals suffice. Some goods take only bought ones.</summary>
    public static bool CanPay(UserParam player, long price, int count = 1, bool onlyBought = false) =>
        price * count <= Purse(player, onlyBought);

    /// <summary>The crystals that can be paid with.</summary>
    public static int Purse(UserParam player, bool onlyBought) => onlyBought ? player.StonePurchase : player.GetCurrentStone();

    /// <summary>Whether so many more would be too many; a limit of 0 is none.</summary>
    public static bool IsLimitReached(int limit, int bought, int count = 1) => limit > 0 && (long)bought + count > limit;
}
