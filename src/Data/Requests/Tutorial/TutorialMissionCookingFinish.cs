/*
 * Mirrors MissionCookingFinishRequest field for field under a tutorial path. The two are unrelated
 * types, so code written for one does not accept the other.
 */
using MessagePack;

namespace Data;

/// <summary>Takes a dish of the tutorial off the stove.</summary>
[MessagePackObject]
public sealed record TutorialMissionCookingFinishRequest : RequestBase, IEndpoint<TutorialMissionCookingFinishResponse>
{
    public static string ApiPath => "tutorial/mission/cooking/finish";

    [Key("country_id")] public int CountryId { get; set; }
    [Key("mission_id")] public int MissionId { get; set; }
    [Key("cooking_number")] public int CookingNumber { get; set; }
}

[MessagePackObject]
public sealed record TutorialMissionCookingFinishResponse : ResponseBase;
