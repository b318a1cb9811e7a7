using System.Globalization;
using System.Security.Cryptography;
using MessagePack;

namespace Data;

/// <summary>What every request carries after its own fields.</summary>
[MessagePackObject]
public record RequestBase
{
    [Key("version_info")] public VersionInfo? VersionInfo { get; set; }
    [Key("retry_token")] public string? RetryToken { get; set; }

    /// <summary>
    /// Fills the common block. The token names one call: every further attempt sends the same body again,
    /// and so the server does the work only once.
    /// </summary>
    public void SetRequestCommonInfo(int appVersion, int assetVersion)
    {
        RetryToken = CreateToken(32) + DateTime.Now.Ticks.ToString(CultureInfo.InvariantCulture);
        VersionInfo = new VersionInfo
        {
            AppVersion = appVersion.ToString(CultureInfo.InvariantCulture),
            AssetVersion = assetVersion,
        };
    }

    /// <summary>Random lowercase hexadecimal text of twice that length.</summary>
    public static string CreateToken(int tokenLength) => RandomNumberGenerator.GetHexString(tokenLength * 2, lowercase: true);

    /// <summary>Only the name: the fields of some requests are secrets.</summary>
    public sealed override string ToString() => GetType().Name;
}
