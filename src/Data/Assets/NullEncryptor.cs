namespace Data;

/// <summary>Leaves every file as it is.</summary>
public sealed class NullEncryptor : IEncryptor
{
    public byte[] Encrypt(byte[] bytes) => bytes;
    public byte[] Decrypt(byte[] bytes) => bytes;
}
