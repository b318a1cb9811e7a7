namespace Game;

/// <summary>What happens in the restaurant that the tutorial waits for.</summary>
public enum TutorialMoment
{
    /// <summary>A dish is on the stove, and the order's dialog has closed.</summary>
    DishBegun,
    DishCooked,

    /// <summary>The special guest sits, and his card is there.</summary>
    KeyMissionShown,
    KeyMissionEaten,

    /// <summary>The picture of the larger house has been looked at.</summary>
    Extended,
}
