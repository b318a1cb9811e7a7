/*
 * Picks out one dish by country, mission and cooking number together, since the request has no
 * single id for it; the reply adds nothing to ResponseBase.
 */
using MessagePack;

namespace Data;

/// <summary>Reports a dish as eaten.</summary>
[MessagePackObject]
public sealed record MissionCookingEndRequest : RequestBase, IEndpoint<MissionCookingEndResponse>
{
    public static string ApiPath => "mission/cooking/end";

    [Key("country_id")] public int CountryId { get; set; }
    [Key("mission_id")] public int MissionId { get; set; }
    [Key("cooking_number")] public int CookingNumber { get; set; }
}

[MessagePackObject]
public sealed record MissionCookingEndResponse : ResponseBase;
