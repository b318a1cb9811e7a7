/*
 * Names the order by country and mission, plus a method number that is passed on unchecked by this
 * record; the reply carries no payload type of its own.
 */
using MessagePack;

namespace Data;

/// <summary>Drops an order for a new one.</summary>
[MessagePackObject]
public sealed record MissionCancelRequest : RequestBase, IEndpoint<MissionCancelResponse>
{
    public static string ApiPath => "mission/cancel";

    [Key("country_id")] public int CountryId { get; set; }
    [Key("mission_id")] public int MissionId { get; set; }
    [Key("method_type")] public int MethodType { get; set; }
}

[MessagePackObject]
public sealed record MissionCancelResponse : ResponseBase;
