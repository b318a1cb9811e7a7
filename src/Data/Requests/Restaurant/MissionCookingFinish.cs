/*
 * Addresses a dish with the same three numbers as the start and end requests, so only the path
 * tells the server which of these steps is meant.
 */
using MessagePack;

namespace Data;

/// <summary>Takes a dish off the stove.</summary>
[MessagePackObject]
public sealed record MissionCookingFinishRequest : RequestBase, IEndpoint<MissionCookingFinishResponse>
{
    public static string ApiPath => "mission/cooking/finish";

    [Key("country_id")] public int CountryId { get; set; }
    [Key("mission_id")] public int MissionId { get; set; }
    [Key("cooking_number")] public int CookingNumber { get; set; }
}

[MessagePackObject]
public sealed record MissionCookingFinishResponse : ResponseBase;
