using MessagePack;

namespace Data;

/// <summary>How many videos are left for one kind of use, an <see cref="AdsCountType"/>.</summary>
[MessagePackObject]
public sealed record UserAdvertisement
{
    [Key("type")] public int Type { get; set; }
    [Key("permit_count")] public int PermitCount { get; set; }
    [Key("reset_at")] public string? ResetAt { get; set; }
}
