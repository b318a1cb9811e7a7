using Apis.Home;
using Apis.Tutorial;
using App;

namespace Server.Tests;

public sealed class TutorialTests
{
    [Fact]
    public async Task Every_step_waits_for_its_work_and_begins_anew_after_a_restart()
    {
        await using var server = await TestServer.Start(hasTutorial: true);
        var client = await server.NewPlayer();
        Assert.Equal(1, (await client.Ask(new TutorialFirstRequest())).Action!.StepData!.FrontTutorialActionId);
        Assert.Equal(10, await Step(0));
        Assert.Equal(10, await Step(0));
        Assert.Equal(20, await Step(10));

        Assert.Equal(20, await Step(20));
        await Win(201);
        await client.Ask(new HomeFirstRequest());
        Assert.Equal((30, 3), (client.State.SuUserParam!.TutorialStep, client.State.SuFood!.Single().Quantity));
        Assert.Equal(50, await Step(await Step(30)));
        await Win(202);
        Assert.Equal(60, await Step(50));

        await server.Prepare(client, player =>
        {
            player.State.SuFood = [new() { FoodId = TestWorld.Food, Quantity = 6 }];
            player.State.SuRestaurant = player.State.SuRestaurant!.Select(restaurant => restaurant with { Fund = 100 }).ToArray();
            player.Tutorial = player.Tutorial! with { Foods = player.State.SuFood, Restaurant = player.State.SuRestaurant[1] };
        });
        await client.Ask(new TutorialMissionStartRequest { CountryId = 99 });
        await client.Ask(new TutorialMissionCookingStartRequest { CountryId = 99, MissionId = 99000, CookingNumber = 1 });
        Assert.Equal(0, client.State.SuFood!.Single().Quantity);
        Assert.Equal(60, await Step(60));
        await client.Ask(new HomeFirstRequest());
        Assert.Equal(6, client.State.SuFood!.Single().Quantity);

        await client.Ask(new TutorialMissionStartRequest { CountryId = 99 });
        await client.Ask(new TutorialMissionCookingStartRequest { CountryId = 99, MissionId = 99000, CookingNumber = 1 });
        await client.Ask(new TutorialMissionCookingShortenRequest { CountryId = 99, MissionId = 99000, CookingNumber = 1 });
        await client.Ask(new TutorialMissionCookingFinishRequest { CountryId = 99, MissionId = 99000, CookingNumber = 1 });
        await client.Ask(new TutorialMissionCookingEndRequest { CountryId = 99, MissionId = 99000, CookingNumber = 1 });
        Assert.Equal(70, await Step(60));
        Assert.Equal(70, await Step(70));
        await client.Ask(new TutorialMissionEndRequest { CountryId = 99 });
        Assert.Equal(100, await Step(await Step(await Step(70))));

        Assert.Equal(100, await Step(100));
        await client.Ask(new TutorialUserNameRequest { Name = "ぺろ" });
        Assert.Equal(110, await Step(100));
        await client.Ask(new TutorialUserAgeRequest { BirthYear = 1990, BirthMonth = 5 });
        Assert.Equal(Common.TutorialEndStep, await Step(110));
        Assert.Equal(5, client.State.SuUserParam.Stamina);
        Assert.DoesNotContain(client.State.SuMission!, mission => mission.IsOpen && mission.CountryId == 99);

        async Task<int> Step(int step)
        {
            await client.Ask(new TutorialStepRequest { Step = step });
            return client.State.SuUserParam!.TutorialStep;
        }

        async Task Win(int stage)
        {
            await client.Ask(new TutorialPuzzleGameStartRequest { CountryId = 99, StageId = stage });
            await client.Ask(new TutorialPuzzleGameEndRequest { IsClear = 1, Score = 10 });
        }
    }
}
