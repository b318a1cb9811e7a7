/*
 * Assigns a character to a restaurant at one level. Index alone is the key, so several rows can
 * share a country and level.
 */
using MessagePack;

namespace Data;

/// <summary>A character who hangs around in a restaurant.</summary>
[MessagePackObject]
public sealed record HangaroundCharacterMaster
{
    [Key("index"), MasterKey] public int Index { get; init; }
    [Key("country_id")] public int CountryId { get; init; }
    [Key("level")] public int Level { get; init; }
    [Key("character_id")] public int CharacterId { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
