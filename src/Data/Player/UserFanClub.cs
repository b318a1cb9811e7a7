using MessagePack;

namespace Data;

/// <summary>The link to the fan club; status 1 means linked.</summary>
[MessagePackObject]
public sealed record UserFanClub
{
    [Key("cooperate_id")] public string? CooperateId { get; set; }
    [Key("status")] public int Status { get; set; }
}
