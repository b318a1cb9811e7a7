namespace Data;

/// <summary>Where an item product is sold.</summary>
public enum ProductType
{
    Shop = 1,
    Direct,
}
