namespace Game;

/// <summary>What somebody does in the restaurant.</summary>
public enum CharacterRoll
{
    None,
    Cook,
    Waiter,
    Customer,
}
