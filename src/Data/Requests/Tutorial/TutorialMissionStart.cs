/*
 * Sends the country id alone, as MissionStartRequest does, but to the tutorial path, and gets a
 * reply without payload type.
 */
using MessagePack;

namespace Data;

/// <summary>Opens the tutorial's special order.</summary>
[MessagePackObject]
public sealed record TutorialMissionStartRequest : RequestBase, IEndpoint<TutorialMissionStartResponse>
{
    public static string ApiPath => "tutorial/mission/start";

    [Key("country_id")] public int CountryId { get; set; }
}

[MessagePackObject]
public sealed record TutorialMissionStartResponse : ResponseBase;
