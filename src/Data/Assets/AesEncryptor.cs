/*
 * Enciphers and deciphers whole byte arrays with one fixed key and vector, making a new Aes object
 * for each call.
 */
using System.Security.Cryptography;
using System.Text;

namespace Data;

/// <summary>AES with a 128-bit key in CBC mode.</summary>
public sealed class AesEncryptor(string key, string vector) : IEncryptor
{
    /// <summary>
    /// Sixteen ASCII characters give the 16 bytes of a 128-bit key; a character outside ASCII would
    /// give more.
    /// </summary>
    readonly byte[] key = Encoding.UTF8.GetBytes(key);
    readonly byte[] vector = Encoding.UTF8.GetBytes(vector);

    public byte[] Encrypt(byte[] data)
    {
        using var aes = Create();
        return aes.EncryptCbc(data, vector);
    }

    public byte[] Decrypt(byte[] data)
    {
        using var aes = Create();
        return aes.DecryptCbc(data, vector);
    }

    Aes Create()
    {
        var aes = Aes.Create();
        aes.Key = key;
        return aes;
    }
}
