using System.Security.Cryptography;
using Server.Hosting;
using Server.Play;
using Server.Storage;

namespace Server.Handlers;

/// <summary>Moves an account to another device by a password that works once.</summary>
[StayOnScreen]
public static class Transfer
{
    static readonly TimeSpan RenewalWait = TimeSpan.FromHours(1);

    [BeforeLogin, SecretReply]
    public static PasswordGenerateData IssuePassword(Session session, PasswordGenerateRequest request)
    {
        if (session.Row is not { } player) throw Refusal.NotNow(Texts.NotAvailable);

        var issued = session.Store.Find(
            "SELECT password_issued FROM player WHERE id = ?1",
            row => row.IsDBNull(0) ? null : row.GetString(0),
            player.Id);
        if (issued is not null && session.Now - Dates.Read(issued) < RenewalWait) throw Refusal.Full(Texts.PasswordTooSoon);

        var password = session.Outside(HashedPassword.Create);
        session.Store.Execute(
            "UPDATE player SET password_salt = ?2, password_hash = ?3, password_issued = ?4 WHERE id = ?1",
            player.Id, password.Salt, password.Hash, session.Now);
        return new()
        {
            GcAccount = new() { AccountPassword = password.Text, PasswordResetAt = Dates.Write(session.Now.AddYears(1)) },
        };
    }

    /// <summary>A wrong id, a wrong password and a locked id give the same answer.</summary>
    [BeforeLogin, SecretReply]
    public static AccountSignInData SignIn(Session session, AccountSignInRequest request)
    {
        if (request.DisplayUserId is not { Length: <= 32 } id || request.Password is not { Length: <= 64 } password) throw Refusal.BadRequest();

        var store = session.Store;
        // Neither alone: whoever shares an address or knows an id could lock others out.
        var subject = $"{session.Caller.Address} {id.ToUpperInvariant()}";
        if (store.IsLocked(subject, session.Now)) throw Refusal.BadRequest();

        session.OnFailure(() => store.CountWrongTry(subject, session.Now));
        var player = store.FindPlayerByDisplayId(id);
        if (!IsPassword(session, player, password) || player is null) throw Refusal.BadRequest();

        store.ForgetTries(subject);
        store.Execute("UPDATE player SET password_salt = NULL, password_hash = NULL WHERE id = ?1", player.Id);
        return new() { DisplayUserId = player.DisplayId, Uuid = player.Uuid };
    }

    /// <summary>Hashes in any case: the time it takes must not tell which ids have a password.</summary>
    static bool IsPassword(Session session, PlayerRow? player, string password)
    {
        var (salt, hash, issued) = session.Store.Find(
            "SELECT password_salt, password_hash, password_issued FROM player WHERE id = ?1 AND password_hash IS NOT NULL",
            row => (row.GetFieldValue<byte[]>(0), row.GetFieldValue<byte[]>(1), row.GetString(2)),
            player?.Id);
        var given = session.Outside(() => HashedPassword.HashOf(password, salt ?? new byte[16]));
        return hash is not null && session.Now < Dates.Read(issued).AddYears(1) && CryptographicOperations.FixedTimeEquals(hash, given);
    }
}
