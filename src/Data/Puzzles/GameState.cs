namespace Data;

/// <summary>Whether a play runs, and how it ended.</summary>
public enum GameState
{
    None,
    GameClear,
    GameOverDeadLock,
    GameOverTimeUp,
    /// <summary>A board of a run was cleared, and the next one follows.</summary>
    NextStage
}

/// <summary>The answer of the rules to a tapped tile.</summary>
public enum TapResult
{
    /// <summary>The play is over or held: nothing happens.</summary>
    Ignored,
    /// <summary>The tile is not free.</summary>
    Refused,
    Selected,
    Unselected,
    /// <summary>A pair was taken.</summary>
    Paired,
    /// <summary>The running skill takes the tap.</summary>
    ForSkill
}
