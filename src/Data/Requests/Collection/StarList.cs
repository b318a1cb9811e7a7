using MessagePack;

namespace Data;

/// <summary>Tells up to which star count rewards were received.</summary>
[MessagePackObject]
public sealed record StarListRequest : RequestBase, IEndpoint<StarListResponse>
{
    public static string ApiPath => "star/list";
}

[MessagePackObject]
public sealed record StarListResponse : ResponseBase<StarListData>;

[MessagePackObject]
public sealed record StarListData
{
    [Key("star")] public int Star { get; set; }
}
