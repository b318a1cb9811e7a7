using MessagePack;

namespace Data;

/// <summary>Unused by the client.</summary>
[MessagePackObject]
public sealed record LoginBonusReceiveRequest : RequestBase, IEndpoint<LoginBonusReceiveResponse>
{
    public static string ApiPath => "loginbonus/recieve";
}

[MessagePackObject]
public sealed record LoginBonusReceiveResponse : ResponseBase;
