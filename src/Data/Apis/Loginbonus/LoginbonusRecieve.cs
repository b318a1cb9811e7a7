/*
 * Ties the path to its message types; the spelling "recieve" is part of the requested address.
 */
using MessagePack;

namespace Data;

/// <summary>Unused by the client.</summary>
[MessagePackObject]
public sealed record LoginbonusRecieveRequest : RequestBase, IEndpoint<LoginbonusRecieveResponse>
{
    public static string ApiPath => "loginbonus/recieve";
}

[MessagePackObject]
public sealed record LoginbonusRecieveResponse : ResponseBase;
