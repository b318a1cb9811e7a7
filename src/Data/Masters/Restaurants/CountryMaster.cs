using MessagePack;

namespace Data;

/// <summary>A country with its restaurant and course.</summary>
[MessagePackObject]
public sealed record CountryMaster
{
    [Key("country_id"), MasterKey] public int CountryId { get; init; }

    /// <summary>1 is a country with a course, 2 an event, 3 the tutorial.</summary>
    [Key("country_type")] public int CountryType { get; init; }
    [Key("name")] public string? Name { get; init; }

    /// <summary>Six hexadecimal digits.</summary>
    [Key("main_color")] public string? MainColor { get; init; }
    [Key("map_id")] public int MapId { get; init; }
    [Key("map_position_x")] public int MapPositionX { get; init; }
    [Key("map_position_y")] public int MapPositionY { get; init; }
    [Key("start_at")] public string? StartAt { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
