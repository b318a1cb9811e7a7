namespace Data;

/// <summary>Which shop sells a direct offer.</summary>
public enum ShopType
{
    Item = 1,
    Stone,
    Special,
}
