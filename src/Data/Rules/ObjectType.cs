namespace Data;

/// <summary>The kinds of things that rewards, presents and prices name, each with an id within its kind.</summary>
public enum ObjectType
{
    Currency = 1,
    Stamina = 2,
    Character = 3,
    Item = 4,
    Food = 5,

    /// <summary>The fund of a restaurant; the id is its country.</summary>
    Fund = 6,
    Shop_Item = 7,
    Shop_Stone = 8,
    Shop_Subscription = 9,
    Costume = 10,
    Token = 11,
}
