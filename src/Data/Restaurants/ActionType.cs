namespace Data;

/// <summary>What a character does at an action point of a piece of furniture.</summary>
public enum ActionType
{
    None = 0,
    Common = 1,
    Cook = 2,
    Waiter = 3,
    Chair = 4,

    /// <summary>Stands at a stove.</summary>
    Cooking = 5,

    /// <summary>Sets a finished dish down on a counter.</summary>
    Storage = 6,

    /// <summary>Sets a dish before its guest.</summary>
    Serve = 7,

    /// <summary>Fetches a dish from a counter.</summary>
    Take = 8,

    /// <summary>Sits.</summary>
    Furniture = 9,
}
