using Server.Hosting;
using Server.Storage;

namespace Server.Tests;

/// <summary>Requests that come while the store is busy share the next flush of the disk.</summary>
public sealed class SharedCommitTests
{
    static readonly RequestBase NoName = new UserNameRequest { Name = "" };

    /// <summary>Its reply is kept, and names 99 more presents: too much for a disk that is almost full.</summary>
    static readonly RequestBase LargeReply = new PresentReceiveRequest { Ids = [1], OrderType = 1 };

    [Theory]
    [InlineData(false, ErrorCodeDefine.User.RegistrationFailure, 1)]
    [InlineData(true, ErrorCodeDefine.Common.Maintenance, 2)]
    public async Task Of_three_requests_in_one_commit_the_middle_one_fails_and_the_others_count(bool isDiskFull, int code, int commits)
    {
        await using var server = await TestServer.Start();
        TestClient[] clients = [await server.NewPlayer(), await server.NewPlayer(), await server.NewPlayer()];
        await server.Prepare(clients[1], player => player.Presents = [.. Enumerable.Range(1, 100).Select(id => new UserPresent
        {
            Id = id, RewardObjectType = (int)ObjectType.Currency, RewardQuantity = 1, Message = new string('あ', 100),
        })]);

        var store = await server.GetStore();
        var queue = new RequestQueue(store, new RequestRunner(server.Settings, store, Content.Read(server.Settings)));
        var endpoints = EndpointRunner.FindAll();
        Task<byte[]>[] replies;
        Task unwanted;
        long before;
        using (await store.EnterAsync())
        {
            store.Begin();
            string[] tokens = [.. clients.Select(client => store.RenewToken(store.FindPlayerByUuid(client.Uuid)!.Id))];
            store.Commit();
            before = store.Commits;
            if (isDiskFull) store.Find($"PRAGMA max_page_count = {store.Find("PRAGMA page_count", row => row.GetInt64(0)) + 2}", _ => 0);
            RequestBase[] requests = [new UserNameRequest { Name = "一" }, isDiskFull ? LargeReply : NoName, new UserNameRequest { Name = "三" }];
            replies = [.. requests.Zip(tokens, (request, token) => Send(request, new(token, "", default)))];
            unwanted = Send(new UserNameRequest { Name = "四" }, new(tokens[0], "", new(canceled: true)));
        }

        Assert.Equal([0, code, 0], (await Task.WhenAll(replies)).Select(reply => Wire.Read<UserNameResponse>(reply)!.Common!.ErrorCode));
        Assert.Equal(commits, store.Commits - before);
        await Assert.ThrowsAsync<TaskCanceledException>(() => unwanted);
        foreach (var client in clients) await client.LogIn(client.Uuid);
        Assert.Equal([("一", 0), ("", 0), ("三", 0)], clients.Select(client => (client.State.GcUser!.Name!, client.State.SuUserParam!.StoneFree)));

        Task<byte[]> Send(RequestBase request, Caller caller)
        {
            request.SetRequestCommonInfo(1, 0);
            var path = Endpoints.All.First(endpoint => endpoint.Request == request.GetType()).Path;
            return queue.Answer(new(caller, path, endpoints[path], request, request.RetryToken!));
        }
    }

    [Fact]
    public void A_flush_that_fails_says_so()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only there a file is known that cannot be flushed");
        using var file = File.OpenHandle("/dev/null", access: FileAccess.Write);
        Assert.Throws<IOException>(() => Disk.Flush(file));
    }

    [Fact]
    public async Task Nobody_hears_of_what_the_disk_does_not_hold_yet()
    {
        await using var server = await TestServer.Start();
        var (client, friend) = (await server.NewPlayer(), await server.NewPlayer());
        var store = await server.GetStore();
        using var disk = new ManualResetEventSlim();
        store.FlushToDisk = _ => disk.Wait();
        var before = store.Commits;
        var naming = client.Ask(new UserNameRequest { Name = "一" });
        while (store.Commits == before) await Task.Delay(1, TestContext.Current.CancellationToken);
        Task[] answers = [naming, friend.Ask(new FriendSearchRequest { DisplayUserId = client.DisplayId })];
        await Task.WhenAny([.. answers, Task.Delay(200, TestContext.Current.CancellationToken)]);
        var isTooEarly = answers.Any(answer => answer.IsCompleted);
        disk.Set();
        await Task.WhenAll(answers);
        Assert.False(isTooEarly);

        // What was read after a failure could tell of something that is lost.
        store.FlushToDisk = _ => throw new IOException("The disk is gone");
        Assert.Equal(ErrorCodeDefine.Common.Maintenance, await client.Refused(new UserNameRequest { Name = "二" }));
        store.FlushToDisk = _ => { };
        Assert.Equal(ErrorCodeDefine.Common.Maintenance, await friend.Refused(new HomeRequest()));
        Assert.True(store.Failed.IsCompleted);
    }
}
