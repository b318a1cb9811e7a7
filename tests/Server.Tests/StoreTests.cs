using System.Runtime.Versioning;
using Server.Storage;

namespace Server.Tests;

/// <summary>What the store keeps, for how long, and from whom.</summary>
public sealed class StoreTests
{
    [Fact]
    public async Task A_players_last_ten_requests_count_once_however_late_they_come_again()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        await server.Prepare(client, player => player.State.SuUserParam!.StonePurchase = 500);
        ShopBuyRequest[] purchases = [.. Enumerable.Range(0, 11).Select(i => new ShopBuyRequest
        {
            ShopItemId = 2, Purchase = 1, RetryToken = $"{i}", VersionInfo = new() { AppVersion = "1" },
        })];
        foreach (var purchase in purchases) await client.Ask(purchase);
        Assert.Equal(55, await CountHints());

        server.Clock.Pass(30 * 24 * 60);
        foreach (var purchase in purchases[1..]) await client.Ask(purchase);
        Assert.Equal(55, await CountHints());
        await client.Ask(purchases[0]);
        Assert.Equal(60, await CountHints());

        async Task<int> CountHints()
        {
            await client.Ask(new HomeFirstRequest());
            return client.State.SuItem!.Single().Quantity;
        }
    }

    [Fact]
    public async Task Replies_that_have_expired_together_go_a_hundred_at_once()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        var store = await server.GetStore();
        using (await store.EnterAsync())
        {
            store.Begin();
            for (var i = 0; i < 150; i++) store.KeepReply(0, "account_transfer/sign_in", $"{i}", [], DateTime.MinValue);
            store.Commit();
        }

        Assert.Equal((50, 0), (await CountAfterChange(), await CountAfterChange()));

        async Task<int> CountAfterChange()
        {
            server.Clock.Pass(1);
            await client.Ask(new UserNameRequest { Name = $"{server.Clock.Utc.Minute}" });
            return await CountRows(server, "reply");
        }
    }

    [Fact]
    public async Task Hearts_for_somebody_who_stays_away_do_not_pile_up()
    {
        await using var server = await TestServer.Start();
        var (client, friend) = (await server.NewPlayer(), await server.NewPlayer());
        await client.Befriend(friend);
        for (var day = 0; day < 100; day++)
        {
            server.Clock.Pass(24 * 60);
            await client.Ask(new FriendStaminaSendRequest { DisplayUserIds = [friend.DisplayId] });
        }

        // For a week they can be taken, and for a month after that their loss is told.
        var presents = (await friend.Ask(new PresentListRequest { Page = 1, OrderType = 1 })).Action!.SuPresent!;
        Assert.Equal(37, presents.Length);
        Assert.Equal(30, (await friend.Ask(new PresentReceiveRequest { Ids = [.. presents.Select(present => present.Id)], OrderType = 1 })).Action!.TimeLimit!.Length);
    }

    [Fact]
    public async Task Of_an_ended_friendship_only_todays_heart_is_remembered()
    {
        await using var server = await TestServer.Start();
        var (client, friend) = (await server.NewPlayer(), await server.NewPlayer());
        await client.Ask(new FriendRequestRequest { DisplayUserId = friend.DisplayId });
        await friend.Ask(new FriendRejectionRequest { DisplayUserId = client.DisplayId });
        Assert.Equal(0, await CountRows(server, "friend"));

        Assert.Equal((1, 1), (await MeetAndPart(), await CountRows(server, "friend")));
        Assert.Equal((0, 1), (await MeetAndPart(), await CountRows(server, "friend")));
        server.Clock.Pass(24 * 60);
        Assert.Equal(1, await MeetAndPart());

        async Task<int> MeetAndPart()
        {
            await client.Befriend(friend);
            var sent = await client.Ask(new FriendStaminaSendRequest { DisplayUserIds = [friend.DisplayId] });
            await friend.Ask(new FriendDissolveRequest { DisplayUserId = client.DisplayId });
            return sent.Action!.DisplayUserIds!.Length;
        }
    }

    [Fact]
    public async Task A_players_last_hundred_receipts_are_remembered()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        for (var i = 0; i < 101; i++, server.Clock.Pass(1)) await Redeem(i);
        Assert.Equal(100, await CountRows(server, "receipt"));

        var crystals = client.State.SuUserParam!.GetCurrentStone();
        await Redeem(1);
        Assert.Equal(crystals, client.State.SuUserParam.GetCurrentStone());

        Task Redeem(int number) =>
            client.Ask(new ShopStoneBuyRequest { Receipt = $$"""{"product_id":"stone_1","transaction_id":"{{number}}"}""" });
    }

    [Fact, UnsupportedOSPlatform("windows")]
    public async Task Nobody_but_its_owner_can_read_the_store()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Files have the rights of their folder there");
        await using var server = await TestServer.Start();
        await server.NewPlayer();
        await server.Stop();
        File.SetUnixFileMode(server.DataFolder, (UnixFileMode)0b111_101_101);
        foreach (var file in Directory.GetFiles(server.DataFolder)) File.SetUnixFileMode(file, (UnixFileMode)0b110_100_100);

        await server.Restart();
        await server.NewPlayer();
        Assert.Equal((UnixFileMode)0b111_000_000, File.GetUnixFileMode(server.DataFolder));
        Assert.All(Directory.GetFiles(server.DataFolder), file => Assert.Equal((UnixFileMode)0b110_000_000, File.GetUnixFileMode(file)));
        Assert.Equal(4, Directory.GetFiles(server.DataFolder).Length);
    }

    static async Task<int> CountRows(TestServer server, string table)
    {
        var store = await server.GetStore();
        using var turn = await store.EnterAsync();
        return store.Find($"SELECT count(*) FROM {table}", row => row.GetInt32(0));
    }
}
