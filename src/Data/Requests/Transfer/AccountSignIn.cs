/*
 * Sends a display id with a transfer password and receives the account's uuid, which then serves
 * for login as one from account creation does.
 */
using MessagePack;

namespace Data;

/// <summary>Takes an account over to this device.</summary>
[MessagePackObject]
public sealed record AccountSignInRequest : RequestBase, IEndpoint<AccountSignInResponse>
{
    public static string ApiPath => "account_transfer/sign_in";

    [Key("display_user_id")] public string? DisplayUserId { get; set; }
    [Key("password")] public string? Password { get; set; }
    [Key("platform_type")] public int PlatformType { get; set; }
}

[MessagePackObject]
public sealed record AccountSignInResponse : ResponseBase<AccountSignInData>
{
    /// <summary>
    /// The pattern also covers a null Action or null uuid, giving false without throwing.
    /// </summary>
    public override bool IsWhole() => Action is { Uuid.Length: > 0 };
}

[MessagePackObject]
public sealed record AccountSignInData
{
    [Key("display_user_id")] public string? DisplayUserId { get; set; }
    [Key("uuid")] public string? Uuid { get; set; }

    /// <summary>
    /// Prints the type name alone, so the uuid does not appear.
    /// </summary>
    public override string ToString() => nameof(AccountSignInData);
}
