/*
 * Ties a dish's finish time to its order through MissionId and CookingNumber, as plain MessagePack
 * data.
 */
using MessagePack;

namespace Data;

/// <summary>A dish on the stove.</summary>
[MessagePackObject]
public sealed record UserRestaurantCooking
{
    [Key("country_id")] public int CountryId { get; set; }
    [Key("mission_id")] public int MissionId { get; set; }
    /// <summary>
    /// UserMission.GetStatus takes a dish number from 1 to 3.
    /// </summary>
    [Key("cooking_number")] public int CookingNumber { get; set; }
    [Key("is_first_cooking")] public int IsFirstCooking { get; set; }
    [Key("cooking_finish_at")] public string? CookingFinishAt { get; set; }
    [Key("deleted_at")] public string? DeletedAt { get; set; }
}
