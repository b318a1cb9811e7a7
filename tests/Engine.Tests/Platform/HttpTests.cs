/*
 * Sends real requests to a small HTTP server on the loopback address and checks the outcome, the
 * progress and the files left behind. The constructor finds a free port and starts Serve, which
 * hands each request to Answer, where the path chooses the behaviour. The client belongs to the
 * TestMachine, and the test thread turns the loop in Wait until the reply is there. Dispose closes
 * the server first, which ends Serve.
 */
using System.Net;
using System.Text;

namespace Engine.Tests;

public sealed class HttpTests : IDisposable
{
    readonly TestMachine machine = new();
    readonly Loop loop;
    readonly HttpListener server = new();
    readonly string address;

    public HttpTests()
    {
        loop = new(machine, typeof(HttpTests).Assembly);
        // Port 0 lets the system choose a free one. The probe must be closed again before the
        // listener can take that port.
        using (var probe = new System.Net.Sockets.TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            address = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/";
        }
        server.Prefixes.Add(address);
        server.Start();
        // Not awaited: it runs beside the test until the listener is closed.
        _ = Serve();
    }

    public void Dispose()
    {
        server.Close();
        loop.Dispose();
    }

    [Theory]
    [InlineData("echo", HttpOutcome.Reply, 200, "hello")]
    [InlineData("missing", HttpOutcome.Reply, 404, "no such page")]
    [InlineData("broken", HttpOutcome.NoConnection, 0, "")]
    [InlineData("silent", HttpOutcome.TimeOut, 0, "")]
    [InlineData("endless", HttpOutcome.NoConnection, 0, "")]
    public void Every_end_has_its_outcome(string page, HttpOutcome outcome, int status, string body)
    {
        // Only the case meant to run out of time gets the short limit; 30 s keep a slow machine
        // from turning the others into time-outs.
        var reply = Send(new(address + page) { Body = "hello"u8.ToArray(), Limit = outcome == HttpOutcome.TimeOut ? 0.3f : 30 });
        Assert.Equal((outcome, status, body), (reply.Outcome, reply.Status, Encoding.UTF8.GetString(reply.Body)));
    }

    [Fact]
    public void A_download_reports_its_progress_on_the_loop_and_lands_in_its_file()
    {
        // The test thread is the one that turns the loop in Wait, so progress has to arrive on it.
        var thread = Environment.CurrentManagedThreadId;
        var progress = new List<float>();
        var reply = Send(new(address + "large")
        {
            ToFile = "cache/large",
            Progress = share =>
            {
                Assert.Equal(thread, Environment.CurrentManagedThreadId);
                progress.Add(share);
            },
        });
        Assert.Equal(200, reply.Status);
        Assert.Equal(300_000, machine.Files.Size("cache/large"));
        // Equal to its sorted self, so the share never falls; the last value must be exactly 1.
        Assert.Equal(progress.Order(), progress);
        Assert.Equal(1, progress[^1]);
    }

    [Theory]
    [InlineData("broken", 1000), InlineData("large", 1000), InlineData("missing", 1000)]
    public void A_failed_download_leaves_no_file(string page, long most)
    {
        Send(new(address + page) { ToFile = "cache/part", MaxBytes = most });
        Assert.False(machine.Files.Exists("cache/part"));
    }

    [Fact]
    public void The_caller_can_abort()
    {
        using var abort = new CancellationTokenSource();
        var reply = machine.Http.Send(new(address + "silent"), abort.Token);
        abort.Cancel();
        // An abort comes back as an outcome. Were the task cancelled instead, reading its Result
        // would throw.
        Assert.Equal(HttpOutcome.Aborted, Wait(reply).Outcome);
    }

    HttpReply Send(HttpRequest request) => Wait(machine.Http.Send(request));

    /// <summary>
    /// Turns the loop instead of blocking on the task, because callbacks due on the loop would
    /// otherwise never run. With 1 ms of sleep per frame it gives up after 30 s or a little more.
    /// </summary>
    HttpReply Wait(Task<HttpReply> reply)
    {
        for (var frame = 0; !reply.IsCompleted; frame++)
        {
            Assert.True(frame < 30_000, "No answer.");
            Thread.Sleep(1);
            loop.Frame(0.001f);
        }
        return reply.Result;
    }

    async Task Serve()
    {
        while (server.IsListening)
        {
            HttpListenerContext context;
            try
            {
                // Does not return to a captured context, so the server can go on while the test
                // thread is busy or asleep.
                context = await server.GetContextAsync().ConfigureAwait(false);
            }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException)
            {
                // Closing the listener makes the pending call throw, which is the normal way out.
                return;
            }
            Answer(context);
        }
    }

    static void Answer(HttpListenerContext context)
    {
        var response = context.Response;
        // "/silent" has no case, so its request stays open without an answer until the client
        // gives up.
        switch (context.Request.Url!.AbsolutePath)
        {
            case "/echo":
                context.Request.InputStream.CopyTo(response.OutputStream);
                response.Close();
                break;
            case "/missing":
                response.StatusCode = 404;
                response.Close("no such page"u8.ToArray(), willBlock: true);
                break;
            case "/large":
                response.Close(new byte[300_000], willBlock: true);
                break;
            case "/endless":
                try
                {
                    // Up to 3000 blocks of 1 MiB, close to 3 GB, with no length announced. The
                    // client is expected to break off, which makes the write throw.
                    for (var i = 0; i < 3000; i++) response.OutputStream.Write(new byte[1 << 20]);
                }
                catch (Exception e) when (e is HttpListenerException or IOException)
                {
                    // Nobody listens any more.
                }
                response.Abort();
                break;
            case "/broken":
                // Promises 5000 bytes and sends 100. The flush gets them on their way before the
                // abort, so that the client loses the connection in the middle of a body.
                response.ContentLength64 = 5000;
                response.OutputStream.Write(new byte[100]);
                response.OutputStream.Flush();
                response.Abort();
                break;
        }
    }
}
