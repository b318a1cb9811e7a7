using Apis.CommonRequest;
using Apis.CommonResponse;
using MessagePack;
using Networks;

namespace Apis.Loginbonus;

/// <summary>Unused by the client.</summary>
[MessagePackObject]
public sealed record LoginbonusRecieveRequest : RequestBase, IEndpoint<LoginbonusRecieveResponse>
{
    public static string ApiPath => "loginbonus/recieve";
}

[MessagePackObject]
public sealed record LoginbonusRecieveResponse : ResponseBase;
