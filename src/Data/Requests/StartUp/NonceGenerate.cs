/*
 * Fetches a nonce without parameters of its own; its value goes into UserCreateRequest.Nonce, so
 * this call comes first.
 */
using MessagePack;

namespace Data;

/// <summary>Hands out the one-time value that creating an account needs.</summary>
[MessagePackObject]
public sealed record NonceGenerateRequest : RequestBase, IEndpoint<NonceGenerateResponse>
{
    public static string ApiPath => "nonce/generate";

    /// <summary>
    /// Implemented explicitly, so it is visible only through the interface.
    /// </summary>
    bool IEndpoint<NonceGenerateResponse>.IsPost => false;
}

[MessagePackObject]
public sealed record NonceGenerateResponse : ResponseBase<NonceGenerateData>
{
    /// <summary>
    /// False for a null Action, null nonce or empty nonce.
    /// </summary>
    public override bool IsWhole() => Action is { Nonce.Length: > 0 };
}

[MessagePackObject]
public sealed record NonceGenerateData
{
    [Key("nonce")] public string? Nonce { get; set; }

    /// <summary>
    /// Replaces the record's generated text, which would print the nonce.
    /// </summary>
    public override string ToString() => nameof(NonceGenerateData);
}
