using System.Security.Cryptography;

namespace Server.Play;

/// <summary>A new transfer password with what the store keeps of it. Guessing is slow because hashing is.</summary>
sealed record HashedPassword(string Text, byte[] Salt, byte[] Hash)
{
    const int Iterations = 100_000;

    public static HashedPassword Create()
    {
        var (text, salt) = (Accounts.CreatePassword(), RandomNumberGenerator.GetBytes(16));
        return new(text, salt, HashOf(text, salt));
    }

    public static byte[] HashOf(string password, byte[] salt) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, Iterations, HashAlgorithmName.SHA256, 32);
}
