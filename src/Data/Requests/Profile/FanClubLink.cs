using MessagePack;

namespace Data;

/// <summary>Links the account with the fan club, or ends the link, where players do that themselves.</summary>
[MessagePackObject]
public sealed record FanClubLinkRequest : RequestBase, IEndpoint<FanClubResponse>
{
    public static string ApiPath => "fan_club/link";

    [Key("is_linked")] public int IsLinked { get; set; }
}
