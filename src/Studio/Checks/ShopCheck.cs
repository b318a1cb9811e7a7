namespace Studio.Checks;

/// <summary>Goods whose price and worth the screens tell rightly.</summary>
sealed class ShopCheck : ICheck
{
    public void Run(CheckContext context)
    {
        var offers = context.All<ExchangeTokenMaster>();
        foreach (var second in offers.GroupBy(row => (row.PaymentObjectType, row.PaymentObjectId)).SelectMany(same => same.Skip(1)))
            context.Report(second, "only the first token offer of a country is ever shown");
        foreach (var odd in offers.Where(row => row.PaymentQuantity != offers[0].PaymentQuantity))
            context.Report(odd, "all countries' medals must have one rate: only the first is shown");
    }
}
