using System.Globalization;
using Microsoft.Data.Sqlite;
using Server.Play;
using Server.Storage;

namespace Server.Hosting;

/// <summary>Runs a request: reads, changes and stores one player.</summary>
sealed class RequestRunner(ServerSettings settings, Store store, Content content)
{
    const int MaxTokenLength = 128;

    static readonly TimeSpan ReplyTerm = TimeSpan.FromDays(1);
    static readonly TimeSpan SecretReplyTerm = TimeSpan.FromMinutes(10);

    readonly Random random = settings.Seed is { } seed ? new Random(seed) : new Random();
    readonly WordList refusedWords = new(Content.ReadWords(settings, "refused-words.txt"));
    DateTime latestSweep;

    public Content Content { get; private set; } = content;

    public void CreateComputerPlayers()
    {
        store.Begin();
        ComputerPlayers.Create(store, Content.ReadWords(settings, "player-names.txt"), settings.Now);
        store.Commit();
    }

    /// <summary>Runs a request as a part of the present transaction; refused or failed, it undoes itself alone.</summary>
    /// <exception cref="SqliteException">The disk has failed, and with it the whole transaction.</exception>
    /// <exception cref="LongWork">There is something to do before the request can be answered.</exception>
    public byte[] Run(GameRequest request)
    {
        var player = request.Caller.Token is { } token ? store.FindPlayerByToken(token) : null;
        var session = new Session(store, settings, Content, random, refusedWords, request, player, settings.Now);
        store.BeginPart();
        try
        {
            var reply = Answer(session, request);
            store.EndPart();
            return reply;
        }
        catch (Exception error)
        {
            if (!store.TryUndoPart() || error is LongWork) throw;
            session.CountFailure();
            store.EndPart();
            return Refuse(request, error, player);
        }
    }

    /// <summary>Tells the client why its request has failed.</summary>
    public byte[] Refuse(GameRequest request, Exception error, PlayerRow? player = null)
    {
        var refusal = error switch
        {
            Refusal known => known,
            SqliteException or IOException => Refusal.StoreFailed(settings.StoreNotice),
            _ => Refusal.Unknown(),
        };
        if (request.Endpoint.StaysOnScreen) refusal = refusal.Staying();
        var now = settings.Now;
        if (error is not Refusal) Log.Write($"{request.Path} player {player?.Id}: {error}");
        Log.Write($"{request.Path} player {player?.Id} refused with {refusal.Code} at {Dates.Write(now)}");
        return request.Endpoint.WriteRefusal(refusal, now);
    }

    byte[] Answer(Session session, GameRequest request)
    {
        var (endpoint, body) = (request.Endpoint, request.Body);
        CheckVersions(endpoint, body);
        if (session.Row is null && !endpoint.BeforeLogin) throw Refusal.NotLoggedIn();

        var player = session.Row?.Id ?? 0;
        var isKept = !endpoint.RunsAgain && body.RetryToken is { Length: > 0 and <= MaxTokenLength };
        if (isKept && store.FindReply(player, request.Path, request.ReplyKey) is { } kept)
        {
            var again = endpoint.ReadReply(kept);
            again.Common = Success(session.Now);
            return endpoint.WriteReply(again);
        }

        if (!endpoint.BeforeLogin) session.Enter(session.Row!);
        if (endpoint.IsAfterTutorial && session.Param.IsTutorial) throw Refusal.NotFound();
        var reply = endpoint.Run(session, body);
        var changes = session.Leave();
        if (!endpoint.BeforeLogin) reply.UserData = changes;
        reply.Common = Success(session.Now);
        Content = session.Content;
        var bytes = endpoint.WriteReply(reply);
        if (isKept && store.HasPartChanged)
        {
            ForgetReplies(session.Now);
            if (endpoint.BeforeLogin || endpoint.HasSecretReply)
                store.KeepReply(player, request.Path, request.ReplyKey, bytes, session.Now + (endpoint.HasSecretReply ? SecretReplyTerm : ReplyTerm));
            else
                store.KeepReply(player, request.Path, request.ReplyKey, bytes);
        }

        return bytes;
    }

    /// <summary>Once a second is enough: few replies go by time.</summary>
    void ForgetReplies(DateTime now)
    {
        if (now == latestSweep) return;

        store.ForgetReplies(now);
        latestSweep = now;
    }

    void CheckVersions(EndpointRunner runner, RequestBase request)
    {
        // A request without a body names no version. The boot before it does.
        var version = request.VersionInfo;
        if (settings.MinimumAppVersion > 0 && version is not null
            && (!int.TryParse(version.AppVersion, CultureInfo.InvariantCulture, out var app) || app < settings.MinimumAppVersion))
            throw Refusal.OldApp();
        if (!runner.BeforeLogin && version?.AssetVersion != Content.Version) throw Refusal.OldAssets();
    }

    static CommonInfo Success(DateTime now) => new() { DateTime = Dates.Write(now), ErrorTitle = "", ErrorMsg = "" };
}
