using Server.Tests;

public sealed class OfflineTests
{
    const int Country = RulesDefine.DEFAULT_COUNTRY, ServerSeed = 1;

    /// <summary>Only the server remembers every dish that was ever cooked.</summary>
    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public async Task A_restaurant_is_led_without_the_server_as_with_it(int seed)
    {
        var masters = RestaurantLifeTests.Masters.Value;
        await using var server = await TestServer.Start(masters);
        var client = await server.NewPlayer();
        await server.Prepare(client, player =>
        {
            player.State.SuFood = [.. masters.FoodMasterTable.All.Select(food => new UserFood { FoodId = food.FoodId, Quantity = 5000 })];
            player.State.SuUserParam!.StoneFree = 3000;
            player.State.SuRestaurant![0].Fund = 1_000_000;
        });
        // After a restart both begin with the same draws. The login looks for staff in houses that have none.
        await server.Restart();
        client = await server.Connect().LogIn(client.Uuid);
        var local = Wire.Copy(client.State);
        var (random, draws) = (new Random(seed), new Random(ServerSeed));
        foreach (var house in local.SuRestaurant!.Where(house => !Array.Exists(local.SuRestaurantCharacter!, staff => staff.CountryId == house.CountryId)))
            Turn().Staff(house.CountryId);

        Dictionary<int, int> codes = [];
        for (var i = 0; i < 400; i++)
        {
            // At times nothing new is put on the stove: a house grows only while it is empty.
            await Play(cooks: i % 60 < 40);
            if (random.Next(3) == 0) server.Clock.Pass(1);
        }
        Assert.True(codes[0] > 150, string.Join(", ", codes));
        Assert.True(local.FindUserRestaurant(Country)!.CountryLevel > 1);

        Task Play(bool cooks)
        {
            var dishes = from mission in local.FindUserMissions(Country)
                         where mission.IsOpen
                         from dish in masters.MissionAchievementSettingMasterTable.FindByMissionId(mission.MissionId).GetDishes()
                         let status = (StatusType)mission.GetStatus(dish.Number)
                         where cooks ? status != StatusType.CookingEnd : status is StatusType.CookingStart or StatusType.CookingFinish
                         select (mission.MissionId, dish.Number);
            if (random.Next(10) == 0) return Ask(new MissionStartRequest { CountryId = Country });
            if (random.Next(20) == 0 || !dishes.Any()) return Ask(new MissionEndRequest { CountryId = Country });
            var (order, number) = random.GetItems(dishes.ToArray(), 1)[0];
            if (random.Next(20) == 0) return Ask(new MissionCancelRequest { CountryId = Country, MissionId = order, MethodType = random.Next(1, 4) });
            return (StatusType)local.GetUserMissionStatus(Country, order, number) switch
            {
                StatusType.None => Ask(new MissionCookingStartRequest { CountryId = Country, MissionId = order, CookingNumber = number }),
                StatusType.CookingStart when random.Next(2) == 0 =>
                    Ask(new MissionCookingShortenRequest { CountryId = Country, MissionId = order, CookingNumber = number, MethodType = random.Next(1, 3) }),
                StatusType.CookingStart => Ask(new MissionCookingFinishRequest { CountryId = Country, MissionId = order, CookingNumber = number }),
                _ => Ask(new MissionCookingEndRequest { CountryId = Country, MissionId = order, CookingNumber = number }),
            };
        }

        async Task Ask<TResponse>(IEndpoint<TResponse> request) where TResponse : ResponseBase
        {
            var code = (await client.Try(request)).Common!.ErrorCode;
            codes[code] = codes.GetValueOrDefault(code) + 1;
            Assert.Equal(code, Answer((RequestBase)request));
            Assert.Equal(Describe(client.State), Describe(local));
        }

        LocalTurn Turn() => new(local, masters, server.Clock.Utc.DateTime.AddHours(9), draws);

        int Answer(RequestBase request)
        {
            var turn = Turn();
            try
            {
                local.UpdateIncremental(LocalAnswers.Answer(turn, request).UserData, turn.Now);
                return 0;
            }
            catch (Refusal refusal)
            {
                return refusal.Code;
            }
        }
    }

    static string Describe(UserData state)
    {
        state = Wire.Copy(state);
        foreach (var dish in state.SuRestaurantCooking!) dish.IsFirstCooking = 0;
        return TestClient.Describe(state);
    }
}
