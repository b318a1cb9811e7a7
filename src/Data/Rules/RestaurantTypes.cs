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

/// <summary>The furniture that the staff at a position works with.</summary>
public enum RestaurantPositionsFurnitureType
{
    Counter = 1,
    Kitchenware,
}

/// <summary>The role of an extra staff member.</summary>
public enum SubStaffCharacterType
{
    Cook = 1,
    Waiter,
}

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

/// <summary>How an order is cancelled.</summary>
public enum MissionCancelMethodType
{
    UpToThreeADay = 1,
    Donuts,
    ADS,
}

/// <summary>How a dish is finished at once.</summary>
public enum CookingShortenMethodType
{
    Donuts = 1,
    ADS,
}

/// <summary>The roles for which a person can be dressed.</summary>
public enum CostumeType
{
    Cook,
    Staff,
    Customer,
}
