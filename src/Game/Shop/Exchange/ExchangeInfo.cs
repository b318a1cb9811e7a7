namespace Game;

/// <summary>Something offered for tokens.</summary>
/// <param name="ExchangeLimitCount">How often the player may still take it.</param>
public sealed record ExchangeInfo(ExchangeProductMaster ProductMaster, ExchangeRewardMaster Reward, int ExchangeLimitCount)
{
    public bool IsNew => ShopInfo.IsFresh(ProductMaster.StartAt);
}
