using MessagePack;

namespace Data;

/// <summary>Opens the special order of a restaurant's level.</summary>
[MessagePackObject]
public sealed record MissionStartRequest : RequestBase, IEndpoint<MissionStartResponse>
{
    public static string ApiPath => "mission/start";

    [Key("country_id")] public int CountryId { get; set; }
}

[MessagePackObject]
public sealed record MissionStartResponse : ResponseBase;
