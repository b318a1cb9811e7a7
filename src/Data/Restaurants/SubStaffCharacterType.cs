namespace Data;

/// <summary>The role of an extra staff member.</summary>
public enum SubStaffCharacterType
{
    Cook = 1,
    Waiter,
}
