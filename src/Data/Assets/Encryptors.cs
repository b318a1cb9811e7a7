/*
 * Defines the encryptor interface and its implementations: none, XOR, AES and a chain of others.
 * Each takes a whole file as an array and returns the result. XOR overwrites the array it is
 * given, while AES returns a new one, so callers should go on with the returned array and not rely
 * on the old one.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Data;

/// <summary>Enciphers and deciphers whole files.</summary>
public interface IEncryptor
{
    byte[] Encrypt(byte[] bytes);
    byte[] Decrypt(byte[] bytes);
}

/// <summary>Leaves every file as it is.</summary>
public sealed class NullEncryptor : IEncryptor
{
    public byte[] Encrypt(byte[] bytes) => bytes;
    public byte[] Decrypt(byte[] bytes) => bytes;
}

/// <summary>Combines a file in place with a repeating key; doing it twice restores the file.</summary>
public sealed class XorEncryptor : IEncryptor
{
    /// <summary>
    /// Kept beside the vectors for the tail that does not fill a whole vector.
    /// </summary>
    readonly byte[] bytes;

    /// <summary>The key as often as it takes to fill whole vectors.</summary>
    readonly Vector<byte>[] vectors;

    /// <summary>
    /// An empty key is refused, as Encrypt could neither pick a vector nor take a remainder by its
    /// length.
    /// </summary>
    public XorEncryptor(byte[] bytes)
    {
        ArgumentNullException.ThrowIfNull(bytes);
        if (bytes.Length == 0) throw new ArgumentOutOfRangeException("Length");
        this.bytes = bytes;
        // Repeating the key once per byte of a vector makes the total divisible by both lengths:
        // 24 key bytes and 32-byte vectors give 768 bytes, or 24 vectors.
        vectors = MemoryMarshal.Cast<byte, Vector<byte>>(Enumerable.Repeat(bytes, Vector<byte>.Count).SelectMany(key => key).ToArray()).ToArray();
    }

    public byte[] Encrypt(byte[] data)
    {
        var blocks = MemoryMarshal.Cast<byte, Vector<byte>>(data.AsSpan());
        for (int i = 0, k = 0; i < blocks.Length; i++)
        {
            blocks[i] ^= vectors[k];
            if (++k == vectors.Length) k = 0;
        }
        // The tail finds its key byte by absolute position: of 100 bytes, three 32-byte blocks
        // cover 96, and byte 96 takes key byte 96 % 24 = 0.
        for (var i = blocks.Length * Vector<byte>.Count; i < data.Length; i++) data[i] ^= bytes[i % bytes.Length];
        return data;
    }

    public byte[] Decrypt(byte[] data) => Encrypt(data);
}

/// <summary>AES with a 128-bit key in CBC mode.</summary>
public sealed class AesEncryptor(string key, string vector) : IEncryptor
{
    readonly byte[] key = Encoding.UTF8.GetBytes(key);
    readonly byte[] vector = Encoding.UTF8.GetBytes(vector);

    /// <summary>
    /// The default padding always adds bytes: 32 become 48, and an empty file becomes 16.
    /// </summary>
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

/// <summary>Chains encryptors; deciphering runs them backwards.</summary>
public sealed class CompositeEncryptor : IEncryptor
{
    readonly IEncryptor[] encryptors;

    public CompositeEncryptor(params IEncryptor[] encryptors)
    {
        ArgumentNullException.ThrowIfNull(encryptors);
        this.encryptors = encryptors;
    }

    /// <summary>
    /// The input array itself is the start value, so an XOR link at the front changes the caller's
    /// array.
    /// </summary>
    public byte[] Encrypt(byte[] bytes) => encryptors.Aggregate(bytes, (data, encryptor) => encryptor.Encrypt(data));

    public byte[] Decrypt(byte[] bytes) =>
        encryptors.Reverse().Aggregate(bytes, (data, encryptor) => encryptor.Decrypt(data));
}
