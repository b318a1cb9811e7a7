using MessagePack;

namespace Data;

/// <summary>Tells how the account is linked to the fan club.</summary>
[MessagePackObject]
public sealed record FanClubRequest : RequestBase, IEndpoint<FanClubResponse>
{
    public static string ApiPath => "fan_club";
}

[MessagePackObject]
public sealed record FanClubResponse : ResponseBase<FanClubData>;

[MessagePackObject]
public sealed record FanClubData
{
    [Key("is_fan_club_cancel")] public int IsFanClubCancel { get; set; }
    [Key("gc_fan_club")] public UserFanClub? GcFanClub { get; set; }
}
