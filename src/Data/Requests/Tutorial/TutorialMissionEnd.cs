/*
 * Sends just the country id; unlike MissionEndResponse, the reply has no list of opened countries
 * and keeps the inherited IsWhole.
 */
using MessagePack;

namespace Data;

/// <summary>Ends the tutorial's special order.</summary>
[MessagePackObject]
public sealed record TutorialMissionEndRequest : RequestBase, IEndpoint<TutorialMissionEndResponse>
{
    public static string ApiPath => "tutorial/mission/end";

    [Key("country_id")] public int CountryId { get; set; }
}

[MessagePackObject]
public sealed record TutorialMissionEndResponse : ResponseBase;
