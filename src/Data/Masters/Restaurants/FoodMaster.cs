using MessagePack;

namespace Data;

/// <summary>A food: a tile of the puzzle and an ingredient of dishes.</summary>
[MessagePackObject]
public sealed record FoodMaster
{
    [Key("food_id"), MasterKey] public int FoodId { get; init; }
    [Key("name")] public string? Name { get; init; }
    [Key("description")] public string? Description { get; init; }
    [Key("group_id")] public int GroupId { get; init; }
    [Key("country_id")] public int CountryId { get; init; }
    [Key("start_at")] public string? StartAt { get; init; }
    [Key("end_at")] public string? EndAt { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
