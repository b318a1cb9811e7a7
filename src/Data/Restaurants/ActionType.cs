namespace Data;

/// <summary>What a character does at an action point of a piece of furniture.</summary>
public enum ActionType
{
    None = 0,
    Common = 1,
    Cook = 2,
    Waiter = 3,
    Chair = 4,
    Cooking = 5,
    Storage = 6,
    Serve = 7,
    Take = 8,
    Furniture = 9,
}
