/*
 * Sends year and month as two plain numbers; nothing here checks their range, and an unset one
 * goes out as 0.
 */
using MessagePack;

namespace Data;

/// <summary>Stores the player's birth month.</summary>
[MessagePackObject]
public sealed record UserAgeRequest : RequestBase, IEndpoint<UserAgeResponse>
{
    public static string ApiPath => "user/age";

    [Key("birth_year")] public int BirthYear { get; set; }
    [Key("birth_month")] public int BirthMonth { get; set; }
}

[MessagePackObject]
public sealed record UserAgeResponse : ResponseBase;
