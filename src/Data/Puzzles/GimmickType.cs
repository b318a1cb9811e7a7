namespace Data;

/// <summary>Kinds of gimmick, by the numbers of the master rows and requests.</summary>
public enum GimmickType
{
    None = 0,
    Line = 1,
    BeltConveyor = 2,
    PelloWind = 3,
    FoodBox = 4
}
