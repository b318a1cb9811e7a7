/*
 * Sends an environment host and a platform number, and receives the policy versions, two hosts and
 * two state flags. Connection and resource hosts are separate values, so one must not stand in for
 * the other.
 */
using MessagePack;

namespace Data;

/// <summary>Tells the client its hosts and the policy versions in force.</summary>
[MessagePackObject]
public sealed record GameBootRequest : RequestBase, IEndpoint<GameBootResponse>
{
    public static string ApiPath => "game/boot";

    [Key("env_host")] public string? EnvHost { get; set; }
    [Key("platform_type")] public int PlatformType { get; set; }
}

[MessagePackObject]
public sealed record GameBootResponse : ResponseBase<GameBootData>;

[MessagePackObject]
public sealed record GameBootData
{
    [Key("privacy_policy_version")] public int PrivacyPolicyVersion { get; set; }
    [Key("user_policy_detail_version")] public int UserPolicyDetailVersion { get; set; }
    [Key("is_applying")] public int IsApplying { get; set; }
    /// <summary>
    /// Both hosts are nullable and must be checked before an address is built from them.
    /// </summary>
    [Key("connection_host")] public string? ConnectionHost { get; set; }
    [Key("resource_host")] public string? ResourceHost { get; set; }
    [Key("is_redirect")] public int IsRedirect { get; set; }
}
