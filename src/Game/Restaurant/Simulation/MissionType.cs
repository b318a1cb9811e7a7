namespace Game;

public enum MissionType
{
    /// <summary>The special order of a restaurant's level.</summary>
    Key,
    Normal,
}
