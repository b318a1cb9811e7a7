/*
 * Mirrors MissionCookingShortenRequest, method number included, under a tutorial path. The
 * country, mission and cooking number together pick the dish, and the reply adds nothing to
 * ResponseBase.
 */
using MessagePack;

namespace Data;

/// <summary>Finishes a dish of the tutorial at once.</summary>
[MessagePackObject]
public sealed record TutorialMissionCookingShortenRequest : RequestBase, IEndpoint<TutorialMissionCookingShortenResponse>
{
    public static string ApiPath => "tutorial/mission/cooking/shorten";

    [Key("country_id")] public int CountryId { get; set; }
    [Key("mission_id")] public int MissionId { get; set; }
    [Key("cooking_number")] public int CookingNumber { get; set; }
    [Key("method_type")] public int MethodType { get; set; }
}

[MessagePackObject]
public sealed record TutorialMissionCookingShortenResponse : ResponseBase;
