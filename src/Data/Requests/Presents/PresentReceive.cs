/*
 * Sends present ids together with an order type, and gets back a count and presents as the list
 * call does, plus two arrays of numbers.
 */
using MessagePack;

namespace Data;

/// <summary>Receives presents.</summary>
[MessagePackObject]
public sealed record PresentReceiveRequest : RequestBase, IEndpoint<PresentReceiveResponse>
{
    public static string ApiPath => "present/receive";

    /// <summary>
    /// Long, so keep ids out of int variables. Null unless the caller fills it.
    /// </summary>
    [Key("ids")] public long[]? Ids { get; set; }
    [Key("order_type")] public int OrderType { get; set; }
}

[MessagePackObject]
public sealed record PresentReceiveResponse : ResponseBase<PresentReceiveData>;

[MessagePackObject]
public sealed record PresentReceiveData
{
    [Key("count")] public int Count { get; set; }
    [Key("su_present")] public UserPresent[]? SuPresent { get; set; }
    [Key("time_limit")] public long[]? TimeLimit { get; set; }
    [Key("possession_limit")] public long[]? PossessionLimit { get; set; }
}
