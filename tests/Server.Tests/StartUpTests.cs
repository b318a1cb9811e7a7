using System.Net;
using Server.Storage;
using static Data.ErrorCodeDefine;

namespace Server.Tests;

public sealed class StartUpTests
{
    [Fact]
    public async Task A_new_player_comes_home_and_is_found_again_after_a_restart()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        Assert.Equal(
            (5, 0, "", 9999),
            (client.State.SuUserParam!.Stamina, client.State.SuUserParam.Star, client.State.GcUser!.Name, client.State.SuUserParam.TutorialStep));
        Assert.Equal([2], client.State.SuRestaurant!.Select(restaurant => restaurant.CountryId));
        Assert.Equal(2, client.State.SuMission!.Length);
        await client.Ask(new UserNameRequest { Name = "ぺろ" });

        await server.Restart();
        var again = await server.Connect().LogIn(client.Uuid);
        Assert.Equal("ぺろ", again.State.GcUser!.Name);
        Assert.Equal(client.State.SuMission, again.State.SuMission);
    }

    /// <summary>Only they know by which address they came: before the server a proxy may stand that encrypts.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData("https://example.org")]
    public async Task Clients_stay_where_they_are_unless_the_server_is_told_its_address(string? address)
    {
        await using var server = await TestServer.Start(publicAddress: address);
        var client = server.Connect();
        var boot = (await client.Ask(new GameBootRequest())).Action!;
        Assert.Equal((address, address, 0, 1), (boot.ConnectionHost, boot.ResourceHost, boot.IsRedirect, boot.PrivacyPolicyVersion));
        using var nonce = await client.Get("nonce/generate?date=1");
        Assert.NotNull(Wire.Read<NonceGenerateResponse>(await nonce.Content.ReadAsByteArrayAsync(TestContext.Current.CancellationToken))!.Action!.Nonce);
    }

    [Fact]
    public async Task Only_a_fresh_signed_nonce_makes_a_player()
    {
        await using var server = await TestServer.Start();
        var client = server.Connect();
        var nonce = (await client.Ask(new NonceGenerateRequest())).Action!.Nonce;
        Assert.Equal(Common.RequestError, await client.Refused(new UserCreateRequest { Nonce = nonce, Signature = new string('0', 128) }));
        Assert.Equal(Common.RequestError, await client.Refused(new UserCreateRequest()));
        Assert.Equal(Common.RequestError, await client.Refused(TestClient.Sign("made up", TestServer.Key)));

        server.Clock.Pass(24 * 60);
        Assert.Equal(Common.RequestError, await client.Refused(TestClient.Sign(nonce!, TestServer.Key)));
    }

    [Fact]
    public async Task A_new_login_ends_the_one_before()
    {
        await using var server = await TestServer.Start();
        var first = await server.NewPlayer();
        var second = await server.Connect().LogIn(first.Uuid);
        Assert.Equal(Common.AuthError, await first.Refused(new HomeRequest()));
        await second.Ask(new HomeRequest());
        Assert.Equal(Common.AuthError, await second.Refused(new UserLoginRequest { Uuid = "unknown" }));

        server.Clock.Pass(24 * 60);
        await second.LogIn(second.Uuid);
        Assert.Equal("2026-04-02 12:00:00", second.State.GcUser!.LastLoginAt);
    }

    /// <summary>Nobody waits for a time that has been already, and nobody gets anything twice.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task All_goes_on_after_the_clock_was_a_month_ahead(bool startsAnew)
    {
        const int month = 30 * 24 * 60;
        await using var server = await TestServer.Start();
        var (client, friend) = (await server.NewPlayer(), await server.NewPlayer());
        await client.Befriend(friend);
        await server.Prepare(client, player => player.State.SuFood = [new() { FoodId = TestWorld.Food, Quantity = 99 }]);
        var orders = client.State.SuMission!.Select(order => order.MissionId).ToArray();
        await Cook(orders[0]);

        server.Clock.Pass(month);
        await client.Ask(new HomeRequest());
        await Cook(orders[1]);
        await Play();
        Assert.Single(await Send(client, friend));
        Assert.Single(await Send(friend, client));
        await client.Ask(new PasswordGenerateRequest());
        for (var i = 0; i < 20; i++) await client.Refused(new AccountSignInRequest { DisplayUserId = client.DisplayId, Password = "wrong" });

        server.Clock.Pass(-month);
        if (startsAnew) await client.LogIn(client.Uuid);
        Assert.Null((await client.Ask(new HomeRequest())).Action!.LoginBonus);
        Assert.Empty(await Send(client, friend));
        Assert.Equal(Common.ExcessError, await client.Refused(new PasswordGenerateRequest()));
        foreach (var order in orders) await client.Refused(Finish(order));
        server.Clock.Pass(5);
        foreach (var order in orders) await client.Ask(Finish(order));
        await Play();
        server.Clock.Pass(55);
        var password = (await client.Ask(new PasswordGenerateRequest())).Action!.GcAccount!.AccountPassword!;
        await server.Connect().Ask(new AccountSignInRequest { DisplayUserId = client.DisplayId, Password = password });
        server.Clock.Pass(15);
        Assert.Equal(5, client.State.SuUserParam!.GetStamina(server.Clock.Utc.DateTime.AddHours(9)));
        server.Clock.Pass(11 * 60);
        Assert.Single((await client.Ask(new HomeRequest())).Action!.LoginBonus!);
        Assert.Single(await Send(client, friend));
        Assert.Single(await Send(friend, client));

        Task Cook(int order) => client.Ask(new MissionCookingStartRequest { CountryId = 2, MissionId = order, CookingNumber = 1 });

        Task Play() => client.Ask(new PuzzleGameStartRequest { StageId = 201 });

        async Task<string[]> Send(TestClient from, TestClient to) =>
            (await from.Ask(new FriendStaminaSendRequest { DisplayUserIds = [to.DisplayId] })).Action!.DisplayUserIds!;

        static MissionCookingFinishRequest Finish(int order) => new() { CountryId = 2, MissionId = order, CookingNumber = 1 };
    }

    [Fact]
    public async Task A_dish_that_the_tables_no_longer_know_keeps_nobody_from_logging_in()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        await server.Prepare(client, player => player.State.SuRestaurantCooking = [new() { CountryId = 2, MissionId = 777, CookingNumber = 1, CookingFinishAt = TestWorld.Never }]);
        await client.LogIn(client.Uuid);
        Assert.Single(client.State.SuRestaurantCooking!);
    }

    [Fact]
    public async Task Old_programs_are_refused_and_old_assets_but_not_on_the_way_to_new_ones()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        var old = new HomeRequest();
        old.SetRequestCommonInfo(1, 77);
        Assert.Equal(Common.AssetVersion, await client.Refused(old));
        var boot = new GameBootRequest();
        boot.SetRequestCommonInfo(1, 77);
        await client.Ask(boot);
        boot.SetRequestCommonInfo(0, 77);
        Assert.Equal(Common.ApplicationVersion, await client.Refused(boot));
    }

    [Fact]
    public async Task What_is_no_request_gets_a_status()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        Assert.Equal(HttpStatusCode.BadRequest, await client.Post("home", "[]"));
        Assert.Equal(HttpStatusCode.BadRequest, await client.Post("home", """{"is_login_bonus":"1"}"""));
        Assert.Equal(HttpStatusCode.UnsupportedMediaType, await client.Post("home", "{}", "text/plain"));
        Assert.Equal(HttpStatusCode.RequestEntityTooLarge, await client.Post("home", "{\"x\":\"" + new string('x', 70_000) + "\"}"));
        Assert.Equal(HttpStatusCode.NotFound, await client.Post("nowhere", "{}"));

        File.WriteAllText(Path.Combine(server.DataFolder, "maintenance.txt"), "12時まで");
        Assert.Equal(HttpStatusCode.NotImplemented, await client.Post("home", "{}"));
    }

    [Fact]
    public async Task The_store_of_a_newer_program_is_left_alone()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        await SetVersion(99);
        await server.Restart();
        Assert.Equal(Common.Maintenance, await server.Connect().Refused(new GameBootRequest()));

        await SetVersion(Schema.Steps.Length);
        await server.Restart();
        await server.Connect().LogIn(client.Uuid);

        async Task SetVersion(int version)
        {
            await server.Stop();
            server.ChangeStoreFile($"PRAGMA user_version = {version}");
        }
    }

    [Fact]
    public async Task A_damaged_store_gives_way_to_that_of_the_last_start_but_a_deleted_one_to_a_new_one()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        await client.Ask(new UserNameRequest { Name = "ぺろ" });
        await server.Restart();

        await Change(Damage);
        Assert.Equal("ぺろ", (await server.Connect().LogIn(client.Uuid)).State.GcUser!.Name);
        await Change(File.Delete);
        Assert.Equal(Common.AuthError, await server.Connect().Refused(new UserLoginRequest { Uuid = client.Uuid }));
        File.Delete(Path.Combine(server.DataFolder, "players.db.before"));
        await Change(Damage);
        await server.NewPlayer();

        async Task Change(Action<string> change)
        {
            await server.Stop();
            change(Path.Combine(server.DataFolder, "players.db"));
            await server.Restart();
        }

        static void Damage(string file)
        {
            var bytes = File.ReadAllBytes(file);
            File.WriteAllBytes(file, bytes[..(bytes.Length / 2)]);
        }
    }

    /// <summary>
    /// Each store was written by the program of that version, before its tables changed. The second one has sold something for the
    /// ten crystals, whose reply never came.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 10)]
    public async Task The_store_of_an_earlier_program_opens_with_everything_in_it(int version, int crystalsLeft)
    {
        await using var server = await TestServer.Start();
        await server.Stop();
        File.Delete(Path.Combine(server.DataFolder, "players.db"));
        server.ChangeStoreFile(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Stores", $"{version}.sql")));
        await server.Restart();

        var client = await server.Connect().LogIn(new string('1', 32));
        var (state, param) = (client.State, client.State.SuUserParam!);
        Assert.Equal(("ぺろ", 4, 10, 50, 1), (state.GcUser!.Name, param.Stamina, param.StoneFree, param.StonePurchase, param.Star));
        Assert.Equal((7, "2026-04-01 12:05:00"), (state.SuFood!.Single().Quantity, state.SuRestaurantCooking!.Single().CookingFinishAt));
        Assert.Equal("とも", (await client.Ask(new FriendListRequest { Type = 1 })).Action!.UserFriends!.Single().Name);
        Assert.Equal(500, (await client.Ask(new PuzzleStageRankingRequest { StageId = 201 })).Action!.RankingUsers!.Single().Score);
        Assert.Equal(2, (await client.Ask(new PresentListRequest { Page = 1, OrderType = 1 })).Action!.Count);
        await client.Ask(new ShopStoneBuyRequest { Receipt = """{"product_id":"stone_1","transaction_id":"t1"}""" });
        Assert.Equal(50, param.StonePurchase);
        await client.Ask(new ShopBuyRequest { ShopItemId = 1, Purchase = 1, RetryToken = "sent again", VersionInfo = new() { AppVersion = "1" } });
        await client.Ask(new HomeFirstRequest());
        Assert.Equal((crystalsLeft, 5), (client.State.SuUserParam!.StoneFree, client.State.SuItem!.Single().Quantity));
    }

    [Fact]
    public async Task A_new_version_is_taken_up_at_the_next_login()
    {
        await using var server = await TestServer.Start();
        var first = await server.NewPlayer();
        Directory.CreateDirectory(Path.Combine(server.ContentFolder, "host"));
        File.WriteAllText(Path.Combine(server.ContentFolder, "host", "version.txt"), "5");
        await first.Ask(new HomeRequest());
        var second = await server.NewPlayer();
        Assert.Equal(Common.AssetVersion, await first.Refused(new HomeRequest()));
        await second.Ask(new HomeRequest());

        // Whoever copies the next version in may take this one away first.
        File.Delete(Path.Combine(server.ContentFolder, "host", "version.txt"));
        await server.NewPlayer();
        await second.Ask(new HomeRequest());
    }

    [Fact]
    public async Task Files_come_whole_and_only_from_the_published_folder()
    {
        await using var server = await TestServer.Start();
        Directory.CreateDirectory(Path.Combine(server.ContentFolder, "host", "webview"));
        File.WriteAllText(Path.Combine(server.ContentFolder, "host", "webview", "help.html"), "<p>遊び方</p>");
        File.WriteAllText(Path.Combine(server.ContentFolder, "secret.txt"), "secret");
        await server.Restart();
        var client = server.Connect();
        using (var page = await client.Get("webview/help.html?date=1"))
            Assert.Equal((HttpStatusCode.OK, 16L), (page.StatusCode, page.Content.Headers.ContentLength));
        foreach (var path in new[] { "webview/none.html", "../secret.txt", "webview/%2e%2e/%2e%2e/secret.txt", "webview" })
        {
            using var missing = await client.Get(path);
            Assert.Equal(HttpStatusCode.NotFound, missing.StatusCode);
        }
    }
}
