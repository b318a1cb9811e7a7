using MessagePack;

namespace Data;

/// <summary>Ends the special order and expands the restaurant.</summary>
[MessagePackObject]
public sealed record MissionEndRequest : RequestBase, IEndpoint<MissionEndResponse>
{
    public static string ApiPath => "mission/end";

    [Key("country_id")] public int CountryId { get; set; }
}

[MessagePackObject]
public sealed record MissionEndResponse : ResponseBase<MissionEndData>
{
    /// <summary>The countries that have opened stand in the player state too.</summary>
    public override bool IsWhole() => true;
}

[MessagePackObject]
public sealed record MissionEndData
{
    [Key("open_country_ids")] public int[]? OpenCountryIds { get; set; }
}
