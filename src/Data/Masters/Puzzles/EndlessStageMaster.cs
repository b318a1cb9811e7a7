using MessagePack;

namespace Data;

/// <summary>A board of an endless stage.</summary>
[MessagePackObject]
public sealed record EndlessStageMaster : IEndlessBoard
{
    [Key("id"), MasterKey] public int Id { get; init; }
    [Key("stage_id"), Ascending] public int StageId { get; init; }
    [Key("stage_order")] public int StageOrder { get; init; }
    [Key("pattern")] public int Pattern { get; init; }
    [Key("add_tile")] public int AddTile { get; init; }
    [Key("use_tile")] public int UseTile { get; init; }
    [Key("line_gimmick")] public int LineGimmick { get; init; }

    /// <summary>Every gimmick of that number, whatever its stage.</summary>
    [Key("gimmick_id")] public int GimmickId { get; init; }

    /// <summary>In hundredths of a second.</summary>
    [Key("recover_time")] public int RecoverTime { get; init; }

    /// <summary>In hundredths of a second.</summary>
    [Key("clear_recover_time")] public int ClearRecoverTime { get; init; }

    /// <summary>What a run has earned once this board is cleared.</summary>
    [Key("token")] public int Token { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
