using System.Numerics;
using System.Runtime.InteropServices;

namespace Data;

/// <summary>Combines a file in place with a repeating key; doing it twice restores the file.</summary>
public sealed class XorEncryptor : IEncryptor
{
    readonly byte[] bytes;

    /// <summary>The key as often as it takes to fill whole vectors.</summary>
    readonly Vector<byte>[] vectors;

    public XorEncryptor(byte[] bytes)
    {
        ArgumentNullException.ThrowIfNull(bytes);
        if (bytes.Length == 0) throw new ArgumentOutOfRangeException("Length");
        this.bytes = bytes;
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
        for (var i = blocks.Length * Vector<byte>.Count; i < data.Length; i++) data[i] ^= bytes[i % bytes.Length];
        return data;
    }

    public byte[] Decrypt(byte[] data) => Encrypt(data);
}
