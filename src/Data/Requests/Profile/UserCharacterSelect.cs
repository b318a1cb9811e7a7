/*
 * Sends the chosen character id to user/character_select; the answer adds no data of its own, so
 * the choice is not echoed there.
 */
using MessagePack;

namespace Data;

/// <summary>Chooses the character that the player plays with.</summary>
[MessagePackObject]
public sealed record UserCharacterSelectRequest : RequestBase, IEndpoint<UserCharacterSelectResponse>
{
    public static string ApiPath => "user/character_select";

    [Key("character_id")] public int CharacterId { get; set; }
}

[MessagePackObject]
public sealed record UserCharacterSelectResponse : ResponseBase;
