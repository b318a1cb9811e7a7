using System.Security.Cryptography;

namespace Brisolen;

/// <summary>Digests of files, and classes by name.</summary>
public static class SystemUtility
{
    /// <summary>32 upper-case hexadecimal digits.</summary>
    public static string ComputeHashMD5(ReadOnlySpan<byte> bytes) => Convert.ToHexString(MD5.HashData(bytes));

    /// <summary>Looks among the converters alone: a settings file can have nothing else built.</summary>
    public static Type? GetType(string name)
    {
        var converters = typeof(SystemUtility).Assembly.GetTypes().Where(static type => type.IsClass && type.IsAssignableTo(typeof(ApiSetting.IConverter)));
        return converters.FirstOrDefault(type => type.FullName == name) ?? converters.FirstOrDefault(type => type.Name == name);
    }
}
