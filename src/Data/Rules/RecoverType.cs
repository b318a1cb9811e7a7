namespace Data;

/// <summary>How hearts are refilled.</summary>
public enum RecoverType
{
    Stone = 1,
    Movie,
}
