namespace Game;

/// <summary>Where an order's dialog leads.</summary>
public enum OrderStep
{
    /// <summary>Back to the restaurant.</summary>
    None,

    /// <summary>Back there, where the dish that has been begun can be seen: only in the tutorial.</summary>
    Begun,

    /// <summary>To a dish on the stove.</summary>
    Cooking,

    /// <summary>To a stage that gives a missing food.</summary>
    Stage,
    Cancel,
    Extend,
}
