using MessagePack;

namespace Data;

/// <summary>The player's restaurant in a country.</summary>
[MessagePackObject]
public sealed record UserRestaurant
{
    [Key("country_id")] public int CountryId { get; set; }
    [Key("country_level")] public int CountryLevel { get; set; }
    [Key("fund")] public int Fund { get; set; }
}
