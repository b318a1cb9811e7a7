namespace Game;

/// <summary>The two models that a figure can have.</summary>
public enum SkeletonDataType
{
    Restaurant,
    Puzzle,
}
