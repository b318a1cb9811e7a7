using MessagePack;

namespace Data;

/// <summary>A group of foods from which a stage's board is dealt.</summary>
[MessagePackObject]
public sealed record FieldSettingMaster
{
    [Key("stage_id"), MasterKey] public int StageId { get; init; }
    [Key("group_id"), MasterKey] public int GroupId { get; init; }

    /// <summary>How many foods of the group every deal uses.</summary>
    [Key("force_count")] public int ForceCount { get; init; }
    [Key("weight")] public int Weight { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
