namespace Data;

/// <summary>How far a dish of an order is.</summary>
public enum StatusType
{
    /// <summary>Ordered only.</summary>
    None = 0,

    /// <summary>On the stove, also when it is done and its cook has still to fetch it.</summary>
    CookingStart = 1,

    /// <summary>Off the stove. The server does not know of the two steps that follow.</summary>
    CookingFinish = 2,

    /// <summary>In the hands of a waiter.</summary>
    Serve = 3,

    /// <summary>Before its guest.</summary>
    Eat = 4,

    /// <summary>Eaten and paid.</summary>
    CookingEnd = 99,
}
