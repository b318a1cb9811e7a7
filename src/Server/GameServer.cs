using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Server.Hosting;
using Server.Storage;

namespace Server;

/// <summary>The game server: hosted by the game itself, by tests, or alone.</summary>
public sealed class GameServer : IAsyncDisposable
{
    /// <summary>Requests of the game take milliseconds. What still runs after this fetches a file, and will ask again, or has gone.</summary>
    static readonly TimeSpan LongestEnd = TimeSpan.FromSeconds(3);

    readonly Task<WebApplication> web;
    readonly Task<RequestPipeline> pipeline;

    GameServer(ServerSettings settings, Socket port)
    {
        Address = $"http://{port.LocalEndPoint}";
        pipeline = Task.Run(() => new RequestPipeline(settings));
        web = Task.Run(() => Listen(port, settings.MostConnections));
    }

    /// <summary>Where the server answers, without a slash at the end.</summary>
    public string Address { get; }

    /// <summary>
    /// Opens the port and comes back at once. Everything else is made ready behind it, while requests wait.
    /// </summary>
    /// <exception cref="FormatException">The address is none at which it can listen.</exception>
    public static GameServer Start(ServerSettings settings)
    {
        var address = BindingAddress.Parse(settings.Urls);
        if (address.Scheme != Uri.UriSchemeHttp)
            throw new FormatException($"{settings.Urls} does not begin with http: to encrypt is the work of a proxy before the server.");

        var host = address.Host switch
        {
            "localhost" => IPAddress.Loopback,
            "*" or "+" => IPAddress.Any,
            var given => IPAddress.TryParse(given, out var known) ? known : null,
        };
        if (host is null || address.Port is < IPEndPoint.MinPort or > IPEndPoint.MaxPort)
            throw new FormatException($"{settings.Urls} is no address of this machine, such as http://127.0.0.1:5000.");

        var port = new Socket(host.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
        port.Bind(new IPEndPoint(host, address.Port));
        port.Listen();
        return new GameServer(settings, port);
    }

    public async ValueTask DisposeAsync()
    {
        await using (var host = await web) await host.StopAsync(LongestEnd);
        (await pipeline).Dispose();
    }

    /// <summary>Waits until the disk has failed: from then on every request is refused, and only a new start helps.</summary>
    public async Task WaitForFailure() => await (await pipeline).Failed;

    /// <summary>Lets a test or a command prepare players.</summary>
    internal async Task<Store> GetStore() => (await pipeline).Store;

    async Task<WebApplication> Listen(Socket port, int? mostConnections)
    {
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(options =>
        {
            options.AddServerHeader = false;
            options.Limits.MaxRequestBodySize = RequestPipeline.MaxBodySize;
            options.Limits.MaxConcurrentConnections = mostConnections;
            options.Listen((IPEndPoint)port.LocalEndPoint!);
        });
        builder.Services.Configure<SocketTransportOptions>(options =>
        {
            options.CreateBoundListenSocket = _ => port;

            // A request runs on the thread that has received it: passing it on would take longer than most answers.
            options.UnsafePreferInlineScheduling = true;
        });
        var host = builder.Build();

        // Believes a proxy on this machine, and only what that has added itself.
        host.UseForwardedHeaders(new() { ForwardedHeaders = ForwardedHeaders.XForwardedFor });
        host.Run(Answer);
        await host.StartAsync();
        return host;
    }

    async Task Answer(HttpContext context)
    {
        try
        {
            await (await pipeline).Answer(context);
        }
        catch (Exception error) when (error is OperationCanceledException or ConnectionResetException)
        {
            // The client has gone.
        }
        catch (Exception error)
        {
            Log.Write($"{context.Request.Path} failed: {error}");
            if (!context.Response.HasStarted) context.Response.StatusCode = StatusCodes.Status500InternalServerError;
        }
    }
}
