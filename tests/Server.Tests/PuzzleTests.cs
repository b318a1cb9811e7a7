/*
 * Checks the prices, limits, rewards and daily resets of puzzle runs, shop, videos and events by
 * playing them through a test client. A test starts its own server, makes a new player and sends
 * requests: Ask for those that must succeed, Refused for those that must fail with a given error
 * code. Where a balance matters, server.Prepare sets it on the server first. Results are read from
 * the reply or from client.State, the client's copy of the player. Time moves only through
 * server.Clock, which starts at noon in UTC+9, so waiting costs nothing.
 */
using static Data.ErrorCodeDefine;

namespace Server.Tests;

public sealed class PuzzleTests
{
    [Fact]
    public async Task A_first_clear_brings_more_than_the_next()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        // Stage 202 stays closed until 201 has been cleared, and a run cannot end before one has
        // started. Line order matters, since the same start of 202 succeeds further down.
        Assert.Equal(Common.IllegalError, await client.Refused(new PuzzleGameStartRequest { CountryId = 2, StageId = 202 }));
        Assert.Equal(Common.DataNotError, await client.Refused(new PuzzleGameEndRequest { IsClear = 1 }));

        await client.Ask(new PuzzleGameStartRequest { CountryId = 2, StageId = 201 });
        Assert.Equal(4, client.State.SuUserParam!.Stamina);
        var first = await client.Ask(new PuzzleGameEndRequest { IsClear = 1, Score = 500, IsClearStar1 = 1, IsComboFeverFinish = 1 });
        Assert.Equal((1, 500, 1, 0), (first.Action!.IsFirstClear, first.Action.HighScore, first.Action.IsClearStar1, first.Action.IsClearStar2));
        // The values are totals after the first clear. The second clear below adds 3 food and a
        // star but leaves the free stones at 5, so the stones belong to the first clear alone.
        Assert.Equal((5, 13, 1), (client.State.SuUserParam.StoneFree, client.State.SuFood!.Single().Quantity, client.State.SuUserParam.Star));

        await client.Ask(new PuzzleGameStartRequest { CountryId = 2, StageId = 201 });
        var second = await client.Ask(new PuzzleGameEndRequest { IsClear = 1, Score = 400, IsClearStar2 = 1 });
        // The best of both runs is kept: 400 points do not lower the 500, and star 1 stays
        // although this run brought only star 2.
        Assert.Equal((0, 500, 1, 1), (second.Action!.IsFirstClear, second.Action.HighScore, second.Action.IsClearStar1, second.Action.IsClearStar2));
        Assert.Equal((5, 16, 2), (client.State.SuUserParam.StoneFree, client.State.SuFood!.Single().Quantity, client.State.SuUserParam.Star));
        // StageClearNum counts stages, not runs: two clears of 201 still make 1.
        Assert.Equal(new UserStageProgress { CountryId = 2, StageId = 201, StageClearNum = 1, Star = 2 }, client.State.SuStageProgress!.Single());

        await client.Ask(new PuzzleGameStartRequest { CountryId = 2, StageId = 202 });
        await client.Ask(new PuzzleGameEndRequest { Score = 999 });
        // A run that ends without IsClear leaves no stage record, even with 999 points, so only
        // the one for 201 is there.
        Assert.Single(client.State.SuStage!);
        Assert.Equal(2, (await client.Ask(new StarReceiveRequest())).Action!.Star);
        // The two stars bring 3 stones, from 5 to 8. Asking again without a new star is a
        // duplicate.
        Assert.Equal(8, client.State.SuUserParam.StoneFree);
        Assert.Equal(Common.DuplicateError, await client.Refused(new StarReceiveRequest()));
    }

    [Fact]
    public async Task Hearts_are_the_same_on_both_sides_at_every_minute()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        // The object is held through the whole loop, so the check relies on replies updating this
        // same object in place.
        var param = client.State.SuUserParam!;
        for (var minute = 0; minute < 120; minute++)
        {
            var now = server.Clock.Utc.DateTime.AddHours(9);
            // The client works out its hearts from its own copy and the time. The server must come
            // to the same number: at 0 it has to refuse the start, above 0 it has to accept it.
            var before = param.GetStamina(now);
            if (minute % 7 == 0)
            {
                var start = new PuzzleGameStartRequest { CountryId = 2, StageId = 201 };
                if (before == 0) Assert.Equal(Common.LackError, await client.Refused(start));
                else await client.Ask(start);
                // A start takes one heart, and a refused one leaves the count at 0 instead of
                // going below.
                Assert.Equal(Math.Max(before - 1, 0), param.GetStamina(now));
            }

            await client.Ask(new UserHomeRequest());
            server.Clock.Pass(1);
        }
    }

    [Fact]
    public async Task Prices_pass_at_the_exact_balance_and_not_below()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        // Besides opening a run to continue, this spends a heart, without which the recovery below
        // would be refused as an excess.
        await client.Ask(new PuzzleGameStartRequest { CountryId = 2, StageId = 201 });
        var goOn = new PuzzleGameContinueRequest { CountryId = 2, StageId = 201, Type = 1 };
        // Going on costs 25, counted over both kinds of crystals: 24 free ones fall short, 20 free
        // and 5 bought ones just do.
        await Give(24, 0);
        Assert.Equal(Common.LackError, await client.Refused(goOn));
        await Give(20, 5);
        // The refused request is not sent again as it is, because the same request counts as a
        // repeat. Without its token the copy is a new one.
        await client.Ask(goOn with { RetryToken = null });
        Assert.Equal((0, 0), Crystals());

        await Give(59, 0);
        Assert.Equal(Common.LackError, await client.Refused(new RecoverStaminaRequest { Type = 1 }));
        // Free crystals go first: of the price of 60, 10 come from the free ones and 50 from the
        // bought ones, which leaves 10.
        await Give(10, 60);
        await client.Ask(new RecoverStaminaRequest { Type = 1 });
        Assert.Equal((0, 10), Crystals());
        // The 10 crystals left would not pay either, so the answer shows that full hearts are
        // checked before the price.
        Assert.Equal(Common.ExcessError, await client.Refused(new RecoverStaminaRequest { Type = 1 }));

        // This item takes bought crystals only. With 100 free ones, 11 bought ones are still too
        // few, and 12 pay exactly and leave the free ones untouched.
        await Give(100, 11);
        Assert.Equal(Common.LackError, await client.Refused(new ShopBuyRequest { ShopItemId = 2, Purchase = 1 }));
        await Give(100, 12);
        await client.Ask(new ShopBuyRequest { ShopItemId = 2, Purchase = 1 });
        Assert.Equal((100, 0), Crystals());

        Task Give(int free, int bought) => server.Prepare(client, player =>
            (player.State.SuUserParam!.StoneFree, player.State.SuUserParam.StonePurchase) = (free, bought));
        (int, int) Crystals() => (client.State.SuUserParam!.StoneFree, client.State.SuUserParam.StonePurchase);
    }

    /// <summary>
    /// The first row buys at the starting time, the second a day later, when both prices are
    /// higher.
    /// </summary>
    [Theory]
    [InlineData(0, 4, 8)]
    [InlineData(24 * 60, 10, 20)]
    public async Task Goods_cost_what_the_shop_shows_and_no_longer_what_it_has_shown(int minutes, int itemPrice, int specialPrice)
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        await server.Prepare(client, player => player.State.SuUserParam!.StoneFree = 100);
        server.Clock.Pass(minutes);
        var item = (await client.Ask(new ShopListRequest())).Action.ShopItemList!.Single(row => row.ShopItemId == 3);
        var special = (await client.Ask(new ShopSpecialListRequest())).Action.ShopSpecialList!.Single(row => row.ShopSpecialId == 1);
        Assert.Equal((itemPrice, specialPrice), (item.Price, special.Price));

        // The sale flag tells which price the client has seen. Sending the opposite of the current
        // one must be refused, so nobody pays a price other than the one shown.
        Assert.Equal(Common.IllegalError, await client.Refused(new ShopSpecialBuyRequest { ShopSpecialId = 1, IsSale = 1 - special.IsSale }));
        await client.Ask(new ShopBuyRequest { ShopItemId = 3, Purchase = 2, IsSale = item.IsSale });
        await client.Ask(new ShopSpecialBuyRequest { ShopSpecialId = 1, IsSale = special.IsSale });
        // Purchase multiplies the price: 100 - 2 * 4 - 8 = 84 at first, and 100 - 2 * 10 - 20 = 60
        // a day later.
        Assert.Equal(100 - 2 * itemPrice - specialPrice, client.State.SuUserParam!.StoneFree);
    }

    [Fact]
    public async Task Videos_run_out_and_come_back_at_midnight()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        for (var i = 0; i < 3; i++) await client.Ask(new AdvertisementGetItemRequest());
        Assert.Equal(Common.LackError, await client.Refused(new AdvertisementGetItemRequest()));
        Assert.Equal((6, 0), (client.State.SuItem!.Single().Quantity, client.State.SuAdvertisement!.Single().PermitCount));
        // Twelve hours less one second lead from noon to 23:59:59, where the limit still holds.
        // The next second is midnight and lifts it.
        server.Clock.Pass(12 * 60 - 1.0 / 60);
        Assert.Equal(Common.LackError, await client.Refused(new AdvertisementGetItemRequest()));
        server.Clock.Pass(1.0 / 60);
        await client.Ask(new AdvertisementGetItemRequest());
    }

    [Fact]
    public async Task A_receipt_counts_once_and_a_repeated_request_too()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        const string receipt = """{"product_id":"stone_1","transaction_id":"t1"}""";
        await client.Ask(new ShopStoneBuyRequest { Receipt = receipt });
        // This is a new request with an old transaction_id, so the receipt itself must be
        // recognised. One purchase brings 5 free and 50 bought stones, not twice that.
        await client.Ask(new ShopStoneBuyRequest { Receipt = receipt });
        Assert.Equal((5, 50), (client.State.SuUserParam!.StoneFree, client.State.SuUserParam.StonePurchase));
        Assert.Equal(Common.IllegalError, await client.Refused(new ShopStoneBuyRequest { Receipt = "{}" }));

        var buy = new ShopBuyRequest { ShopItemId = 1, Purchase = 1 };
        var first = await client.Ask(buy);
        server.Clock.Pass(3);
        // Here the same request object goes out twice. The price of 10 is taken once, 55 - 10 =
        // 45, and the player data is that of the first reply, while the time in the reply is the
        // current one.
        var again = await client.Ask(buy);
        Assert.Equal(45, client.State.SuUserParam.GetCurrentStone());
        Assert.Equal(first.UserData!.SuItem, again.UserData!.SuItem);
        Assert.Equal(("2026-04-01 12:00:00", "2026-04-01 12:03:00"), (first.Common!.DateTime, again.Common!.DateTime));
        // The item can be bought twice. That this purchase passes shows that the repeat has not
        // used up the limit, and the third is refused.
        await client.Ask(new ShopBuyRequest { ShopItemId = 1, Purchase = 1 });
        Assert.Equal(Common.ExcessError, await client.Refused(new ShopBuyRequest { ShopItemId = 1, Purchase = 1 }));
    }

    /// <summary>Event 1 is played; 2 has no play, 3 has its own, 4 has ended.</summary>
    [Fact]
    public async Task A_run_counts_in_every_running_event_that_has_no_play_of_its_own()
    {
        int[] events = [1, 2, 3, 4];
        // Each event gets its own token, 101 to 104, so the balances tell which events a run has
        // counted in. Event 4 ends at the very minute the clock starts, which must already count
        // as over.
        await using var server = await TestServer.Start(TestWorld.Database.ToImmutableBuilder()
            .ReplaceAll<TokenMaster>([.. events.Select(id => new TokenMaster { TokenId = 100 + id, Type = 2, EventId = id })])
            .ReplaceAll<EventMaster>([.. events.Select(id => new EventMaster
            {
                EventId = id, TokenId = 100 + id, StartAt = TestWorld.Always, EndAt = id == 4 ? "2026-04-01 12:00:00" : TestWorld.Never,
                DisplayEndAt = TestWorld.Never,
            })])
            .ReplaceAll<EventEndlessMaster>([new() { Id = 1, EventId = 1, StageId = 911 }, new() { Id = 2, EventId = 3, StageId = 912 }])
            .Build());
        var client = await server.NewPlayer();
        foreach (var boards in new[] { 2, 1 })
        {
            await client.Ask(new PuzzleEventEndlessStartRequest { EventId = 1, StageId = 911 });
            await client.Ask(new PuzzleEventEndlessEndRequest { ClearOrder = boards });
        }

        // The two runs together bring 30 tokens to event 1 and as many to event 2. No entries may
        // appear for 103 and 104.
        Assert.Equal([(101, 30), (102, 30)], client.State.SuToken!.Select(token => (token.TokenId, token.Quantity)));
        List<int> points = [];
        foreach (var id in events) points.Add((await client.Ask(new EventTokenListRequest { EventId = id })).Action!.Point);
        Assert.Equal([30, 30, 0, 0], points);
    }

    [Fact]
    public async Task Reading_requests_write_nothing()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        // The first visit is made before counting, so whatever it may write does not matter.
        await client.Ask(new HomeRequest());
        var store = await server.GetStore();
        var before = store.Commits;
        await client.Ask(new HomeRequest());
        await client.Ask(new ShopListRequest());
        Assert.Equal(before, store.Commits);
        await client.Ask(new PuzzleGameStartRequest { CountryId = 2, StageId = 201 });
        // The start of a run shows that the counter does move, and that one request makes one
        // commit.
        Assert.Equal(before + 1, store.Commits);
    }
}
