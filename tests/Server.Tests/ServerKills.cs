/*
 * Tests that no answered request is lost or counted twice when the server process dies. Run
 * prepares a player and then plays rounds until the wanted number of kills is reached. Meanwhile
 * KillSoon waits for a random moment and ends the process; the request it hits fails in
 * IsAnswered, and Send calls Restart and tries again. Each request comes with the change it should
 * make, and Send compares the sums in Holdings with it, after restarts as well as after the reply.
 * The data folder outlives the processes and carries the player from one to the next.
 */
using Server.Storage;

namespace Server.Tests;

/// <summary>
/// Kills the server's program again and again while a player buys, wins rewards and cooks. After each restart every
/// answered request must be there exactly once; the one in flight is sent again as the game does it, and counts once.
/// </summary>
sealed class ServerKills : IDisposable
{
    /// <summary>So many presents lie ready and so many stages bring a star; later rounds do without.</summary>
    const int Rewards = 500;

    /// <summary>
    /// The life is counted from the moment the kill is planned, after the server has started and
    /// answered once.
    /// </summary>
    const int Country = 2, FirstStage = 1001, LongestLifeInMs = 800;

    readonly string folder = Directory.CreateTempSubdirectory("kills").FullName;
    readonly SortedDictionary<string, RequestCount> counts = [];
    readonly int times;
    readonly TestClient client;
    ServerProgram server;
    /// <summary>
    /// The kill that is planned or has just happened. Null means that none will come, and then a
    /// lost connection is an error.
    /// </summary>
    Task? killing;
    int kills;

    ServerKills(int times)
    {
        this.times = times;
        // The content must lie ready before the server starts, and the client needs the address of
        // the started server.
        WriteContent();
        server = ServerProgram.Start(DataFolder, ContentFolder);
        client = new(server.Address, ServerProgram.Key);
    }

    string DataFolder => Path.Combine(folder, "data");

    string ContentFolder => Path.Combine(folder, "content");

    /// <summary>Tells how often each request was answered and cut off. Throws at the first that does not count once.</summary>
    public static async Task<IReadOnlyDictionary<string, RequestCount>> Run(int times)
    {
        using var test = new ServerKills(times);
        await test.Begin();
        // The number of kills ends the loop, not the number of rounds. A round is always played to
        // its end, so the last restart is followed by the rest of its requests.
        for (var round = 0; test.kills < times; round++) await test.PlayAndCook(round);
        return test.counts;
    }

    public void Dispose()
    {
        // The process goes first, as it works with files in the folder that is deleted last.
        server.Dispose();
        client.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Publishes the small game of the tests, with more stages.</summary>
    void WriteContent()
    {
        // Stages 1001 to 1500 each give 6 food per clear, just what the dish of a round needs, and
        // each star from 1 to 500 gives 3 crystals.
        var stages = Enumerable.Range(FirstStage, Rewards);
        var world = TestWorld.Database.ToImmutableBuilder()
            .ReplaceAll<StageMaster>([.. stages.Select(id => new StageMaster { StageId = id, CountryId = Country, NextStageId = id + 1 })])
            .ReplaceAll<StageRewardMaster>([.. stages.Select(id => new StageRewardMaster
            {
                Id = id,
                StageId = id,
                RewardType = RulesDefine.REWARD_NORMAL_CLEAR,
                RewardObjectType = (int)ObjectType.Food,
                RewardObjectId = TestWorld.Food,
                RewardQuantity = 6,
            })])
            .ReplaceAll<StarRewardMaster>([.. Enumerable.Range(1, Rewards).Select(star => new StarRewardMaster
            {
                Star = star, RewardObjectType = (int)ObjectType.Currency, RewardQuantity = 3,
            })])
            .Build();
        ServerProgram.Publish(ContentFolder, world);
    }

    /// <summary>Makes a player beyond the tutorial with presents to fetch and something to cook with.</summary>
    async Task Begin()
    {
        await client.Begin();
        // The store is opened next to the running server and closed again before the next request.
        using (var store = Store.Open(DataFolder))
        {
            TestWorld.ChangePlayer(store, client.Uuid, player =>
            {
                player.State.SuUserParam!.TutorialStep = RulesDefine.TutorialEndStep;
                player.State.SuFood = [new() { FoodId = TestWorld.Food, Quantity = 10 }];
                player.Presents = [.. Enumerable.Range(1, Rewards).Select(id => new UserPresent
                {
                    Id = id, RewardObjectType = (int)ObjectType.Food, RewardObjectId = TestWorld.Food, RewardQuantity = 2,
                })];
            });
        }

        // The client must know the changed player before the first comparison. The kill is planned
        // only afterwards, since nothing here would catch a lost connection.
        await client.Ask(new HomeFirstRequest());
        killing = KillSoon();
    }

    async Task KillSoon()
    {
        await Task.Delay(Random.Shared.Next(LongestLifeInMs));
        // A server that crashed without being killed is a failure of its own. The exception stays
        // in the task until Restart awaits it.
        if (server.HasEnded) throw new InvalidOperationException("The server has ended by itself");
        server.Kill();
    }

    /// <summary>Starts the killed server again and fetches what it has kept.</summary>
    async Task Restart()
    {
        // The connection can break before the task is through, so wait for it. This also brings up
        // its exception.
        await killing!;
        kills++;
        // The old program is cleared away before a new one opens the same data folder.
        server.Dispose();
        server = ServerProgram.Start(DataFolder, ContentFolder);
        client.Address = server.Address;
        // No kill is planned at this point, so this request cannot be cut off.
        await client.Ask(new HomeFirstRequest());
        // After the last kill none is planned, and the remaining requests of the round must go
        // through at the first attempt.
        killing = kills < times ? KillSoon() : null;
    }

    async Task PlayAndCook(int round)
    {
        var hasRewards = round < Rewards;
        // The round serves as the transaction id, so each round's receipt is new, while a repeat
        // after a kill carries the same one. It brings 5 free and 50 bought crystals.
        await Send(new ShopStoneBuyRequest { Receipt = $$"""{"product_id":"stone_1","transaction_id":"{{round}}"}""" }, new(Crystals: 55));
        if (Holdings.Of(client.State).Hints < 100) await Send(new ShopBuyRequest { ShopItemId = 2, Purchase = 1 }, new(Crystals: -12, Hints: 5));
        if (hasRewards) await Send(new PresentReceiveRequest { Ids = [round + 1], OrderType = 1 }, new(Foods: 2));

        if (Holdings.Of(client.State).Hearts == 0) await Send(new RecoverStaminaRequest { Type = 1 }, new(Crystals: -60, Hearts: 5));
        // Round 0 plays stage 1001 and round 499 stage 1500, which all later rounds play again.
        // They still get the food, but no new star.
        await Send(new PuzzleGameStartRequest { StageId = FirstStage + Math.Min(round, Rewards - 1) }, new(Hearts: -1));
        await Send(new PuzzleGameItemRequest { ItemId = RulesDefine.ITEM_HINT_ID }, new(Hints: -1));
        await Send(new PuzzleGameEndRequest { IsClear = 1, IsClearStar1 = 1 }, new(Foods: 6, Stars: hasRewards.ToInt()));
        if (hasRewards) await Send(new StarReceiveRequest(), new(Crystals: 3));

        var order = client.State.FindUserMissions(Country).First(mission => mission.IsOpen).MissionId;
        await Send(new MissionCookingStartRequest { CountryId = Country, MissionId = order, CookingNumber = 1 }, new(Foods: -6, Cooking: 1));
        // Paying 15 crystals makes the dish ready at once, so the finish can follow without five
        // minutes of real time.
        await Send(
            new MissionCookingShortenRequest { CountryId = Country, MissionId = order, CookingNumber = 1, MethodType = 1 }, new(Crystals: -15));
        await Send(new MissionCookingFinishRequest { CountryId = Country, MissionId = order, CookingNumber = 1 }, new(Cooking: -1, Ready: 1));
        await Send(new MissionCookingEndRequest { CountryId = Country, MissionId = order, CookingNumber = 1 }, new(Ready: -1, Fund: 50));
    }

    /// <summary>Sends a request until it is answered. A killed server may have kept it or not, but nothing in between.</summary>
    async Task Send<TResponse>(IEndpoint<TResponse> request, Holdings change) where TResponse : ResponseBase
    {
        // Taken from the client's copy, which must match the store at this point. The change must
        // not be empty, or a kept request could not be told from a lost one.
        var before = Holdings.Of(client.State);
        var after = before + change;
        var (isCutOff, isKept) = (false, false);
        while (!await IsAnswered(request))
        {
            isCutOff = true;
            await Restart();
            // Once a request has been seen in the store it must stay there, even if the repeat is
            // cut off by another kill. For a purchase of 55 crystals on a balance of 100, the
            // store may hold 100 or 155, and after 155 only 155.
            isKept |= Holdings.Of(client.State) != before;
            Check(isKept ? after : before, "the store");
        }

        Check(after, "the reply");
        if (isCutOff)
        {
            // The repeat may have been answered rightly but stored twice, so the state is fetched
            // anew. If a kill hits this request too, Restart fetches the state itself.
            if (!await IsAnswered(new HomeFirstRequest())) await Restart();
            Check(after, "the store after the repeat");
        }

        var path = Endpoints.All.First(endpoint => endpoint.Request == request.GetType()).Path;
        // A path not met before starts from the default value with all counts at 0.
        counts[path] = counts.GetValueOrDefault(path).With(isCutOff, isKept);

        void Check(Holdings expected, string where)
        {
            var found = Holdings.Of(client.State);
            if (found != expected) throw new InvalidOperationException($"After {request}\n{where} has {found}\ninstead of  {expected}");
        }
    }

    async Task<bool> IsAnswered<TResponse>(IEndpoint<TResponse> request) where TResponse : ResponseBase
    {
        try
        {
            await client.Ask(request);
            return true;
        }
        catch (HttpRequestException) when (killing is not null)
        {
            return false;
        }
    }

    /// <summary>What the requests of this test change.</summary>
    readonly record struct Holdings(
        int Crystals = 0, int Hints = 0, int Hearts = 0, int Stars = 0, int Foods = 0, int Cooking = 0, int Ready = 0, int Fund = 0)
    {
        /// <summary>
        /// Free and bought crystals are added up, since the test does not care which are spent. A
        /// player without items has no list yet and counts as 0 hints.
        /// </summary>
        public static Holdings Of(UserData state) => new(
            state.SuUserParam!.StoneFree + state.SuUserParam.StonePurchase,
            state.SuItem?.Sum(item => item.Quantity) ?? 0,
            state.SuUserParam.Stamina,
            state.SuUserParam.Star,
            state.SuFood!.Sum(food => food.Quantity),
            Dishes(state, StatusType.CookingStart),
            Dishes(state, StatusType.CookingFinish),
            state.FindUserRestaurant(Country)!.Fund);

        /// <summary>
        /// A new field must be added here and in Of, or its changes would go unnoticed or be
        /// reported wrongly.
        /// </summary>
        public static Holdings operator +(Holdings a, Holdings b) => new(
            a.Crystals + b.Crystals, a.Hints + b.Hints, a.Hearts + b.Hearts, a.Stars + b.Stars,
            a.Foods + b.Foods, a.Cooking + b.Cooking, a.Ready + b.Ready, a.Fund + b.Fund);

        /// <summary>
        /// Only open orders count, so a served dish leaves Ready when its order closes. Cooking
        /// number 1 is the only one this test uses.
        /// </summary>
        static int Dishes(UserData state, StatusType status) =>
            state.SuMission!.Count(mission => mission.IsOpen && mission.GetStatus(1) == (int)status);
    }
}
