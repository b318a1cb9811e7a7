/*
 * Mirrors MissionCookingStartRequest under a tutorial path. The same three numbers name the dish
 * again in the later finish, shorten and end requests of the tutorial.
 */
using MessagePack;

namespace Data;

/// <summary>Puts a dish of the tutorial on the stove.</summary>
[MessagePackObject]
public sealed record TutorialMissionCookingStartRequest : RequestBase, IEndpoint<TutorialMissionCookingStartResponse>
{
    public static string ApiPath => "tutorial/mission/cooking/start";

    [Key("country_id")] public int CountryId { get; set; }
    [Key("mission_id")] public int MissionId { get; set; }
    [Key("cooking_number")] public int CookingNumber { get; set; }
}

[MessagePackObject]
public sealed record TutorialMissionCookingStartResponse : ResponseBase;
