/*
 * Holds the transfer password with its reset time.
 */
using MessagePack;

namespace Data;

/// <summary>The account's transfer password.</summary>
[MessagePackObject]
public sealed record UserAccountTransfer
{
    [Key("account_password")] public string? AccountPassword { get; set; }
    [Key("password_reset_at")] public string? PasswordResetAt { get; set; }

    /// <summary>
    /// The text that a record generates would contain the password, so only the type name is given.
    /// </summary>
    public override string ToString() => nameof(UserAccountTransfer);
}
