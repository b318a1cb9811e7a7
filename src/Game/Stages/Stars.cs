namespace Game;

/// <summary>The three stars of a stage.</summary>
public readonly record struct Stars(bool First, bool Second, bool Third)
{
    public bool IsAny => First || Second || Third;

    /// <summary>No record, no stars.</summary>
    public static Stars Of(IStageScore? record) =>
        record is null ? default : new(record.IsClearStar1.ToBool(), record.IsClearStar2.ToBool(), record.IsClearStar3.ToBool());

    public bool[] ToArray() => [First, Second, Third];
}
