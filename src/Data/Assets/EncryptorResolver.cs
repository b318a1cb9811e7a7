namespace Data;

/// <summary>How a file is enciphered; the catalog stores the number.</summary>
public enum EncryptionType
{
    None = 0,
    Xor = 1,
    Aes = 2,
}

/// <summary>Finds the encryptor that belongs to an encryption type.</summary>
public interface IEncryptorResolver
{
    IEncryptor GetEncryptor(int encryptionType);
}

/// <summary>Holds the game's encryptors, made once with the keys of the settings file.</summary>
public sealed class EncryptorResolver(AssetSettings settings) : IEncryptorResolver
{
    readonly NullEncryptor noneEncryptor = new();
    readonly XorEncryptor xorEncryptor = new(Convert.FromHexString(settings.XorKey));
    readonly AesEncryptor aesEncryptor = new(settings.AesKey, settings.AesVector);

    public IEncryptor GetEncryptor(int encryptionType) => (EncryptionType)encryptionType switch
    {
        EncryptionType.None => noneEncryptor,
        EncryptionType.Xor => xorEncryptor,
        EncryptionType.Aes => aesEncryptor,
        _ => throw new ArgumentOutOfRangeException($"encryptionType:{encryptionType}"),
    };
}
