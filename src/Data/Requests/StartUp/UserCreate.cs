/*
 * Sends the nonce with a signature and device details, and receives the new account's ids. The
 * nonce has to be fetched with NonceGenerateRequest beforehand.
 */
using MessagePack;

namespace Data;

/// <summary>Creates an account.</summary>
[MessagePackObject]
public sealed record UserCreateRequest : RequestBase, IEndpoint<UserCreateResponse>
{
    public static string ApiPath => "user/create";

    [Key("nonce")] public string? Nonce { get; set; }
    [Key("signature")] public string? Signature { get; set; }
    [Key("platform_type")] public int PlatformType { get; set; }
    [Key("device_name")] public string? DeviceName { get; set; }
}

[MessagePackObject]
public sealed record UserCreateResponse : ResponseBase<UserCreateData>
{
    /// <summary>
    /// A reply without a uuid is not whole, as login needs that value; a missing DisplayUserId does
    /// not matter here.
    /// </summary>
    public override bool IsWhole() => Action is { Uuid.Length: > 0 };
}

[MessagePackObject]
public sealed record UserCreateData
{
    [Key("display_user_id")] public string? DisplayUserId { get; set; }
    [Key("uuid")] public string? Uuid { get; set; }

    /// <summary>
    /// Keeps the uuid out of printed text.
    /// </summary>
    public override string ToString() => nameof(UserCreateData);
}
