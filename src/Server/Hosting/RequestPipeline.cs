using System.Net;
using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;
using Server.Storage;
using SQLitePCL;

namespace Server.Hosting;

/// <summary>Takes what comes over HTTP: requests of the game, and files to download.</summary>
sealed class RequestPipeline : IDisposable
{
    public const int MaxBodySize = 64 * 1024;

    static readonly Dictionary<string, EndpointRunner> Endpoints = EndpointRunner.FindAll();

    readonly ServerSettings settings;
    readonly Content content;
    readonly RequestRunner? runner;
    readonly RequestQueue? queue;
    readonly Store? store;
    readonly Refusal? storeFault;

    public RequestPipeline(ServerSettings settings)
    {
        this.settings = settings;
        content = Content.Read(settings);
        try
        {
            if (settings.KeepsSpare) SpareStore.Renew(settings.DataFolder);
            store = Store.Open(settings.DataFolder);
            runner = new RequestRunner(settings, store, content);
            runner.CreateComputerPlayers();
            queue = new RequestQueue(store, runner);
            Failed = store.Failed;
        }
        catch (Exception error) when (error is SqliteException or InvalidDataException or IOException or UnauthorizedAccessException)
        {
            // The file stays untouched, and every request says why nothing can be played.
            Log.Write($"The store cannot be opened: {error.Message}");
            storeFault = error is InvalidDataException ? Refusal.NewerStore() : Refusal.StoreFailed(settings.StoreNotice);
            var isLasting = error is InvalidDataException or SqliteException { SqliteErrorCode: raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB };
            if (!isLasting) Failed = Task.CompletedTask;
        }
    }

    public Store Store => store ?? throw new InvalidOperationException("The store cannot be opened.", storeFault);

    /// <summary>Ends when only a new start can help, as after a failure of the disk. A store that is damaged or newer goes on saying so.</summary>
    public Task Failed { get; } = Task.Delay(Timeout.Infinite);

    public void Dispose() => store?.Dispose();

    public async Task Answer(HttpContext context)
    {
        var path = (context.Request.Path.Value ?? "").TrimStart('/');
        if (Endpoints.TryGetValue(path, out var endpoint))
            await AnswerRequest(context, path, endpoint);
        else if (HttpMethods.IsGet(context.Request.Method) || HttpMethods.IsHead(context.Request.Method))
            await (runner?.Content ?? content).Send(context, path);
        else
            context.Response.StatusCode = StatusCodes.Status404NotFound;
    }

    async Task AnswerRequest(HttpContext context, string path, EndpointRunner endpoint)
    {
        if (FindNotice() is { } notice)
        {
            await Send(context, StatusCodes.Status501NotImplemented, "text/plain; charset=utf-8", Encoding.UTF8.GetBytes(notice));
            return;
        }

        if (queue is null)
        {
            await Reply(context, endpoint.WriteRefusal(storeFault!, settings.Now));
            return;
        }

        var (status, request) = await ReadRequest(context, path, endpoint);
        if (request is null)
        {
            context.Response.StatusCode = status;
            return;
        }

        await Reply(context, await queue.Answer(request));
    }

    async Task<(int Status, GameRequest? Request)> ReadRequest(HttpContext context, string path, EndpointRunner endpoint)
    {
        if (HttpMethods.IsGet(context.Request.Method))
            return endpoint.BeforeLogin ? (0, Read([])) : (StatusCodes.Status405MethodNotAllowed, null);
        if (!HttpMethods.IsPost(context.Request.Method)) return (StatusCodes.Status405MethodNotAllowed, null);
        if (!context.Request.HasJsonContentType()) return (StatusCodes.Status415UnsupportedMediaType, null);

        using var body = new MemoryStream();
        try
        {
            await context.Request.Body.CopyToAsync(body, context.RequestAborted);
            return (0, Read(body.GetBuffer().AsSpan(0, (int)body.Length)));
        }
        catch (BadHttpRequestException error)
        {
            return (error.StatusCode, null);
        }
        catch (WireException)
        {
            return (StatusCodes.Status400BadRequest, null);
        }

        GameRequest Read(ReadOnlySpan<byte> json) =>
            new(FindCaller(context), path, endpoint, endpoint.ReadRequest(json), Convert.ToHexString(SHA256.HashData(json)));
    }

    static Caller FindCaller(HttpContext context)
    {
        const string scheme = "Bearer ";
        var header = context.Request.Headers.Authorization.ToString();
        return new(
            header.StartsWith(scheme, StringComparison.Ordinal) ? header[scheme.Length..] : null,
            NetworkOf(context.Connection.RemoteIpAddress ?? IPAddress.None),
            context.RequestAborted);
    }

    /// <summary>Who has IPv6 has a whole network of addresses, which begin with the same eight bytes.</summary>
    static string NetworkOf(IPAddress address)
    {
        if (address.IsIPv4MappedToIPv6) address = address.MapToIPv4();
        return address.GetAddressBytes() is { Length: > 4 } bytes ? Convert.ToHexString(bytes.AsSpan(0, 8)) : address.ToString();
    }

    /// <summary>While this file lies in the data folder, the server only shows its text, or its own where it may not read that.</summary>
    string? FindNotice()
    {
        var file = Path.Combine(settings.DataFolder, "maintenance.txt");
        try
        {
            return File.Exists(file) ? File.ReadAllText(file) : null;
        }
        catch (UnauthorizedAccessException)
        {
            return Texts.Maintenance;
        }
    }

    static Task Reply(HttpContext context, byte[] body) => Send(context, StatusCodes.Status200OK, "application/octet-stream", body);

    static async Task Send(HttpContext context, int status, string type, byte[] body)
    {
        context.Response.StatusCode = status;
        context.Response.ContentType = type;
        context.Response.ContentLength = body.Length;
        await context.Response.Body.WriteAsync(body, context.RequestAborted);
    }
}
