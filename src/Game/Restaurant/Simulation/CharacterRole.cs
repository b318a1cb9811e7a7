namespace Game;

/// <summary>What somebody does in the restaurant.</summary>
public enum CharacterRole
{
    None,
    Cook,
    Waiter,
    Customer,
}
