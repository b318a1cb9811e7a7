/*
 * Looks for states in which client and server disagree, by sending requests with invented content.
 * The random test draws an endpoint, fills its request through Invent, sends it and compares the
 * client's copy with data fetched anew; between requests the clock jumps ahead. At the end
 * FindScans goes through the queries the store has seen. A second test sends an empty request to
 * each path. Both go through Send, since the response type is known only at run time.
 */
using System.Reflection;
using MessagePack;
using Server.Storage;

namespace Server.Tests;

/// <summary>Sends whatever comes to mind, over all paths, while time passes.</summary>
public sealed class RandomTests
{
    /// <summary>
    /// Looked up by name alone, so TestClient.Try must stay public and without overloads, or the
    /// lookup fails.
    /// </summary>
    static readonly MethodInfo TryRequest = typeof(TestClient).GetMethod(nameof(TestClient.Try))!;

    /// <summary>These change who the client is.</summary>
    static readonly string[] LeftOut = ["user/create", "user/login", "account_transfer/sign_in"];

    /// <summary>These do not look at what a player has, so a new day begins with the next request.</summary>
    static readonly string[] WithoutPlayer = ["game/boot", "nonce/generate", "account_transfer/generate"];

    /// <summary>
    /// The seed fixes the choices made here, so a failing row can be run again. The last row plays
    /// from the first step of the tutorial.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public async Task The_clients_copy_is_always_that_of_the_server(int seed, bool hasTutorial)
    {
        await using var server = hasTutorial ? await TestServer.Start(TestWorld.Course, firstStep: 0) : await TestServer.Start();
        var random = new Random(seed);
        var client = await server.NewPlayer();
        var friend = await server.NewPlayer();
        // Rich players can pay for much of what is drawn, which the demand for more than 100
        // successes at the end counts on.
        await server.Prepare(client, player =>
        {
            player.State.SuUserParam!.StoneFree = 500;
            player.State.SuUserParam.StonePurchase = 500;
            player.State.SuFood = [new() { FoodId = TestWorld.Food, Quantity = 500 }];
            player.State.SuToken = [new() { TokenId = TestWorld.Token, Quantity = 500 }];
        });
        Dictionary<int, int> codes = [];
        var day = server.Clock.Utc.AddHours(9).Date;
        for (var i = 0; i < 500; i++)
        {
            var endpoint = Endpoints.All[random.Next(Endpoints.All.Count)];
            if (LeftOut.Contains(endpoint.Path)) continue;

            var request = Invent(endpoint.Request, random, client, friend);
            var reply = await Send(client, request, endpoint.Response);
            var code = reply.Common!.ErrorCode;
            codes[code] = codes.GetValueOrDefault(code) + 1;
            // A refusal with another code is a fine answer to nonsense. UnknownError is not, and
            // the message shows the request that caused it.
            Assert.True(code != ErrorCodeDefine.Common.UnknownError, $"{endpoint.Path}: {JsonConverter.ToJson(request)}");

            // Taken before the next request, whose reply could otherwise repair the copy and hide
            // a difference.
            var copy = TestClient.Describe(client.State);
            // A negative value would be printed as, say, "Quantity = -1", so this finds
            // overspending in whatever the description holds.
            Assert.DoesNotContain("= -", copy);
            var fresh = new UserData();
            fresh.OverwriteFrom((await client.Try(new HomeFirstRequest())).UserData!);
            // The left side is read before the assignment on the right, so the old day is compared
            // with the new one and replaced in the same step.
            var isNewDay = day != (day = server.Clock.Utc.AddHours(9).Date);
            // On a new day the copies may differ if the request was refused or does not look at
            // the player: then only the HomeFirstRequest above begins the day, and the client's
            // copy is still that of yesterday. Such rounds are not compared, nor are those within
            // the tutorial.
            var hasChangedDay = code == 0 && !WithoutPlayer.Contains(endpoint.Path);
            if ((hasChangedDay || !isNewDay) && !fresh.SuUserParam!.IsTutorial) Assert.True(
                copy == TestClient.Describe(fresh),
                $"after {endpoint.Path} {JsonConverter.ToJson(request)}:\n{copy}\n---\n{TestClient.Describe(fresh)}");
            // One round in four, on average, lets 1 to 299 minutes pass, so a run crosses
            // midnights as well as cooking times.
            if (random.Next(4) == 0) server.Clock.Pass(random.Next(1, 300));
        }

        // Guards against a run that proves nothing because nearly everything was refused. The
        // message lists how often each code came.
        Assert.True(codes[0] > 100, string.Join(", ", codes));
        Assert.Empty(FindScans(await server.GetStore()));
    }

    [Fact]
    public async Task Every_path_gives_a_readable_answer()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        // Paths that the random test leaves out are sent here too.
        foreach (var endpoint in Endpoints.All)
        {
            var reply = await Send(client, (RequestBase)Activator.CreateInstance(endpoint.Request)!, endpoint.Response);
            Assert.NotEqual(ErrorCodeDefine.Common.UnknownError, reply.Common!.ErrorCode);
        }
    }

    /// <summary>
    /// What reads a whole table is quick here, and holds up everybody once there are thousands of players. Only those run by the
    /// server are always few.
    /// </summary>
    static string[] FindScans(Store store) =>
    [
        .. from question in store.Questions.ToArray()
           where !question.StartsWith("PRAGMA", StringComparison.Ordinal)
           let values = new object?[question.Where((_, i) => i > 0 && question[i - 1] == '?').Distinct().Count()]
           from step in store.List($"EXPLAIN QUERY PLAN {question}", row => row.GetString(3), values)
           where step.StartsWith("SCAN", StringComparison.Ordinal) && !step.Contains("CONSTANT ROW") && !step.EndsWith(" player_computer", StringComparison.Ordinal)
           select $"{step}: {question}",
    ];

    static async Task<ResponseBase> Send(TestClient client, RequestBase request, Type response)
    {
        // The task is awaited as a plain Task because its result type cannot be written here.
        // Awaiting also throws the request's own exception, and only afterwards is Result read, so
        // that does not block.
        var task = (Task)TryRequest.MakeGenericMethod(response).Invoke(client, [request])!;
        await task;
        return (ResponseBase)task.GetType().GetProperty("Result")!.GetValue(task)!;
    }

    static RequestBase Invent(Type type, Random random, TestClient client, TestClient friend) =>
        (RequestBase)InventRecord(type, random, client, friend);

    static object InventRecord(Type type, Random random, TestClient client, TestClient friend)
    {
        var record = Activator.CreateInstance(type)!;
        // Only properties with a Key are sent, so others need no value. Those declared in
        // RequestBase keep their defaults.
        foreach (var field in type.GetProperties().Where(field => field.IsDefined(typeof(KeyAttribute)) && field.DeclaringType != typeof(RequestBase)))
            field.SetValue(record, InventValue(field.PropertyType, field.Name, random, client, friend));
        return record;
    }

    static object? InventValue(Type type, string name, Random random, TestClient client, TestClient friend)
    {
        // With only nine transaction ids, receipts repeat within a run, and the ids of both
        // players let requests hit the player himself or a friend.
        if (type == typeof(string)) return Pick(random, [null, "", "ぺろ", "x", friend.DisplayId, client.DisplayId, $$"""{"product_id":"stone_1","transaction_id":"t{{random.Next(9)}}"}"""]);
        if (type == typeof(int)) return Number(name, random, client);
        if (type == typeof(long)) return Pick(random, [0L, 1, 2, 11, 12, 111, -1, long.MaxValue]);
        if (random.Next(8) == 0) return null;

        // What gets here is taken to be an array. A request property of another type, such as
        // bool, would have no element type and fail, so it needs a branch of its own above.
        var element = type.GetElementType()!;
        // One array in eight is far too long with 200 entries; the others have 0 to 3.
        var array = Array.CreateInstance(element, random.Next(8) == 0 ? 200 : random.Next(4));
        for (var i = 0; i < array.Length; i++)
            array.SetValue(
                element.IsClass && element != typeof(string) ? InventRecord(element, random, client, friend) : InventValue(
                    element,
                    name,
                    random,
                    client,
                    friend),
                i);
        return array;
    }

    static int Number(string name, Random random, TestClient client)
    {
        // One number in ten ignores its name and tests the limits of the range.
        if (random.Next(10) == 0) return Pick(random, [-1, 0, int.MaxValue, int.MinValue, 7]);
        // Otherwise the name picks a plausible value, so that requests get beyond the first
        // checks. Repeated entries weigh more: country 2 comes up three times in five. Names not
        // listed get 1 to 3.
        return name switch
        {
            "CountryId" => Pick(random, [2, 2, 2, 3, 99]),
            "StageId" => Pick(random, [201, 201, 202, 203, 901, 911, Tutorial.StageOf(client.State.SuUserParam!.TutorialStep)]),
            "MissionId" => Pick(random, [.. client.State.SuMission!.Select(mission => mission.MissionId), 2000]),
            "ItemId" => RulesDefine.ITEM_HINT_ID,
            "CharacterId" => Pick(random, [100010001, 100020001, 100050001]),
            "Step" => client.State.SuUserParam!.TutorialStep,
            "BirthYear" => 1990,
            "Score" => random.Next(10_000),
            _ => random.Next(1, 4),
        };
    }

    /// <summary>
    /// The array must not be empty, as there would be no element to take.
    /// </summary>
    static T Pick<T>(Random random, T[] values) => values[random.Next(values.Length)];
}
