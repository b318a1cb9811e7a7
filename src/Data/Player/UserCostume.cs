using MessagePack;

namespace Data;

/// <summary>A costume the player owns.</summary>
[MessagePackObject]
public sealed record UserCostume
{
    [Key("costume_id")] public long CostumeId { get; set; }
    [Key("person_id")] public int PersonId { get; set; }
}
