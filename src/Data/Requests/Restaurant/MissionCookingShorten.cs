/*
 * Extends the usual country, mission and cooking number with a method number, so the caller must
 * say how the dish is to be finished. An unset method is sent as 0. The reply has no payload type.
 */
using MessagePack;

namespace Data;

/// <summary>Finishes a dish at once, for crystals or a video.</summary>
[MessagePackObject]
public sealed record MissionCookingShortenRequest : RequestBase, IEndpoint<MissionCookingShortenResponse>
{
    public static string ApiPath => "mission/cooking/shorten";

    [Key("country_id")] public int CountryId { get; set; }
    [Key("mission_id")] public int MissionId { get; set; }
    [Key("cooking_number")] public int CookingNumber { get; set; }
    [Key("method_type")] public int MethodType { get; set; }
}

[MessagePackObject]
public sealed record MissionCookingShortenResponse : ResponseBase;
