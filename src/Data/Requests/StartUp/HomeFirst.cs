/*
 * Requests the session's opening data without parameters of its own. The state itself arrives in
 * the inherited UserData, while the payload type holds only two small values.
 */
using MessagePack;

namespace Data;

/// <summary>Opens a session: the reply carries the whole player state.</summary>
[MessagePackObject]
public sealed record HomeFirstRequest : RequestBase, IEndpoint<HomeFirstResponse>
{
    public static string ApiPath => "home/first";
}

[MessagePackObject]
public sealed record HomeFirstResponse : ResponseBase<HomeFirstData>
{
    /// <summary>
    /// Adds to the base check, so a reply without UserData is not whole.
    /// </summary>
    public override bool IsWhole() => base.IsWhole() && UserData is not null;
}

[MessagePackObject]
public sealed record HomeFirstData
{
    [Key("is_fan_club_cancel")] public int IsFanClubCancel { get; set; }
    [Key("next_login_bonus_date")] public string? NextLoginBonusDate { get; set; }
}
