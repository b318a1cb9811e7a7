namespace Data;

/// <summary>Enciphers and deciphers whole files.</summary>
public interface IEncryptor
{
    byte[] Encrypt(byte[] bytes);
    byte[] Decrypt(byte[] bytes);
}
