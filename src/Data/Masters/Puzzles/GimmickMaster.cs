/*
 * Holds one gimmick of a stage as a MessagePack map with string keys. Stage and gimmick id form
 * the key together, so the same gimmick id can recur on other stages. The key strings have to
 * match the serialized data, gimmicl_type included.
 */
using MessagePack;

namespace Data;

/// <summary>A gimmick on a stage.</summary>
[MessagePackObject]
public sealed record GimmickMaster
{
    [Key("stage_id"), MasterKey] public int StageId { get; init; }
    [Key("gimmick_id"), MasterKey] public int GimmickId { get; init; }

    /// <summary>A <see cref="GimmickType"/>.</summary>
    [Key("gimmicl_type")] public int GimmickType { get; init; }
    [Key("pos_x")] public int PosX { get; init; }
    [Key("pos_y")] public int PosY { get; init; }
    [Key("param")] public int Param { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
