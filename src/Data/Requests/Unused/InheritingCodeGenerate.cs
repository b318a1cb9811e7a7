using MessagePack;

namespace Data;

/// <summary>Unused forerunner of the account transfer.</summary>
[MessagePackObject]
public sealed record InheritingCodeGenerateRequest : RequestBase, IEndpoint<InheritingCodeGenerateResponse>
{
    public static string ApiPath => "inheriting/code/generate";
}

[MessagePackObject]
public sealed record InheritingCodeGenerateResponse : ResponseBase;
