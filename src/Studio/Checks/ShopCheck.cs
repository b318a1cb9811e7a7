namespace Studio.Checks;

/// <summary>Goods whose price and worth the screens tell rightly.</summary>
sealed class ShopCheck : ICheck
{
    public void Run(CheckContext context)
    {
        const string crystals = "the balance before a purchase is worked out from the one after: crystals cannot be among what it gives at once";
        context.Demand<ShopRewardMaster>(row => row.RewardObjectType != (int)ObjectType.Currency, _ => crystals);
        context.Demand<ShopSpecialRewardMaster>(row => row.RewardObjectType != (int)ObjectType.Currency, _ => crystals);

        var offers = context.All<ExchangeTokenMaster>();
        foreach (var second in offers.GroupBy(row => (row.PaymentObjectType, row.PaymentObjectId)).SelectMany(same => same.Skip(1)))
            context.Report(second, "only the first token offer of a country is ever shown");
        foreach (var odd in offers.Where(row => row.PaymentQuantity != offers[0].PaymentQuantity))
            context.Report(odd, "all countries' medals must have one rate: only the first is shown");
    }
}
