namespace Game;

public enum CustomerType
{
    /// <summary>Has ordered something.</summary>
    Normal = 1,

    /// <summary>Only strolls about.</summary>
    Hangaround,
}
