namespace Data;

/// <summary>How a skill picks tiles.</summary>
public enum SelectType
{
    None = 1,
    Select,
    SelectPair,
    Random,
    RandomPair,
    Front,
    All,
    FrontRandom,
    FrontRandomPair,
}
