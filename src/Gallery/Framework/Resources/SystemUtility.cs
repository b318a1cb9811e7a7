using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace Gallery;

/// <summary>Digests in upper-case hexadecimal digits, and classes by name.</summary>
public static class SystemUtility
{
    public static string ComputeHashMD5(string? text) => string.IsNullOrEmpty(text) ? "" : ComputeHashMD5(Encoding.UTF8.GetBytes(text));

    public static string ComputeHashMD5(byte[]? bytes) => bytes is null ? "Empty" : Convert.ToHexString(MD5.HashData(bytes));

    public static string? ComputeHashSHA512(string? text) => ComputeHashSHA512(text is null ? null : Encoding.UTF8.GetBytes(text));

    public static string? ComputeHashSHA512(byte[]? bytes) => bytes is null or [] ? null : Convert.ToHexString(SHA512.HashData(bytes));

    /// <summary>Where an asset lies on this computer.</summary>
    public static string GetLocalPath(string assetPath) => $"{Platform.Files.DataFolder}/{assetPath}";

    /// <summary>The framework's own classes that are derived from another.</summary>
    public static Type[] GetAssemblyTypes(Type type) => [.. typeof(SystemUtility).Assembly.GetTypes().Where(found => found.IsSubclassOf(type))];

    /// <summary>The first of its kind, inherited ones included.</summary>
    public static T? GetCustomAttribute<T>(Type type) where T : Attribute => type.GetCustomAttributes<T>().FirstOrDefault();

    /// <summary>Looks among the converters alone: a settings file can have nothing else built.</summary>
    public static Type? GetType(string name)
    {
        var converters = typeof(SystemUtility).Assembly.GetTypes().Where(static type => type.IsClass && type.IsAssignableTo(typeof(ApiSetting.IConverter)));
        return converters.FirstOrDefault(type => type.FullName == name) ?? converters.FirstOrDefault(type => type.Name == name);
    }
}
