namespace Data;

/// <summary>The fixed points of a restaurant's floor.</summary>
public enum RestaurantPositionType
{
    Entrance = 1,
    CookMain,
    WaiterMain,
    CookSub,
    WaiterSub,
    Spawn,
}
