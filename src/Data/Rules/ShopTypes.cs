namespace Data;

/// <summary>Where an item product is sold.</summary>
public enum ProductType
{
    Shop = 1,
    Direct,
}

public enum SpecialProductType
{
    Item = 1,
    Subscription,
}

/// <summary>Which shop sells a direct offer.</summary>
public enum ShopType
{
    Item = 1,
    Stone,
    Special,
}

/// <summary>The unit of a subscription's term.</summary>
public enum PeriodType
{
    Day = 1,
    Week,
    Month,
    Event,
}
