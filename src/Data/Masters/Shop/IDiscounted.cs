namespace Data;

/// <summary>A product that costs less during its sale.</summary>
public interface IDiscounted : IProduct
{
    int Price { get; }
    int SalePrice { get; }
    string? SaleStartAt { get; }
    string? SaleEndAt { get; }
}
