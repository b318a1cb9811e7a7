namespace Data;

/// <summary>The furniture that the staff at a position works with.</summary>
public enum RestaurantPositionsFurnitureType
{
    Counter = 1,
    Kitchenware,
}
