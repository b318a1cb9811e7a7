/*
 * Ties nonce/generate to its request and to a response whose payload holds the nonce.
 */
using MessagePack;

namespace Data;

/// <summary>Hands out the one-time value that creating an account needs.</summary>
[MessagePackObject]
public sealed record NonceGenerateRequest : RequestBase, IEndpoint<NonceGenerateResponse>
{
    public static string ApiPath => "nonce/generate";
}

[MessagePackObject]
public sealed record NonceGenerateResponse : ResponseBase<NonceGenerateData>;

[MessagePackObject]
public sealed record NonceGenerateData
{
    [Key("nonce")] public string? Nonce { get; set; }

    /// <summary>
    /// Replaces the text generated for records, which would print the nonce.
    /// </summary>
    public override string ToString() => nameof(NonceGenerateData);
}
