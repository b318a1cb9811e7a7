namespace Data;

/// <summary>How hearts are refilled.</summary>
public enum RecoverType
{
    Stone = 1,
    Movie,
}

/// <summary>How a lost puzzle is continued.</summary>
public enum ContinueType
{
    Stone = 1,
    Movie,
}
