/*
 * Follows restaurant orders from the start of cooking to the payment, with their waiting times,
 * prices and limits. A dish takes three requests in order, start, finish and end, and five minutes
 * must pass between the first two unless the player pays to shorten them. Tests set food, crystals
 * and funds with server.Prepare, move server.Clock instead of waiting, and read the outcome from
 * client.State. One test restarts the server between the steps, so what it checks must come from
 * the store.
 */
using static Data.ErrorCodeDefine;

namespace Server.Tests;

public sealed class RestaurantTests
{
    [Fact]
    public async Task A_dish_goes_from_the_stove_to_the_guest_over_restarts()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        var order = client.State.SuMission!.First();
        var dish = new MissionCookingStartRequest { CountryId = 2, MissionId = order.MissionId, CookingNumber = 1 };
        // Requests used more than once are sent as copies, because sending the same one again
        // would count as a repeat and not as a new attempt.
        Assert.Equal(Common.LackError, await client.Refused(dish with { }));
        await server.Prepare(client, player => player.State.SuFood = [new() { FoodId = TestWorld.Food, Quantity = 7 }]);

        await client.Ask(dish with { });
        // The dish takes 6 of the 7 food. Status 1 means cooking, 2 below means ready, and 99 is
        // reached once the dish has been served.
        Assert.Equal((1, 1), (client.State.SuFood!.Single().Quantity, Status()));
        Assert.Equal(
            new UserRestaurantCooking
            {
                CountryId = 2,
                MissionId = order.MissionId,
                CookingNumber = 1,
                IsFirstCooking = 1,
                CookingFinishAt = "2026-04-01 12:05:00",
            },
            client.State.SuRestaurantCooking!.Single());
        Assert.Equal(Common.DuplicateError, await client.Refused(dish with { }));
        // An order whose dish is on the stove can no longer be cancelled.
        Assert.Equal(
            Common.IllegalError,
            await client.Refused(new MissionCancelRequest { CountryId = 2, MissionId = order.MissionId, MethodType = 1 }));

        await server.Restart();
        // A new client logs in as the same player and starts with an empty copy, so everything
        // asserted from here on has come from the server.
        client = await server.Connect().LogIn(client.Uuid);
        // The clock now shows 12:04:57, three seconds early, which is refused. One second later
        // the finish is accepted, so the server tolerates two seconds of difference between the
        // clocks.
        server.Clock.Pass(5 - 3.0 / 60);
        var finish = new MissionCookingFinishRequest { CountryId = 2, MissionId = order.MissionId, CookingNumber = 1 };
        Assert.Equal(Common.IllegalError, await client.Refused(finish with { }));
        server.Clock.Pass(1.0 / 60);
        await client.Ask(finish with { });
        // Finishing early does not change the stored time, which stays at 12:05:00.
        Assert.Equal((2, "2026-04-01 12:05:00"), (Status(), client.State.SuRestaurantCooking!.Single().CookingFinishAt));

        await server.Restart();
        client = await server.Connect().LogIn(client.Uuid);
        await client.Ask(new MissionCookingEndRequest { CountryId = 2, MissionId = order.MissionId, CookingNumber = 1 });
        Assert.Equal((99, 50), (Status(), client.State.SuRestaurant!.Single().Fund));
        Assert.Empty(client.State.SuRestaurantCooking!);
        // The served order is replaced by a new one, found as the open order created last. The
        // next line makes sure that no other order shares its time, so exactly one has been added.
        var successor = client.State.SuMission!.Where(mission => mission.IsOpen).MaxBy(mission => mission.CreatedAt)!;
        Assert.DoesNotContain(client.State.SuMission!, mission => mission != successor && mission.CreatedAt == successor.CreatedAt);
        Assert.NotEqual(order.MissionId, successor.MissionId);
        Assert.Equal(2, client.State.SuMission!.Count(mission => mission.IsOpen));

        // Reads through the variable client, so after a restart it sees the new client and not the
        // old one.
        int Status() => client.State.GetUserMissionStatus(2, order.MissionId, 1);
    }

    [Fact]
    public async Task Finishing_at_once_costs_by_the_time_left()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        var order = client.State.SuMission!.First().MissionId;
        await server.Prepare(client, player =>
        {
            player.State.SuFood = [new() { FoodId = TestWorld.Food, Quantity = 6 }];
            // The full five minutes cost 15, so 14 is one too few. The refusal is IllegalError
            // here, not LackError.
            player.State.SuUserParam!.StoneFree = 14;
        });
        await client.Ask(new MissionCookingStartRequest { CountryId = 2, MissionId = order, CookingNumber = 1 });
        var shorten = new MissionCookingShortenRequest { CountryId = 2, MissionId = order, CookingNumber = 1, MethodType = 1 };
        Assert.Equal(Common.IllegalError, await client.Refused(shorten with { }));
        await server.Prepare(client, player => player.State.SuUserParam!.StoneFree = 15);
        await client.Ask(shorten with { });
        // Paying only moves the finishing time to now. The dish still has status 1 and needs the
        // finish request, which is accepted without any time passing.
        Assert.Equal(
            (0, 1, "2026-04-01 12:00:00"),
            (
                client.State.SuUserParam!.StoneFree,
                client.State.GetUserMissionStatus(2, order, 1),
                client.State.SuRestaurantCooking!.Single().CookingFinishAt));
        await client.Ask(new MissionCookingFinishRequest { CountryId = 2, MissionId = order, CookingNumber = 1 });
    }

    [Fact]
    public async Task Three_orders_a_day_are_cancelled_for_free()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        for (var i = 0; i < 3; i++) await Cancel();
        Assert.Equal(Common.ExcessError, await client.Refused(Request()));
        // The same hour of the next day is enough for the limit to start anew, and the count of 1
        // shows that it was reset before this cancellation was added.
        server.Clock.Pass(24 * 60);
        await Cancel();
        Assert.Equal(1, client.State.SuUserParam!.FreeMissionCancelCount);

        // Built anew for each call, since a cancellation changes which order is the first open
        // one.
        MissionCancelRequest Request() => new()
        {
            CountryId = 2,
            MissionId = client.State.SuMission!.First(mission => mission.IsOpen).MissionId,
            MethodType = 1,
        };

        async Task Cancel()
        {
            var request = Request();
            await client.Ask(request);
            // A new order takes the place of the cancelled one at once, and it must not be the
            // same mission again.
            Assert.Equal(2, client.State.SuMission!.Count(mission => mission.IsOpen));
            Assert.DoesNotContain(client.State.SuMission!, mission => mission.IsOpen && mission.MissionId == request.MissionId);
        }
    }

    [Fact]
    public async Task The_special_order_expands_the_restaurant_and_opens_a_country()
    {
        await using var server = await TestServer.Start();
        var client = await server.NewPlayer();
        // The new player's restaurant cannot pay for the expansion yet, and country 3 has no
        // restaurant at all. The two cases have different codes.
        Assert.Equal(Common.LackError, await client.Refused(new MissionStartRequest { CountryId = 2 }));
        Assert.Equal(Common.DataNotError, await client.Refused(new MissionStartRequest { CountryId = 3 }));
        await server.Prepare(client, player =>
        {
            player.State.SuRestaurant = [new() { CountryId = 2, CountryLevel = 1, Fund = 150 }];
            // Twelve food are enough for exactly two dishes of 6: the special order and the normal
            // one after it.
            player.State.SuFood = [new() { FoodId = TestWorld.Food, Quantity = 12 }];
        });
        await client.Ask(new MissionStartRequest { CountryId = 2 });
        Assert.Equal(Common.DuplicateError, await client.Refused(new MissionStartRequest { CountryId = 2 }));
        // The special order, mission 2000, has not been cooked yet, so the expansion cannot end.
        Assert.Equal(Common.IllegalError, await client.Refused(new MissionEndRequest { CountryId = 2 }));
        await Cook(2000);

        var normal = client.State.SuMission!.First(mission => mission.IsOpen && mission.MissionId != 2000).MissionId;
        await client.Ask(new MissionCookingStartRequest { CountryId = 2, MissionId = normal, CookingNumber = 1 });
        // Now the special order is done, and what stands in the way is only the other dish on the
        // stove. That has a code of its own, and so this must come after Cook.
        Assert.Equal(Restaurant.RestaurantIsCookingAtExpand, await client.Refused(new MissionEndRequest { CountryId = 2 }));
        server.Clock.Pass(5);
        await client.Ask(new MissionCookingFinishRequest { CountryId = 2, MissionId = normal, CookingNumber = 1 });
        await client.Ask(new MissionCookingEndRequest { CountryId = 2, MissionId = normal, CookingNumber = 1 });

        var end = await client.Ask(new MissionEndRequest { CountryId = 2 });
        Assert.Equal([3], end.Action!.OpenCountryIds!);
        // The fund is back at 150: what was spent and what the dishes brought cancel out. Country
        // 3 opens at level 1 with nothing in its fund.
        Assert.Equal([new() { CountryId = 2, CountryLevel = 2, Fund = 150 }, new() { CountryId = 3, CountryLevel = 1 }], client.State.SuRestaurant!);
        // Level 2 keeps three orders open in country 2, while the new country begins with two.
        Assert.Equal((3, 2), (Open(2), Open(3)));
        // Exactly one guest joins, and either of the two will do.
        Assert.Contains(Assert.Single(client.State.SuRestaurantCharacter!).CharacterId, new[] { 11, 12 });
        var stories = await client.Ask(new StoryListRequest());
        Assert.Equal([21, 22], stories.Action!.StoryIds!);

        int Open(int country) => client.State.FindUserMissions(country).Count(mission => mission.IsOpen);

        // Takes an order through its whole course and leaves the clock five minutes later.
        async Task Cook(int mission)
        {
            await client.Ask(new MissionCookingStartRequest { CountryId = 2, MissionId = mission, CookingNumber = 1 });
            server.Clock.Pass(5);
            await client.Ask(new MissionCookingFinishRequest { CountryId = 2, MissionId = mission, CookingNumber = 1 });
            await client.Ask(new MissionCookingEndRequest { CountryId = 2, MissionId = mission, CookingNumber = 1 });
        }
    }
}
