/*
 * Holds one MessagePack record and derives employment from its deletion mark.
 */
using MessagePack;

namespace Data;

/// <summary>An extra cook or waiter of a restaurant.</summary>
[MessagePackObject]
public sealed record UserRestaurantCharacter
{
    [Key("country_id")] public int CountryId { get; set; }
    [Key("type")] public int Type { get; set; }
    [Key("character_id")] public int CharacterId { get; set; }
    [Key("deleted_at")] public string? DeletedAt { get; set; }

    /// <summary>
    /// Null or empty means employed; any other text, even a future time, means not.
    /// </summary>
    [IgnoreMember] public bool IsEmployed => string.IsNullOrEmpty(DeletedAt);
}
