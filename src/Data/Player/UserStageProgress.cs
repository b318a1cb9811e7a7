using MessagePack;

namespace Data;

/// <summary>How far the player has come in a country's course.</summary>
[MessagePackObject]
public sealed record UserStageProgress
{
    [Key("country_id")] public int CountryId { get; set; }
    [Key("stage_id")] public int StageId { get; set; }
    [Key("stage_clear_num")] public int StageClearNum { get; set; }
    [Key("star")] public int Star { get; set; }
}
