namespace Game;

/// <summary>The offers behind one entry of a tab: those for a person, or those of an event.</summary>
/// <param name="TokenId">The token that pays for them.</param>
public sealed record ExchangeGroup(int Id, string Name, int TokenId, IReadOnlyList<ExchangeInfo> Offers)
{
    public bool IsNew => Offers.Any(offer => offer.IsNew);

    /// <summary>The offers that the game knows, in the server's order, by what they belong to.</summary>
    public static ILookup<int, ExchangeInfo> Sort(
        ExchangeProduct[]? products, UserExchangeSummary[]? summaries, Func<ExchangeProduct, int> groupOf)
    {
        var masters = DatabaseManager.Instance;
        var offers =
            from product in products ?? []
            let master = masters.ExchangeProductMasterTable.TryFindByExchangeId(product.ExchangeId, out var row) ? row : null
            let reward = masters.ExchangeRewardMasterTable.TryFindByExchangeId(product.ExchangeId, out var row) ? row : null
            where master is not null && reward is not null
            let count = summaries?.FirstOrDefault(summary => summary.ExchangeId == product.ExchangeId)?.Count ?? 0
            select (Group: groupOf(product), Offer: new ExchangeInfo(master, reward, product.ExchangeLimit - count));
        return offers.ToLookup(entry => entry.Group, entry => entry.Offer);
    }
}
