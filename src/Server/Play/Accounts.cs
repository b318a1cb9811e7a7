using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Server.Storage;

namespace Server.Play;

/// <summary>Nonces, signatures and wrong tries.</summary>
static class Accounts
{
    public static readonly TimeSpan LongestWait = TimeSpan.FromMinutes(15);

    const int FreeTries = 5;

    /// <summary>Without the characters that look alike.</summary>
    const string PasswordCharacters = "abcdefghjkmnpqrstuvwxyz23456789";

    static readonly TimeSpan NonceLife = TimeSpan.FromDays(1);

    /// <summary>A value that proves by itself when it was handed out, so nothing is stored for it.</summary>
    public static string CreateNonce(string key, DateTime now)
    {
        var text = $"{now.Ticks / TimeSpan.TicksPerSecond:x}{RandomNumberGenerator.GetHexString(32, lowercase: true)}";
        return text + Seal(key, text);
    }

    public static bool IsValidNonce(string key, string nonce, DateTime now)
    {
        if (nonce.Length is < 100 or > 128) return false;

        var (text, seal) = (nonce[..^64], nonce[^64..]);
        return AreEqual(seal, Seal(key, text))
            && long.TryParse(text[..^32], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var seconds)
            && now - new DateTime(seconds * TimeSpan.TicksPerSecond) < NonceLife;
    }

    public static bool IsSigned(string key, string nonce, string? signature) =>
        signature is not null
        && AreEqual(signature, Convert.ToHexStringLower(SHA512.HashData(Encoding.UTF8.GetBytes($"nonce={nonce}&secret={key}"))));

    public static string CreatePassword() => RandomNumberGenerator.GetString(PasswordCharacters, 12);

    public static bool IsLocked(this Store store, string subject, DateTime now) =>
        store.Find("SELECT until FROM attempt WHERE subject = ?1", row => row.GetString(0), subject) is { } until
        && !Dates.HasCome(until, now);

    /// <summary>Counts a wrong try. After the fifth, each makes the next wait longer. Old ones go a few at once, so that nobody waits for it.</summary>
    public static void CountWrongTry(this Store store, string subject, DateTime now)
    {
        store.Execute("DELETE FROM attempt WHERE subject IN (SELECT subject FROM attempt WHERE until < ?1 LIMIT 100)", now.AddDays(-1));
        var count = 1 + store.Find("SELECT count FROM attempt WHERE subject = ?1", row => row.GetInt32(0), subject);
        var wait = count < FreeTries ? TimeSpan.Zero : TimeSpan.FromSeconds(15 * Math.Pow(2, Math.Min(count - FreeTries, 10)));
        store.Execute("INSERT OR REPLACE INTO attempt VALUES (?1, ?2, ?3)", subject, count, now + (wait < LongestWait ? wait : LongestWait));
    }

    public static void ForgetTries(this Store store, string subject) => store.Execute("DELETE FROM attempt WHERE subject = ?1", subject);

    static string Seal(string key, string text) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes($"nonce {key}"), Encoding.ASCII.GetBytes(text)));

    static bool AreEqual(string left, string right) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(left), Encoding.UTF8.GetBytes(right));
}
