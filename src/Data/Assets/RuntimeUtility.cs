using System.Security.Cryptography;
using System.Text;

namespace Data;

/// <summary>Digests of files and texts.</summary>
public static class RuntimeUtility
{
    /// <summary>The MD5 digest as 32 lower-case hexadecimal digits.</summary>
    public static string BytesToMd5(ReadOnlySpan<byte> bytes) => Convert.ToHexStringLower(MD5.HashData(bytes));

    public static string TextToMd5(string text) => BytesToMd5(Encoding.UTF8.GetBytes(text));
}
