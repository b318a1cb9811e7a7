namespace Data;

/// <summary>The classes of furniture.</summary>
public enum FurnitureType
{
    None = 0,
    Table = 1,
    Chair = 2,
    Counter = 3,
    Decoration = 4,
    Kitchenware = 5,
    Blank = 6,
}
