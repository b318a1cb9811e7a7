/*
 * Requests a transfer password without parameters of its own; it arrives nested in a
 * UserAccountTransfer.
 */
using MessagePack;

namespace Data;

/// <summary>Issues a transfer password.</summary>
[MessagePackObject]
public sealed record PasswordGenerateRequest : RequestBase, IEndpoint<PasswordGenerateResponse>
{
    public static string ApiPath => "account_transfer/generate";
}

[MessagePackObject]
public sealed record PasswordGenerateResponse : ResponseBase<PasswordGenerateData>
{
    /// <summary>
    /// Checks down the whole path, so a null Action, account or password gives false.
    /// </summary>
    public override bool IsWhole() => Action is { GcAccount.AccountPassword.Length: > 0 };
}

[MessagePackObject]
public sealed record PasswordGenerateData
{
    [Key("gc_account")] public UserAccountTransfer? GcAccount { get; set; }
}
