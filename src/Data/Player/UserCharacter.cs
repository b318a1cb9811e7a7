using MessagePack;

namespace Data;

/// <summary>A character the player owns.</summary>
[MessagePackObject]
public sealed record UserCharacter
{
    [Key("character_id")] public int CharacterId { get; set; }
}
