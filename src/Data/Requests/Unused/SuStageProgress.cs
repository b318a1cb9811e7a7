using MessagePack;

namespace Data;

/// <summary>The stage reached in a country; carried by no message today.</summary>
[MessagePackObject]
public sealed record SuStageProgress
{
    [Key("country_id")] public int CountryId { get; set; }
    [Key("stage_id")] public int StageId { get; set; }
}
