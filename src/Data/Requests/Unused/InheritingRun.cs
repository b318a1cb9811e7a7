using MessagePack;

namespace Data;

/// <summary>Unused forerunner of the account transfer.</summary>
[MessagePackObject]
public sealed record InheritingRunRequest : RequestBase, IEndpoint<InheritingRunResponse>
{
    public static string ApiPath => "inheriting/run";
}

[MessagePackObject]
public sealed record InheritingRunResponse : ResponseBase;
