/*
 * Exchanges a uuid, as returned by account creation or transfer, for a token, and also learns the
 * tutorial step and asset version.
 */
using MessagePack;

namespace Data;

/// <summary>Logs the player in and names the asset version to use.</summary>
[MessagePackObject]
public sealed record UserLoginRequest : RequestBase, IEndpoint<UserLoginResponse>
{
    public static string ApiPath => "user/login";

    [Key("uuid")] public string? Uuid { get; set; }
    [Key("device_name")] public string? DeviceName { get; set; }
}

[MessagePackObject]
public sealed record UserLoginResponse : ResponseBase<UserLoginData>
{
    /// <summary>
    /// Only the token decides: a null Action, null token or empty token gives false, whatever the
    /// other fields hold.
    /// </summary>
    public override bool IsWhole() => Action is { Token.Length: > 0 };
}

[MessagePackObject]
public sealed record UserLoginData
{
    [Key("token")] public string? Token { get; set; }
    [Key("tutorial_step")] public int TutorialStep { get; set; }
    [Key("display_user_id")] public string? DisplayUserId { get; set; }
    [Key("asset_version")] public int AssetVersion { get; set; }

    /// <summary>
    /// Keeps the token out of printed text.
    /// </summary>
    public override string ToString() => nameof(UserLoginData);
}
