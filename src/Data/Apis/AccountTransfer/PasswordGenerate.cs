/*
 * Ties account_transfer/generate to its request and to a response whose payload is a
 * PasswordGenerateData.
 */
using Apis.CommonRequest;
using Apis.CommonResponse;
using Apis.User;
using MessagePack;
using Networks;

namespace Apis.AccountTransfer;

/// <summary>Issues a transfer password.</summary>
[MessagePackObject]
public sealed record PasswordGenerateRequest : RequestBase, IEndpoint<PasswordGenerateResponse>
{
    public static string ApiPath => "account_transfer/generate";
}

[MessagePackObject]
public sealed record PasswordGenerateResponse : ResponseBase<PasswordGenerateData>;

[MessagePackObject]
public sealed record PasswordGenerateData
{
    /// <summary>
    /// Read from the map entry "gc_account"; it stays null when the answer lacks that entry.
    /// </summary>
    [Key("gc_account")] public UserAccountTransfer? GcAccount { get; set; }
}
