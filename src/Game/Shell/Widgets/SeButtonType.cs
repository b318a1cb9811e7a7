namespace Game;

/// <summary>What a button sounds like.</summary>
public enum SeButtonType
{
    Normal = 0,

    /// <summary>For closing and refusing.</summary>
    Repudiation = 1,
    None = 99,
}
