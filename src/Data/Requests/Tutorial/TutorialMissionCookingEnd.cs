/*
 * Carries the same three numbers as MissionCookingEndRequest but goes to a tutorial path, so a
 * change to the fields of one may be needed in both.
 */
using MessagePack;

namespace Data;

/// <summary>Reports a dish of the tutorial as eaten.</summary>
[MessagePackObject]
public sealed record TutorialMissionCookingEndRequest : RequestBase, IEndpoint<TutorialMissionCookingEndResponse>
{
    public static string ApiPath => "tutorial/mission/cooking/end";

    [Key("country_id")] public int CountryId { get; set; }
    [Key("mission_id")] public int MissionId { get; set; }
    [Key("cooking_number")] public int CookingNumber { get; set; }
}

[MessagePackObject]
public sealed record TutorialMissionCookingEndResponse : ResponseBase;
