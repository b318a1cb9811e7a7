/*
 * Describes one dish, whose CookingId the recipe rows refer to. Time counts for a single portion,
 * so three portions at a Time of 20 add up to 60 seconds.
 */
using MessagePack;

namespace Data;

/// <summary>A dish.</summary>
[MessagePackObject]
public sealed record CookingMaster
{
    [Key("cooking_id"), MasterKey] public int CookingId { get; init; }
    [Key("name")] public string? Name { get; init; }
    [Key("description")] public string? Description { get; init; }
    [Key("how_to_get")] public string? HowToGet { get; init; }

    /// <summary>Seconds for one portion.</summary>
    [Key("time")] public int Time { get; init; }
    [Key("category")] public int Category { get; init; }
    [Key("furniture_id")] public int FurnitureId { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
