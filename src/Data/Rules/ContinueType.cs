namespace Data;

/// <summary>How a lost puzzle is continued.</summary>
public enum ContinueType
{
    Stone = 1,
    Movie,
}
