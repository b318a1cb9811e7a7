using System.Globalization;
using Apis.CommonRequest;
using Apis.CommonResponse;
using Microsoft.Data.Sqlite;
using Server.Play;
using Server.Storage;
using Utility;

namespace Server.Hosting;

/// <summary>Who asks, by which address, and with which token.</summary>
readonly record struct Caller(string? Token, string ServerAddress, string RemoteAddress);

/// <summary>Runs one request at a time: reads, changes and stores one player in a single transaction.</summary>
sealed class RequestRunner(ServerSettings settings, Store store, Content content)
{
    const int MaxTokenLength = 128;

    static readonly TimeSpan ServerZone = TimeSpan.FromHours(9);
    static readonly TimeSpan ReplyTerm = TimeSpan.FromDays(1);
    static readonly TimeSpan SecretReplyTerm = TimeSpan.FromMinutes(10);

    readonly Random random = settings.Seed is { } seed ? new Random(seed) : new Random();
    readonly WordList refusedWords = new(Content.ReadWords(settings, "refused-words.txt"));

    public Content Content { get; private set; } = content;

    /// <summary>The server's wall clock, cut to the second so that no client's clock runs ahead of it.</summary>
    DateTime Now
    {
        get
        {
            var now = settings.Clock.GetUtcNow().DateTime + ServerZone;
            return now.AddTicks(-(now.Ticks % TimeSpan.TicksPerSecond));
        }
    }

    public void CreateComputerPlayers()
    {
        store.Begin();
        ComputerPlayers.Create(store, Content.ReadWords(settings, "player-names.txt"), Now);
        store.Commit();
    }

    public byte[] Run(Caller caller, string path, EndpointRunner runner, RequestBase request)
    {
        var now = Now;
        long player = 0;
        Session? session = null;
        try
        {
            store.Begin();
            var row = caller.Token is { } bearer ? store.FindPlayerByToken(bearer) : null;
            player = row?.Id ?? 0;
            CheckVersions(runner, request);
            if (row is null && !runner.BeforeLogin) throw Refusal.NotLoggedIn();

            var token = runner.RunsAgain || request.RetryToken is not { Length: > 0 and <= MaxTokenLength } given ? null : given;
            if (token is not null && store.FindReply(player, path, token) is { } kept)
            {
                store.Rollback();
                var again = runner.ReadReply(kept);
                again.Common = Success(now);
                return runner.WriteReply(again);
            }

            session = new Session(store, settings, Content, random, refusedWords, caller, now);
            if (row is not null) session.Enter(row);
            var reply = runner.Run(session, request);
            reply.UserData = session.Leave();
            reply.Common = Success(now);
            Content = session.Content;
            var bytes = runner.WriteReply(reply);
            if (token is not null && store.HasChanged)
                store.KeepReply(player, path, token, bytes, now, runner.HasSecretReply ? SecretReplyTerm : ReplyTerm);
            store.Commit();
            return bytes;
        }
        catch (Exception error)
        {
            return Refuse(path, player, runner, session, error, now);
        }
    }

    byte[] Refuse(string path, long player, EndpointRunner runner, Session? session, Exception error, DateTime now)
    {
        if (error is not Refusal) Log.Write($"{path} player {player}: {error}");
        store.Rollback();
        var refusal = error switch
        {
            Refusal known => known,
            SqliteException => Refusal.StoreFailed(),
            _ => Refusal.Unknown(),
        };
        if (runner.StaysOnScreen) refusal = refusal.Staying();
        session?.CountFailure();
        Log.Write($"{path} player {player} refused with {refusal.Code} at {Dates.Write(now)}");

        var reply = runner.CreateReply();
        reply.Common = Success(now) with
        {
            ErrorCode = refusal.Code,
            ErrorTitle = refusal.Title,
            ErrorMsg = refusal.Message,
            ErrorTransitionId = refusal.TransitionId,
        };
        return runner.WriteReply(reply);
    }

    void CheckVersions(EndpointRunner runner, RequestBase request)
    {
        var version = request.VersionInfo;
        if (settings.MinimumAppVersion > 0
            && (!int.TryParse(version?.AppVersion, CultureInfo.InvariantCulture, out var app) || app < settings.MinimumAppVersion))
            throw Refusal.OldApp();
        if (!runner.BeforeLogin && version?.AssetVersion != Content.Version) throw Refusal.OldAssets();
    }

    static CommonInfo Success(DateTime now) => new() { DateTime = Dates.Write(now), ErrorTitle = "", ErrorMsg = "" };
}
