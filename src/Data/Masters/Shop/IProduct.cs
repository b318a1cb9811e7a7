namespace Data;

/// <summary>Something that a shop sells while it is enabled, in its period, and not more often than its limit allows.</summary>
public interface IProduct
{
    ShopType Shop { get; }
    int Id { get; }
    int IsEnable { get; }
    string? StartAt { get; }
    string? EndAt { get; }
    int LimitQuantity { get; }
}
