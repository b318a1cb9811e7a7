/*
 * Asks for one page in a chosen order and gets back a count with the presents. The count is a
 * field of its own, not derived here from the array's length.
 */
using MessagePack;

namespace Data;

/// <summary>Lists a page of the present box.</summary>
[MessagePackObject]
public sealed record PresentListRequest : RequestBase, IEndpoint<PresentListResponse>
{
    public static string ApiPath => "present/list";

    [Key("page")] public int Page { get; set; }
    [Key("order_type")] public int OrderType { get; set; }
}

[MessagePackObject]
public sealed record PresentListResponse : ResponseBase<PresentListData>;

[MessagePackObject]
public sealed record PresentListData
{
    [Key("count")] public int Count { get; set; }
    [Key("su_present")] public UserPresent[]? SuPresent { get; set; }
}
