using System.Buffers;
using System.Net;
using System.Net.Http.Headers;

namespace Engine;

/// <summary>Requests over the network. Asked on the loop it answers on the loop, elsewhere there.</summary>
sealed class DesktopHttp(IFiles files) : IHttp
{
    const int ChunkBytes = 64 * 1024;

    /// <summary>No more room than this is made on the word of a server.</summary>
    const int LargestReserve = 4 * 1024 * 1024;

    /// <summary>What is kept in memory is never nearly as long, and a server that sends without end would fill it.</summary>
    const long LargestInMemory = 64 * 1024 * 1024;

    readonly HttpClient client = new(new SocketsHttpHandler { Proxy = new OutsideProxy(HttpClient.DefaultProxy), UseCookies = false })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    public async Task<HttpReply> Send(HttpRequest request, CancellationToken abort = default)
    {
        if (!Uri.TryCreate(request.Url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
        {
            Log.Error($"\"{request.Url}\" is no address of a server.");
            return new(HttpOutcome.NoConnection);
        }
        var caller = SynchronizationContext.Current;
        using var work = Loop.Work();
        using var limit = new CancellationTokenSource(TimeSpan.FromSeconds(request.Limit), Time.Device);
        using var end = CancellationTokenSource.CreateLinkedTokenSource(abort, limit.Token);
        var transfer = new Transfer(request, address, limit, end.Token, caller);
        return await (caller is null ? Answer() : Task.Run(Answer));

        async Task<HttpReply> Answer()
        {
            try
            {
                return await Run(transfer);
            }
            catch (OperationCanceledException)
            {
                return new(abort.IsCancellationRequested ? HttpOutcome.Aborted : HttpOutcome.TimeOut);
            }
            catch (HttpRequestException)
            {
                return new(HttpOutcome.NoConnection);
            }
        }
    }

    async Task<HttpReply> Run(Transfer transfer)
    {
        var request = transfer.Request;
        using var message = new HttpRequestMessage(request.Body is null ? HttpMethod.Get : HttpMethod.Post, transfer.Address);
        if (request.Body is not null) message.Content = new ByteArrayContent(request.Body);
        foreach (var (name, value) in request.Headers)
            if (!message.Headers.TryAddWithoutValidation(name, value)) message.Content?.Headers.TryAddWithoutValidation(name, value);

        using var response = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, transfer.End);
        var reply = new HttpReply(HttpOutcome.Reply, (int)response.StatusCode) { Headers = Headers(response.Headers, response.Content.Headers) };
        var length = response.Content.Headers.ContentLength;
        await using var body = await response.Content.ReadAsStreamAsync(transfer.End);
        if (request.ToFile is null || !response.IsSuccessStatusCode)
        {
            var memory = new MemoryStream((int)Math.Clamp(length ?? 0, 0, LargestReserve));
            var most = Math.Min(request.MaxBytes, LargestInMemory);
            return await Copy(transfer, body, memory, length, most) ? reply with { Body = Content(memory) } : new(HttpOutcome.NoConnection);
        }
        var isWhole = false;
        try
        {
            await using var file = files.Create(request.ToFile);
            isWhole = await Copy(transfer, body, file, length, request.MaxBytes);
        }
        finally
        {
            if (!isWhole) files.Delete(request.ToFile);
        }
        return isWhole ? reply : new(HttpOutcome.NoConnection);
    }

    /// <summary>False when the connection broke or the body was longer than allowed.</summary>
    static async Task<bool> Copy(Transfer transfer, Stream body, Stream target, long? length, long most)
    {
        using var room = MemoryPool<byte>.Shared.Rent(ChunkBytes);
        var chunk = room.Memory;
        long received = 0;
        while (true)
        {
            int count;
            try
            {
                count = await body.ReadAsync(chunk, transfer.End);
            }
            catch (IOException)
            {
                return false;
            }
            if (count == 0) return true;
            received += count;
            if (received > most) return false;
            await target.WriteAsync(chunk[..count], transfer.End);
            transfer.Tell(received, length);
        }
    }

    static byte[] Content(MemoryStream memory) => memory.Length == memory.Capacity ? memory.GetBuffer() : memory.ToArray();

    static Dictionary<string, string> Headers(params HttpHeaders[] groups) =>
        groups.SelectMany(group => group).ToDictionary(h => h.Key, h => string.Join(", ", h.Value), StringComparer.OrdinalIgnoreCase);

    sealed record Transfer(
        HttpRequest Request, Uri Address, CancellationTokenSource Limit, CancellationToken End, SynchronizationContext? Caller)
    {
        public void Tell(long received, long? length)
        {
            if (Request.LimitIsIdle) Limit.CancelAfter(TimeSpan.FromSeconds(Request.Limit));
            if (Request.Received is null && Request.Progress is null) return;
            if (Caller is null) Report(received, length);
            else Caller.Post(_ => Report(received, length), null);
        }

        void Report(long received, long? length)
        {
            if (End.IsCancellationRequested) return;
            Request.Received?.Invoke(received);
            if (length > 0) Request.Progress?.Invoke((float)received / length.Value);
        }
    }

    /// <summary>The system's proxy, but never for this very machine.</summary>
    sealed class OutsideProxy(IWebProxy system) : IWebProxy
    {
        public ICredentials? Credentials { get => system.Credentials; set => system.Credentials = value; }
        public Uri? GetProxy(Uri destination) => IsBypassed(destination) ? null : system.GetProxy(destination);
        public bool IsBypassed(Uri host) => host.IsLoopback || system.IsBypassed(host);
    }
}
