/*
 * Passes a file through several encryptors, each working on the result of the one before.
 */
namespace Data;

/// <summary>Chains encryptors; deciphering runs them backwards.</summary>
public sealed class CompositeEncryptor : IEncryptor
{
    readonly IEncryptor[] encryptors;

    public CompositeEncryptor(params IEncryptor[] encryptors)
    {
        ArgumentNullException.ThrowIfNull(encryptors);
        this.encryptors = encryptors;
    }

    public byte[] Encrypt(byte[] bytes) => encryptors.Aggregate(bytes, (data, encryptor) => encryptor.Encrypt(data));

    /// <summary>
    /// With A then B on the way in, B must be undone first; an empty chain returns its input.
    /// </summary>
    public byte[] Decrypt(byte[] bytes) =>
        encryptors.Reverse().Aggregate(bytes, (data, encryptor) => encryptor.Decrypt(data));
}
