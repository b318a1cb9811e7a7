/*
 * Starts one dish, given by country, mission and cooking number. A caller needs the same three
 * values again to finish, shorten or end it, as the reply type declares no handle.
 */
using MessagePack;

namespace Data;

/// <summary>Puts a dish on the stove.</summary>
[MessagePackObject]
public sealed record MissionCookingStartRequest : RequestBase, IEndpoint<MissionCookingStartResponse>
{
    public static string ApiPath => "mission/cooking/start";

    [Key("country_id")] public int CountryId { get; set; }
    [Key("mission_id")] public int MissionId { get; set; }
    [Key("cooking_number")] public int CookingNumber { get; set; }
}

[MessagePackObject]
public sealed record MissionCookingStartResponse : ResponseBase;
