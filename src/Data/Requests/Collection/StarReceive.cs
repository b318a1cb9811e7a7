/*
 * Pairs star/receive with its answer; the request adds no field of its own, and the answer carries
 * a single star number.
 */
using MessagePack;

namespace Data;

/// <summary>Receives every star reward that is due.</summary>
[MessagePackObject]
public sealed record StarReceiveRequest : RequestBase, IEndpoint<StarReceiveResponse>
{
    public static string ApiPath => "star/receive";
}

[MessagePackObject]
public sealed record StarReceiveResponse : ResponseBase<StarReceiveData>;

[MessagePackObject]
public sealed record StarReceiveData
{
    [Key("star")] public int Star { get; set; }
}
