/*
 * Records a cooking by country, cooking and mission id, with completion and deletion marks;
 * UserData has no member of this type, so its merges do not touch it.
 */
using MessagePack;

namespace Data;

/// <summary>A cooking record; carried by no message today.</summary>
[MessagePackObject]
public sealed record UserCooking
{
    [Key("country_id")] public int CountryId { get; set; }
    [Key("cooking_id")] public int CookingId { get; set; }
    [Key("mission_id")] public int MissionId { get; set; }
    [Key("completion_time")] public string? CompletionTime { get; set; }
    [Key("completion_flag")] public int CompletionFlag { get; set; }
    [Key("deleted_at")] public string? DeletedAt { get; set; }
}
