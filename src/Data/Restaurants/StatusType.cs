namespace Data;

/// <summary>How far a dish of an order is.</summary>
public enum StatusType
{
    None = 0,
    CookingStart = 1,
    CookingFinish = 2,
    Serve = 3,
    Eat = 4,
    CookingEnd = 99,
}
