/*
 * Calls character/costume/list without a field of its own and gets back the costumes as one array,
 * which may be null.
 */
using MessagePack;

namespace Data;

/// <summary>Lists the costumes the player owns.</summary>
[MessagePackObject]
public sealed record CostumeListRequest : RequestBase, IEndpoint<CostumeListResponse>
{
    public static string ApiPath => "character/costume/list";
}

[MessagePackObject]
public sealed record CostumeListResponse : ResponseBase<CostumeListData>;

[MessagePackObject]
public sealed record CostumeListData
{
    [Key("su_costume")] public UserCostume[]? SuCostume { get; set; }
}
