namespace Game;

/// <summary>The three stars of a stage.</summary>
public readonly record struct Stars(bool First, bool Second, bool Third)
{
    public bool IsAny => First || Second || Third;

    /// <summary>No record, no stars.</summary>
    public static Stars Of(IStageScore? record) =>
        record is null ? default : new(record.IsClearStar1 > 0, record.IsClearStar2 > 0, record.IsClearStar3 > 0);

    public bool[] ToArray() => [First, Second, Third];
}
