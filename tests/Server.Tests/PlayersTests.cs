using Server.Play;
using Server.Storage;
using static Data.ErrorCodeDefine;

namespace Server.Tests;

public sealed class PlayersTests
{
    [Fact]
    public async Task Two_players_meet_befriend_each_other_and_stand_in_one_ranking()
    {
        await using var server = await TestServer.Start();
        var (first, second) = (await server.NewPlayer(), await server.NewPlayer());
        await first.Ask(new UserNameRequest { Name = "一" });
        await second.Ask(new UserNameRequest { Name = "二" });
        foreach (var (client, score) in new[] { (first, 100), (second, 300) })
        {
            await client.Ask(new PuzzleGameStartRequest { CountryId = 2, StageId = 201 });
            await client.Ask(new PuzzleGameEndRequest { IsClear = 1, Score = score });
        }

        Assert.Single((await first.Ask(new PuzzleStageRankingRequest { StageId = 201 })).Action!.RankingUsers!);
        Assert.Equal("二", (await first.Ask(new FriendSearchRequest { DisplayUserId = second.DisplayId.ToLowerInvariant() })).Action!.UserFriend!.Name);
        Assert.Null((await first.Ask(new FriendSearchRequest { DisplayUserId = first.DisplayId })).Action!.UserFriend);
        await first.Ask(new FriendRequestRequest { DisplayUserId = second.DisplayId });
        Assert.Equal(Common.DuplicateError, await first.Refused(new FriendRequestRequest { DisplayUserId = second.DisplayId }));
        Assert.Equal(1, (await second.Ask(new HomeRequest())).Action!.HasNewFriendRequest);
        Assert.Equal(first.DisplayId, (await second.Ask(new FriendListRequest { Type = 2 })).Action!.UserFriends!.Single().DisplayUserId);
        Assert.Equal(0, (await second.Ask(new HomeRequest())).Action!.HasNewFriendRequest);
        await second.Ask(new FriendApprovalRequest { DisplayUserId = first.DisplayId });
        Assert.Equal(Common.DuplicateError, await second.Refused(new FriendApprovalRequest { DisplayUserId = first.DisplayId }));

        var ranking = (await first.Ask(new PuzzleStageRankingRequest { StageId = 201 })).Action!.RankingUsers!;
        Assert.Equal([new() { Rank = 1, Score = 300, Name = "二" }, new() { Rank = 2, Score = 100, Name = "一", IsSelf = 1 }], ranking);

        var hearts = new FriendStaminaSendRequest { DisplayUserIds = [second.DisplayId, "nobody", second.DisplayId.ToLowerInvariant()] };
        Assert.Equal([second.DisplayId], (await first.Ask(hearts with { })).Action!.DisplayUserIds!);
        Assert.Empty((await first.Ask(hearts with { })).Action!.DisplayUserIds!);
        var presents = (await second.Ask(new PresentListRequest { Page = 1, OrderType = 2 })).Action!.SuPresent!;
        Assert.Equal("一さんからのハート", presents[0].Message);
        await second.Ask(new FriendDissolveRequest { DisplayUserId = first.DisplayId });
        Assert.Empty((await first.Ask(new FriendListRequest { Type = 1 })).Action!.UserFriends!);
    }

    [Fact]
    public async Task An_account_moves_once_and_guessing_gets_slow()
    {
        await using var server = await TestServer.Start();
        var old = await server.NewPlayer();
        var device = server.Connect();
        Assert.Equal(Common.IllegalError, await device.Refused(new PasswordGenerateRequest()));
        var password = (await old.Ask(new PasswordGenerateRequest())).Action!.GcAccount!.AccountPassword!;
        Assert.Equal(Common.ExcessError, await old.Refused(new PasswordGenerateRequest()));

        for (var i = 0; i < 5; i++) Assert.Equal(Common.RequestError, await device.Refused(SignIn("wrong")));
        Assert.Equal(Common.RequestError, await device.Refused(SignIn(password)));
        await server.Restart();
        device = server.Connect();
        Assert.Equal(Common.RequestError, await device.Refused(SignIn(password)));
        server.Clock.Pass(16);
        var right = SignIn(password);
        Assert.Equal(old.Uuid, (await device.Ask(right)).Action!.Uuid);
        Assert.Equal(old.Uuid, (await device.Ask(right)).Action!.Uuid);
        Assert.Equal(Common.RequestError, await server.Connect().Refused(right with { Password = "guessed" }));
        Assert.Equal(Common.RequestError, await device.Refused(SignIn(password)));

        AccountSignInRequest SignIn(string text) => new() { DisplayUserId = old.DisplayId, Password = text, PlatformType = 1 };
    }

    /// <summary>The last address is the proxy's word; those before it are what the one who asks has made up. Of IPv6, a network counts as one.</summary>
    [Theory]
    [InlineData("10.0.0.{0}, 192.0.2.1", "192.0.2.1", "192.0.2.2")]
    [InlineData("2001:db8:0:1::{0}", "2001:db8:0:1:ffff::", "2001:db8:0:2::1")]
    public async Task Who_guesses_passwords_locks_out_neither_the_owner_nor_others_behind_the_same_address(string guessers, string shared, string own)
    {
        await using var server = await TestServer.Start();
        var (victim, neighbour) = (await server.NewPlayer(), await server.NewPlayer());
        var (right, other) = (await SignIn(victim), await SignIn(neighbour));
        for (var i = 0; i < 5; i++) await server.Connect(string.Format(guessers, i)).Refused(right with { Password = "guessed" });

        Assert.Equal(Common.RequestError, await server.Connect($"{own}, {shared}").Refused(right with { }));
        Assert.Equal(neighbour.Uuid, (await server.Connect(shared).Ask(other)).Action!.Uuid);
        Assert.Equal(victim.Uuid, (await server.Connect(own).Ask(right)).Action!.Uuid);

        static async Task<AccountSignInRequest> SignIn(TestClient player) => new()
        {
            DisplayUserId = player.DisplayId, PlatformType = 1,
            Password = (await player.Ask(new PasswordGenerateRequest())).Action!.GcAccount!.AccountPassword,
        };
    }

    [Fact]
    public async Task Login_bonuses_come_once_a_day_and_those_of_the_fan_club_with_the_link()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        Assert.Equal([(1, 1)], await Visit());
        Assert.Equal([], await Visit());
        server.Clock.Pass(12 * 60);
        var link = (await client.Ask(new FanClubRequest())).Action!.GcFanClub!;
        Assert.Equal(0, link.Status);
        await Change(1);
        Assert.Equal([(1, 2), (2, 1)], await Visit());
        Assert.Equal(1, client.State.GcUser!.IsFanClub);
        server.Clock.Pass(24 * 60);
        await Change(0);
        Assert.Equal(1, (await client.Ask(new HomeFirstRequest())).Action!.IsFanClubCancel);
        Assert.Equal([(1, 1)], await Visit());
        Assert.Equal(0, (await client.Ask(new HomeFirstRequest())).Action!.IsFanClubCancel);

        async Task<IEnumerable<(int, int)>> Visit() =>
            ((await client.Ask(new HomeRequest())).Action!.LoginBonus ?? []).Select(bonus => (bonus.LoginBonusId, bonus.Days));

        async Task Change(int status)
        {
            var store = await server.GetStore();
            using var turn = await store.EnterAsync();
            store.Begin();
            var player = store.Find("SELECT id FROM player WHERE fan_club_id = ?1", row => row.GetInt64(0), link.CooperateId);
            store.SendFanClubStatus(player, new() { Status = status });
            store.Commit();
        }
    }

    [Fact]
    public async Task Only_who_plays_alone_joins_the_fan_club_without_others()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        Assert.Equal(Common.IllegalError, await client.Refused(new FanClubLinkRequest { IsLinked = 1 }));

        server.IsBuiltIn = true;
        await server.Restart();
        client = await server.Connect().LogIn(client.Uuid);
        Assert.Equal(1, (await client.Ask(new FanClubLinkRequest { IsLinked = 1 })).Action!.GcFanClub!.Status);
        Assert.Equal([1, 2], (await client.Ask(new HomeRequest())).Action!.LoginBonus!.Select(bonus => bonus.LoginBonusId));

        // Nothing has lapsed of which the player must be told.
        var left = (await client.Ask(new FanClubLinkRequest())).Action!;
        Assert.Equal((0, 0, 0), (left.GcFanClub!.Status, left.IsFanClubCancel, client.State.GcUser!.IsFanClub));
    }

    [Fact]
    public async Task A_subscription_delivers_missed_days_too_and_ends()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        await server.Prepare(client, player => player.State.SuUserParam!.StoneFree = 100);
        await client.Ask(new ShopSpecialBuyRequest { ShopSpecialId = 2 });
        Assert.Equal(Common.IllegalError, await client.Refused(new ShopSpecialBuyRequest { ShopSpecialId = 2 }));
        Assert.Equal([2, 1], await Quantities());
        server.Clock.Pass(5 * 24 * 60);
        Assert.Equal([2, 2, 2, 2, 2, 2, 1], await Quantities());
        await client.Ask(new ShopSpecialBuyRequest { ShopSpecialId = 2 });
        Assert.Equal("2026-04-15 12:00:00", client.State.SuSubscription!.Single().LimitAt);
        server.Clock.Pass(9 * 24 * 60);
        await client.Ask(new UserHomeRequest());
        await client.Ask(new HomeRequest());
        Assert.Empty(client.State.SuSubscription!);
        Assert.Equal((14, 2), ((await Quantities()).Count(quantity => quantity == 2), (await Quantities()).Count(quantity => quantity == 1)));

        async Task<IEnumerable<int>> Quantities() =>
            (await client.Ask(new PresentListRequest { Page = 1, OrderType = 2 })).Action!.SuPresent!.Select(present => present.RewardQuantity).OrderDescending();
    }

    [Fact]
    public async Task Presents_that_expired_or_do_not_fit_are_told_apart()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        await server.Prepare(client, player =>
        {
            player.State.SuItem = [new() { ItemId = RulesDefine.ITEM_HINT_ID, Quantity = 998 }];
            player.Presents =
            [
                new() { Id = 1, RewardObjectType = 4, RewardObjectId = RulesDefine.ITEM_HINT_ID, RewardQuantity = 2 },
                new() { Id = 2, RewardObjectType = 1, RewardQuantity = 7, LimitedAt = "2026-04-01 12:00:00" },
                new() { Id = 3, RewardObjectType = 1, RewardQuantity = 5, LimitedAt = "2026-04-01 12:00:01" },
            ];
        });
        var received = (await client.Ask(new PresentReceiveRequest { Ids = [1, 2, 3, 4], OrderType = 1 })).Action!;
        Assert.Equal([2], received.TimeLimit!);
        Assert.Equal([1], received.PossessionLimit!);
        Assert.Equal(
            (1, 5, 998),
            (Assert.Single(received.SuPresent!).Id, client.State.SuUserParam!.StoneFree, client.State.SuItem!.Single().Quantity));

        await server.Prepare(client, player => player.Presents = [.. player.Presents, new() { Id = 5, LimitedAt = "2026-04-02 12:00:00" }]);
        Assert.Equal((2, 1), (await CountAfter(days: 365), await CountAfter(days: 1)));

        async Task<int> CountAfter(int days)
        {
            server.Clock.Pass(days * 24 * 60);
            return (await client.Ask(new PresentListRequest { Page = 1, OrderType = 1 })).Action!.Count;
        }
    }

    [Fact]
    public async Task Surplus_joins_a_present_as_long_as_that_can_be_fetched()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        await server.Prepare(client, player => player.State.SuItem = [new() { ItemId = RulesDefine.ITEM_HINT_ID, Quantity = 999 }]);
        await client.Ask(new AdvertisementGetItemRequest());
        await server.Prepare(client, player => player.Presents = [player.Presents[^1] with { RewardQuantity = 996 }]);
        for (var i = 0; i < 2; i++) await client.Ask(new AdvertisementGetItemRequest());
        var presents = (await client.Ask(new PresentListRequest { Page = 1, OrderType = 1 })).Action!.SuPresent!;
        Assert.Equal([998, 2], presents.Select(present => present.RewardQuantity));
    }

    [Fact]
    public async Task Exchanges_open_with_the_endless_course_and_end_at_their_limit()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        var tokens = new ExchangeToTokenRequest { ExchangeToTokenContents =
        [
            new() { ExchangeTokenId = 1, Quantity = 5 },
            new() { ExchangeTokenId = 1, Quantity = 6 },
        ] };
        Assert.Equal(Common.IllegalError, await client.Refused(tokens with { }));
        await server.Prepare(client, player =>
        {
            player.State.SuStage = [.. new[] { 201, 202, 203 }.Select(stage => new UserStage { CountryId = 2, StageId = stage })];
            player.State.SuRestaurant = [new() { CountryId = 2, CountryLevel = 1, Fund = 109 }];
        });
        Assert.Equal(Common.LackError, await client.Refused(tokens with { }));
        Assert.Equal(109, client.State.SuRestaurant!.Single().Fund);
        await server.Prepare(client, player => player.State.SuRestaurant = [new() { CountryId = 2, CountryLevel = 1, Fund = 110 }]);
        await client.Ask(tokens with { });
        Assert.Equal((0, 11), (client.State.SuRestaurant!.Single().Fund, client.State.SuToken!.Single().Quantity));

        var product = new ExchangeToProductRequest { ExchangeToProductContents = [new() { ExchangeId = 1, Quantity = 1 }] };
        Assert.Equal(1, (await client.Ask(product with { })).Action!.SuExchangeSummaries!.Single().Count);
        Assert.Equal(Common.ExcessError, await client.Refused(product with { }));

        await client.Ask(new PuzzleEndlessStartRequest { StageId = 901 });
        Assert.Equal(Common.RequestError, await client.Refused(new PuzzleEndlessEndRequest { ClearOrder = 4 }));
        await client.Ask(new PuzzleEndlessEndRequest { ClearOrder = 2, Score = 9 });
        Assert.Equal((21, 9), (client.State.SuToken!.Single().Quantity, client.State.SuEndless!.Single().HighScore));
    }

    [Fact]
    public async Task A_costume_won_elsewhere_counts_as_taken_in_the_exchange()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        Assert.Empty((await client.Ask(new ExchangeItemListRequest())).Action!.SuExchangeSummaries!);
        await server.Prepare(client, player => player.Costumes = [new() { CostumeId = 111, PersonId = 1 }]);
        var reply = (await client.Ask(new ExchangeItemListRequest())).Action!;
        Assert.Equal(reply.ExchangeProducts!.Single().ExchangeLimit, reply.SuExchangeSummaries!.Single().Count);
    }

    [Fact]
    public async Task Computer_run_players_ask_answer_and_send_hearts_back()
    {
        await using var server = await TestServer.Start();
        Directory.CreateDirectory(Path.Combine(server.ContentFolder, "server"));
        File.WriteAllLines(Path.Combine(server.ContentFolder, "server", "player-names.txt"), Enumerable.Range(1, 25).Select(i => $"友{i}"));
        File.WriteAllText(Path.Combine(server.ContentFolder, "server", "refused-words.txt"), "ばか");
        await server.Restart();
        var client = await server.NewPlayer();
        Assert.Equal(User.RegistrationFailure, await client.Refused(new UserNameRequest { Name = "おバカ" }));

        // One has asked already, and the badge goes out while one looks at it.
        Assert.Equal(1, (await client.Ask(new HomeRequest())).Action!.HasNewFriendRequest);
        var requests = (await client.Ask(new FriendListRequest { Type = 2 })).Action!;
        Assert.Equal((0, 1), (requests.IsNewOtherRequest, requests.UserFriends!.Single().IsNew));

        var real = await server.NewPlayer();
        await real.Ask(new UserNameRequest { Name = "人" });
        var strangers = await Strangers();
        Assert.Equal((20, real.DisplayId), (strangers.Length, strangers[0]));

        // They have time for everybody, however many they know.
        await MakeKnown(server, strangers[1..4], friends: 30, requests: 100);
        foreach (var stranger in strangers[1..4]) await client.Ask(new FriendRequestRequest { DisplayUserId = stranger });
        server.Clock.Pass(10);
        var friend = (await client.Ask(new FriendListRequest { Type = 1 })).Action!.UserFriends![0].DisplayUserId!;
        server.Clock.Pass(6 * 60);
        Assert.Equal(3, (await client.Ask(new FriendListRequest { Type = 1 })).Action!.UserFriends!.Length);

        // A heart comes back the next day, every day.
        for (var day = 1; day <= 5; day++)
        {
            await client.Ask(new FriendStaminaSendRequest { DisplayUserIds = [friend] });
            server.Clock.Pass(24 * 60);
            await client.Ask(new HomeRequest());
            var name = (await client.Ask(new FriendSearchRequest { DisplayUserId = friend })).Action!.UserFriend!.Name;
            var presents = (await client.Ask(new PresentListRequest { Page = 1, OrderType = 1 })).Action!.SuPresent!;
            Assert.Equal(day, presents.Count(present => present.Message == $"{name}さんからのハート"));
        }

        Assert.NotEqual(strangers[1..], (await Strangers())[1..]);
        server.Clock.Pass(14 * 24 * 60);
        Assert.True((await client.Ask(new FriendListRequest { Type = 2 })).Action!.UserFriends!.Length > 1);

        async Task<string[]> Strangers() =>
            [.. (await client.Ask(new FriendListRequest { Type = 4 })).Action!.UserFriends!.Select(stranger => stranger.DisplayUserId!)];
    }

    [Fact]
    public async Task The_hundredth_present_can_be_seen_and_the_thirtieth_friend_is_the_last()
    {
        await using var server = await TestServer.Start();
        var (client, other) = (await server.NewPlayer(), await server.NewPlayer());
        await server.Prepare(client, player => player.Presents = [.. Enumerable.Range(1, 101).Select(id => new UserPresent { Id = id, RewardObjectType = 1, RewardQuantity = 1 })]);
        List<long> seen = [];
        foreach (var page in new[] { 1, 2 }) seen.AddRange((await client.Ask(new PresentListRequest { Page = page, OrderType = 1 })).Action!.SuPresent!.Select(present => present.Id));
        Assert.Equal(Enumerable.Range(1, 101).Select(id => (long)id), seen);

        await MakeKnown(server, [client.DisplayId], friends: 30, requests: 0);
        Assert.Equal(Common.ExcessError, await client.Refused(new FriendRequestRequest { DisplayUserId = other.DisplayId }));
    }

    [Fact]
    public async Task Strangers_are_all_with_a_name_whom_one_does_not_know()
    {
        await using var server = await TestServer.Start();
        TestClient[] clients = [.. await Task.WhenAll(Enumerable.Range(0, 5).Select(_ => server.NewPlayer()))];
        foreach (var client in clients[1..]) await client.Ask(new UserNameRequest { Name = "人" });
        await clients[1].Ask(new FriendRequestRequest { DisplayUserId = clients[2].DisplayId });

        int[][] expected = [[1, 2, 3, 4], [3, 4], [3, 4], [1, 2, 4], [1, 2, 3]];
        for (var i = 0; i < clients.Length; i++)
        {
            var found = (await clients[i].Ask(new FriendListRequest { Type = 4 })).Action!.UserFriends!.Select(stranger => stranger.DisplayUserId);
            Assert.Equal(expected[i], found.Select(id => Array.FindIndex(clients, client => client.DisplayId == id)).Order());
        }
    }

    [Fact]
    public async Task A_hundred_requests_wait_for_an_answer_and_no_more()
    {
        await using var server = await TestServer.Start();
        var (eager, popular, other) = (await server.NewPlayer(), await server.NewPlayer(), await server.NewPlayer());
        await MakeKnown(server, [popular.DisplayId], friends: 0, requests: 99);
        await other.Ask(new FriendRequestRequest { DisplayUserId = popular.DisplayId });
        Assert.Equal(Common.ExcessError, await eager.Refused(new FriendRequestRequest { DisplayUserId = popular.DisplayId }));
        await other.Ask(new FriendCancelRequest { DisplayUserId = popular.DisplayId });
        await eager.Ask(new FriendRequestRequest { DisplayUserId = popular.DisplayId });

        var store = await server.GetStore();
        using (await store.EnterAsync())
        {
            store.Begin();
            for (var i = 0; i < 99; i++) store.Ask(store.FindPlayerByUuid(eager.Uuid)!.Id, 2000 + i, default);
            store.Commit();
        }

        Assert.Equal(Common.ExcessError, await eager.Refused(new FriendRequestRequest { DisplayUserId = other.DisplayId }));
    }

    /// <summary>Gives players relations with others who never come.</summary>
    static async Task MakeKnown(TestServer server, string[] ids, int friends, int requests)
    {
        var store = await server.GetStore();
        using var turn = await store.EnterAsync();
        store.Begin();
        foreach (var id in ids.Select(id => store.FindPlayerByDisplayId(id)!.Id))
        {
            for (var i = 0; i < friends; i++) store.Befriend(1000 + i, id, default);
            for (var i = 0; i < requests; i++) store.Ask(2000 + i, id, default);
        }

        store.Commit();
    }
}
